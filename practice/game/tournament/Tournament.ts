import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { arenaShareOf, armyInArena, type Contender, powerInArena } from '../arena/arenaFights';
import { draw, roll } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';

/** Where the weakest and the strongest begin. */
const START = { least: 120, most: 3900 } as const;
/** So many are ahead of whoever comes for the first time. */
const BEST_START = 25;
/** An opponent is one of so many who stand next to the player. */
const NEIGHBOURS = 8;
/** What a victory brings: more against the mighty. Who loses gives away a part of it. */
const WIN = { least: 10, usual: 25, most: 50, step: 40 } as const;
const LOSS = 0.6;
/** Milliseconds from one match of the others to the next, and how many they catch up with at once. */
const PAUSE = 6000;
const MOST_MATCHES = 30;

/** A match, as its player sees it. */
export interface TournamentMatch {
  readonly rival: Player;
  /** Whether the player has called for it; now and then somebody calls for him. */
  readonly isAttacker: boolean;
  readonly result: BattleResultEnum;
  readonly reportId: string;
  readonly change: number;
}

/** The formations that players have chosen to attack and to defend with. */
export interface Lineups {
  readonly attack?: number;
  readonly defence?: number;
}

const tournaments = new WeakMap<readonly Player[], Tournament>();

/** The ladder of a server's tournament. Those whom nobody plays have their matches there as well. */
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

  /** Somebody who has played for long stands among those who are as strong, yet has still something to win. */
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

  /** The best so many. */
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

  /** Finds somebody of the player's strength, and lets them fight. */
  play(player: Player, lineups: Lineups, { battlefield }: Service): TournamentMatch | null {
    const [rival] = draw(this._nextTo(player), 1);
    if (!rival) return null;
    const isAttacker = roll(4) > 0;
    const own = this._contender(player, isAttacker ? lineups.attack : lineups.defence);
    const sides = isAttacker ? [own, this._contender(rival)] : [this._contender(rival), own];
    const [attacker, defender] = sides.map((side) => armyInArena(side));
    const kind = ReportFieldTypeEnum.PVP_ATHLETICS;
    const { reportId, result: outcome } = battlefield.fight(attacker, defender, { kind });
    const result = isAttacker ? outcome : REVERSED[outcome];
    const before = this.integralOf(player);
    this._score(player, rival, result === BattleResultEnum.WIN);
    return { rival, isAttacker, result, reportId, change: this.integralOf(player) - before };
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

  /** The others catch up with the time since somebody has looked last. */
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

/** How the defender sees a battle. */
const REVERSED = {
  [BattleResultEnum.WIN]: BattleResultEnum.FAIL,
  [BattleResultEnum.FAIL]: BattleResultEnum.WIN,
  [BattleResultEnum.EVEN]: BattleResultEnum.EVEN,
};
