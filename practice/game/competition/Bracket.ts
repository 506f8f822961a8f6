import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { roundPlanOf } from '@/rules/competition';
import type { Battlefield } from '../../battle/Battlefield';
import { draw, roll } from '../dice';
import type { Contestant } from './Contestant';
import { Match } from './Match';
import type { Step } from './steps';

const { Top32, Top64, Top128, First } = CompetitionStatus;
const LOSSES_IN_FIRST = 2;
/** Number of seats from the round of the last 32. */
const SEATS = 32;
/** Largest number of simulated cheers in a phase. */
const VOICES = 9;

/** Fights of one level zone up to the final. */
export class Bracket {
  readonly matches: Match[] = [];
  /** Seats of the last 32. */
  readonly seats: (Contestant | null)[] = [];
  /** Match that is open for cheering. */
  featured: Match | null = null;
  private _row: (Contestant | null)[] = [];
  private _next = 0;

  constructor(
    readonly contestants: readonly Contestant[],
    private readonly _isLocal: boolean,
    private readonly _battlefield: Battlefield,
    private readonly _onEnd: (match: Match) => void,
  ) {}

  /** Plays all remaining steps up to an index. */
  playTo(steps: readonly Step[], last: number): void {
    for (; this._next <= last; this._next++) this._play(steps[this._next]);
  }

  find(id: number, serverId: string): Contestant | undefined {
    return this.contestants.find((one) => one.is(id, serverId));
  }

  lastMatchOf(contestant: Contestant): Match | undefined {
    return this.matches.findLast((match) => match.has(contestant));
  }

  private _play({ status, round, phase }: Step): void {
    if (status === First && round > 0) {
      this._fightOnce();
    } else if (phase === RoundStage.READY && status < First) {
      this._beginStage(status);
    } else if (phase === RoundStage.BATTLE) {
      for (const match of this.matches.filter((one) => one.status === status)) this._fight(match);
    } else if (this.featured) {
      const { left, right } = this.featured;
      for (const one of [left, right]) if (one) this.featured.cheer(one, roll(VOICES));
    }
  }

  private get _in(): Contestant[] {
    return this.contestants.filter(({ outIn }) => outIn === null);
  }

  private _add(status: CompetitionStatus, rounds: number, pair: readonly Contestant[]): Match {
    const match = new Match(status, rounds, pair[0], pair[1] ?? null);
    this.matches.push(match);
    return match;
  }

  private _fight(match: Match): void {
    if (match.winner) return;
    match.fight(this._battlefield);
    if (!match.winner) return;
    const loser = match.opponentOf(match.winner);
    const isOut = match.status < First || (loser?.losses ?? 0) >= LOSSES_IN_FIRST;
    if (loser && isOut) loser.outIn = match.status;
    this._onEnd(match);
  }

  /** Lets all contestants fight random opponents, one bout each. */
  private _fightOnce(): void {
    const crowd = draw(this._in, this.contestants.length);
    while (crowd.length > 0) this._fight(this._add(First, 1, crowd.splice(0, 2)));
  }

  private _beginStage(status: CompetitionStatus): void {
    const { rounds } = roundPlanOf(this._isLocal, status);
    if (status === Top128) this._admit();
    if (status >= Top64) {
      this._thinOut(status, rounds);
      return;
    }
    if (status === Top32) this._takeSeats();
    else
      this._row = pairsOf(this._row).map((pair) => pair.find((one) => one?.outIn === null) ?? null);
    const matches = pairsOf(this._row).flatMap((pair) => {
      const there = pair.filter((one) => one !== null);
      return there.length > 0 ? this._add(status, rounds, there) : [];
    });
    this.featured = chooseFeatured(matches);
  }

  /** Selects the 128 contestants of the second stage, those without a defeat first. */
  private _admit(): void {
    const crowd = draw(this._in, this.contestants.length);
    crowd.sort((one, other) => one.losses - other.losses);
    for (const one of crowd.slice(2 ** Top128)) one.outIn = First;
  }

  /**
   * Plays as many matches as have to eliminate somebody, including the players'; the others
   * advance.
   */
  private _thinOut(status: CompetitionStatus, rounds: number): void {
    const places = 2 ** (status - 1);
    const crowd = draw(this._in, this.contestants.length);
    crowd.sort((one, other) => Number(other.lineUp !== null) - Number(one.lineUp !== null));
    const tooMany = Math.max(0, crowd.length - places);
    const fighters = draw(crowd.splice(0, 2 * tooMany), 2 * tooMany);
    while (fighters.length > 0) this._add(status, rounds, fighters.splice(0, 2));
    for (const one of crowd) this._add(status, rounds, [one]);
  }

  private _takeSeats(): void {
    const crowd: (Contestant | null)[] = draw(this._in, SEATS);
    // Empty seats are never neighbours, so that each match has a contestant.
    for (let place = 1; crowd.length < SEATS; place += 2) crowd.splice(place, 0, null);
    this.seats.push(...crowd);
    this._row = crowd;
  }
}

const pairsOf = (row: readonly (Contestant | null)[]): (Contestant | null)[][] =>
  Array.from({ length: row.length / 2 }, (_, index) => row.slice(2 * index, 2 * index + 2));

/** Match of the two strongest, apart from the players' own. */
function chooseFeatured(matches: readonly Match[]): Match | null {
  const choices = matches.filter(({ left, right }) => right && !left.lineUp && !right.lineUp);
  const worthOf = ({ left, right }: Match) => left.power + (right?.power ?? 0);
  return choices.length === 0
    ? null
    : choices.reduce((best, one) => (worthOf(one) > worthOf(best) ? one : best));
}
