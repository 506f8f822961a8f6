/*
 * Turns a lady's name into the full set of features she is painted with. The compact lines of text
 * are parsed once, when the module loads, into a map from name to traits. ladyLook then fills each
 * feature from those traits, from the usual choice, or, for a name without a line, mostly from a
 * draw that depends on the name. The choice lists serve both as types and as the values that are
 * permitted or drawn, so changing one affects all three uses.
 */
import { dice } from '../dice';

/** The choices for each trait, the usual one first. */
const FACE = ['oval', 'round', 'long'] as const;
const SKIN = ['fair', 'warm'] as const;
const EYES = ['gentle', 'phoenix', 'calm'] as const;
const BROWS = ['willow', 'long'] as const;
/**
 * As "none" comes first, a lady with a line but no mark stays unmarked, while one without a line
 * may draw any of the three.
 */
const MARK = ['none', 'petals', 'drop'] as const;
const FRINGE = ['none', 'full'] as const;
const BUN = ['cloud', 'rings', 'fallen', 'tower'] as const;
const GEM = ['jade', 'phoenix', 'peony', 'lotus'] as const;
const MOTIF = ['cloud', 'lotus', 'plum', 'wave'] as const;
/**
 * A lady with a line that names nothing to hold gets the fan, since it comes first; "none" is no
 * choice here.
 */
const HOLD = ['fan', 'pipa', 'flute', 'scroll', 'blossom', 'sword', 'torch', 'staff'] as const;

/** Features by which ladies differ. */
export interface LadyLook {
  face: (typeof FACE)[number];
  skin: (typeof SKIN)[number];
  eyes: (typeof EYES)[number];
  brows: (typeof BROWS)[number];
  mark: (typeof MARK)[number];
  /**
   * A complete CSS colour with its "#", unlike the bare digits in the lines below.
   */
  hair: string;
  fringe: (typeof FRINGE)[number];
  bun: (typeof BUN)[number];
  gem: (typeof GEM)[number];
  /** Coat, its trim, the dress, the sash. */
  cloth: readonly [coat: string, trim: string, dress: string, sash: string];
  motif: (typeof MOTIF)[number];
  /**
   * The umbrella and the shoes are not in HOLD, so ladyLook never returns them; they are there for
   * looks that are put together in another way.
   */
  hold?: (typeof HOLD)[number] | 'umbrella' | 'shoes';
}

/**
 * Used whenever no hair colour is given, also for names without a line: hair is not drawn by
 * chance.
 */
const HAIR = '#221716';
/** Clothes for ladies without a description. */
const CLOTHES = [
  ['#7fa58c', '#f0dfb0', '#f6efdc', '#a8504a'],
  ['#c8707a', '#f3e2c4', '#fbeeea', '#5c7a8a'],
  ['#5f7fae', '#e9d2a0', '#eef0ea', '#8a4a6a'],
  ['#b88a4a', '#6a2a24', '#f6e6c6', '#3f6a62'],
] as const;

/**
 * Looks of the ladies, one a line: traits that are not the usual ones. Cloth is coat, trim, dress
 * and sash.
 */
const LINES = `
貂蝉: eyes phoenix, brows willow, mark petals, bun rings, gem peony, cloth 8a5a9c f0d9a8 f3d5d8 4a2f66, motif plum, hold fan
大乔: face round, eyes gentle, brows long, mark drop, bun fallen, gem peony, cloth f0c0b4 a8404a c85a5e e9d2a0, motif plum, hold flute
甄姬: face long, eyes gentle, brows willow, bun rings, gem lotus, cloth 5f9fa6 f3ead2 f7ecd8 c8606a, motif wave, hold fan
蔡文姬: eyes phoenix, brows willow, mark petals, bun cloud, gem phoenix, cloth c23a34 1f4a4e f0dfc0 1f5a58, motif lotus, hold pipa
黄月英: skin warm, face round, eyes phoenix, brows long, bun tower, gem jade, hair 4a2c1c, cloth 4d7a58 e2c98e e9dcb8 8a4a2a, motif cloud, hold scroll
孙尚香: face round, eyes phoenix, brows willow, fringe full, bun fallen, gem phoenix, cloth c8452f 2f3f63 f6e6c6 35557f, motif cloud, hold fan
祝融: skin warm, eyes phoenix, brows willow, mark drop, bun tower, gem peony, hair 5a2416, cloth d2691e 3a2a4a f0c060 7a1f1a, motif wave, hold torch
糜夫人: face round, eyes gentle, brows long, bun fallen, gem lotus, cloth 9fb89a f3e6c4 f6efdc b0606a, motif lotus, hold blossom
甘夫人: eyes gentle, brows willow, fringe full, bun cloud, gem jade, cloth eee6da 8a9fb8 fbf6ea 6f8f7a, motif plum, hold blossom
王异: face long, eyes calm, brows willow, bun tower, gem jade, cloth 4a3f5c c8a05a d8cfe0 2a3a4a, motif wave, hold sword
辛宪英: eyes calm, brows long, bun cloud, gem jade, cloth 3f7f8a f0e2b8 e8f0e6 c08a3a, motif cloud, hold scroll
张春华: face long, eyes phoenix, brows willow, bun fallen, gem phoenix, cloth 5a2a3c d8b878 ead8dc 2f2a4a, motif lotus, hold fan
卞夫人: face round, eyes calm, brows long, mark petals, bun cloud, gem phoenix, cloth 2f4f7a e9c98a f3e4c8 8a2f2a, motif cloud, hold pipa
邹氏: eyes gentle, brows willow, mark drop, bun rings, gem peony, cloth b87a9a 6a3a5c fbe8ea 8a4a6a, motif plum, hold fan
关银屏: skin warm, face round, eyes phoenix, brows long, fringe full, bun tower, gem peony, cloth 2f7a4a e9bf6b eef0d8 a8382a, motif cloud, hold sword
花蔓: skin warm, face round, eyes gentle, brows long, mark petals, fringe full, bun rings, gem peony, hair 3f2016, cloth e0903a 5a8a4a f7e0a0 c0452f, motif plum, hold blossom
鲍三娘: skin warm, eyes phoenix, brows willow, fringe full, bun fallen, gem jade, hair 33201a, cloth 8a4a2a f0d8a0 f3e2c4 2f5a5a, motif wave, hold sword
董白: face round, eyes phoenix, brows long, fringe full, bun cloud, gem peony, cloth 2a2430 d8a552 b03a4a e9d2a0, motif lotus, hold fan
吕玲绮: eyes phoenix, brows willow, bun tower, gem phoenix, cloth 7a1f2a e0b060 e8dcd0 2a2430, motif wave, hold sword
徐氏: face long, eyes calm, brows willow, bun fallen, gem lotus, cloth e8e0d0 5f6f86 f8f4ea 3f5f7f, motif wave, hold sword
曹节: eyes calm, brows long, mark drop, bun cloud, gem phoenix, cloth 6a3f86 f0d08a f0e0f0 a8782f, motif cloud, hold scroll
郭照: face long, eyes phoenix, brows long, bun rings, gem jade, cloth 1f5a58 f0d9a8 dff0e4 7a2f3a, motif lotus, hold flute
丁夫人: eyes calm, brows willow, bun fallen, gem jade, hair 4a4240, cloth 7a6a5a d8c8a0 ece4d0 4f6a5a, motif cloud, hold scroll
樊氏: face round, eyes gentle, brows willow, mark petals, bun cloud, gem lotus, cloth f6f0ea c8a0a8 fdf6f4 9a6f8a, motif plum, hold flute
马云禄: skin warm, face long, eyes phoenix, brows long, bun tower, gem lotus, hair 3a2418, cloth dfe6ea 3f6f9c f4f0e0 a8452c, motif cloud, hold sword
来莺儿: eyes gentle, brows long, mark petals, fringe full, bun rings, gem lotus, cloth f0c84a 5c9a6a fff4d0 e0785a, motif plum, hold pipa
唐姬: face long, eyes gentle, brows willow, bun rings, gem jade, cloth a8c0d0 f0e4c8 f4f6f4 7a5a8a, motif wave, hold pipa
卑弥呼: face long, eyes calm, brows long, mark drop, fringe full, bun fallen, gem jade, cloth f0e6cc b8382a f7efd8 b8382a, motif cloud, hold scroll
张琪瑛: eyes gentle, brows willow, bun rings, gem lotus, cloth 6fa894 f0dfb0 f3f0dc 3f6f9c, motif wave, hold flute
张星彩: skin warm, eyes phoenix, brows long, bun tower, gem phoenix, hair 3a2218, cloth 35557f e2c98e ead9c0 a8383a, motif cloud, hold fan
伏寿: eyes phoenix, brows willow, mark petals, bun cloud, gem phoenix, cloth dca23a 7a2a24 fbefd6 a8383a, motif lotus, hold pipa
步练师: face long, eyes calm, brows long, bun fallen, gem jade, cloth 3d6a9a e9d2a0 dbe6e6 8a3a46, motif cloud, hold scroll
张宁: eyes phoenix, brows long, mark drop, fringe full, bun rings, gem phoenix, cloth e9c23a 3a3a42 fbf0c0 6a4a82, motif lotus, hold staff
小乔: face round, eyes gentle, brows long, fringe full, bun cloud, gem lotus, cloth e9b24e a8383a fbefd6 5c9a8a, motif plum, hold flute
女官: eyes calm, brows long, bun cloud, gem jade, cloth 2f6a63 e9d2a0 f0e4cc a8383a, motif cloud, hold scroll
`;

/** The traits of each, by their names. */
const known = new Map(
  LINES.trim()
    .split('\n')
    .map((line) => line.split(': ') as [name: string, traits: string])
    .map(([name, traits]) => [name, new Map(traits.split(', ').map(readTrait))] as const),
);

/**
 * The first word is the trait and the rest are its values, so "cloth 8a5a9c f0d9a8 f3d5d8 4a2f66"
 * gives "cloth" with four words. Separators must be exact: a single space here, a comma and a
 * space between traits, and a colon and a space after the name.
 */
function readTrait(trait: string): readonly [name: string, words: readonly string[]] {
  const [name = '', ...words] = trait.split(' ');
  return [name, words];
}

/**
 * Tells whether a name has a line of its own. ladyLook does not require this, as it makes a look
 * for other names too.
 */
export const isLady = (name = ''): boolean => known.has(name);

/** Look of a lady. Names without a line above get random traits, always the same ones. */
export function ladyLook(name: string): LadyLook {
  // Stays undefined for a name without a line, and this alone decides below between the usual
  // choice and a drawn one.
  const traits = known.get(name);
  const { pick } = dice(name);
  // Returns the described word if it is among the choices. Otherwise a lady with a line gets the
  // first choice, and any other name a drawn one. 貂蝉 has "eyes phoenix" and no face, so she gets
  // phoenix eyes and an oval face. A misspelt word raises no error but ends in the usual choice as
  // well.
  const choose = <Choice extends string>(trait: string, choices: readonly Choice[]): Choice => {
    const [word] = traits?.get(trait) ?? [];
    // Searching the list, rather than returning the word itself, both checks it and gives it the
    // narrow type of the choices.
    return choices.find((choice) => choice === word) ?? (traits ? choices[0]! : pick(choices));
  };
  // All four colours are needed: if one is missing, the cloth below is picked as a whole set from
  // CLOTHES, even for a lady with a line. Words after the fourth are ignored.
  const [coat, trim, dress, sash] = traits?.get('cloth')?.map((colour) => `#${colour}`) ?? [];
  const [hair] = traits?.get('hair') ?? [];
  // The fields are evaluated from top to bottom, so this is also the order in which pick is called
  // for names without a line. Keep it when adding a feature, since moving a draw may change the
  // looks of those ladies.
  return {
    face: choose('face', FACE),
    skin: choose('skin', SKIN),
    eyes: choose('eyes', EYES),
    brows: choose('brows', BROWS),
    mark: choose('mark', MARK),
    hair: hair ? `#${hair}` : HAIR,
    fringe: choose('fringe', FRINGE),
    bun: choose('bun', BUN),
    gem: choose('gem', GEM),
    cloth: coat && trim && dress && sash ? [coat, trim, dress, sash] : pick(CLOTHES),
    motif: choose('motif', MOTIF),
    hold: choose('hold', HOLD),
  };
}
