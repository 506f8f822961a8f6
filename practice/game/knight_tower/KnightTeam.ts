/*
 * Keeps who belongs to a team and on which terms, tells whether a further lord fits, and gives the
 * row that lists the team. Joining and leaving happen outside: callers change the members and the
 * unwanted set, and the getters compute their answer from the present state.
 */
import { KnightTowerTeamCountryLimitEnum as Limit } from '@/core/enum/KnightTowerEnum';
import { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolKnightTower';
import { MOST_KNIGHTS } from '@/rules/knightTower';
import type { Player } from '../Player';

/** Settings of a new team. */
export interface TeamWish {
  readonly bossId: number;
  readonly difficulty: number;
  readonly limit: Limit;
  readonly isServerOnly: boolean;
}

/** Team against a boss; its first member leads. */
export class KnightTeam {
  readonly members: Player[];
  /** Removed players, who cannot join again. */
  readonly unwanted = new Set<Player>();
  /** Time of its opening, in milliseconds since 1970. */
  readonly openedAt = Date.now();

  constructor(
    readonly id: number,
    readonly leader: Player,
    readonly serverId: string,
    readonly wish: TeamWish,
  ) {
    this.members = [leader];
  }

  get isFull(): boolean {
    return this.members.length >= MOST_KNIGHTS;
  }

  /**
   * Only answers the question and adds nobody. The corps limit also asks for an id above 0, as two
   * lords without a corps would otherwise match with 0 and 0.
   */
  takes(lord: Player): boolean {
    const { limit } = this.wish;
    const [own, other] = [this.leader.info, lord.info];
    const isWelcome =
      limit === Limit.UN_LIMIT ||
      (limit === Limit.COUNTRY_LIMIT && own.country_id === other.country_id) ||
      (limit === Limit.CORP_LIMIT && own.corps_id > 0 && own.corps_id === other.corps_id);
    return isWelcome && !this.isFull && !this.unwanted.has(lord);
  }

  /**
   * A limit that is not in force is sent as 0. With COUNTRY_LIMIT and a leader from country 2,
   * country_limit is 2 and crops_id is 0.
   */
  get info(): NpcMutiBattleTeamInfo {
    const { name, level, info } = this.leader;
    const { difficulty, limit, isServerOnly } = this.wish;
    return Object.assign(new NpcMutiBattleTeamInfo(), {
      server_id: this.serverId,
      name,
      create_id: this.id,
      limit_level: difficulty,
      country_limit: limit === Limit.COUNTRY_LIMIT ? info.country_id : 0,
      crops_id: limit === Limit.CORP_LIMIT ? info.corps_id : 0,
      server_limit: isServerOnly ? 1 : 0,
      player_count: this.members.length,
      player_level: level,
    });
  }
}
