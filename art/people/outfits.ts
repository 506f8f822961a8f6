import { addShapes } from '../paintShape';
import { ARMS } from './armShapes';
import { OUTFITS } from './outfitShapes';

addShapes(OUTFITS);
addShapes(ARMS);

/**
 * Parts of the clothes from below; "other" is the arm without a weapon. A cloak over mail hides
 * that arm.
 */
const CLOAK = 'legs skirt torso mirrors sash belt robe sleeve shoulder collar';
export const DRESS = {
  mail: CLOAK,
  plate: CLOAK,
  mirror: CLOAK,
  lamellar: 'legs skirt torso sash belt upper other pads collar',
  scale: 'legs skirt scales sash belt upper other boss collar',
  bright: 'legs skirt scales chest sash belt upper other boss collar',
  jerkin: 'legs kilt jerkin rope upper other collar',
  rags: 'legs kilt bare jacket rope upper other',
  bare: 'legs kilt bare rope upper other',
  coat: 'legs kilt coat belt upper other',
  frock: 'legs kilt frock girdle upper other',
} as const;

/** Clothes round the shoulders. */
export const OVERS = ['pelt', 'fur', 'reeds', 'jade'] as const;

/** Outfits that show one arm only, or none. */
export const CLOAKS: readonly string[] = ['robe', 'mail', 'plate', 'mirror'];

/** Outfits whose sleeves end at the shoulder. */
export const BARE_ARMED: readonly string[] = ['rags', 'bare'];

/**
 * Positions of the arms and the weapon for figures without a cloak. By default the weapon is raised
 * in one hand.
 */
export const STANCES = ['akimbo', 'folded', 'planted', 'slung', 'twin', 'shield'] as const;
export type Stance = (typeof STANCES)[number];

interface Clothes {
  readonly wear: keyof typeof DRESS;
  readonly over?: (typeof OVERS)[number];
  readonly stance?: Stance;
}

/** Shapes of the clothes from below, for the position of the arms. */
export function clothesOf({ wear, over, stance }: Clothes): string[] {
  const holdsBoth = stance === 'folded' || stance === 'planted';
  const parts = DRESS[wear].split(' ').flatMap((part) => {
    if (part === 'upper' && (holdsBoth || stance === 'twin')) return [];
    if (part !== 'other') return `half.${part}`;
    const arm = `half.${OTHER_ARMS[stance ?? 'none']}`;
    return over && holdsBoth ? [`over.${over}`, arm] : arm;
  });
  return over && !holdsBoth ? [...parts, `over.${over}`] : parts;
}

/** Position of the arm without a weapon, or of both. */
const OTHER_ARMS: Record<Stance | 'none', string> = {
  none: 'hang',
  shield: 'hang',
  akimbo: 'akimbo',
  slung: 'akimbo',
  twin: 'uppers',
  folded: 'folded',
  planted: 'planted',
};
