import { CommonConfig } from '@/core/config/CommonConfig';
import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine/withCommas';
import { CompetitionZone as Zone } from '@/network/protocol/ProtocolCompetition';
import { rewardOfCheers } from '@/rules/competition';
import type { Army } from '../../battle/Army';
import { isOpen, servers } from '../../servers';
import { armyInArena } from '../arena/arenaFights';
import { later } from '../chat/chatVoices';
import type { Service } from '../feature';
import { makeLords } from '../lords';
import type { Player } from '../Player';
import { endOf, now } from '../time';
import { Bracket } from './Bracket';
import type { Cheer } from './Cheer';
import { Contestant } from './Contestant';
import type { Match } from './Match';
import { type Step, stepsOf } from './steps';

const { First } = CompetitionStatus;
const { COMPETITION_LOW_LEVEL, COMPETITION_MID_LEVEL, COMPETITION_HIGH_LEVEL } = CommonConfig;
/** Number of other servers in a competition between servers. */
const GUEST_SERVERS = 2;
/** Points for a won and a lost match, for each completed stage. */
const WORTH = { won: 40, lost: 15 };
const VETERAN_POINTS = 2000;
/** Results of players, by the stage in which they were beaten. */
const RESULTS: Readonly<Partial<Record<CompetitionStatus, string>>> = {
  [CompetitionStatus.Final]: '荣获亚军',
  [CompetitionStatus.Top4]: '跻身四强',
  [CompetitionStatus.Top8]: '跻身八强',
  [CompetitionStatus.Top16]: '跻身十六强',
  [CompetitionStatus.Top32]: '跻身三十二强',
  [CompetitionStatus.Top64]: '跻身六十四强',
  [CompetitionStatus.Top128]: '跻身一百二十八强',
};
/** Milliseconds of absence after which a regular participant is not signed up again. */
const ABSENCE = 600_000;
/** Length in seconds of the break at the start, in which the results of the first competition can be seen. */
const FIRST_BREAK = 36_000;

/** Points of competitions between servers, and of those on one server. */
export interface Points {
  point: number;
  integral: number;
}

export function zoneOf({ level }: Player): Zone {
  if (level > COMPETITION_HIGH_LEVEL) return Zone.HIGH;
  if (level > COMPETITION_MID_LEVEL) return Zone.MIDDLE;
  return level > COMPETITION_LOW_LEVEL ? Zone.LOW : Zone.NONE;
}

/** Real length of a step in milliseconds. */
const lengthOf = ({ seconds, longest }: Step): number =>
  Math.min(endOf(seconds) - Date.now(), longest * 1000);
const sumOf = (steps: readonly Step[]): number =>
  steps.reduce((sum, step) => sum + lengthOf(step), 0);

const competitions = new WeakMap<readonly Player[], Competition>();
const guests = new Map<string, readonly Player[]>();

/** Competitions of a server, alternately on this server alone and between several. */
export class Competition {
  /** Competition of the service's server. */
  static of(service: Service): Competition {
    const lords = service.lords();
    const known = competitions.get(lords) ?? new Competition(service);
    competitions.set(lords, known);
    return known;
  }

  /**
   * Whether only this server takes part. The first competition is between servers, so that its
   * heroes can be visited at once.
   */
  isLocal = false;
  /** Start in seconds. */
  openTime = now();
  readonly serverId: string;
  /** Armies of players who have signed up. */
  readonly lineUps = new Map<Player, Army>();
  /** Players who sign up for every competition. */
  readonly regulars = new Set<Player>();
  readonly cheers = new Map<Player, Cheer[]>();
  private readonly _points = new Map<Player, Points>();
  private readonly _ranks = new Map<Player, number>();
  /** Points for the matches of the present competition. */
  private readonly _gains = new Map<Player, number>();
  private readonly _watchers = new Set<() => void>();
  private readonly _lords: readonly Player[];
  private readonly _battlefield: Service['battlefield'];
  private readonly _brackets = new Map<Zone, Bracket>();
  private _steps = stepsOf(this.isLocal);
  /**
   * Index of the present step. The first competition is over at the start, so that there are
   * results.
   */
  private _place = this._steps.length - 1;
  private _end = endOf(FIRST_BREAK);

  private constructor({ everyone, lords, battlefield }: Service) {
    this.serverId = everyone()[0]?.serverId ?? '';
    this._lords = lords();
    this._battlefield = battlefield;
  }

  // Time

  get step(): Step {
    return this._steps[this._place];
  }

  /** Seconds until the next step. */
  get left(): number {
    return Math.max(1, Math.ceil((this._end - Date.now()) / 1000));
  }

  private get _length(): number {
    return lengthOf(this.step);
  }

  /** Start of a stage in seconds; after the end, that of the next competition. */
  timeOf(status: CompetitionStatus): number {
    const isOver = this.step.status === CompetitionStatus.Close && status !== this.step.status;
    const steps = isOver ? stepsOf(!this.isLocal) : this._steps;
    const start = isOver ? this._end : this._end - sumOf(steps.slice(0, this._place + 1));
    const place = steps.findIndex((one) => one.status === status && one.phase !== RoundStage.READY);
    return Math.round((start + sumOf(steps.slice(0, place))) / 1000);
  }

  get isSigningUp(): boolean {
    return this.step.status === First && this.step.phase === RoundStage.READY;
  }

  /** Adds a listener for every step. */
  watch(listener: () => void): void {
    this._watchers.add(listener);
  }

  /** Simulates the time since the last call. While a player is online, steps come at their time. */
  live(): void {
    let hasMoved = Date.now() - this._end > ABSENCE;
    if (hasMoved) {
      this._begin();
      this._end = Date.now() + this._length;
    }
    for (; Date.now() >= this._end; hasMoved = true) {
      if (this._place === this._steps.length - 1) this._begin();
      else this._place++;
      this._end += this._length;
    }
    if (hasMoved) for (const tell of this._watchers) tell();
  }

  /** Runs each step of the next seconds at its time. */
  liveFor(seconds: number): void {
    this.live();
    const left = (this._end - Date.now()) / 1000;
    if (left < seconds) later(left, () => this.liveFor(seconds - left));
  }

  private _begin(): void {
    this._place = this._steps.length - 1;
    for (const player of this.lineUps.keys()) this._play(zoneOf(player));
    for (const zone of this._brackets.keys()) this._play(zone);
    this._brackets.clear();
    this.cheers.clear();
    this.lineUps.clear();
    this._gains.clear();
    this.isLocal = !this.isLocal;
    this.openTime = now();
    this._steps = stepsOf(this.isLocal);
    this._place = 0;
    for (const regular of this.regulars) this.signUp(regular);
  }

  // Participants

  signUp(player: Player): boolean {
    if (!this.isSigningUp || zoneOf(player) === Zone.NONE) return false;
    this.save(player);
    return true;
  }

  /** Saves the player's present army for the competition. */
  save(player: Player): void {
    this.lineUps.set(player, armyInArena({ player, generalId: 0, arenaShare: 0 }));
  }

  /** Number of participants in a zone so far. */
  countOf(zone: Zone): number {
    const share = this.isSigningUp ? 1 - (this._end - Date.now()) / this._length : 1;
    const lords = this._everybody(zone).filter(({ lineUp }) => !lineUp).length;
    const players = [...this.lineUps.keys()].filter((one) => zoneOf(one) === zone).length;
    return Math.round(lords * share) + players;
  }

  private _everybody(zone: Zone): Contestant[] {
    const { serverId, lineUps } = this;
    const isIn = (player: Player) => zoneOf(player) === zone;
    const players = [...lineUps]
      .filter(([player]) => isIn(player))
      .map(([player, army]) => {
        return new Contestant(player, serverId, () => lineUps.get(player) ?? army);
      });
    const lords = this._lords.filter(isIn).map((lord) => new Contestant(lord, serverId));
    return [...players, ...lords, ...(this.isLocal ? [] : this._guestsOf(isIn))];
  }

  private _guestsOf(isIn: (player: Player) => boolean): Contestant[] {
    const homes = servers.filter((one) => isOpen(one) && one.id !== this.serverId);
    return homes.slice(0, GUEST_SERVERS).flatMap(({ id }) => {
      const lords = guests.get(id) ?? makeLords(id);
      guests.set(id, lords);
      return lords.filter(isIn).map((lord) => new Contestant(lord, id));
    });
  }

  /** Bracket of a zone; null before the end of the sign-up. */
  bracketOf(zone: Zone): Bracket | null {
    this.live();
    return this.isSigningUp || zone === Zone.NONE ? null : this._play(zone);
  }

  private _play(zone: Zone): Bracket {
    const known = this._brackets.get(zone);
    const onEnd = (match: Match) => this._reward(match);
    const bracket =
      known ?? new Bracket(this._everybody(zone), this.isLocal, this._battlefield, onEnd);
    this._brackets.set(zone, bracket);
    bracket.playTo(this._steps, this._place);
    return bracket;
  }

  // Rewards

  pointsOf(player: Player): Points {
    const start = player.isVeteran ? VETERAN_POINTS : 0;
    const points = this._points.get(player) ?? { point: start, integral: start };
    this._points.set(player, points);
    return points;
  }

  /** Ranks the winner of a match in the round of the last 16. */
  private _rank(winner: Contestant | null, stage: CompetitionStatus): void {
    if (winner?.lineUp && stage <= CompetitionStatus.Top8) {
      const best = this.rankOf(winner.player) || Number.POSITIVE_INFINITY;
      this._ranks.set(winner.player, Math.min(best, 2 ** stage));
    }
  }

  /** Takes a price in this competition's points. */
  pay(player: Player, price: number): boolean {
    const purse = this.isLocal ? 'integral' : 'point';
    const points = this.pointsOf(player);
    if (points[purse] < price) return false;
    points[purse] -= price;
    return true;
  }

  /** Best rank of a player so far; 0 if he never was among the last eight. */
  rankOf(player: Player): number {
    return this._ranks.get(player) ?? 0;
  }

  private _reward(match: Match): void {
    this._rank(match.winner, match.status - 1);
    const stages = First + 1 - match.status;
    for (const one of [match.left, match.right]) {
      if (!one?.lineUp) continue;
      const gain = stages * WORTH[one === match.winner ? 'won' : 'lost'];
      this.pay(one.player, -gain);
      this._gains.set(one.player, (this._gains.get(one.player) ?? 0) + gain);
      this._tellResult(one, match);
    }
    for (const [player, cheers] of this.cheers) {
      const right = cheers.find((one) => one.match === match && one.favourite === match.winner);
      if (right) this.pay(player, -rewardOfCheers(this.isLocal, right.bits));
    }
  }

  /** Writes to a player who is out, and to the champion. */
  private _tellResult({ player, outIn }: Contestant, { status, winner }: Match): void {
    const isChampion = status === CompetitionStatus.Final && winner?.player === player;
    const result = isChampion ? '夺得冠军' : outIn && RESULTS[outIn];
    if (!result) return;
    const points = withCommas(this._gains.get(player) ?? 0);
    const coin = this.isLocal ? '赛点' : '积分';
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: '群英会战报',
      content: `您在本届群英会中${result}，历战共得${points}${coin}，可在“备战”的兑换处换取奖励。`,
      goods: [],
    });
  }
}
