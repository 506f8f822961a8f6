/*
 * Measures how much of an army's strength rests on each feature of a lord. One feature at a time
 * is taken from the live player, the weakened army fights scaled copies of the full one, and the
 * feature is given back before the next is taken. The scale at which about half of the battles are
 * won is the margin, and its ratio to the full army's own margin is the share that remains.
 */
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import type { Army } from '../../practice/battle/Army';
import { armyOf } from '../../practice/battle/armies';
import { Battle } from '../../practice/battle/Battle';
import { soldierAt, strengthen } from '../../practice/game/general/generals';
import type { Player } from '../../practice/game/Player';

/**
 * Each comparison fights the same twelve seeds, 0 to 11, so that margins differ by the armies and
 * not by the choice of seeds.
 */
const SEEDS = Array.from({ length: 12 }, (_, seed) => seed);
/** Steps of the search for an equal enemy. */
const STEPS = 9;

type Undo = () => void;

const change = <Thing extends object>(thing: Thing, values: Partial<Thing>): Undo => {
  // Only properties that the object already has are remembered, and their values are not cloned. A
  // nested object must therefore be replaced or changed through its own undo.
  const before = Object.fromEntries(Object.entries(thing).filter(([key]) => key in values));
  Object.assign(thing, values);
  return () => Object.assign(thing, before);
};
const empty = <Key, Value>(map: Map<Key, Value>): Undo => {
  const before = [...map];
  map.clear();
  return () => {
    for (const [key, value] of before) map.set(key, value);
  };
};
const together =
  (...undos: readonly Undo[]): Undo =>
  () => {
    // Undos run in the order given, not in reverse; retrain relies on this to refill the troops
    // last.
    for (const undo of undos) undo();
  };

/** Changes all generals, whose troops are full before and after. */
const retrain = (
  { generals }: Player,
  values: (one: Player['generals'][number]) => object,
): Undo => {
  const fill = () => {
    for (const general of generals) {
      // Must come before the next line, which reads the maximum.
      strengthen(general);
      general.current_soldiers = general.max_soldiers;
    }
  };
  const undos = generals.map((general) => change(general, values(general)));
  fill();
  // The second fill works from the restored values, so nothing computed without the feature stays
  // behind.
  return together(...undos, fill);
};

/** Functions that remove the effects of a feature from a lord, and return an undo. */
const FEATURES: Readonly<Record<string, (player: Player) => Undo>> = {
  feasts: (player) => retrain(player, () => ({ countrol_level: 0 })),
  soldiers: (player) =>
    retrain(player, ({ battle_soldier_id: id }) => ({ battle_soldier_id: soldierAt(0, id) })),
  lessons: (player) =>
    retrain(player, () => ({
      ...{ tavern_add_leader: 0, tavern_add_attack: 0 },
      ...{ tavern_add_mentality: 0, tavern_add_soldier_num: 0 },
    })),
  gear: ({ items }) => together(...items.map((item) => change(item, { generalId: 0 }))),
  forging: ({ items }) => together(...items.map((item) => change(item, { level: 1 }))),
  stamps: ({ items }) => together(...items.map((item) => change(item, { stamps: [0, 0, 0] }))),
  rebuilding: ({ items }) =>
    together(...items.map(({ rates }) => change(rates, { crit: 0, beatBack: 0, decInjure: 0 }))),
  weapons: ({ weapons }) => empty(weapons),
  technologies: ({ techs }) => empty(techs),
  corps: (player) => change(player, { corps: null, legion: null }),
  'lord skills': ({ skillPoints }) => empty(skillPoints),
  souls: ({ soulLevels, powerShares }) =>
    together(empty(soulLevels), change(powerShares, { generalSoulVal: 0 })),
  seals: ({ powerShares }) => change(powerShares, { medalVal: 0, medalRate: 0 }),
  offices: ({ powerShares }) => change(powerShares, { officialRate: 0 }),
  confidants: ({ powerShares, companions }) =>
    together(empty(companions), change(powerShares, { confidantVal: 0, wifeRate: 0 })),
  stable: ({ powerShares }) =>
    change(powerShares, { horseEqAttr: 0, horseExAttr: 0, horseRateAttr: 0 }),
  books: ({ powerShares, library }) =>
    together(change(library, { set: 0 }), change(powerShares, { bookVal: 0, bookRate: 0 })),
  'elite forces': ({ generals }) =>
    together(...generals.map((general) => change(general, { military_id: 0 }))),
  stage: (player) => change(player, { stageLevel: 0 }),
};

/**
 * Copies the army with every unit at full, scaled strength: at factor 0.5, a maximum of 1000 gives
 * 500 of 500 soldiers.
 */
const scaled = (army: Army, factor: number): Army => ({
  ...army,
  units: army.units.map((unit) => ({
    ...unit,
    maxSoldierNum: Math.round(unit.maxSoldierNum * factor),
    curSoldierNum: Math.round(unit.maxSoldierNum * factor),
  })),
});

/** Factor by which an enemy can be larger for half of the battles to be won. */
function marginOver(own: Army, foe: Army): number {
  let [low, high] = [0.01, 100];
  for (let step = 0; step < STEPS; step++) {
    // The geometric mean halves the range by ratio: the first try is 1, the next 10 or 0.1. Nine
    // steps narrow a ratio of 10000 to about 1.018, so the result is within two percent.
    const middle = Math.sqrt(low * high);
    const enemy = scaled(foe, middle);
    const won = SEEDS.filter(
      (seed) => new Battle(own, enemy, seed).result === BattleResultEnum.WIN,
    );
    // Six wins of twelve are enough to try a larger enemy.
    if (won.length * 2 >= SEEDS.length) low = middle;
    else high = middle;
  }
  return low;
}

/** Share of its strength that a lord's army keeps without each feature. */
export function worthOfFeatures(player: Player): ReadonlyMap<string, number> {
  for (const general of player.generals) general.current_soldiers = general.max_soldiers;
  const whole = armyOf(player);
  // An army need not come out at exactly 1 against itself, so this is the yardstick: a margin of
  // 0.88 against 1.1 here gives a share of 0.8.
  const even = marginOver(whole, whole);
  const shares = Object.entries(FEATURES).map(([feature, take]): [string, number] => {
    const giveBack = take(player);
    const margin = marginOver(armyOf(player), whole);
    giveBack();
    return [feature, margin / even];
  });
  return new Map(shares);
}
