import { TroopTeamLimitEnum } from '@/core/enum/TroopTeamEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { NpcMutiBattleTeamInfo } from '@/network/protocol/ProtocolMutiBattle';
import { draw } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { huntersOf, type Quarry } from './quarries';

/** One of so many who come to mind first joins a team. */
const CROWD = 10;

/** Lords who want to fight one enemy together. */
export interface TroopTeam extends Terms {
  /** Has founded it; his id is the team's. */
  readonly leader: Player;
  readonly quarry: Quarry;
  /** In the order in which they fight. */
  readonly members: Player[];
}

/** Whom a team takes. */
interface Terms {
  readonly limit: TroopTeamLimitEnum;
  readonly leastLevel: number;
  readonly isLocal: boolean;
}

/** Somebody who plays. */
interface Guest {
  readonly service: Service;
  /** Whose teams he looks at. */
  quarry?: Quarry | undefined;
}

/** The teams against enemies of the campaign that lords of one server have founded. */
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

  // Who is there

  teamOf(player: Player): TroopTeam | undefined {
    return this._teams.find(({ members }) => members.includes(player));
  }

  find(leaderId: number): TroopTeam | undefined {
    return this._teams.find(({ leader }) => leader.id === leaderId);
  }

  against(quarry: Quarry): TroopTeam[] {
    return this._teams.filter((team) => team.quarry === quarry);
  }

  /** The link of a player; the other lords have none. */
  serviceOf(player: Player): Service | undefined {
    return this._guests.get(player)?.service;
  }

  /** Any of the lords whom nobody plays, who is fit for the hunt, has no team yet and suits. */
  findHunter(quarry: Quarry, suits: (lord: Player) => boolean): Player | undefined {
    const idle = huntersOf(quarry, this._lords).filter((lord) => !this.teamOf(lord) && suits(lord));
    return draw(idle.slice(0, CROWD), 1)[0];
  }

  // Looking on

  /** Shows a player the teams against an enemy, and his own if it is one of them. */
  visit(player: Player, service: Service, quarry: Quarry): void {
    const own = this.teamOf(player);
    if (own && own.quarry !== quarry) this.leave(player);
    this._guests.set(player, { service, quarry });
    const team_info_ary = this.against(quarry).map((team) => this._describe(team));
    service.send(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, { team_info_ary });
    if (own?.quarry === quarry) this._tellMembers(own);
  }

  /** He looks elsewhere. */
  turnAway(player: Player): void {
    const guest = this._guests.get(player);
    if (guest) guest.quarry = undefined;
  }

  // Coming and going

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

  /** Whether a team has room for somebody and takes him. */
  takes({ leader, members, quarry, limit, leastLevel }: TroopTeam, player: Player): boolean {
    const isStranger =
      limit === TroopTeamLimitEnum.COUNTRY && player.info.country_id !== leader.info.country_id;
    return members.length < quarry.rules.maxPlayer && player.level >= leastLevel && !isStranger;
  }

  /** The team may have gone to war meanwhile. */
  join(player: Player, team: TroopTeam): void {
    if (!this._teams.includes(team) || team.members.includes(player)) return;
    this.leave(player);
    team.members.push(player);
    this._tellChange(team);
  }

  /** Without its leader there is no team any more. */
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

  /** Lets a member fight at another place; the leader stays the first. */
  move(team: TroopTeam, member: Player, place: number): void {
    const { members } = team;
    const from = members.indexOf(member);
    if (from < 1 || place < 1 || place >= members.length) return;
    members.splice(from, 1);
    members.splice(place, 0, member);
    this._tellMembers(team);
  }

  // Telling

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
