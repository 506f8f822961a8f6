// A raid team of five for tests of screens: the player sits on the first seat.
import { PeerList } from '@/cache/connection/PeerList';
import type { Role } from '@/cache/role/Role';
import { Protocol } from '@/network/protocol/Protocol';
import {
  CrossBattleGeneral,
  CrossBattlePlayer,
  CrossBattleTeam,
} from '@/network/protocol/ProtocolCrossBattle';
import type { GameServer } from './gameServer';

export const TEAM = 7;
/** Generals of the members: 关平, 马岱, 周仓, 孟获, 潘临. */
export const GENERALS = [14, 16, 5, 572, 1403];

/** Brings the player into it. So many of their generals stand in the formation, from the first place on. */
export function enterRaid(
  role: Role,
  server: GameServer,
  { leader = 0, mark = 1, placed = 5 } = {},
): void {
  const { serverName } = PeerList.get();
  const players = GENERALS.map((generalId, index) => {
    const who = { accid: index === 0 ? role.accId : 100 + index, serverName, name: `将${index}` };
    const values = { generalId, formationPos: index < placed ? index + 1 : 0, soldierId: 1 };
    const general = Object.assign(new CrossBattleGeneral(), who, values);
    return Object.assign(new CrossBattlePlayer(), { ...who, index: index + 1, general });
  });
  const { accid, name } = players[leader];
  const values = { accid, name, serverName, mark, teamId: TEAM };
  const team = Object.assign(new CrossBattleTeam(), values);
  const answer = { err_code: 0, battleID: 1, team, players, playerNum: players.length };
  server.answer(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, answer);
}
