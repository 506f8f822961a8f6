import { MAX_LIFE } from '@/rules/newWorld';
import { type City, capitalOf } from './City';
import type { Legion } from './Legion';
import type { Realm } from './Realm';
import { neighboursOf, wayTo } from './roads';
import type { Warlord } from './Warlord';

/** How often a legion looks after a city of its own in need before it wants another one. */
const CARE = 0.35;
/** Milliseconds after which it changes its mind, in war and in peace. */
const PATIENCE = 150_000;
const LEISURE = 60_000;
/** The part of its lords who go with it in peace. */
const PATROL = 0.25;
/** Who can be beaten only so often any more goes home until his troop is whole again. */
const TIRED = 14;
/** ... and who is called to where his legion gathers, only when hardly anybody is left. */
const WORN = 4;

/** Lets all lords whom nobody plays do what their legions are about. One that has lost its city takes a new one. */
export function command(realm: Realm): void {
  for (const legion of realm.legions) {
    const isAtGoal = isDone(legion, realm);
    if (isAtGoal && !legion.leader?.send && legion.city === capitalOf(legion.country)) {
      realm.settle(legion, legion.goal);
    }
    if (legion.goalEnd <= realm.time || isAtGoal) {
      legion.goal = legion.muster || (realm.isWar ? aimOf(legion, realm) : patrolOf(legion, realm));
      legion.goalEnd = realm.time + (realm.isWar ? PATIENCE : LEISURE);
    }
    const lords = legion.members.filter(({ send }) => !send);
    const active = lords.length * (realm.isWar ? shareOf(legion, realm) : PATROL);
    for (const [place, lord] of lords.entries()) {
      lead(lord, place < active ? legion.goal : 0, realm);
    }
  }
}

/** The part of a legion that is out at war at this hour, from 0 to 1. Nobody misses a fight that somebody looks at. */
function shareOf({ row, muster, goal }: Legion, { calendar, time, players }: Realm): number {
  if (!row || muster || players.some(({ watched }) => watched === goal)) return 1;
  const { day, hour } = calendar.hourAt(time);
  if (row.temper.rests === 'even' && day % 2 === 0) return 0;
  return row.temper.hours.find(({ from, to }) => from <= hour && hour < to)?.share ?? 0;
}

/** It holds the city that it wanted, and nobody attacks it there. */
const isDone = ({ goal, country }: Legion, realm: Realm): boolean =>
  realm.isWar && realm.cities.get(goal)?.country === country && !isInNeed(goal, realm);

const isInNeed = (city: number, { wars }: Realm): boolean =>
  (wars.get(city)?.attackers.length ?? 0) > 0;

// What a legion wants

/** In peace it looks after the cities round its own. */
function patrolOf({ city, country }: Legion, realm: Realm): number {
  const near = neighboursOf(city).filter((id) => realm.cities.get(id)?.country === country);
  return near.length ? realm.dice.choose([city, ...near]) : 0;
}

/** In war it helps its country or goes its way: first along its route, then as its temper is. */
function aimOf(legion: Legion, realm: Realm): number {
  const { country, row } = legion;
  const { then = 'nearest', route = [], foe = 0 } = row?.temper ?? {};
  const own = [...realm.cities.values()].filter(
    (city) => city.country === country && isInNeed(city.id, realm),
  );
  if (own.length && (then === 'defend' || realm.dice.chance(CARE))) return nearest(legion, own);
  if (then === 'defend' && !route.length) return 0;
  const front = frontOf(country, realm);
  if (!front.length) return 0;
  const next = route.find((id) => front.some((city) => city.id === id));
  if (next) return next;
  const hated = front.filter((city) => [...city.shares.keys()].some(({ id }) => id === foe));
  return choose(legion, then, hated.length ? hated : front, realm);
}

/** The cities next to those of a country that others hold. */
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

// What a lord does about it

function lead(lord: Warlord, goal: number, realm: Realm): void {
  if (lord.march) return;
  const isCalled = goal > 0 && goal === lord.legion?.muster;
  lord.isTired = isCalled
    ? lord.life <= WORN
    : lord.life <= TIRED || (lord.isTired && lord.life < MAX_LIFE);
  const home = realm.homeOf(lord);
  const target = lord.isTired ? home : goal || home;
  if (lord.place === target) return;
  const isOwn = (id: number) => realm.cities.get(id)?.country === lord.country;
  const [next] = wayTo(lord.place, (id) => id === target, isOwn);
  if (next) realm.setOut(lord, next);
  else if (target === home) realm.station(lord, home);
}
