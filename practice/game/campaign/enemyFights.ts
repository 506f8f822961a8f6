import type { Player } from '../Player';
import type { Enemy } from './chapters';

/** What the client reads as "as often as he likes"; it travels in a byte. */
const MOST = 127;

const keyOf = (chapter: number, { npc }: Enemy): string => `enemy ${chapter} ${npc.ident}`;
const goldKeyOf = (chapter: number, enemy: Enemy): string => `${keyOf(chapter, enemy)} for gold`;

/** How often an enemy can still be fought today. Common ones always can. */
export function fightsLeft({ today }: Player, chapter: number, enemy: Enemy): number {
  const limit = enemy.npc.qtyLimit;
  return limit ? Math.max(0, limit - today.get(keyOf(chapter, enemy))) : MOST;
}

export function noteFight({ today }: Player, chapter: number, enemy: Enemy): void {
  today.add(keyOf(chapter, enemy));
}

/** How often the player has paid today to fight him beyond that. */
export const timesPaid = ({ today }: Player, chapter: number, enemy: Enemy): number =>
  today.get(goldKeyOf(chapter, enemy));

export function notePaid({ today }: Player, chapter: number, enemy: Enemy): void {
  today.add(goldKeyOf(chapter, enemy));
}

/** He can be fought as often as in the morning. */
export function renewFights({ today }: Player, chapter: number, enemy: Enemy): void {
  const key = keyOf(chapter, enemy);
  today.add(key, -today.get(key));
}
