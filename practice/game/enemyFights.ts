import type { Enemy } from './chapters';
import type { Player } from './Player';

/** What the client reads as "as often as he likes"; it travels in a byte. */
const MOST = 127;

const keyOf = (chapter: number, { npc }: Enemy): string => `enemy ${chapter} ${npc.ident}`;

/** How often an enemy can still be fought today. Common ones always can. */
export function fightsLeft({ today }: Player, chapter: number, enemy: Enemy): number {
  const limit = enemy.npc.qtyLimit;
  return limit ? Math.max(0, limit - today.get(keyOf(chapter, enemy))) : MOST;
}

export function noteFight({ today }: Player, chapter: number, enemy: Enemy): void {
  today.add(keyOf(chapter, enemy));
}
