import type { Player } from '../Player';

/** A player's victories over one enemy. */
export interface Victories {
  times: number;
  /** Grade of the best fight; 1 is the best. */
  grade: number;
}

const keyOf = (chapter: number, npcId: number): string => `${chapter} ${npcId}`;

export const victoriesOver = (
  { victories }: Player,
  chapter: number,
  npcId: number,
): Victories | undefined => victories.get(keyOf(chapter, npcId));

export function noteVictory(player: Player, chapter: number, npcId: number, grade: number): void {
  const before = victoriesOver(player, chapter, npcId) ?? { times: 0, grade };
  player.victories.set(keyOf(chapter, npcId), {
    times: before.times + 1,
    grade: Math.min(before.grade, grade),
  });
}
