import { backdrop } from './backdrop';
import { demonHead } from './beasts/demons';
import { picture } from './brush';
import type { Look } from './bust';
import type { Drawing } from './Drawing';
import { type Calling, type Country, faceOf } from './faces';
import { formationPicture } from './formation';
import type { Glyph } from './glyph';
import {
  findIcon,
  goodsIcon,
  type Icon,
  iconPicture,
  plaquePicture,
  signPicture,
  someIcon,
} from './icon';
import { findKitPicture } from './kit';
import { flagPicture, wordPicture } from './lettering';
import { paintShape } from './paintShape';
import type { Material } from './palette';
import { isLady } from './people/ladies';
import { guardPicture } from './people/ruinGuards';
import { paintGuardNear } from './people/tombGuards';
import {
  cardPicture,
  HEAD,
  headPicture,
  largePicture,
  portraitGround,
  roundPicture,
} from './portraits';
import { ramp } from './ramp';
import type { Subject } from './Subject';
import { findScene } from './scenes';
import { steedFrames } from './steed';
import { type Dish, dishPicture } from './things/dishes';
import { GOLD_PACKAGES } from './things/goldPackages';
import { findThing } from './things/itemPicture';
import { legionEmblem } from './things/legionEmblem';
import { tableThing } from './things/tableThings';
import {
  beastPicture,
  isTrooper,
  nameEndingIn,
  trooperHead,
  trooperPicture,
} from './troops/trooper';

/** Gets what a pattern's groups matched, or all of it. */
type Painter = (subject: Subject, key: string, ending?: string) => Drawing | undefined;

/** Medals for the six affairs of a city, and for having governed each of the capitals. */
const CITY_MEDALS = ' shield coins wheat wall swords spy lute moon flower'.split(' ');
/** Icons for the next steps of a grown child: purple child, lanterns, its city, its master. */
const CHILD_WAYS: Record<string, string> = { 25: 'crown', 27: 'lantern', 28: 'city', 29: 'tea' };
/** Countries by the numbers of their signs among the emblems of legions. */
const SIGNS = ['', 'shu', 'wei', 'wu'];
const CORPS_STUDIES = ['', '111', '208', '1208', '1116', 'tally']; // arms, armour, trade, fame, level
const CAMPS: readonly (Country | undefined)[] = [undefined, 'wei', 'shu', 'wu', 'qun'];
const OCCUPATIONS: readonly (Calling | undefined)[] = [
  undefined,
  'warrior',
  'leader',
  'strategist',
  'archer',
  'warrior',
  'official',
  'archer',
  'warrior',
  'strategist',
  'warrior',
];
/** Signs of the soldiers' arms. */
const ARMS: Record<string, Glyph> = {
  1: 'checked-shield',
  2: 'spears',
  3: 'high-shot',
  4: 'horse-head',
  5: 'crossbow',
};
/** Callings that the name of a picture tells. */
const CALLING_WORDS: Record<string, Calling> = {
  walker: 'commoner',
  fisher: 'commoner',
  scholar: 'strategist',
  doctor: 'official',
  lord: 'lord',
  lady: 'heroine',
  general: 'warrior',
  warrior: 'warrior',
  armor: 'warrior',
  npc: 'warrior',
  boss: 'warrior',
};

/** Look of the person in a picture. */
export function face(subject: Subject, key: string, calling?: Calling): Look {
  const word = key
    .toLowerCase()
    .match(/[a-z]+/g)
    ?.findLast((part) => part in CALLING_WORDS);
  return faceOf(key, {
    name: subject.name,
    calling:
      calling ??
      (isLady(subject.name) ? 'lady' : undefined) ??
      OCCUPATIONS[subject.occupationType ?? 0] ??
      CALLING_WORDS[word ?? ''],
    country: CAMPS[subject.camp ?? 0],
  });
}

/** A person's picture; endings ask for other forms than the head alone. */
function person(subject: Subject, key: string, form?: string): Drawing {
  return portrait(face(subject, key), form, subject.qualityType);
}

function portrait(look: Look, form?: string, quality?: number): Drawing {
  if (form === '_round') return roundPicture(look, quality);
  if (form === '_card') return cardPicture(look, quality);
  if (form === '_large') return largePicture(look);
  return headPicture(look);
}

/** Icon of a thing; `words` are used if neither its name nor that of its picture is known. */
function thing(subject: Subject, path: string, words: string): Icon {
  const file = path.slice(path.lastIndexOf('/') + 1).toLowerCase();
  return findIcon(subject.name, file) ?? someIcon(path, words);
}

const sign =
  (words: string): Painter =>
  (subject, path) =>
    signPicture(thing(subject, path, words));
const plaque =
  (words: string): Painter =>
  (subject, path) =>
    plaquePicture(thing(subject, path, words));

/** Icon of a row by the number in the path. */
const numbered =
  (first: number, words: string): Painter =>
  (_, number) => {
    const icon = findIcon(words.split(' ')[Number(number) - first]);
    return icon && signPicture(icon);
  };

const SHU = flagPicture('蜀', '#3e7152');
const WEI = flagPicture('魏', '#3c5f86');
const WU = flagPicture('吴', '#a23b2c');
const QUN = flagPicture('群', '#6a5a4c');
const flags =
  (...order: Drawing[]): Painter =>
  (_, number) =>
    order[Number(number)];

const words =
  (list: string, size?: number): Painter =>
  (_, number) => {
    const order = list.split(' ');
    return wordPicture(order[Number(number) % order.length]!, size);
  };

/** A soldier from the chest up, or all of a beast; the picture for generals with a commission is larger. */
function soldier(_: Subject, file: string): Drawing {
  const isLarge = /_U$/i.test(file) && file === file.toUpperCase();
  const name = file.toLowerCase().replace(/_u$/, '');
  if (!isTrooper(name)) return beastPicture(name);
  return isLarge ? { ...trooperHead(name, 92), isFleeting: true } : trooperHead(name, 64);
}

/** A junk of the legion's fleet; a greater one has red sails. */
const junk = (isGreat: boolean): Drawing => ({
  width: 260,
  height: 190,
  paint(pen) {
    const c = ramp(isGreat ? 'd8553c → b5402c → 741d16' : '5f9dac → 3f7f8c → 27525e');
    pen.translate(130, 172);
    paintShape(pen, 'junk', { c }, { scale: 1.05 });
  },
});

const quality: Painter = (_, number) => findKitPicture(`ui/kit/cells/${number}`);

/**
 * Painters for pictures below "images/": the first pattern that matches the rest of the path
 * counts.
 */
const FAMILIES: readonly (readonly [RegExp, Painter])[] = [
  // People
  [/^KnightTower\/boss_(\d)$/, (_, boss) => findScene(`ui/scenes/knight_tower/head/${boss}`)],
  [/^General\/ground$/, () => portraitGround],
  [/^General\/boss_(\w+)$/, (_, demon) => demonHead(demon, HEAD)],
  [
    /^General\/guard_(\d)$/,
    (_, kind) => picture(HEAD, HEAD, (pen) => paintGuardNear(pen, kind, 56, 54, 0.86)),
  ],
  [/^General\/(.+?)(_round|_card|_large)?$/, person],
  [/^AncientCity\/npc_(.+)$/, (_, floor) => guardPicture(floor)],
  [/^KnightTower\/(.+?)(_round|_card|_large)?$/, person],
  [/^HolyBattle\/PNG8_0(\d)$/, (_, sheet) => findScene(`ui/scenes/holy_battle/way/${sheet}`)],
  [/^HolyBattle\/guard_(\d)$/, (_, kind) => findScene(`ui/scenes/holy_battle/guard/${kind}`)],
  [
    /^HolyBattle\/ui_d_1044_(\d)$/,
    (_, place) => findScene(`ui/scenes/holy_battle/badge/${BADGES[Number(place)]}`),
  ],
  [/^Beauty\/(\D\w*)$/, (_, file) => findScene(`ui/scenes/confidant/lady/${file}`)],
  [
    /^(?:Beauty|Confidant)\/(.+?)(_round|_card|_large)?$/,
    (row, key, form) => portrait(face(row, key, 'lady'), form),
  ],
  [
    /^ConfidantScene\/tongQue\/ui_a_1024_(\d+)$/,
    (_, lady) => findScene(`ui/scenes/confidant_search/scroll/${lady}`),
  ],
  [
    /^ConfidantScene\/tongQue\/ui_d_1008_(\d+)$/,
    (_, lady) => findScene(`ui/scenes/confidant_search/name/${lady}`),
  ],
  [
    /^ConfidantScene\/scene_(\d)$/,
    (_, place) => findScene(`ui/scenes/confidant_search/lake/${place}`),
  ],
  [/^Nation\/affair_(\w+)$/, (_, affair) => findScene(`ui/scenes/nation/affair/${affair}`)],
  [/^CityIcon\/(\w+)$/, (_, city) => findScene(`ui/scenes/city_choice/city/${city}`)],
  [/^modules\/crops\/emblem_(\d)$/, (_, step) => findScene(`ui/scenes/corps/emblem/${step}`)],
  [/^Child\/ui_a_3057_1$/, () => findScene('ui/scenes/school/road')],
  [/^Child\/CJ_10(\d)$/, (_, id) => plaquePicture(findIcon(CITY_MEDALS[Number(id)])!)],
  [/^Child\/ui_d_30(\d\d)$/, (_, id) => plaquePicture(someIcon(id, CHILD_WAYS[id] ?? ''))],
  [/^Child\/d1473_(\d)$/, (_, country) => findScene(`ui/scenes/child_purple/teacher/${country}`)],
  [/^ChildTrain\/xl0(25|30|34|37)$/, (_, series) => plaquePicture(findIcon(SERIES[series])!)],
  [/^ChildTrain\/(xl\d+)$/, (row, key) => headPicture(face(row, key, 'strategist'))],

  // Soldiers, horses and ships
  [/^Soldier\/mz(.*)$/, (row) => wordPicture(row.name ?? '精兵', 92)],
  [/^Soldier\/yt(.+)$/, (_, ending) => trooperPicture(nameEndingIn(ending))],
  [/^Soldier\/(.+)$/, soldier],
  [/^Horses\/(.+)$/, (_, breed) => Object.values(steedFrames(breed))[0]],
  [
    /^BorrowArrow\/ship\/ui_boat_(\d+)(_1)?$/,
    (_, level, atRest) => findScene(`ui/scenes/arrows/boat/${level}/${atRest ? 'rest' : 'shot'}`),
  ],
  [/^Tech\/KJ106$/, () => junk(true)],
  [/^Tech\/KJ10(\d)$/, (_, study) => findThing(`ui/things/${CORPS_STUDIES[Number(study)]}/4/bare`)],
  [/^Tech\/boat$/, () => junk(false)],

  // Countries and legions
  [/^common\/country\/country_(\d)$/, flags(QUN, SHU, WU, WEI, QUN)],
  [/^common\/country\/ui_country(\d)$/, flags(WEI, WEI, WU, SHU, QUN)],
  [/^common\/countrySmallFlag\/ui_country(\d)$/, flags(WEI, WEI, SHU, WU, QUN)],
  [/^Command\/ui_d_828_(\d)$/, flags(QUN, SHU, WU, WEI, QUN)],
  [
    /^NewWorld\/LegionIcon\/ghjt([123])$/,
    (_, country) => ({
      ...findScene(`ui/scenes/country_war/seal/${SIGNS[Number(country)]}`)!,
      density: 2,
    }),
  ],
  [
    /^NewWorld\/LegionIcon\/ghjt(\d+)$/,
    (_, number) => legionEmblem(Number(number) - COUNTRY_FLAGS),
  ],
  [/(emblem_\d+)$/, (_, key) => plaquePicture(someIcon(key, BEASTS))],

  // Marks of quality, type and state
  [/(?:d1028_|frame_general_|cross_battle\/ui_d_14_)(\d)$/, quality],
  [
    /icon_equipment(.*)$/,
    (_, amount) => iconPicture({ glyph: 'lamellar', material: ARMOUR[amount]! }),
  ],
  [
    /general\/icon\/ui_d_(\d\d)$/,
    numbered(28, 'flag weapon cuirass horse book cloak shield jewelry'),
  ],
  [/tongQue\/ui_d_1016_(\d)$/, (_, attribute) => iconPicture(ATTRIBUTES[Number(attribute) - 1]!)],
  [/ui_d_1016_(\d)$/, (_, attribute) => iconPicture(ATTRIBUTES[Number(attribute)]!)],
  [
    /d1275_(\d+)$/,
    numbered(0, 'attack force defense mind book banner artifact troops crit swords dun'),
  ],
  [/^Command\/ui_d_98[69]_(\d)$/, (_, arm) => iconPicture({ glyph: ARMS[arm]!, material: 'gold' })],
  [/d1274_(\d+)$/, numbered(0, 'troops sword spear bow cavalry crossbow troops')],
  [/(?:ui_front_|ui_a_140_|Tech\/formation_)(\d+)$/, (_, id) => formationPicture(Number(id))],

  [
    /^ResType\/d910_(\d)$/,
    (_, place) => paintImage(`common/icon/res_${AWAKENING_GOODS[Number(place) - 1]}`),
  ],
  [/^ResType\/(BUFF_\w+)$/, (_, buff) => findScene(`ui/scenes/battle/buff/${buff.toLowerCase()}`)],

  // Pictures that are words
  [/^ExclusiveWeaponName\/d1131_(\d+)$/, (row) => wordPicture(row.name ?? '神兵', 26)],
  [/^PushGift\/ui_d_1120_(\d+)$/, words('初露锋芒 起兵 割据 称雄 逐鹿 问鼎 一统', 64)],
  [/Supremacy\/ui_d_3008_(\d+)$/, words('起兵 起兵 割据 称雄 逐鹿 问鼎 一统', 64)],

  // Things
  [
    /^Item\/hittank\/(\d+)_(\d+)$/,
    (_, kind, count) => findScene(`ui/scenes/jar/prize/${kind}/${count}`),
  ],
  [/^Activity\/a1209_(\d)$/, (_, id) => findScene(`ui/scenes/silk_bag/${id}`)],
  [/^Activity\/LB00(\d)$/, (_, bag) => findScene(`ui/scenes/activity/gifts/${GIFTS[Number(bag)]}`)],
  [/^ExWeapon\/\d+\/(\d)$/, (_, quarter) => findScene(`ui/scenes/weapon/missing/${quarter}`)],
  [/^ui\/general\/c496_1$/, () => findScene('ui/scenes/insight/enough')],
  [/^Icon\/d784_(\d+)$/, (_, number) => dishPicture(TREASURE_DISHES[Number(number)] ?? 'order')],
  [/\/res_(\d+)$/, (_, kind) => iconPicture(goodsIcon(Number(kind)) ?? someIcon(kind, TREASURES))],
  [/^SkillIcon\/card_(\w+)$/, (_, kind) => plaquePicture(MANUALS[kind] ?? MANUALS.gold)],
  [/^(SkillIcon\/.+)$/, plaque('attack force fire defense artifact volley tiger break')],
  [
    /^((?:MenuIcon|Activity|Tech|vip|vitality|modules\/res_way|.*btn_).*)$/,
    sign('star notice present rank flag map'),
  ],
  [/^(Child(?:Train)?\/.+)$/, plaque('cheats fan lotus school lute')],
  [/^Recharge\/d(\d+)$/, (_, id) => GOLD_PACKAGES[Math.min(Number(id) - 625, 2)]],
  [/^Competition\/(\w+)$/, (_, name) => findScene(`ui/scenes/competition/emblems/${name}`)],

  // The maps of chapters
  [/^campaign\/(\w+)$/, (_, name) => findScene(`ui/scenes/campaign/land/${name}`)],
  [/^modules\/campaign\/(\w+)$/, (_, name) => findScene(`ui/scenes/campaign/camp/${name}`)],
  [/^modules\/elite\/(\d+)$/, (_, id) => findScene(`ui/scenes/elite/${id}`)],
  [/knight_tower\/bz(\d+)_ui02$/, (_, boss) => findScene(`ui/scenes/knight_tower/boss/${boss}`)],
  [
    /^modules\/Supremacy\/ui_a_3043_(\d+)$/,
    (_, stage) => findScene(`ui/scenes/supremacy/view/${stage}`),
  ],

  // Scenes
  [
    /^(.*(?:battle_bg|MapBg|main_city\/\w+\/|Tower\/|Scene\/|chapter_|fronts_|elite_\d|area_map|ui_a_).*)$/,
    (_, key) => backdrop(key),
  ],
];

/**
 * Icons of the attributes that a confidant strengthens: attack and defence with weapons, stratagems
 * and tactics; last, all of them.
 */
const ATTRIBUTES: readonly Icon[] = [
  { glyph: 'sharp-halberd', material: 'steel' },
  { glyph: 'round-shield', material: 'bronze' },
  { glyph: 'handheld-fan', material: 'jade' },
  { glyph: 'secret-book', material: 'blue' },
  { glyph: 'flying-flag', material: 'red' },
  { glyph: 'lamellar', material: 'gold' },
  { glyph: 'yin-yang', material: 'gold' },
];
/** Materials for light, medium and heavy armour. */
const ARMOUR: Record<string, Material> = { _1: 'wood', '': 'steel', _2: 'gold' };
const BEASTS = 'dragon tiger phoenix turtle lion wolf bear snake elephant fire wave swords';
/** Number of country flags before the emblems of legions. */
const COUNTRY_FLAGS = 3;
const TREASURES = 'gem bag chest scroll jade pill seal coins';
/** Dishes of treasures at a feast, by the numbers of their pictures. */
const TREASURE_DISHES: Record<number, Dish> = {
  6: 'pearl',
  7: 'jade',
  8: 'censer',
  9: 'amber',
  10: 'sapphire',
  11: 'langya',
  15: 'order',
  16: 'seal',
};
/** Icons for the manuals of generals' skills, by the words in their pictures' names. */
const MANUALS: Record<string, Icon> = {
  fan: { glyph: 'handheld-fan', material: 'jade' },
  sword: { glyph: 'broadsword', material: 'red' },
  banner: { glyph: 'flying-flag', material: 'bronze' },
  scroll: { glyph: 'tied-scroll', material: 'gem' },
  gold: { glyph: 'secret-book', material: 'gold' },
};
/** The kind of guard whose badge each picture is. */
const BADGES = [0, 4, 5, 1, 2, 3];
/** Gifts of the discount shop by the numbers of their pictures. */
const GIFTS: Record<number, string> = { 3: 'few', 4: 'feast', 5: 'honour', 6: 'fortune' };
/** Icons for the series of lessons, by the numbers of their pictures. */
const SERIES: Record<string, string> = { 25: 'banner', 30: 'swords', 34: 'fan', 37: 'school' };
/** Costs of an awakening, by the numbers of the small pictures. */
const AWAKENING_GOODS = [26, 27, 28, 39, 40, 41];

/** The picture at a path below "images/"; what no family knows is a thing of some kind. */
export function paintImage(path: string, subject: Subject = {}): Drawing {
  const item = tableThing(path, subject);
  if (item) return item;
  for (const [pattern, painter] of FAMILIES) {
    const match = pattern.exec(path);
    const drawing = match && painter(subject, match[1] ?? match[0], match[2]);
    if (drawing) return drawing;
  }
  return iconPicture(thing(subject, path, TREASURES));
}
