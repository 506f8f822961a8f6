import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';

/** Where the members stand, from the middle to the edges. */
export const PLACES = [640, 406, 874, 184, 1096] as const;

/** From the middle of the panels at the right to the names below the portrait. */
export const NAMES = { x: -406, y: 182 };

/** The leader has the middle; the others stand around him as they have come. */
export function portraitOrder(): CrossBattlePlayer[] {
  const { instance: raid } = CrossBattle;
  const isLeader = (member: CrossBattlePlayer) => Number(raid.isTeamLeader(member));
  return [...raid.members].sort((one, other) => isLeader(other) - isLeader(one));
}
