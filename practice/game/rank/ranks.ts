import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { makeGeneral } from '../general/generals';
import type { Player } from '../Player';
import { wholePowerOf } from '../power';

/** Milliseconds between two gains of simulated lords. */
const STEP = 4000;
/**
 * Largest number of gains after a long pause of the server, so that players are not left behind.
 */
const MOST_STEPS = 500;
const TOP_LEVEL = 400;
/** One gain in this many is a level, the others are merit. */
const LEVEL_IN = 3;
/** Initial merit of a lord and merit of a gain, for each square root of his level's cube. */
const FORMER_MERIT = 90;
const MERIT = 160;

const merits = new WeakMap<Player, number>();
const times = new WeakMap<readonly Player[], number>();

/** Largest amount of merit that a player has ever held. */
export function meritOf(player: Player): number {
  const merit = Math.max(merits.get(player) ?? 0, player.goods.get(Kind.MILITARY));
  merits.set(player, merit);
  return merit;
}

/** Fight power of the generals in a player's usual formation, as he sees it in his city. */
export function armyPowerOf(player: Player, powerOf = wholePowerOf): number {
  const fighters = [...(player.formations.get(player.defaultFormation)?.generals.values() ?? [])];
  return player.generals
    .filter(({ id }) => fighters.includes(id))
    .reduce((sum, general) => sum + powerOf(player, general), 0);
}

/** Lets simulated lords gain levels and merit for the time since the last call. */
export function letThemGrow(lords: readonly Player[]): void {
  const now = Date.now();
  const then = times.get(lords);
  if (then === undefined) {
    for (const lord of lords) lord.goods.add(Kind.MILITARY, FORMER_MERIT * lord.level ** 1.5);
  }
  const steps = Math.min(MOST_STEPS, Math.floor((now - (then ?? now)) / STEP));
  if (then === undefined || steps > 0) times.set(lords, now);
  for (let step = 0; step < steps; step++) {
    const lord = lords[Math.floor(Math.random() * lords.length)];
    if (Math.random() * LEVEL_IN < 1) rise(lord);
    else lord.goods.add(Kind.MILITARY, Math.ceil(MERIT * lord.level * Math.random()));
  }
}

function rise(lord: Player): void {
  const level = Math.min(TOP_LEVEL, lord.level + 1);
  lord.buildings.set(BuildEnum.MAIN_CITY, level);
  const trained = lord.generals.map(({ id }) => makeGeneral(id, level));
  lord.generals.splice(0, CommonConfig.FORMATION_MAX_GENERAL, ...trained);
}
