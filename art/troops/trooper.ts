import { HORSES, type HorseLook, paintHorse } from '../beasts/horse';
import { at, type Pen, picture } from '../brush';
import type { Drawing } from '../Drawing';
import { lookOf } from '../faces';
import { addShapes, type Colours } from '../paintShape';
import { footOf, GRIP, paintHand } from '../people/figure';
import { paintRelief } from '../people/relief';
import { ramp } from '../ramp';
import { paintTrooper, type Trooper } from './elite';
import { paintFighter } from './fighter';
import { stanceIn } from './moves';
import { outfitOf } from './outfits';

/** Weapons held upright in a fist at 0, 0. */
addShapes(`
trooper.crossbow: F #8a5530 2.4 M-7 74L-6 -138H6L7 74Z ; L #d9a066 1.6 M-3 70V-134 ; L #efe2c2 2.4 M-78 -70L0 -44L78 -70 ; L K 12 M-80 -72C-52 -126 52 -126 80 -72 ; L #9a5a30 7.6 M-80 -72C-52 -126 52 -126 80 -72 ; L #e0a868 1.8 M-74 -78C-48 -122 48 -122 74 -78 ; F T 2 M-4 -40V-150L0 -170L4 -150V-40Z ; F G 2 M-11 -52H11V-36H-11Z ; F G 2 M-11 -122H11V-108H-11Z
`);

/** Changes for a word in the name of a soldier's pictures. */
interface Change {
  /** Look in the words of `lookOf`. */
  look?: string;
  crest?: 'feathers';
  colours?: Colours;
  /** The item that those with a sword carry on their left arm. */
  shield?: string;
  horse?: Partial<HorseLook>;
}

const BROWN = { coat: '#9a6238', mane: '#3a2014', cloth: '#2f7471' } as const;
const GILT = ramp('fff3c4 → e6b85c 45 % → 8f5f26');

/** The grades: better ones have better armour. */
const GRADES: Record<string, Change> = {
  teal: { look: 'tan teal mail band steel', shield: '601', horse: BROWN },
  ochre: {
    look: 'light ochre mail bun steel stubble',
    shield: '602',
    horse: { ...BROWN, coat: '#b98a52', cloth: '#a97d3c' },
  },
  green: {
    look: 'tan green mail helm steel',
    shield: '604',
    horse: { ...BROWN, coat: '#7a4a2c', cloth: '#3e7152' },
  },
  red: {
    look: 'ruddy red mirror helm steel moustache',
    shield: '608',
    horse: { ...BROWN, coat: '#5a3a2c', cloth: '#a23b2c' },
  },
  purple: {
    look: 'light purple plate helm gold cape:purple',
    shield: '606',
    horse: { ...HORSES['绝影'], cloth: '#6a4a82' },
  },
  black: {
    look: 'tan black plate lion steel cape:red fierce goatee',
    shield: '609',
    horse: { ...HORSES['的卢'], harness: 'war', cloth: '#8d2a20' },
  },
  gold: {
    look: 'light red mirror lion gold cape:ochre fierce moustache',
    shield: '605',
    colours: { A: '#d9a848', T: GILT },
    horse: { ...HORSES['爪黄飞电'], cloth: '#a23b2c' },
  },
};

/** Clothes with a name, over those of all grades. */
const SUITS: Record<string, Change> = {
  xuanjia: { look: 'black plate helm steel cape:black fierce', colours: { A: '#565c6c' } },
  qinglong: { look: 'green plate helm gold cape:green', colours: { A: '#6fb394' } },
  luoxing: { look: 'purple mail scholar gold cape:blue', colours: { A: '#8f86c0' } },
  chiyan: {
    look: 'red plate plumes gold cape:red fierce',
    colours: { A: '#d4683c' },
    horse: HORSES['赤兔'],
  },
  liujin: { look: 'ochre mirror helm gold cape:ochre', colours: { A: '#e0b04c', T: GILT } },
  juzhuang: {
    look: 'black plate lion steel cape:black full',
    colours: { A: '#4d515e' },
    horse: { ...HORSES['踏雪'], harness: 'war', cloth: '#3b3a42' },
  },
  yulin: { look: 'red mirror helm gold cape:ochre', crest: 'feathers' },
  jinwu: { look: 'red plate helm gold cape:red long', colours: { A: '#e6bb58' } },
  fengming: { look: 'red plate plumes gold cape:purple', crest: 'feathers' },
  zhuri: { look: 'ochre mirror band gold cape:red', colours: { A: '#e0a84a' } },
  taxue: {
    look: 'white plate helm steel cape:white',
    colours: { A: '#cdd9de' },
    horse: { ...HORSES['的卢'], coat: '#f6f3ea', harness: 'war', cloth: '#3c5f86' },
  },
  moji: { look: 'black mail scholar steel goatee', colours: { A: '#6c7482' } },
  tengjia: { look: 'ruddy green mail bun gold full', colours: { A: '#c79a45' } },
  chimei: { look: 'ruddy red mail band gold fierce full', colours: { A: '#9a7a5c' } },
  yuren: { look: 'white mail band gold cape:white', crest: 'feathers' },
  hanxue: {
    look: 'purple mirror lion gold cape:red',
    colours: { A: '#d8b070' },
    horse: { ...HORSES['赤兔'], coat: '#c9603c', cloth: '#6a4a82' },
  },
  tiangong: { look: 'green mirror guan gold cape:ochre three', colours: { A: '#8cc9a8' } },
  yexiao: { look: 'black mail scholar steel cape:purple stubble', colours: { A: '#5c6274' } },
  qingluan: { look: 'teal mirror helm steel cape:teal', crest: 'feathers' },
  baier: { look: 'green mail helm steel cape:white fierce moustache', crest: 'feathers' },
  feijun: { look: 'tan teal mail band gold cape:green stubble' },
  danyang: { look: 'ruddy red mail bun gold fierce full' },
  jiefan: { look: 'ochre mail helm gold cape:red' },
  hubao: { look: 'blue plate lion gold cape:purple goatee', horse: { cloth: '#3c5f86' } },
  qingzhou: { look: 'tan purple mail band gold fierce stubble' },
  xianzhen: { look: 'black plate lion steel cape:red fierce', shield: '605' },
  xiandeng: { look: 'white mail helm steel', crest: 'feathers' },
  moyuan: { look: 'blue plate lion steel cape:black goatee', colours: { A: '#4a5a78' } },
};

const ARMS: Record<string, Partial<Trooper>> = {
  spear: { arm: 'spear', shield: '604' },
  bow: { arm: 'bow' },
  lance: { arm: 'spear' },
};
/** Faces of the arms, so that men of one grade are not all brothers. */
const FACES: Record<string, string> = {
  sword: 'ruddy full face:square',
  spear: 'tan moustache face:long',
  bow: 'light goatee',
  crossbow: 'tan walrus face:round',
  lance: 'light stubble face:square',
};
const HEIGHT = 322;
const SCALE = 0.605;

const WEAPONS = ['sword', 'spear', 'bow', 'crossbow', 'lance'];

/**
 * Whether the name belongs to a man on foot or on a horse; all others are beasts, ships and giants.
 */
export const isTrooper = (name: string): boolean => WEAPONS.includes(name.split('_')[0]!);

/** The name of a soldier's pictures without its first two letters, by which his large ones are known. */
export function nameEndingIn(ending: string): string {
  const [start, ...grade] = ending.split('_');
  return [WEAPONS.find((weapon) => weapon.slice(2) === start), ...grade].join('_');
}

/** A soldier as large as his general, to the soles; a rider holds his horse. Told by the name of his pictures. */
export function trooperPicture(name: string): Drawing {
  const isRider = name.startsWith('lance');
  return {
    width: isRider ? 330 : 240,
    height: HEIGHT,
    // Lower quality is enough for such small figures in large numbers.
    isFleeting: true,
    paint(pen) {
      pen.translate(isRider ? 138 : 105, HEIGHT - 8);
      pen.scale(SCALE, SCALE);
      paintSoldier(pen, name);
    },
  };
}

/** Trooper from the chest up, for lists. */
export const trooperHead = (name: string, size: number): Drawing =>
  picture(size, size, (pen) => {
    const scale = size / 245;
    pen.translate(size * 0.32, size * 0.06);
    pen.scale(scale, scale);
    pen.translate(0, 470);
    // The horse is painted between him and his lance.
    paintSoldier(pen, name, 250);
  });

/** Picture of any other fighter, as it stands on the battlefield. */
export const beastPicture = (name: string): Drawing =>
  picture(96, 96, (pen) => {
    pen.translate(44, 88);
    const outfit = outfitOf(name);
    paintFighter(pen, outfit, 'right', stanceIn(outfit.weapon, 'idle', 0));
  });

/** The middle between his soles at 0, 0. */
function paintSoldier(pen: Pen, name: string, horseAt = 62): void {
  const words = name.split('_');
  const [weapon = ''] = words;
  const changes: Change[] = [
    ...words.flatMap((word) => GRADES[word] ?? []),
    { look: FACES[weapon] },
    ...words.flatMap((word) => SUITS[word] ?? []),
  ];
  const { colours, horse, crest, shield }: Change = Object.assign({}, ...changes);
  const look = changes.reduce((before, change) => lookOf(change.look ?? '-', before), lookOf('-'));
  const arms = weapon === 'sword' ? { shield } : ARMS[weapon];
  const trooper: Trooper = { ...look, ...arms, ...(crest && { crest }) };
  if (weapon === 'lance') {
    const steed: HorseLook = { build: 'usual', harness: 'war', ...BROWN, ...horse };
    at(pen, horseAt, -12, 0.98, () => paintHorse(pen, steed));
  }
  pen.translate(-100, -footOf(trooper));
  paintArmed(pen, trooper, weapon, colours);
}

function paintArmed(pen: Pen, trooper: Trooper, weapon: string, colours: Colours = {}): void {
  const isShooter = weapon === 'crossbow';
  paintTrooper(pen, trooper, { colours, unarmed: isShooter });
  if (isShooter) {
    at(pen, GRIP.x, GRIP.y, 1, () => paintRelief(pen, 'trooper.crossbow'));
    paintHand(pen, trooper, { colours });
  }
}
