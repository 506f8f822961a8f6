/*
 * Lets simulated lords act on the page that the player opened last. Opening a page of cities or of
 * resource points records it in seen, and each keep-alive request may then start one event there:
 * a raid on a city page, the taking of a free point on the other kind.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { canRaid, raidLord } from './lordRaid';
import { pointsOf, tellPoints } from './resourcePoints';

/** Probability of an event between two requests of the player. */
const EVENT_CHANCE = 0.25;

/**
 * An empty list gives undefined, which the callers check before they act.
 */
const any = <One>(all: readonly One[]): One | undefined =>
  all[Math.floor(Math.random() * all.length)];

/** Simulated lords who attack each other and take free resource points while the player watches. */
export default feature((_player, service) => {
  const { on, lords } = service;
  let seen = { area: 0, page: 0, isPoints: false };

  const locals = () =>
    lords().filter(({ info }) => info.world_area_id === seen.area && info.area_id === seen.page);

  const raidNeighbour = () => {
    const attacker = any(locals());
    // canRaid demands different countries, so the attacker can never pick himself.
    const victim = attacker && any(locals().filter((lord) => canRaid(attacker, lord)));
    if (victim) raidLord(attacker, victim, service);
  };

  const takePoint = () => {
    const free = any(pointsOf(lords(), seen.area, seen.page).filter(({ holder }) => !holder));
    const taker = any(locals());
    if (!free || !taker) return;
    free.take(taker);
    // Tells the page anew after the change, as the player is looking at it.
    tellPoints(service, seen.area, seen.page);
  };

  on(Protocol.C_2_S_AREA_PARTLOAD, ({ area_id, part_id }) => {
    seen = { area: area_id, page: part_id, isPoints: false };
  });
  on(Protocol.C_2_S_REQUEST_AREA_RES_INDO, ({ area_id, page_id }) => {
    seen = { area: area_id, page: page_id, isPoints: true };
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // A random number of 0.2 lets an event happen, 0.3 ends here.
    if (Math.random() > EVENT_CHANCE) return;
    if (seen.isPoints) takePoint();
    else raidNeighbour();
  });
});
