import type { Player } from '../Player';
import type { Enemy } from './chapters';

/** Value for an unlimited number, the largest one in the message's byte. */
const MOST = 127;

const keyOf = (chapter: number, { npc }: Enemy): string => `enemy ${chapter} ${npc.ident}`;
const goldKeyOf = (chapter: number, enemy: Enemy): string => `${keyOf(chapter, enemy)} for gold`;

/** Number of fights against an enemy left today; unlimited for common ones. */
export function fightsLeft({ today }: Player, chapter: number, enemy: Enemy): number {
  const limit = enemy.npc.qtyLimit;
  return limit ? Math.max(0, limit - today.get(keyOf(chapter, enemy))) : MOST;
}

export function noteFight({ today }: Player, chapter: number, enemy: Enemy): void {
  today.add(keyOf(chapter, enemy));
}

/** Number of paid renewals of an enemy today. */
export const timesPaid = ({ today }: Player, chapter: number, enemy: Enemy): number =>
  today.get(goldKeyOf(chapter, enemy));

export function notePaid({ today }: Player, chapter: number, enemy: Enemy): void {
  today.add(goldKeyOf(chapter, enemy));
}

/** Restores an enemy's daily fights. */
export function renewFights({ today }: Player, chapter: number, enemy: Enemy): void {
  const key = keyOf(chapter, enemy);
  today.add(key, -today.get(key));
}
