import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { onScreen } from '@/core/common/onScreen';
import type { Point } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';

/** The front edges of the tables round the fire, the leader's first. */
export const SEATS = [
  [450, 490],
  [280, 572],
  [620, 572],
  [140, 618],
  [760, 618],
] as const;

/** Places of the names below the seats, close to one another. */
const NAMES = [
  [450, 522],
  [270, 596],
  [630, 596],
  [163, 652],
  [737, 652],
] as const;

export const nameAt = (seat: number): Point => {
  const [x, y] = NAMES[seat];
  return onScreen(x, y);
};

/** The leader has the first seat; the others sit around him as they have come. */
export function seatOrder(): CrossBattlePlayer[] {
  const { instance: raid } = CrossBattle;
  const isLeader = (member: CrossBattlePlayer) => Number(raid.isTeamLeader(member));
  return [...raid.members].sort((one, other) => isLeader(other) - isLeader(one));
}
