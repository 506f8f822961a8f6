/*
 * Turns the path of an effect into its named frames. findEffect tries the pattern table from top
 * to bottom and stops at the first match, whose maker is either a ready effect or a function
 * called with the matched groups. An Effect goes through framesOf to become frames, while a
 * finished record of frames is returned as it is. A path that no pattern takes is read by
 * battleEffect as a battle name with an optional part, and the shimmer answers when that finds
 * nothing.
 */
import type { Drawing } from '../Drawing';
import { folkFrames } from '../folk';
import { GOLD_TEXT } from '../palette';
import { ramp } from '../ramp';
import { findScene } from '../scenes';
import { fighterLoop } from '../troops/fighter';
import * as battle from './battle';
import { COUNTRY_WAR } from './countryWar';
import { type Effect, framesOf } from './Effect';
import { FIELDS, STRATEGIES } from './fields';
import * as figures from './figures';
import { quarry } from './hunting';
import { silverFalls } from './levy';
import { NEW_WORLD } from './newWorld';
import { output } from './output';
import * as looks from './reveal';
import * as screen from './screen';
import { SEA_TRADE } from './seaTrade';
import * as shots from './shots';
import { stableEffect } from './stable';
import * as teamBattle from './teamBattle';
import { ticked } from './ticked';
import { beatenGuard, tombGuard } from './tomb';
import { TOURNAMENT } from './tournament';
import * as tower from './tower';
import { towerSign } from './towerSign';

type Frames = Record<string, Drawing>;
/**
 * Effect for the paths that match a pattern, or a function that makes it from the matched groups.
 */
type Maker = Effect | ((...groups: string[]) => Effect | Frames);

/**
 * The first match wins, so narrow patterns must stand above wide ones: "tower_select_npc" would
 * otherwise end at the marker row, and "tournament/QT_001_3" at the plain ring. Helpers declared
 * further down, such as veil, are named only inside arrow functions, because reading such a const
 * while this table is built would throw.
 */
const MAKERS: readonly (readonly [RegExp, Maker])[] = [
  // Words of the battle
  [/\/TX023$/i, screen.word('反击', ramp('fff2c4 → ffb45a → d4632a'), '', 33, { bare: true })],
  [/\/TX024$/i, screen.word('暴击', GOLD_TEXT, '', 33, { bare: true })],
  [/\/TX026$/i, battle.morale],
  [/\/tztx001$/i, teamBattle.callToArms],
  [/\/tztx002$/i, teamBattle.victory],
  [/\/tztx003$/i, teamBattle.defeat],
  [/tournament\/(QT_001_[123]|QT182_[3-6])$/, (name) => TOURNAMENT[name!]!],
  [/task\/task_(\d+)$/, (chapter) => chapterOpens(Number(chapter))],
  [/LvGiftTitle_(\d+)$/, (title) => giftTitle(GIFT_TITLES[Number(title) - 1] ?? '')],
  [/push_gift/, screen.word('限时特惠', GOLD_TEXT, '#8d2419', 34, { stays: true })],
  [/ZGJN_00(\d+)$/i, (id) => STRATEGIES[id!] ?? battle.rally],

  // People, animals and ships
  [/^effect\/ui\/(.*?)_?(up|down|left|right)$/, (who, way) => folkFrames(who!, wayOf(way))],
  [/^effect\/ui\/(smsr|nwg)$/, (who) => folkFrames(who!, 'up')],
  [/holybattle_enemy_die$/, beatenGuard],
  [/holybattle_enemy(\d)$/, (kind) => tombGuard(kind!)],
  [
    /new_world\/(horse|xjqb01|ship|qun_[lr]|country_\d_[lr]|xsj_foot_ring|hsbwp|zd_loop|newWorld\w+|spy)$/,
    (name) => NEW_WORLD[name!]!(),
  ],
  [/new_world\/(wall_\w+|xsj_start_fight|fire|thrower)$/, (name) => COUNTRY_WAR[name!]!],
  [/sea_trade\/(\w+)$/, (name) => SEA_TRADE[name!]!],
  [/hunting\/(\w+)$/, (kind) => quarry(kind!)],
  [/confidant\/veil$/, () => veil()],
  [/confidant\/(?!ax$)(.+)$/, (file) => ({ lady: lady(file!) })],

  [/ExWeapon\/(\d+)\/0$/, (id) => ({ '0': findScene(`ui/scenes/weapon/great/${id}`)! })],

  // The map of the empire
  [/world\/self_ring$/, screen.groundLight('#ffc94e')],
  [/world\/ring$/, screen.openMark],
  [/world\/warrior$/, () => fighterLoop('lance_red', 'idle', 0.7)],

  // The trials tower
  [/tower_hero_walk$/, tower.dust],
  [/tower_select_npc$/, tower.nextGuard],
  [/tower_npc_die$/, screen.smoke],

  // Signs
  [/(ripple|QT_007)$/, screen.ripple],
  [/loading/i, screen.loading],
  [/(QT_005|pointer)$/, screen.pointer],
  [/copy_arrow$/, screen.sabres],
  [/(select_npc|arrow|marker)$/, screen.marker],
  [/(foot_ring|warrior_ring|Circle)$/, screen.footRing],
  [/ld_csz$/, towerSign],
  [/\/hb\d$/, figures.waiting('swap-bag', 'red', 56)],
  [/ui\/collection$/, silverFalls],
  [/\/hb\dout$/, screen.coins],
  [/playJarHammer$/, figures.swing('flat-hammer', 'steel')],
  [/(?:smelt|workshop)_output_(\d+)$/, (count) => output(count!)],
  [/QT193_2$/, screen.cloudsClose],
  [/QT193_1$/, screen.cloudsOpen],
  [/(fighting|start_fight|showAttack|slt_zd)$/, battle.clash],
  [/(baozha|bomb|TX_bomb)$/i, battle.clash],
  [/zidan$/, battle.gather],
  [/sacrifice/, battle.fire],
  [
    /(tavern\/QT008_2|QT_002|QT236|QT221|QT_001_3|QT182_[56]|QT267|QT237|new_mail|ring)$/,
    screen.ring,
  ],
  [/(collected_general\/QT200_1|eightMatrix\/zdj)$/, looks.reveal],
  [/collected_general\/QT200_2$/, looks.glints],
  [/suppress_rebel\/QT150$/, ticked],
  [/Horses\/(QT\d+(?:_1)?)$/, (name) => stableEffect(name!)],
  [/(QT_003_\d|QT008(_\d)?|QT094|vitality_get|QT162|QT178|QT110|halo)$/, screen.halo],
  [
    /(QT099|QT163|QT173_1|QT188|QT13\d|QT140|QT200_1|QT266_\d|UpEff|get_skin|\/ax|success)$/,
    screen.burst,
  ],
  [/(QT198|smoke|disappear)$/, screen.smoke],
];

const GIFT_TITLES =
  '初入乱世 招贤纳士 厉兵秣马 开疆拓土 金戈铁马 雄踞一方 逐鹿中原 威震四海 问鼎天下 气吞山河 一统江山 千秋霸业'.split(
    ' ',
  );
/** Title of a gift in full quality, as it stays on the screen. */
function giftTitle(title: string): Frames {
  const landing = screen.word(title, GOLD_TEXT, '', 66, { stays: true, bare: true });
  // word sets 12 frames; the spread puts 8 in their place and keeps its size and painting.
  const frames = Object.entries(framesOf({ ...landing, frames: 8 }));
  return Object.fromEntries(frames.map(([name, frame]) => [name, { ...frame, density: 1.25 }]));
}

const CHAPTERS = '一 二 三 四 五 六 七 八 九 十 十一 十二'.split(' ');
/**
 * Chapters count from 1 to 12, so task_3 takes index 2 and gives 第三章.
 */
const chapterOpens = (chapter: number) =>
  screen.word(`第${CHAPTERS[chapter - 1]}章`, GOLD_TEXT, '#8d2419', 72);

/** Veil of a bride, lifted by her bridegroom. */
const veil = (): Frames =>
  Object.fromEntries(
    Array.from({ length: 10 }, (_, step) => [
      `frame_${step}`,
      findScene(`ui/scenes/wedding/lifted/${step}`)!,
    ]),
  );

/** Picture of a lady in the size of the others. */
const lady = (file: string): Drawing => ({
  ...findScene(`ui/scenes/confidant/famous/${file}`)!,
  density: 1.25,
});

/**
 * Both "down" and a missing way end as "down".
 */
const wayOf = (way?: string) => (way === 'up' || way === 'left' || way === 'right' ? way : 'down');

/**
 * Collects the ready effects among the exports; functions that make effects, such as screen.word,
 * have no paint property and drop out. The in test throws on a primitive, so these modules may
 * export only objects and functions. When two modules share a name, the later one in the list
 * wins.
 */
const byName = new Map<string, Effect>(
  [battle, screen, figures, shots].flatMap((effects) =>
    Object.entries(effects).filter((entry): entry is [string, Effect] => 'paint' in entry[1]),
  ),
);

/** Flight of a shot from one army to the other, and its effect on the target. */
const SHOTS: Readonly<Record<string, readonly [flight: Effect, hit: Effect]>> = {
  ARROWS: [battle.arrows, shots.struck],
  FIREARROW: [shots.fireArrows, battle.fire],
  KNIVES: [shots.knives, battle.clash],
  STONES: [shots.stones, shots.crumble],
  TALISMAN: [shots.talismans, shots.seal],
};

/** Battle effects: by their name, such as "FIRE"; the three parts of a shot end in _1, _2 and _3. */
function battleEffect(path: string): Effect | undefined {
  // The lazy name leaves a closing _1, _2, _3 or _FULL to the second group: ARROWS_2 gives ARROWS
  // and 2, while FIRE has no part. The empty array keeps the destructuring from failing on null
  // when the path does not match.
  const [, name = '', part] = /^effect\/battle\/effect\/(.+?)(?:_([123]|FULL))?$/.exec(path) ?? [];
  const [flight, hit] = SHOTS[name] ?? [];
  // Answered before the last line, which would treat FULL like a hit.
  if (part === 'FULL') return FIELDS[name];
  if (name.startsWith('AURA_')) return battle.auras[name.slice(5)];
  if (part === '1') return shots.loosed;
  // ARROWS_2 gives the flight battle.arrows; ARROWS_3, or ARROWS without a part, gives the hit
  // shots.struck. Names outside SHOTS have neither and are looked up in lower case, so FIRE is
  // sought as "fire".
  return (part === '2' ? flight : hit) ?? byName.get(name.toLowerCase());
}

/** Frames for a path; a shimmer for unknown ones. */
export function findEffect(path: string): Frames {
  for (const [pattern, maker] of MAKERS) {
    // The patterns have no g or y flag, so exec keeps no position between calls.
    const match = pattern.exec(path);
    if (!match) continue;
    const made = typeof maker === 'function' ? maker(...match.slice(1)) : maker;
    return isEffect(made) ? framesOf(made) : made;
  }
  return framesOf(battleEffect(path) ?? screen.shimmer);
}

/**
 * The type of frames tells the two apart: in a record of frames, even an entry with that name
 * would be a Drawing and not a number.
 */
const isEffect = (made: Effect | Frames): made is Effect => typeof made.frames === 'number';
