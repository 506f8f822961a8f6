import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleTeam } from '@/utils/BattleReportGroup';

/** The player himself in a team battle: among namesakes, the one from his own server. */
export function findPlayer({ atkTeam, defTeam }: BattleReportGroup): BattleTeam | undefined {
  const { accName } = Account.get().role;
  const members = [...atkTeam.teamInfoAry, ...defTeam.teamInfoAry];
  const namesakes = members.filter(({ playerName }) => playerName === accName);
  const own = namesakes.find(({ serverName = '' }) => PeerList.get().isLocal(serverName));
  return own ?? namesakes[0];
}
