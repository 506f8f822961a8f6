/*
 * Keeps a player's raid progress of the day in the counters of `player.today`, under text keys
 * made from the battle and, for attacks, the target's ident. Beaten targets share one number as a
 * bit mask, while attacks are counted upwards and subtracted from ATTACKS when read.
 */
import { ATTACKS } from '@/rules/raid';
import type { Player } from '../Player';
import { targetsOf } from './raidTargets';

/** Daily progress of a player in the raids. */

const beatenKey = (battle: number) => `raid ${battle} beaten`;
const boughtKey = (battle: number) => `raid ${battle} bought`;
const attackKey = (battle: number, ident: number) => `raid ${battle} attacks ${ident}`;
const ASSISTS = 'raid assists';

/** Beaten targets today, one bit each. */
export const beatenBy = ({ today }: Player, battle: number): number => today.get(beatenKey(battle));

export function noteBeaten(player: Player, battle: number, index: number): void {
  const before = beatenBy(player, battle);
  // Counters change by adding, so a new bit goes in as a difference: with mask 5 and index 1, 7 -
  // 5 adds 2. A target that is already beaten adds 0.
  player.today.add(beatenKey(battle), (before | (1 << index)) - before);
}

export const attacksLeft = ({ today }: Player, battle: number, ident: number): number =>
  ATTACKS - today.get(attackKey(battle, ident));

/** Counts an attack. A player without any left can still help others. */
export function noteAttack(player: Player, battle: number, ident: number): void {
  if (attacksLeft(player, battle, ident) > 0) player.today.add(attackKey(battle, ident));
}

/** Attacks left on each target. */
export const attacksOf = (player: Player, battle: number) =>
  targetsOf(battle).map(({ ident }) => {
    return { npcId: ident, num: attacksLeft(player, battle, ident) };
  });

export const hasBought = ({ today }: Player, battle: number): boolean =>
  today.get(boughtKey(battle)) > 0;

export function renewAttacks({ today }: Player, battle: number): void {
  today.add(boughtKey(battle));
  for (const { ident } of targetsOf(battle)) {
    const key = attackKey(battle, ident);
    // Adding the negated count brings it to 0, so attacksLeft gives the full ATTACKS again.
    today.add(key, -today.get(key));
  }
}

export const assistsOf = ({ today }: Player): number => today.get(ASSISTS);
export const noteAssist = ({ today }: Player): void => today.add(ASSISTS);
