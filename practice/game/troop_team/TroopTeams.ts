import { TroopTeamLimitEnum } from '@/core/enum/TroopTeamEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolMutiBattle';
import { draw } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { huntersOf, type Quarry } from './quarries';

/** Number of suitable lords among whom a member is chosen. */
const CANDIDATES = 10;

/** Team against a strong enemy. */
export interface TroopTeam extends Terms {
  /** Founder of the team, whose id is the team's. */
  readonly leader: Player;
  readonly quarry: Quarry;
  /** Members in the order of their fights. */
  readonly members: Player[];
}

/** Conditions for members. */
interface Terms {
  readonly limit: TroopTeamLimitEnum;
  readonly leastLevel: number;
  readonly isLocal: boolean;
}

/** Player who uses the teams. */
interface Guest {
  readonly service: Service;
  /** Enemy whose teams he looks at. */
  quarry?: Quarry | undefined;
}

/** Teams of a server's lords against campaign enemies. */
export class TroopTeams {
  private static readonly _all = new WeakMap<readonly Player[], TroopTeams>();

  static of({ lords, everyone }: Service): TroopTeams {
    const teams =
      TroopTeams._all.get(lords()) ?? new TroopTeams(lords(), everyone()[0]?.serverId ?? '');
    TroopTeams._all.set(lords(), teams);
    return teams;
  }

  private readonly _teams: TroopTeam[] = [];
  private readonly _guests = new Map<Player, Guest>();

  private constructor(
    private readonly _lords: readonly Player[],
    readonly serverId: string,
  ) {}

  // Players and simulated lords

  teamOf(player: Player): TroopTeam | undefined {
    return this._teams.find(({ members }) => members.includes(player));
  }

  find(leaderId: number): TroopTeam | undefined {
    return this._teams.find(({ leader }) => leader.id === leaderId);
  }

  against(quarry: Quarry): TroopTeam[] {
    return this._teams.filter((team) => team.quarry === quarry);
  }

  /** Service of a player; undefined for a simulated lord. */
  serviceOf(player: Player): Service | undefined {
    return this._guests.get(player)?.service;
  }

  /** Random simulated lord who can fight the enemy, has no team, and fits. */
  findHunter(quarry: Quarry, suits: (lord: Player) => boolean): Player | undefined {
    const idle = huntersOf(quarry, this._lords).filter((lord) => !this.teamOf(lord) && suits(lord));
    return draw(idle.slice(0, CANDIDATES), 1)[0];
  }

  // Watching

  /** Sends a player the teams against an enemy, including his own. */
  visit(player: Player, service: Service, quarry: Quarry): void {
    const own = this.teamOf(player);
    if (own && own.quarry !== quarry) this.leave(player);
    this._guests.set(player, { service, quarry });
    const team_info_ary = this.against(quarry).map((team) => this._describe(team));
    service.send(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, { team_info_ary });
    if (own?.quarry === quarry) this._tellMembers(own);
  }

  /** Stops sending teams to a player. */
  turnAway(player: Player): void {
    const guest = this._guests.get(player);
    if (guest) guest.quarry = undefined;
  }

  // Joining and leaving

  found(leader: Player, quarry: Quarry, terms: Terms): TroopTeam {
    this.leave(leader);
    const team = { ...terms, leader, quarry, members: [leader] };
    this._teams.push(team);
    this._tellWatchers(team, ({ send }) =>
      send(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, { team_info_ary: [this._describe(team)] }),
    );
    this._tellMembers(team);
    return team;
  }

  /** Whether a team has room for a player and accepts him. */
  takes({ leader, members, quarry, limit, leastLevel }: TroopTeam, player: Player): boolean {
    const isStranger =
      limit === TroopTeamLimitEnum.COUNTRY && player.info.country_id !== leader.info.country_id;
    return members.length < quarry.rules.maxPlayer && player.level >= leastLevel && !isStranger;
  }

  /** Adds a player, unless the team has started meanwhile. */
  join(player: Player, team: TroopTeam): void {
    if (!this._teams.includes(team) || team.members.includes(player)) return;
    this.leave(player);
    team.members.push(player);
    this._tellChange(team);
  }

  /** Removes a player; a team ends with its leader. */
  leave(player: Player): void {
    const team = this.teamOf(player);
    if (!team) return;
    if (team.leader === player) {
      this.dissolve(team);
      return;
    }
    team.members.splice(team.members.indexOf(player), 1);
    this.serviceOf(player)?.send(Protocol.S_2_C_MUTI_NPC_BATTLE_LEAVE, {});
    this._tellChange(team);
  }

  dissolve(team: TroopTeam): void {
    const place = this._teams.indexOf(team);
    if (place < 0) return;
    this._teams.splice(place, 1);
    const name = { server_id: this.serverId, create_id: team.leader.id };
    this._tellWatchers(team, ({ send }) => send(Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS, name));
  }

  /** Moves a member in the order of fights; the leader stays first. */
  move(team: TroopTeam, member: Player, place: number): void {
    const { members } = team;
    const from = members.indexOf(member);
    if (from < 1 || place < 1 || place >= members.length) return;
    members.splice(from, 1);
    members.splice(place, 0, member);
    this._tellMembers(team);
  }

  // Messages

  private _tellChange(team: TroopTeam): void {
    const { leader, members } = team;
    const state = { server_id: this.serverId, create_id: leader.id, count: members.length };
    this._tellWatchers(team, ({ send }) =>
      send(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, state),
    );
    this._tellMembers(team);
  }

  private _tellWatchers({ quarry }: TroopTeam, tell: (service: Service) => void): void {
    for (const guest of this._guests.values()) {
      if (guest.quarry === quarry) tell(guest.service);
    }
  }

  private _tellMembers({ leader, members }: TroopTeam): void {
    const server_id = this.serverId;
    const player_info_ary = members.map(({ name, level }) => ({ name, level, server_id }));
    for (const member of members) {
      this.serviceOf(member)?.send(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, {
        server_id,
        create_id: leader.id,
        player_info_ary,
      });
    }
  }

  private _describe(team: TroopTeam): Draft<NpcMutiBattleTeamInfo> {
    const { leader, members, quarry, limit, leastLevel, isLocal } = team;
    const isFirst = !leader.beaten.get(quarry.chapter)?.has(quarry.npcId);
    return {
      server_id: this.serverId,
      name: leader.name,
      create_id: leader.id,
      limit_level: leastLevel,
      country_limit: limit === TroopTeamLimitEnum.COUNTRY ? leader.info.country_id : 0,
      corps_id: 0,
      server_limit: isLocal ? 1 : 0,
      players_count: members.length,
      player_level: leader.level,
      is_first: isFirst ? 1 : 0,
      corps_name: '',
    };
  }
}
