import { MAX_LIFE } from '@/rules/newWorld';
import { type City, capitalOf } from './City';
import type { Legion } from './Legion';
import type { Realm } from './Realm';
import { neighboursOf, wayTo } from './roads';
import type { Warlord } from './Warlord';

/** Probability that a legion defends its own country's cities before it attacks. */
const DEFENCE_CHANCE = 0.35;
/** Milliseconds until a legion chooses another goal, in war and in peace. */
const WAR_GOAL_TIME = 150_000;
const PEACE_GOAL_TIME = 60_000;
/** Share of a legion's lords who march in peace. */
const PEACE_SHARE = 0.25;
/** Remaining lives at which a lord goes home to recover. */
const TIRED_LIFE = 14;
/** Remaining lives at which he does so despite a call to his legion's gathering place. */
const WORN_OUT_LIFE = 4;

/**
 * Gives all simulated lords their orders. A legion whose home is the capital moves to the city it
 * has conquered.
 */
export function command(realm: Realm): void {
  for (const legion of realm.legions) {
    const isAtGoal = isDone(legion, realm);
    if (isAtGoal && !legion.leader?.send && legion.city === capitalOf(legion.country)) {
      realm.settle(legion, legion.goal);
    }
    if (legion.goalEnd <= realm.time || isAtGoal) {
      legion.goal =
        legion.muster || (realm.isWar ? warGoalOf(legion, realm) : peaceGoalOf(legion, realm));
      legion.goalEnd = realm.time + (realm.isWar ? WAR_GOAL_TIME : PEACE_GOAL_TIME);
    }
    const lords = legion.members.filter(({ send }) => !send);
    const active = lords.length * (realm.isWar ? activeShareOf(legion, realm) : PEACE_SHARE);
    for (const [place, lord] of lords.entries()) {
      lead(lord, place < active ? legion.goal : 0, realm);
    }
  }
}

/**
 * Share of a legion's lords who fight at this hour, from 0 to 1; all of them while a player
 * watches.
 */
function activeShareOf({ row, muster, goal }: Legion, { calendar, time, players }: Realm): number {
  if (!row || muster || players.some(({ watched }) => watched === goal)) return 1;
  const { day, hour } = calendar.hourAt(time);
  if (row.temper.rests === 'even' && day % 2 === 0) return 0;
  return row.temper.hours.find(({ from, to }) => from <= hour && hour < to)?.share ?? 0;
}

/** Whether a legion's country holds the goal, and nobody attacks it. */
const isDone = ({ goal, country }: Legion, realm: Realm): boolean =>
  realm.isWar && realm.cities.get(goal)?.country === country && !isInNeed(goal, realm);

const isInNeed = (city: number, { wars }: Realm): boolean =>
  (wars.get(city)?.attackers.length ?? 0) > 0;

// Goal of a legion

/** Goal in peace: a random city of its country near its home. */
function peaceGoalOf({ city, country }: Legion, realm: Realm): number {
  const near = neighboursOf(city).filter((id) => realm.cities.get(id)?.country === country);
  return near.length ? realm.dice.choose([city, ...near]) : 0;
}

/** Goal in war: a city to defend, the next one on its route, or one that suits its strategy. */
function warGoalOf(legion: Legion, realm: Realm): number {
  const { country, row } = legion;
  const { then = 'nearest', route = [], foe = 0 } = row?.temper ?? {};
  const own = [...realm.cities.values()].filter(
    (city) => city.country === country && isInNeed(city.id, realm),
  );
  if (own.length && (then === 'defend' || realm.dice.chance(DEFENCE_CHANCE)))
    return nearest(legion, own);
  if (then === 'defend' && !route.length) return 0;
  const front = frontOf(country, realm);
  if (!front.length) return 0;
  const next = route.find((id) => front.some((city) => city.id === id));
  if (next) return next;
  const hated = front.filter((city) => [...city.shares.keys()].some(({ id }) => id === foe));
  return choose(legion, then, hated.length ? hated : front, realm);
}

/** Cities of other countries next to those of a country. */
const frontOf = (country: number, realm: Realm): City[] =>
  [...realm.cities.values()].filter(
    ({ country: holder, row, protectedUntil, id }) =>
      holder !== country &&
      row.canAttack > 0 &&
      protectedUntil <= realm.time &&
      neighboursOf(id).some((near) => realm.cities.get(near)?.country === country),
  );

function choose(legion: Legion, temper: string, cities: City[], realm: Realm): number {
  const lost = realm.losses.get(legion.country);
  if (temper === 'revenge' && lost && cities.includes(lost)) return lost.id;
  if (temper === 'weakest') {
    return cities.reduce((best, one) => (one.defence < best.defence ? one : best)).id;
  }
  if (temper === 'strongest') {
    const sizeOf = ({ country }: City) =>
      [...realm.cities.values()].filter((city) => city.country === country).length;
    return cities.reduce((best, one) => (sizeOf(one) > sizeOf(best) ? one : best)).id;
  }
  return nearest(legion, cities);
}

const nearest = ({ city }: Legion, cities: readonly City[]): number =>
  wayTo(
    city,
    (id) => cities.some((one) => one.id === id),
    () => true,
  ).at(-1) ?? cities[0].id;

// March of a lord

function lead(lord: Warlord, goal: number, realm: Realm): void {
  if (lord.march) return;
  const isCalled = goal > 0 && goal === lord.legion?.muster;
  lord.isTired = isCalled
    ? lord.life <= WORN_OUT_LIFE
    : lord.life <= TIRED_LIFE || (lord.isTired && lord.life < MAX_LIFE);
  const home = realm.homeOf(lord);
  const target = lord.isTired ? home : goal || home;
  if (lord.place === target) return;
  const isOwn = (id: number) => realm.cities.get(id)?.country === lord.country;
  const [next] = wayTo(lord.place, (id) => id === target, isOwn);
  if (next) realm.setOut(lord, next);
  else if (target === home) realm.station(lord, home);
}
