import { type Colours, type Fill, paintShape } from './paintShape';
import { lighter, mix, ramp } from './ramp';

/** The field a bust stands in; long arms and plumes rise above its top edge. */
export const BUST = { width: 200, height: 222, headroom: 44 };

export const SKINS = {
  fair: ['#f6dcc0', '#e0ab86'],
  light: ['#efc79e', '#cf9068'],
  tan: ['#dba677', '#b47448'],
  ruddy: ['#c9795a', '#994a35'],
} as const;

export const ROBES = {
  green: ['#3e7152', '#274a38'],
  blue: ['#3c5f86', '#243c5a'],
  red: ['#a23b2c', '#6c221b'],
  purple: ['#6a4a82', '#412c54'],
  ochre: ['#a97d3c', '#6f4e21'],
  white: ['#dcd3c0', '#a79c88'],
  black: ['#3b3a42', '#211f26'],
  teal: ['#2f7471', '#1b4a4b'],
  pink: ['#c8717c', '#8c434f'],
} as const;

export const HAIRS = {
  black: '#241a18',
  grey: '#7d7872',
  white: '#d9d4cc',
  brown: '#5a3522',
} as const;

export const METALS = {
  gold: ramp('fff0b8 → e0ae55 45 % → 91602a'),
  steel: ramp('e8eeea → 9fb0b2 45 % → 56666c'),
} as const;

export const BUILDS = { slim: 0.94, usual: 1, broad: 1.08 } as const;

export type Cloth = keyof typeof ROBES;

/** What somebody looks like. */
export interface Look {
  woman?: boolean;
  child?: boolean;
  skin: keyof typeof SKINS;
  build?: keyof typeof BUILDS;
  robe: Cloth;
  /** A cape behind the shoulders; also colours the scarf. */
  cape?: Cloth;
  wear: 'robe' | 'mail' | 'plate' | 'mirror';
  head:
    | 'bun'
    | 'guan'
    | 'scholar'
    | 'helm'
    | 'lion'
    | 'crown'
    | 'band'
    | 'plumes'
    | 'lady'
    | 'flower'
    | 'phoenix'
    | 'tufts';
  metal?: keyof typeof METALS;
  brow?: 'strong' | 'fierce' | 'soft';
  beard?: 'moustache' | 'goatee' | 'three' | 'long' | 'full' | 'stubble';
  hair?: keyof typeof HAIRS;
  mark?: 'patch' | 'scar';
  /** Pole arms and bows stand behind the shoulder; the rest is held before the chest. */
  arm?: 'spear' | 'snake' | 'glaive' | 'halberd' | 'axe' | 'bow';
  hold?: 'fan' | 'moon' | 'sword' | 'scroll';
}

const HELMETS = new Set(['helm', 'lion']);

/**
 * Paints somebody from the chest up, 200 wide, with the chest cut off at the lower edge.
 * A pole arm can be held lower, so that its head is seen where there is little room above.
 */
export function paintBust(
  pen: CanvasRenderingContext2D,
  look: Look,
  { armDown = 0 }: { armDown?: number } = {},
): void {
  const { woman, child, head } = look;
  const sex = woman ? 'f' : 'm';
  const features = woman || child ? 'f' : 'm';
  const helmet = HELMETS.has(head);
  const colours = coloursOf(look);
  const paint = (name: string) => paintShape(pen, name, colours);

  pen.save();
  pen.beginPath();
  pen.rect(-40, -BUST.headroom, BUST.width + 80, BUST.headroom + BUST.height);
  pen.clip();
  if (look.arm) paintShape(pen, `arm.${look.arm}`, colours, { x: -armDown / 4, y: armDown });
  pen.save();
  // Children have narrow shoulders, which makes the head large.
  if (child) pen.transform(0.84, 0, 0, 0.9, 16, 22);
  if (look.cape) paint('cape');
  if (!helmet) paint(`back.${sex}`);
  paint('neck');
  paint(look.wear === 'plate' ? 'wear.mail' : `wear.${look.wear}`);
  if (look.hold) paint(`hold.${look.hold}`);
  pen.restore();

  pen.save();
  pen.transform(1.17 * BUILDS[look.build ?? 'usual'], 0, 0, 1.17, 100, 146);
  pen.translate(-100, -143);
  paint('ears');
  paint(`face.${features}`);
  paint(features === 'f' ? 'brow.f' : `brow.${look.brow ?? 'strong'}`);
  paint(`eyes.${features}`);
  paint('nose');
  paint(`mouth.${sex}`);
  if (look.mark) paint(`mark.${look.mark}`);
  if (look.beard) paint(`beard.${look.beard}`);
  if (!helmet && head !== 'scholar') paint(`hair.${sex}`);
  paint(`head.${head}`);
  pen.restore();
  pen.restore();
}

function coloursOf(look: Look): Colours {
  const [skin, skinShade] = SKINS[look.skin];
  const [robe, robeDark] = ROBES[look.robe];
  const [cape, capeDark] = ROBES[look.cape ?? look.robe];
  const hair = HAIRS[look.hair ?? 'black'];
  const metal = METALS[look.metal ?? 'gold'];
  return {
    S: skin,
    s: skinShade,
    R: folds(robe, robeDark),
    r: robeDark,
    q: mix(robeDark, '#120a10', 0.45),
    V: folds(cape, capeDark),
    v: capeDark,
    H: hair,
    h: mix(hair, '#a08a74', 0.35),
    M: metal,
    A: look.wear === 'plate' ? metal : mix(robe, '#d7d2c2', 0.35),
  };
}

function folds(colour: string, dark: string): Fill {
  return [
    [0, lighter(colour, 0.1)],
    [0.5, colour],
    [1, dark],
  ];
}
