import type { Drawing } from '../Drawing';
import { folkFrames } from '../folk';
import { findIcon, someIcon } from '../icon';
import { GOLD_TEXT } from '../palette';
import { ramp } from '../ramp';
import { soldierLoop, soldierOf } from '../soldier';
import * as battle from './battle';
import { type Effect, framesOf } from './Effect';
import * as figures from './figures';
import * as screen from './screen';

type Frames = Record<string, Drawing>;
/** What plays at the paths that a pattern matches; the maker gets the matched groups. */
type Maker = Effect | ((...groups: string[]) => Effect | Frames);

const PALE = ramp('f4f0e6 → c9c2b4 → 8d867a');

const MAKERS: readonly (readonly [RegExp, Maker])[] = [
  // Words of the battle
  [/\/TX023$/i, screen.word('反击', ramp('fff2c4 → ffb45a → d4632a'), '#2c4a52')],
  [/\/TX024$/i, screen.word('暴击', GOLD_TEXT)],
  [/\/TX026$/i, battle.morale],
  [/\/tztx001$/i, screen.word('开战', GOLD_TEXT, '#8d2419', 84)],
  [/\/tztx002$/i, screen.word('胜', GOLD_TEXT, '#8d2419', 110, { stays: true })],
  [/\/tztx003$/i, screen.word('败', PALE, '#34363c', 110, { stays: true })],
  [/tournament\/QT_001_[12]$/, screen.word('匹配成功', GOLD_TEXT, '#8d2419', 60)],
  [/tournament\/QT182_[34]$/, screen.word('对决', GOLD_TEXT, '#8d2419', 84)],
  [/push_gift/, screen.word('限时特惠', GOLD_TEXT, '#8d2419', 52)],
  [/ZGJN_00(\d+)$/i, (id) => figures.won(LORD_SKILLS[Number(id) % LORD_SKILLS.length]!, 'gold')],

  // People, animals and ships
  [/^effect\/ui\/(.*?)_?(up|down|left|right)$/, (who, way) => folkFrames(who!, wayOf(way))],
  [/^effect\/ui\/(smsr|nwg)$/, (who) => folkFrames(who!, 'up')],
  [/tower_hero_walk$/, () => soldierLoop(soldierOf('lance_teal'), 'walk', 1.2)],
  [/(tower_npc|enemy)_die$/, () => soldierLoop(soldierOf('spear_red'), 'dead', 1.3)],
  [
    /holybattle_enemy(\d*)$/,
    (rank) => soldierLoop(soldierOf(GUARDS[Number(rank)] ?? ''), 'idle', 1.5),
  ],
  [/new_world\/horse$/, () => soldierLoop(soldierOf('lance_teal'), 'walk', 1)],
  [/sea_trade\/ship$/, figures.ship],
  [/sea_trade\/water$/, figures.water],
  [/sea_trade\/going$/, figures.voyage],
  [/sea_trade\/open$/, figures.sailOpens],
  [/sea_trade\/close$/, figures.sailCloses],
  [/hunting\/(.+)$/, (name) => hunted(name!)],
  [/confidant\/(?!ax$)(.+)$/, (name) => figures.beauty(name!)],

  [/new_world\/(shu|wei|wu|qun)_([lr])$/, (country, side) => march(country!, side === 'l')],
  [/(ExWeapon\/.+)$/, (key) => exhibit(key!)],

  // Signs
  [/(ripple|QT_007)$/, screen.ripple],
  [/loading/i, screen.loading],
  [/(QT_005|pointer)$/, screen.pointer],
  [/(copy_arrow|select_npc|arrow|marker)$/, screen.marker],
  [/(foot_ring|warrior_ring|Circle|ld_csz)$/, screen.footRing],
  [/xjqb01$/, figures.waiting('magnifying-glass', 'gold', 56)],
  [/new_mail$/, figures.waiting('envelope', 'paper')],
  [/\/hb\d$/, figures.waiting('swap-bag', 'red', 56)],
  [/(\/hb\dout|collection)$/, screen.coins],
  [/playJarHammer$/, figures.swing('flat-hammer', 'steel')],
  [/(smelt|workshop)_output/, figures.won('metal-bar', 'steel')],
  [/QT193_2$/, screen.cloudsClose],
  [/QT193_1$/, screen.cloudsOpen],
  [/(fighting|start_fight|showAttack|slt_zd)$/, battle.clash],
  [/(baozha|bomb|TX_bomb)$/i, battle.clash],
  [/zidan$/, battle.gather],
  [/sacrifice/, battle.fire],
  [/(QT_002|QT236|QT221|QT_001_3|QT182_[56]|QT267|QT237|QT110|ring)$/, screen.ring],
  [/(QT_003_\d|QT008(_\d)?|vitality_get|QT162|QT178|halo)$/, screen.halo],
  [
    /(QT099|QT163|QT173_1|QT188|QT13\d|QT140|QT200_1|QT266_\d|UpEff|get_skin|\/ax|success)$/,
    screen.burst,
  ],
  [/(QT198|smoke|disappear)$/, screen.smoke],
];

const LORD_SKILLS = [
  'flying-flag',
  'crossed-swords',
  'dragon-shield',
  'flame',
  'big-wave',
] as const;
const GUARDS = ['', 'spear_black', 'sword_purple', 'lance_red', 'axe_black', 'crossbow_ochre'];

const wayOf = (way?: string) => (way === 'up' || way === 'left' || way === 'right' ? way : 'down');

const FLAGS: Record<string, string> = {
  shu: '5f9a70 → 3e7152 → 274a38',
  wei: '5f86b0 → 3c5f86 → 243c5a',
  wu: 'd8553c → a23b2c → 6c221b',
};
const march = (country: string, isLeft: boolean) =>
  figures.pennant(FLAGS[country] ?? '8a7868 → 6a5a4c → 40342a', isLeft);

function exhibit(key: string): Effect {
  const { glyph, material } = someIcon(key, 'halberd glaive sword spear axe');
  return figures.exhibit(glyph === 'ingot' ? 'broadsword' : glyph, material);
}

function hunted(name: string): Effect {
  const [, state] = /(move|hit|dead)/.exec(name) ?? [];
  const icon = findIcon(name);
  const glyph = icon && icon.glyph !== 'ingot' ? icon.glyph : 'deer';
  return figures.animal(glyph, state === 'hit' || state === 'dead' ? state : 'move');
}

const byName = new Map<string, Effect>(
  [battle, screen, figures].flatMap((effects) =>
    Object.entries(effects).filter(
      (entry): entry is [string, Effect] => typeof entry[1] !== 'function',
    ),
  ),
);

/** Battle effects: by their name, such as "FIRE"; the three parts of a shot end in _1, _2 and _3. */
function battleEffect(path: string): Effect | undefined {
  const [, name, part] = /^effect\/battle\/effect\/(.+?)(_[123])?$/.exec(path) ?? [];
  if (!name) return undefined;
  if (part === '_1') return battle.gather;
  const effect = byName.get(name.toLowerCase().replace(/_full$/, ''));
  if (part === '_3' && (!effect || effect === battle.arrows)) return battle.clash;
  return effect ?? (part === '_2' ? battle.arrows : battle.slash);
}

/** The frames that play at a path; what nobody has thought of shimmers. */
export function findEffect(path: string): Frames {
  for (const [pattern, maker] of MAKERS) {
    const match = pattern.exec(path);
    if (!match) continue;
    const made = typeof maker === 'function' ? maker(...match.slice(1)) : maker;
    return isEffect(made) ? framesOf(made) : made;
  }
  return framesOf(battleEffect(path) ?? screen.shimmer);
}

const isEffect = (made: Effect | Frames): made is Effect => typeof made.frames === 'number';
