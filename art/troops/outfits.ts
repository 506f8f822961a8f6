import type { Weapon } from './moves';

export type Headgear = 'helm' | 'band' | 'horns' | 'hood' | 'scarf' | 'straw' | 'bun';
export type Plume = 'tuft' | 'brush' | 'feathers' | 'none';
/** Body of a fighter; all except men have their own drawings. */
export type Body = 'man' | 'rider' | 'elephant' | 'tiger' | 'giant';

/** Clothes and weapon of a soldier. His tunic is that of his side. */
export interface Outfit {
  body: Body;
  weapon: Weapon;
  /** The colour of the armour. */
  metal: string;
  plume: string;
  plumeKind: Plume;
  headgear: Headgear;
  /** The face of the shield; without one there is none. */
  shield?: string;
  cape?: string;
  skin: string;
  /** The coat of the horse where the side does not choose it. */
  horse?: string;
  /** The horse wears armour, too. */
  barded?: boolean;
}

type Change = Partial<Outfit>;

const STEEL = '#c9d0cb';
const DARK = '#5b606c';
const GOLD = '#e8c061';

/** The grades of soldiers, by the colour in their name: better ones have better armour. */
const GRADES: Record<string, Change> = {
  teal: { plume: '#3f7f8c', shield: '#8fc3c4', metal: '#bcc2bb' },
  ochre: { plume: '#c08a35', shield: '#e8c67a', metal: '#c6c2b2' },
  green: { plume: '#4f8a52', shield: '#a9cf8c', metal: STEEL },
  red: { plume: '#c9432e', shield: '#e79a72', metal: '#d6dcd8', plumeKind: 'brush' },
  purple: {
    plume: '#8a62b4',
    shield: '#c3a5dd',
    metal: '#dfe4ea',
    plumeKind: 'brush',
    cape: '#6a4a8e',
  },
  black: { plume: '#b13a28', shield: '#8d93a0', metal: DARK, plumeKind: 'brush', cape: '#33343e' },
  gold: { plume: '#d8412c', shield: '#f0cf86', metal: GOLD, plumeKind: 'brush', cape: '#a5281b' },
};

/** Forces with a name, and clothes that are worn over all grades. */
const FORCES: Record<string, Change> = {
  baier: { plumeKind: 'feathers', plume: '#f7f2e4', cape: '#efe8d6' },
  feijun: { headgear: 'straw', metal: '#b98d4c', cape: '#4f7a4a' },
  danyang: { headgear: 'bun', metal: '#b4674a', skin: '#c9895c' },
  jiefan: { cape: '#b13a28', metal: '#d8c48e' },
  hubao: { headgear: 'horns', metal: '#d9a24a', cape: '#d8893a', barded: true },
  qingzhou: { headgear: 'scarf', plume: '#e2b648', metal: '#9a8a74' },
  xianzhen: { headgear: 'horns', metal: '#6a6f7c', cape: '#a5281b' },
  xiandeng: { plumeKind: 'feathers', plume: '#f7f2e4', metal: '#e4e8e6' },
  xuanjia: { metal: '#464b58', plume: '#d8412c', plumeKind: 'brush', cape: '#22242c' },
  qinglong: { metal: '#6fb394', plume: '#2f7a58', plumeKind: 'brush', cape: '#2f6a4e' },
  luoxing: { headgear: 'hood', plume: '#6a4a8e', metal: '#b7b2d6', cape: '#4a3468' },
  chiyan: {
    metal: '#d46a42',
    plume: '#ffb54a',
    plumeKind: 'brush',
    cape: '#c23a22',
    horse: '#8e3524',
  },
  liujin: { metal: GOLD, plume: '#e2b648', plumeKind: 'brush' },
  juzhuang: { metal: '#4d515e', headgear: 'horns', barded: true, horse: '#2c2a2e' },
  yulin: { metal: GOLD, plumeKind: 'feathers', plume: '#e8503a', cape: '#7c2a1c' },
  jinwu: { metal: '#f0cc70', plume: '#c23a28', plumeKind: 'brush', cape: '#8d2419' },
  fengming: { metal: '#e6a45c', plumeKind: 'feathers', plume: '#e8503a', cape: '#b8382a' },
  zhuri: { metal: '#ecc765', plume: '#f08a3a', cape: '#c9732a' },
  taxue: { metal: '#eef2f4', plume: '#8fb8d0', cape: '#f2f4f2', horse: '#efeae0' },
  moji: { metal: '#5d6570', headgear: 'hood', plume: '#3b3f4a' },
  tengjia: { headgear: 'straw', metal: '#c09a4a', shield: '#cfa85a' },
  chimei: { headgear: 'scarf', plume: '#c9362a', metal: '#8d7a66' },
  yuren: { plumeKind: 'feathers', plume: '#f4ead0', metal: '#d8b878', cape: '#efe2bc' },
  hanxue: { metal: '#e0c490', plume: '#c9432e', horse: '#b04a2e', cape: '#8d2a1c' },
  tiangong: { metal: '#8cc9a8', plume: '#e2b648', plumeKind: 'brush' },
  yexiao: { headgear: 'hood', plume: '#2c2f3a', metal: '#6c7280', cape: '#23252e' },
  qingluan: { plumeKind: 'feathers', plume: '#4fb0a8', metal: '#bfe0d8', cape: '#2f7a78' },
  moyuan: { metal: '#4a5a78', plume: '#6f9fd0', plumeKind: 'brush', cape: '#27324a' },
};

const WEAPONS: Record<string, Change> = {
  sword: { weapon: 'sword' },
  spear: { weapon: 'spear' },
  axe: { weapon: 'axe', shield: undefined },
  bow: { weapon: 'bow', headgear: 'band', plumeKind: 'none', shield: undefined },
  crossbow: { weapon: 'crossbow', shield: undefined },
  lance: { weapon: 'lance', body: 'rider', shield: undefined },
  elephant: { weapon: 'spear', body: 'elephant', headgear: 'scarf', shield: undefined },
  tiger: { weapon: 'sword', body: 'tiger', shield: undefined },
  navy: { weapon: 'bow', headgear: 'scarf', plumeKind: 'none', shield: undefined },
  giant: { weapon: 'axe', body: 'giant', headgear: 'bun', shield: undefined },
  demon: { weapon: 'axe', body: 'giant', headgear: 'horns', skin: '#8a6ab0', shield: undefined },
};

const PLAIN: Outfit = {
  body: 'man',
  weapon: 'spear',
  metal: STEEL,
  plume: '#c9432e',
  plumeKind: 'tuft',
  headgear: 'helm',
  skin: '#edc49a',
};

/** Reads what soldiers wear from the name of their pictures, such as "spear_green_baier". */
export function outfitOf(name: string): Outfit {
  const words = name.toLowerCase().split('_');
  const changes = [GRADES, WEAPONS, FORCES].flatMap((table) =>
    words.flatMap((word) => table[word] ?? []),
  );
  return Object.assign({}, PLAIN, ...changes);
}
