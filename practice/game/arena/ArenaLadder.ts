import { roll } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { now } from '../time';
import {
  type ArenaFight,
  type Contender,
  championOf,
  fightInArena,
  powerInArena,
  seasoningOf,
  wouldWin,
} from './arenaFights';

/** Milliseconds from one fight of the lords to the next, and how many they catch up with at once. */
const PAUSE = 8000;
const MOST_FIGHTS = 12;
/** A challenger reaches at most so far up, as a part of his rank. */
const REACH = 0.1;
/** The fights for the first places are remembered. */
const TOP = 3;
const MOST_TOP_FIGHTS = 12;
/** How many there have been before anybody looks, and how many seconds apart. */
const FORMER_FIGHTS = 4;
const BETWEEN_FORMER = 2400;
/** Somebody who has played for long begins here at best: there is still something to win. */
const BEST_START = 23;

/** A fight, and the ranks of both before it. */
export interface RankedFight extends ArenaFight {
  readonly time: number;
  readonly attacker: Player;
  readonly attackerRank: number;
  readonly defender: Player;
  readonly defenderRank: number;
}

const ladders = new WeakMap<readonly Player[], ArenaLadder>();

/** Who stands where in the arena of a server. Those whom nobody plays fight there while time passes. */
export class ArenaLadder {
  /** That of the server on which the service runs. */
  static of(service: Service): ArenaLadder {
    const lords = service.lords();
    const ladder = ladders.get(lords) ?? new ArenaLadder(lords, service);
    ladders.set(lords, ladder);
    return ladder;
  }

  /** Those for the first places, the newest last. */
  readonly topFights: RankedFight[] = [];
  /** Whom players let fight alone for them, 0 for nobody. */
  readonly fighters = new Map<Player, number>();
  private readonly _ranked: Player[];
  private _lastFight = Date.now();

  constructor(
    private readonly _lords: readonly Player[],
    private readonly _service: Service,
  ) {
    this._ranked = _lords
      .map((lord) => ({ lord, power: this.powerOf(lord) }))
      .sort((a, b) => b.power - a.power)
      .map(({ lord }) => lord);
    for (let ago = FORMER_FIGHTS; ago > 0; ago--) {
      const target = 1 + roll(TOP);
      const time = now() - ago * BETWEEN_FORMER - roll(BETWEEN_FORMER);
      this.fight(this.at(target + 1 + roll(TOP)), this.at(target), _service, time);
    }
  }

  get size(): number {
    return this._ranked.length;
  }

  /** The player's rank. A newcomer begins at the end or, if he is known for his deeds, further up. */
  rankOf(player: Player): number {
    if (!this._ranked.includes(player)) {
      const power = this.powerOf(player);
      const weaker = this._ranked.findIndex((one) => this.powerOf(one) < power);
      const place = weaker < 0 ? this.size : Math.max(BEST_START - 1, weaker);
      this._ranked.splice(player.isVeteran ? place : this.size, 0, player);
    }
    return this._ranked.indexOf(player) + 1;
  }

  at(rank: number): Player {
    return this._ranked[rank - 1];
  }

  /** From one rank to another, the best one first. */
  between(first: number, last: number): Player[] {
    return this._ranked.slice(first - 1, last);
  }

  find(id: number): Player | undefined {
    return this._ranked.find((one) => one.id === id);
  }

  fighterOf(player: Player): number {
    return this.fighters.get(player) ?? championOf(player);
  }

  powerOf(player: Player): number {
    return powerInArena(this._contender(player));
  }

  private _contender(player: Player): Contender {
    const seasoning = this._lords.includes(player) ? seasoningOf(player) : 0;
    return { player, generalId: this.fighterOf(player), seasoning };
  }

  /** Lets two fight for their ranks. */
  fight(attacker: Player, defender: Player, { battlefield }: Service, time = now()): RankedFight {
    const [attackerRank, defenderRank] = [attacker, defender].map((one) => this.rankOf(one));
    const fight = fightInArena(this._contender(attacker), this._contender(defender), battlefield);
    const ranked = { ...fight, time, attacker, attackerRank, defender, defenderRank };
    if (defenderRank <= TOP && defenderRank < attackerRank) {
      this.topFights.push(ranked);
      this.topFights.splice(0, this.topFights.length - MOST_TOP_FIGHTS);
    }
    if (fight.isWon) this._swap(attackerRank, defenderRank);
    return ranked;
  }

  /** Who beats somebody above him takes his place, and leaves him his own. */
  private _swap(winnerRank: number, loserRank: number): void {
    if (winnerRank < loserRank) return;
    const [winner, loser] = [this.at(winnerRank), this.at(loserRank)];
    this._ranked[winnerRank - 1] = loser;
    this._ranked[loserRank - 1] = winner;
  }

  /** Lets the lords catch up with the time since somebody has looked last. */
  live(): void {
    const due = Math.floor((Date.now() - this._lastFight) / PAUSE);
    if (due <= 0) return;
    this._lastFight = Date.now();
    for (let fight = 0; fight < Math.min(due, MOST_FIGHTS); fight++) {
      this._fight(2 + roll(this.size - 1));
    }
  }

  /** Somebody challenges one above him. Nobody who plays is disturbed by this. */
  private _fight(rank: number): void {
    const target = rank - 1 - roll(Math.ceil(rank * REACH));
    const [attacker, defender] = [this.at(rank), this.at(target)];
    if (![attacker, defender].every((one) => this._lords.includes(one))) return;
    if (target <= TOP) this.fight(attacker, defender, this._service);
    else if (wouldWin(this._contender(attacker), this._contender(defender)))
      this._swap(rank, target);
  }
}
