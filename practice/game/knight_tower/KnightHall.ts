import {
  KnightTowerAttackResultEnum,
  KnightTowerTeamCountryLimitEnum,
} from '@/core/enum/KnightTowerEnum';
import { type AnswerId, Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import { soldiersOfLastBoss } from '@/rules/knightTower';
import { KnightTowerJson } from '@/static_data/KnightTowerJson';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Battlefield } from '../../battle/Battlefield';
import { later } from '../chat/chatVoices';
import { draw, roll } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { type Court, KnightFight } from './KnightFight';
import { KnightTeam, type TeamWish } from './KnightTeam';

const { WIN } = KnightTowerAttackResultEnum;
const { UN_LIMIT, COUNTRY_LIMIT } = KnightTowerTeamCountryLimitEnum;

export const bosses = table(KnightTowerJson);

/** Number of rewarded victories a day. */
const REWARDED = 3;
const VICTORIES = 'knight tower';

/** Number of simulated teams against each boss. */
const TEAMS = 6;
/** Seconds between two events. */
const EVENT_PAUSE = { least: 0.8, more: 1.2 };
/** Seconds for which a player gets news about the teams after his request. */
const INTEREST = 180;
/** Number of members, and seconds of waiting, with which a simulated team starts. */
const ENOUGH = 5;
const WAITING_TIME = 12;

type Result = { ident: number; state: KnightTowerAttackResultEnum; reward_ary: RewardRow[] };

/** Teams of a server's lords against the bosses of the knight tower. */
export class KnightHall implements Court {
  private readonly _seats = new Map<Player, Service>();
  private readonly _teams = new Set<KnightTeam>();
  private readonly _fights = new Set<KnightFight>();
  /** Result of each player's last fight, kept in case a lost link has dropped it. */
  private readonly _results = new Map<Player, Result>();
  /** Boss whose teams each player looks at, and until when, in milliseconds since 1970. */
  private readonly _watchers = new Map<Player, { bossId: number; until: number }>();
  private _lastId = 1000;
  private _isAwake = false;

  constructor(
    private readonly _lords: readonly Player[],
    readonly battlefield: Battlefield,
    readonly serverId: string,
  ) {}

  // Players

  /** Connects a player to the events. */
  seat(player: Player, service: Service): void {
    this._seats.set(player, service);
  }

  isPlayed(knight: Player): boolean {
    return this._seats.has(knight);
  }

  tell<Message extends object>(
    knight: Player,
    id: AnswerId<Message>,
    values: Draft<NoInfer<Message>>,
  ): void {
    this._seats.get(knight)?.send(id, values);
  }

  teamOf(knight: Player): KnightTeam | undefined {
    return [...this._teams].find(({ members }) => members.includes(knight));
  }

  fightOf(knight: Player): KnightFight | undefined {
    return [...this._fights].find(({ team }) => team.members.includes(knight));
  }

  resultOf(knight: Player): Result | undefined {
    return this._results.get(knight);
  }

  /** Number of rewarded victories left today. */
  rewardsLeft({ today }: Player): number {
    return Math.max(0, REWARDED - today.get(VICTORIES));
  }

  teamsAgainst(bossId: number): KnightTeam[] {
    return [...this._teams].filter(({ wish }) => wish.bossId === bossId);
  }

  /** Starts sending a boss's teams to a player, and simulating them. */
  watch(player: Player, bossId: number): void {
    this._watchers.set(player, { bossId, until: Date.now() + INTEREST * 1000 });
    while (this.teamsAgainst(bossId).length < TEAMS && this._gather(bossId));
    this._wake();
  }

  // Teams

  open(leader: Player, wish: TeamWish): KnightTeam {
    const team = new KnightTeam(++this._lastId, leader, this.serverId, wish);
    this._teams.add(team);
    this._tellWatchers(team, Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, {
      battle_team_info_ary: [team.info],
    });
    this._tellMembers(team);
    this._wake();
    return team;
  }

  join(lord: Player, team: KnightTeam): void {
    team.members.push(lord);
    if (this.isPlayed(lord)) {
      this.tell(lord, Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary: [team.info] });
    }
    this._tellMembers(team);
    this._tellCount(team);
  }

  /** Removes a lord from his team, which ends if he is the leader. */
  leave(lord: Player): void {
    const team = this.teamOf(lord);
    if (!team) return;
    if (team.leader === lord) {
      this.dismiss(team);
      return;
    }
    team.members.splice(team.members.indexOf(lord), 1);
    const values = { name: lord.name, server_id: this.serverId };
    this.tell(lord, Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, values);
    this._tellMembers(team);
    this._tellCount(team);
  }

  dismiss(team: KnightTeam): void {
    this._teams.delete(team);
    const values = { server_id: this.serverId, create_id: team.id };
    this._tellWatchers(team, Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, values);
  }

  /** Starts the team's fight, after which nobody can join. */
  start(team: KnightTeam): void {
    const { bossId, difficulty } = team.wish;
    const boss = bosses.getBossById(bossId);
    const army = bosses.getBossArmyById(bossId, difficulty);
    if (!boss || !army) return;
    const isLast = bossId === KnightTowerJson.MAX_ID;
    const total = isLast ? soldiersOfLastBoss(difficulty) : army.soldierNum;
    this._teams.delete(team);
    const fight = new KnightFight(team, boss, total, this, (state) => this._end(fight, state));
    this._fights.add(fight);
    const values = { server_id: this.serverId, create_id: team.id };
    for (const [watcher] of this._watchers) {
      if (!team.members.includes(watcher)) {
        this.tell(watcher, Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, values);
      }
    }
  }

  private _end(fight: KnightFight, state: KnightTowerAttackResultEnum): void {
    this._fights.delete(fight);
    const { boss, team } = fight;
    const troop = bosses.getTroopByIdLevel(boss.ident, team.wish.difficulty);
    for (const member of team.members) {
      const seat = this._seats.get(member);
      if (!seat) continue;
      const isRewarded = state === WIN && this.rewardsLeft(member) > 0;
      const rewards = isRewarded ? (troop?.Reward ?? []) : [];
      if (isRewarded) member.today.add(VICTORIES);
      seat.gain(...rewards);
      const result = { ident: boss.ident, state, reward_ary: rewards };
      this._results.set(member, result);
      this.tellResult(member, result);
    }
  }

  tellResult(player: Player, { ident, state, reward_ary }: Result): void {
    this.tell(player, Protocol.S_2_C_KNIGHT_TOWER_RESULT, {
      ident,
      state,
      reward_ary: reward_ary.map(({ costType, value, num = 0 }) => ({ costType, value, num })),
    });
  }

  // Simulation

  /** Runs an event every few seconds while a player watches or waits. */
  private _wake(): void {
    if (this._isAwake) return;
    this._isAwake = true;
    later(EVENT_PAUSE.least + EVENT_PAUSE.more * Math.random(), () => {
      this._isAwake = false;
      const now = Date.now();
      for (const [player, { until }] of this._watchers) {
        if (until < now && !this.teamOf(player)) this._watchers.delete(player);
      }
      for (const bossId of new Set([...this._watchers.values()].map((one) => one.bossId))) {
        this._live(bossId);
      }
      if (this._watchers.size > 0) this._wake();
    });
  }

  private _live(bossId: number): void {
    const teams = this.teamsAgainst(bossId);
    const [waiting] = teams.filter(({ members }) => members.some((one) => this.isPlayed(one)));
    // A team with a player starts soon, unless the player himself is the complete team's leader.
    const isHis = waiting?.isFull && this.isPlayed(waiting.leader);
    const [team] = waiting && !isHis ? [waiting] : draw(teams, 1);
    if (teams.length < TEAMS) this._gather(bossId);
    if (!team) return;
    const isReady =
      team.members.length >= ENOUGH && Date.now() - team.openedAt > WAITING_TIME * 1000;
    if (isReady && !this.isPlayed(team.leader)) {
      this._setOut(team);
    } else {
      const [lord] = draw(this._free(team), 1);
      if (lord) this.join(lord, team);
    }
  }

  /** Removes a simulated team, whose fight is not needed. */
  private _setOut(team: KnightTeam): void {
    if (team.members.some((one) => this.isPlayed(one))) this.start(team);
    else this.dismiss(team);
  }

  /** Lords without a team who could join this one. */
  private _free(team: KnightTeam): Player[] {
    const lowest = bosses.getBossById(team.wish.bossId)?.lvLimit ?? 0;
    return this._lords.filter((lord) => {
      const isFree = !this.teamOf(lord) && !this.fightOf(lord);
      return lord.level >= lowest && isFree && team.takes(lord);
    });
  }

  /** Opens a simulated team with some members. */
  private _gather(bossId: number): boolean {
    const boss = bosses.getBossById(bossId);
    const lowest = boss?.lvLimit ?? 0;
    const [leader] = draw(
      this._lords.filter(
        (lord) => lord.level > lowest && !this.teamOf(lord) && !this.fightOf(lord),
      ),
      1,
    );
    const levels = boss?.Troop.map(({ level }) => level) ?? [];
    const difficulty = levels.findLast((level) => level <= (leader?.level ?? 0));
    if (!difficulty) return false;
    const limit = roll(4) === 0 ? COUNTRY_LIMIT : UN_LIMIT;
    const team = this.open(leader, { bossId, difficulty, limit, isServerOnly: false });
    for (const lord of draw(this._free(team), roll(ENOUGH - 1))) this.join(lord, team);
    return true;
  }

  // Messages

  /** Sends a player his team, or that he has none. */
  tellOwnTeam(player: Player): void {
    const team = this.teamOf(player);
    if (team) {
      const battle_team_info_ary = [team.info];
      this.tell(player, Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary });
      this._tellMembers(team);
    } else {
      const values = { name: player.name, server_id: this.serverId };
      this.tell(player, Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, values);
    }
  }

  private _tellMembers(team: KnightTeam): void {
    const player_data_ary = team.members.map(({ name, level }) => {
      return { name, player_level: level, server_id: this.serverId };
    });
    const values = { server_id: this.serverId, create_id: team.id, player_data_ary };
    for (const member of team.members) {
      this.tell(member, Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO, values);
    }
  }

  private _tellCount(team: KnightTeam): void {
    this._tellWatchers(team, Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT, {
      server_id: this.serverId,
      create_id: team.id,
      count: team.members.length,
    });
  }

  /** Sends a message to a boss's watchers and to the team's members. */
  private _tellWatchers<Message extends object>(
    team: KnightTeam,
    id: AnswerId<Message>,
    values: Draft<NoInfer<Message>>,
  ): void {
    const watchers = [...this._watchers]
      .filter(([, { bossId }]) => bossId === team.wish.bossId)
      .map(([player]) => player);
    for (const player of new Set([...watchers, ...team.members])) this.tell(player, id, values);
  }
}
