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
/** Seconds between two rides of a lord whom nobody plays, and until he sets out for the first time. */
const REST = { least: 2.5, more: 5 };
const START = { least: 1, more: 5 };
/** Seconds from a knight's arrival until his strike has been fought out. */
const BLOW = 0.5;
/** Such a lord pays for so many further strikes, once the boss has lost half of his soldiers. */
const PAID_STRIKES = 3;
/** In how many of a hundred rides he turns away instead, and for how many seconds. */
const LEAVES = 4;
const AWAY = 12;

/** How a knight stands in the fight. */
interface Rider {
  strikes: number;
  /** The bridge on which he rides, counted from 1; 0 for none. */
  channel: number;
  /** When he set out, in milliseconds since 1970. */
  since: number;
}

/** What a fight needs of its server. */
export interface Court {
  readonly battlefield: Battlefield;
  readonly serverId: string;
  /** Whether somebody plays this lord. */
  isPlayed(knight: Player): boolean;
  tell<Message extends object>(
    knight: Player,
    id: AnswerId<Message>,
    values: Draft<NoInfer<Message>>,
  ): void;
}

/** A team's fight against a boss, in the real time of its players. */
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

  /** Tells somebody who comes back how the fight stands. His own ride begins anew. */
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

  /** Sends a knight over a bridge, unless he rides already or there is no such bridge. */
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

  /** Nobody strikes before he can have reached the boss. */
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

  // Lords whom nobody plays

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

  /** Those who come later see only their own ride from its beginning. */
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
