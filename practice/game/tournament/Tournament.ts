import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { arenaShareOf, armyInArena, type Contender, powerInArena } from '../arena/arenaFights';
import { draw, roll } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';

/** Initial points of the weakest and of the strongest lord. */
const START = { least: 120, most: 3900 } as const;
/** Best initial rank of a veteran account. */
const BEST_START = 25;
/** Number of neighbours in the ranking among whom an opponent is chosen. */
const NEIGHBOURS = 8;
/** Points for a victory, more against stronger opponents. The loser loses a part of them. */
const WIN = { least: 10, usual: 25, most: 50, step: 40 } as const;
const LOSS = 0.6;
/** Milliseconds between two simulated matches, and the largest number that is caught up with. */
const PAUSE = 6000;
const MOST_MATCHES = 30;

/** Match from the view of its player. */
export interface TournamentMatch {
  readonly rival: Player;
  /** Whether the player has requested the match; otherwise he was challenged. */
  readonly isAttacker: boolean;
  readonly isWon: boolean;
  readonly reportId: string;
  readonly change: number;
}

/** Formations chosen for attack and for defence. */
export interface Lineups {
  readonly attack?: number;
  readonly defence?: number;
}

const tournaments = new WeakMap<readonly Player[], Tournament>();

/** Ranking of a server's tournament, with the matches of its simulated lords. */
export class Tournament {
  static of({ lords }: Service): Tournament {
    const all = lords();
    const tournament = tournaments.get(all) ?? new Tournament(all);
    tournaments.set(all, tournament);
    return tournament;
  }

  private readonly _integrals = new Map<Player, number>();
  private _lastMatch = Date.now();

  constructor(private readonly _lords: readonly Player[]) {
    const fighters = _lords
      .filter(({ level }) => level >= CommonConfig.QUN_XIONG_OPEN_LEVEL)
      .sort((one, other) => this.powerOf(one) - this.powerOf(other));
    const step = (START.most - START.least) / Math.max(1, fighters.length - 1);
    for (const [place, lord] of fighters.entries()) {
      this._integrals.set(lord, Math.round(START.least + place * step));
    }
  }

  integralOf(player: Player): number {
    const known = this._integrals.get(player);
    if (known !== undefined) return known;
    const integral = player.isVeteran ? this._deservedBy(player) : 0;
    this._integrals.set(player, integral);
    return integral;
  }

  /** Initial points of a veteran account, by its strength but below the best ranks. */
  private _deservedBy(player: Player): number {
    const power = this.powerOf(player);
    const weaker = [...this._integrals]
      .filter(([lord]) => this.powerOf(lord) < power)
      .map(([, integral]) => integral)
      .sort((one, other) => other - one);
    const ahead = this._integrals.size - weaker.length;
    return weaker[Math.max(0, BEST_START - ahead)] ?? 0;
  }

  rankOf(player: Player): number {
    const own = this.integralOf(player);
    return 1 + [...this._integrals.values()].filter((other) => other > own).length;
  }

  /** First ranks. */
  top(count: number): Player[] {
    return [...this._integrals]
      .sort(([, one], [, other]) => other - one)
      .slice(0, count)
      .map(([player]) => player);
  }

  powerOf(player: Player): number {
    return powerInArena(this._contender(player));
  }

  private _contender(player: Player, formationId?: number): Contender {
    const arenaShare = this._lords.includes(player) ? arenaShareOf(player) : 0;
    return { player, generalId: 0, arenaShare, formationId };
  }

  /** Match of a player against a neighbour in the ranking. */
  play(player: Player, lineups: Lineups, { battlefield }: Service): TournamentMatch | null {
    const [rival] = draw(this._nextTo(player), 1);
    if (!rival) return null;
    const isAttacker = roll(4) > 0;
    const own = this._contender(player, isAttacker ? lineups.attack : lineups.defence);
    const sides = isAttacker ? [own, this._contender(rival)] : [this._contender(rival), own];
    const [attacker, defender] = sides.map((side) => armyInArena(side));
    const kind = ReportFieldTypeEnum.PVP_ATHLETICS;
    const { reportId, result } = battlefield.fight(attacker, defender, { kind });
    // An attacker who does not get through has lost.
    const isWon = (result === BattleResultEnum.WIN) === isAttacker;
    const before = this.integralOf(player);
    this._score(player, rival, isWon);
    return { rival, isAttacker, isWon, reportId, change: this.integralOf(player) - before };
  }

  private _nextTo(player: Player): Player[] {
    const own = this.integralOf(player);
    const distance = (other: Player) => Math.abs(this.integralOf(other) - own);
    return this._lords
      .filter((lord) => this._integrals.has(lord))
      .sort((one, other) => distance(one) - distance(other))
      .slice(0, NEIGHBOURS);
  }

  private _score(player: Player, rival: Player, isWon: boolean): void {
    const [winner, loser] = isWon ? [player, rival] : [rival, player];
    const lead = this.integralOf(loser) - this.integralOf(winner);
    const gain = Math.round(WIN.usual + lead / WIN.step);
    const won = Math.min(WIN.most, Math.max(WIN.least, gain));
    this._integrals.set(winner, this.integralOf(winner) + won);
    const left = this.integralOf(loser) - Math.round(won * LOSS);
    this._integrals.set(loser, Math.max(0, left));
  }

  /** Simulates matches for the time since the last call. */
  live(): void {
    const due = Math.floor((Date.now() - this._lastMatch) / PAUSE);
    if (due <= 0) return;
    this._lastMatch = Date.now();
    const fighters = this._lords.filter((lord) => this._integrals.has(lord));
    for (let match = 0; match < Math.min(due, MOST_MATCHES); match++) {
      const [one] = draw(fighters, 1);
      const [other] = draw(
        this._nextTo(one).filter((lord) => lord !== one),
        1,
      );
      const share = this.powerOf(one) / (this.powerOf(one) + this.powerOf(other));
      this._score(one, other, Math.random() < share);
    }
  }
}
