/*
 * Checks on the client whether the player may enter a team, and sends the request only if nothing
 * speaks against it. His level is compared with the limit of the currently chosen boss first, then
 * refusalOf looks at the team itself; the first objection becomes a warning and ends the attempt.
 */
import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolKnightTower';
import { MOST_KNIGHTS } from '@/rules/knightTower';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';

/** Asks to be taken into a team, unless it takes nobody like the player: he learns why. */
export function joinTeam(team: NpcMutiBattleTeamInfo): void {
  const { create_id, server_id } = team;
  const { knightTower, level } = Account.get().role;
  const ident = knightTower.teamNumInfo?.ident ?? 0;
  // Where no boss is found the limit is 0, so the level alone refuses nobody.
  const lowest = StaticData.instance.knightTower.getBossById(ident)?.lvLimit ?? 0;
  const refusal = refusalOf(team);
  if (level < lowest) {
    warn('crossBattle.text45', lowest);
  } else if (refusal) {
    warn(refusal);
  } else {
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN, { ident, create_id, server_id }, [
      Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
      Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT,
      Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS,
    ]);
  }
}

/** Why the player cannot join, as the key of a text; "" if he can. */
function refusalOf({
  server_id,
  server_limit,
  crops_id,
  country_limit,
  player_count,
}: NpcMutiBattleTeamInfo): string {
  const { countryId, crops, knightTower } = Account.get().role;
  if (knightTower.selfTeamId !== -1) {
    return 'kingtower.join.inteam';
  }
  if (player_count >= MOST_KNIGHTS) {
    return 'kingtower.join.full';
  }
  // The corps goes before the country: with crops_id 5 only corps 5 counts, and country_limit is
  // compared only while crops_id is 0.
  if (crops_id > 0 && crops_id !== crops.cropsId) {
    return 'milleniumprison.samecorps';
  }
  if (crops_id === 0 && country_limit > 0 && country_limit !== countryId) {
    return 'milleniumprison.samecountry';
  }
  return server_limit && server_id !== PeerList.get().serverId ? 'dialog.af.text5' : '';
}
