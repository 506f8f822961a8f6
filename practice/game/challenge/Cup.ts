import { ChallengeTopTypeEnum as Stage } from '@/core/enum/ChallengeEnum';
import type { Battlefield } from '../../battle/Battlefield';
import { draw, roll } from '../dice';
import type { Player } from '../Player';
import { endOf, secondsUntil } from '../time';
import type { CupBout, CupContest, Holder } from './cupFights';
import { BETS_CLOSE, PHASES, type Phase } from './cupPhases';

export const SEATS = 64;
/** Seats taken by lords at the start, and the smallest number at the end. */
const FIRST_LORDS = 20;
const LEAST_LORDS = 44;
/** Milliseconds between two simulated challenges, and between two simulated bets. */
const CHALLENGE_PAUSE = 24_000;
const BETS = 4000;

export interface CupFight {
  readonly level: Stage;
  readonly winner: Holder;
  readonly winnerSeat: number;
  readonly loser: Holder;
  readonly loserSeat: number;
  readonly reportId: string;
}

/** Receiver of a cup's events. */
export interface CupWitness {
  onPhase(): void;
  onFights(fights: readonly CupFight[]): void;
  onSeat(seat: number, former: Holder): void;
  onBet(seat: number): void;
  /** Called when betting ends. */
  onBetsClosed(): void;
}

/**
 * Cup with 64 seats. Players first fight for the seats, then their holders in pairs until one is
 * left.
 */
export class Cup {
  readonly witnesses = new Set<CupWitness>();
  /** Fights of the present cup. */
  fights: CupFight[] = [];
  champion: Player | null = null;
  /** Number of bets by seat. */
  readonly bets = new Map<number, number>();

  private readonly _titles = new Map<Player, number>();
  private readonly _best = new Map<Player, Stage>();
  private _seats: Holder[] = [];
  /** Seats that are still in the cup. */
  private _left: number[] = [];
  private _phase = 0;
  private _phaseEnd = 0;
  private _nextDare = 0;
  private _nextBet = 0;
  private _areBetsOpen = false;

  constructor(
    private readonly _lords: readonly Player[],
    private readonly _contest: CupContest,
    private readonly _battlefield: Battlefield,
    start: Stage,
    private readonly _areSeatsWon: boolean,
  ) {
    this._begin(0);
    while (this.phase.stage !== start) this._turn();
  }

  get phase(): Phase {
    return PHASES[this._phase];
  }

  /** Seconds until the next phase. */
  get secondsLeft(): number {
    return secondsUntil(this._phaseEnd);
  }

  get secondsToBet(): number {
    if (this.phase.stage !== Stage.TOP_8) return 0;
    return Math.max(0, secondsUntil(this._phaseEnd - (endOf(BETS_CLOSE) - Date.now())));
  }

  get seats(): readonly Holder[] {
    return this._seats;
  }

  titlesOf(player: Player): number {
    return this._titles.get(player) ?? 0;
  }

  bestOf(player: Player): Stage {
    return this._best.get(player) ?? Stage.NONE;
  }

  /** Seat of a player who is still in the cup; -1 for none. */
  seatOf(player: Player): number {
    return this._left.find((seat) => this._isOn(seat, player)) ?? -1;
  }

  isIn(seat: number): boolean {
    return this._left.includes(seat);
  }

  private _isOn(seat: number, player: Player): boolean {
    return !this._seats[seat].isNpc && this._seats[seat].player === player;
  }

  // Time

  /** Simulates the time since the last call; whole cups in between are skipped. */
  live(): void {
    const { length } = PHASES;
    for (let turns = 0; Date.now() >= this._phaseEnd && turns < length; turns++) this._turn();
    if (this.phase.isOpen && Date.now() >= this._nextDare) this._callSomebody();
    if (this.secondsToBet > 0 && Date.now() >= this._nextBet) this._betOnSomebody();
    if (this._areBetsOpen && this.secondsToBet === 0) this._closeBets();
  }

  private _begin(phase: number): void {
    this._phase = phase;
    this._phaseEnd = endOf(this.phase.seconds);
    if (phase === 0) this._seatEverybody();
    this._areBetsOpen = this.phase.stage === Stage.TOP_8;
    for (const witness of this.witnesses) witness.onPhase();
  }

  private _turn(): void {
    if (this._areBetsOpen) this._closeBets();
    const { stage, isOpen } = this.phase;
    if (isOpen) this._fillUp();
    else if (stage >= Stage.TOP_64 && stage < Stage.TOP_1) this._fightLevel(stage);
    this._begin((this._phase + 1) % PHASES.length);
  }

  // Seats

  /** Fills the seats with guards, the weakest first, and some lords. */
  private _seatEverybody(): void {
    const step = this._lords.length / SEATS;
    this._seats = Array.from({ length: SEATS }, (_, seat) => ({
      player: this._lords[Math.floor(seat * step)],
      isNpc: true,
      isPlayed: false,
    }));
    this._left = this._seats.map((_, seat) => seat);
    this.fights = [];
    this.bets.clear();
    this._nextDare = Date.now() + CHALLENGE_PAUSE;
    this._seatLords(FIRST_LORDS);
  }

  private _seatLords(count: number): void {
    const free = draw(
      this._left.filter((seat) => this._seats[seat].isNpc),
      count,
    );
    const lords = draw(this._newLords, count);
    for (const [index, seat] of free.entries()) {
      this._seats[seat] = { player: lords[index], isNpc: false, isPlayed: false };
    }
  }

  private get _newLords(): Player[] {
    const known = new Set(this._seats.map(({ player }) => player));
    return this._lords.slice(this._lords.length / 3).filter((lord) => !known.has(lord));
  }

  private _fillUp(): void {
    this._seatLords(Math.max(0, LEAST_LORDS - this._seats.filter(({ isNpc }) => !isNpc).length));
  }

  /** Lets a simulated lord come for a seat, as players do. */
  private _callSomebody(): void {
    this._nextDare = Date.now() + CHALLENGE_PAUSE;
    const [player] = draw(this._newLords, 1);
    const lord = { player, isNpc: false, isPlayed: false };
    if (player && this._areSeatsWon) this.dare(lord, roll(SEATS));
    else if (player) this.join(lord);
  }

  /** Fight for a seat, which the winner gets. */
  dare(challenger: Holder, seat: number): CupBout {
    const former = this._seats[seat];
    const bout = this._contest(challenger, former, this._battlefield);
    if (bout.isWon) this._sit(challenger, seat, former);
    return bout;
  }

  /** Gives a lord the seat of a guard, and returns it; -1 if none is left. */
  join(lord: Holder): number {
    const [seat = -1] = draw(
      this._left.filter((one) => this._seats[one].isNpc),
      1,
    );
    if (seat >= 0) this._sit(lord, seat, this._seats[seat]);
    return seat;
  }

  private _sit(holder: Holder, seat: number, former: Holder): void {
    this._seats[seat] = holder;
    this._noteGrade(holder, Stage.TOP_64);
    for (const witness of this.witnesses) witness.onSeat(seat, former);
  }

  // Fights

  /** Fights of neighbouring seats; each winner keeps his seat. */
  private _fightLevel(level: Stage): void {
    const fights: CupFight[] = [];
    for (let pair = 0; pair < this._left.length; pair += 2) {
      const [one, other] = this._left.slice(pair, pair + 2);
      fights.push(this._fight(level, one, other));
    }
    this._left = fights.map(({ winnerSeat }) => winnerSeat);
    this.fights.push(...fights);
    if (level === Stage.TOP_2) this._crown(fights[0].winner);
    for (const witness of this.witnesses) witness.onFights(fights);
  }

  private _fight(level: Stage, one: number, other: number): CupFight {
    const holders = [one, other].map((seat) => this._seats[seat]);
    const { isWon, reportId } = this._contest(holders[0], holders[1], this._battlefield);
    const [winner, loser] = isWon ? holders : holders.toReversed();
    const [winnerSeat, loserSeat] = isWon ? [one, other] : [other, one];
    this._noteGrade(winner, level + 1);
    return { level, winner, winnerSeat, loser, loserSeat, reportId };
  }

  private _noteGrade({ player, isNpc }: Holder, grade: Stage): void {
    if (!isNpc) this._best.set(player, Math.max(this.bestOf(player), grade));
  }

  private _crown({ player, isNpc }: Holder): void {
    this.champion = isNpc ? null : player;
    if (!isNpc) this._titles.set(player, this.titlesOf(player) + 1);
  }

  // Bets

  bet(seat: number): void {
    this.bets.set(seat, (this.bets.get(seat) ?? 0) + 1);
    for (const witness of this.witnesses) witness.onBet(seat);
  }

  /** Seat with the most bets. */
  get favourite(): number {
    return [...this.bets].reduce((best, bet) => (bet[1] > best[1] ? bet : best), [-1, 0])[0];
  }

  private _betOnSomebody(): void {
    this._nextBet = Date.now() + BETS;
    const named = this._left.filter((seat) => !this._seats[seat].isNpc);
    const [seat] = draw(named, 1);
    if (seat !== undefined) this.bet(seat);
  }

  private _closeBets(): void {
    this._areBetsOpen = false;
    for (const witness of this.witnesses) witness.onBetsClosed();
  }
}
