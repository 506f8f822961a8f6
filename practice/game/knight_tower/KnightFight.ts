import { KnightTowerAttackResultEnum } from '@/core/enum/KnightTowerEnum';
import { type AnswerId, Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import { FIGHT_SECONDS, FREE_STRIKES, RIDE_SECONDS } from '@/rules/knightTower';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import type { Battlefield } from '../../battle/Battlefield';
import { later } from '../chat/chatVoices';
import { roll } from '../dice';
import type { Player } from '../Player';
import { strikeBoss } from './bossBattle';
import type { KnightTeam } from './KnightTeam';

const { WIN, OVERTIME } = KnightTowerAttackResultEnum;
const CHANNELS = 3;
/** Seconds between two rides of a simulated lord, and until his first one. */
const REST = { least: 2.5, more: 5 };
const START = { least: 1, more: 5 };
/** Seconds from a knight's arrival to the result of his strike. */
const BLOW = 0.5;
/**
 * Number of additional strikes that a simulated lord pays for, once the boss has lost half of his
 * soldiers.
 */
const PAID_STRIKES = 3;
/** Probability in percent that a simulated lord turns back, and the seconds until he does. */
const LEAVES = 4;
const AWAY = 12;

/** State of a knight in the fight. */
interface Rider {
  strikes: number;
  /** Number of his bridge, from 1; 0 for none. */
  channel: number;
  /** Start of his ride, in milliseconds since 1970. */
  since: number;
}

/** Functions of the server that a fight needs. */
export interface Court {
  readonly battlefield: Battlefield;
  readonly serverId: string;
  /** Whether a lord is a player. */
  isPlayed(knight: Player): boolean;
  tell<Message extends object>(
    knight: Player,
    id: AnswerId<Message>,
    values: Draft<NoInfer<Message>>,
  ): void;
}

/** Fight of a team against a boss, in real time. */
export class KnightFight {
  private readonly _riders: ReadonlyMap<Player, Rider>;
  private readonly _endsAt = Date.now() + FIGHT_SECONDS * 1000;
  private _lost = 0;
  private _isOver = false;

  constructor(
    readonly team: KnightTeam,
    readonly boss: KnightBossRow,
    private readonly _total: number,
    private readonly _court: Court,
    private readonly _onEnd: (state: KnightTowerAttackResultEnum) => void,
  ) {
    this._riders = new Map(
      team.members.map((knight) => [knight, { strikes: 0, channel: 0, since: 0 }]),
    );
    this._tellAll(Protocol.S_2_C_KNIGHT_TOWER_TEAM_START, {});
    this._tellRides(team.members);
    for (const knight of team.members) {
      if (!_court.isPlayed(knight)) this._soon(START, () => this._choose(knight));
    }
    later(FIGHT_SECONDS, () => this._end(OVERTIME));
  }

  strikesOf(knight: Player): number {
    return this._riders.get(knight)?.strikes ?? 0;
  }

  isRiding(knight: Player): boolean {
    return this._riders.get(knight)?.channel !== 0;
  }

  /** Sends the state of the fight to a player who returns. His own ride starts again. */
  resume(knight: Player): void {
    const rider = this._riders.get(knight);
    if (!rider) return;
    rider.since = Date.now();
    this._court.tell(knight, Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, {
      fail_time: 0,
      over_time: Math.max(1, Math.ceil((this._endsAt - Date.now()) / 1000)),
      cur_boss_soldier_num: this._lost,
      num: rider.strikes,
    });
    const riders = this.team.members.map((one) => this._rideOf(one, one === knight));
    this._tellMoves([knight], riders);
  }

  /** Starts a ride over a bridge, unless the knight rides already or the bridge does not exist. */
  ride(knight: Player, channel: number): void {
    const rider = this._riders.get(knight);
    if (!rider || this._isOver) return;
    if (rider.channel === 0 && channel >= 1 && channel <= CHANNELS) {
      rider.channel = channel;
      rider.since = Date.now();
    }
    this._tellRides([knight]);
  }

  refuse(knight: Player): void {
    this._tellMoves([knight], [this._rideOf(knight, true)]);
  }

  /** Strikes the boss, if the knight can have reached him. */
  strike(knight: Player): void {
    const rider = this._riders.get(knight);
    const isThere = rider?.channel && Date.now() - rider.since > (RIDE_SECONDS - 1) * 1000;
    if (!rider || !isThere || this._isOver) return;
    rider.channel = 0;
    rider.strikes++;
    const { difficulty } = this.team.wish;
    const state = { difficulty, total: this._total, left: this._total - this._lost };
    const { reportId, loss } = strikeBoss(knight, this.boss, state, this._court.battlefield);
    this._lost += loss;
    this._tellAll(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK, {
      ...this._nameOf(knight),
      failed_time: 0,
      main_server_id: this._court.serverId,
      boss_soldier_num: this._lost,
      report_id: reportId,
    });
    if (this._lost >= this._total) this._end(WIN);
  }

  private _end(state: KnightTowerAttackResultEnum): void {
    if (this._isOver) return;
    this._isOver = true;
    this._onEnd(state);
  }

  // Simulated lords

  private _soon({ least, more }: typeof REST, act: () => void): void {
    later(least + more * Math.random(), () => {
      if (!this._isOver) act();
    });
  }

  private _choose(knight: Player): void {
    const isWeak = this._lost * 2 > this._total;
    if (this.strikesOf(knight) >= FREE_STRIKES + (isWeak ? PAID_STRIKES : 0)) {
      this._soon(REST, () => this._choose(knight));
    } else if (roll(100) < LEAVES) {
      this._tellAll(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE, this._nameOf(knight));
      later(AWAY, () => this._comeBack(knight));
    } else {
      this.ride(knight, 1 + roll(CHANNELS));
      later(RIDE_SECONDS + BLOW, () => {
        this.strike(knight);
        this._soon(REST, () => this._choose(knight));
      });
    }
  }

  private _comeBack(knight: Player): void {
    if (this._isOver) return;
    this._tellAll(Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE, this._nameOf(knight));
    this._soon(START, () => this._choose(knight));
  }

  // Messages

  private _nameOf({ name }: Player) {
    return { name, server_id: this._court.serverId };
  }

  /** Record of a ride. Players who join later see only their own from its start. */
  private _rideOf(knight: Player, isSeen: boolean) {
    const { channel = 0 } = this._riders.get(knight) ?? {};
    const ride =
      isSeen && channel ? { channel, time: Math.ceil(RIDE_SECONDS) } : { channel: 0, time: 0 };
    return { ...this._nameOf(knight), ...ride };
  }

  private _tellRides(knights: readonly Player[]): void {
    this._tellMoves(
      this.team.members,
      knights.map((knight) => this._rideOf(knight, true)),
    );
  }

  private _tellMoves(
    hearers: readonly Player[],
    moves: ReturnType<KnightFight['_rideOf']>[],
  ): void {
    for (const hearer of hearers) {
      const values = { knight_move_info_ary: moves };
      this._court.tell(hearer, Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, values);
    }
  }

  private _tellAll<Message extends object>(
    id: AnswerId<Message>,
    values: Draft<NoInfer<Message>>,
  ): void {
    for (const knight of this.team.members) this._court.tell(knight, id, values);
  }
}
