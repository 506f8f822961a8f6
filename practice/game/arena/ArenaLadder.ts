import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { roll } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { now } from '../time';
import {
  type ArenaFight,
  arenaShareOf,
  type Contender,
  championOf,
  fightInArena,
  powerInArena,
  wouldWin,
} from './arenaFights';

/**
 * Milliseconds between two fights of simulated lords, and the largest number that is caught up
 * with.
 */
const PAUSE = 8000;
const MOST_FIGHTS = 12;
/** Distance to a challenged rank, as a share of the challenger's own. */
const CHALLENGE_RANGE = 0.1;
/** Lowest rank whose fights are remembered. */
const TOP = 3;
const MOST_TOP_FIGHTS = 12;
/** Number of fights before the server's start, and the seconds between them. */
const FORMER_FIGHTS = 4;
const BETWEEN_FORMER = 2400;
/** Best initial rank of a veteran account. */
const BEST_START = 23;

/** Fight with the ranks of both before it. */
export interface RankedFight extends ArenaFight {
  readonly time: number;
  readonly attacker: Player;
  readonly attackerRank: number;
  readonly defender: Player;
  readonly defenderRank: number;
}

const ladders = new WeakMap<readonly Player[], ArenaLadder>();

/** Ranks of a server's arena, with the fights of its simulated lords. */
export class ArenaLadder {
  /** Ladder of the service's server. */
  static of(service: Service): ArenaLadder {
    const lords = service.lords();
    const ladder = ladders.get(lords) ?? new ArenaLadder(lords, service);
    ladders.set(lords, ladder);
    return ladder;
  }

  /** Latest fights for the first ranks, the newest last. */
  readonly topFights: RankedFight[] = [];
  /** General whom each player lets fight the duels; null for none. */
  readonly fighters = new Map<Player, GeneralInfo | null>();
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

  /** Rank of a player. A new one is added at the end, a veteran account further up. */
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

  /** Players between two ranks, the best first. */
  between(first: number, last: number): Player[] {
    return this._ranked.slice(first - 1, last);
  }

  find(id: number): Player | undefined {
    return this._ranked.find((one) => one.id === id);
  }

  fighterOf(player: Player): number {
    const chosen = this.fighters.get(player);
    if (chosen === null) return 0;
    return chosen && player.generals.includes(chosen) ? chosen.id : championOf(player);
  }

  powerOf(player: Player): number {
    return powerInArena(this._contender(player));
  }

  private _contender(player: Player): Contender {
    const arenaShare = this._lords.includes(player) ? arenaShareOf(player) : 0;
    return { player, generalId: this.fighterOf(player), arenaShare };
  }

  /** Fight for the ranks of two players. */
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

  /** Gives the winner the higher rank, and the loser the lower one. */
  private _swap(winnerRank: number, loserRank: number): void {
    if (winnerRank < loserRank) return;
    const [winner, loser] = [this.at(winnerRank), this.at(loserRank)];
    this._ranked[winnerRank - 1] = loser;
    this._ranked[loserRank - 1] = winner;
  }

  /** Simulates the time since the last call. */
  live(): void {
    const due = Math.floor((Date.now() - this._lastFight) / PAUSE);
    if (due <= 0) return;
    this._lastFight = Date.now();
    for (let fight = 0; fight < Math.min(due, MOST_FIGHTS); fight++) {
      this._fight(2 + roll(this.size - 1));
    }
  }

  /** Attack of a simulated lord on one above him; players are left out. */
  private _fight(rank: number): void {
    const target = rank - 1 - roll(Math.ceil(rank * CHALLENGE_RANGE));
    const [attacker, defender] = [this.at(rank), this.at(target)];
    if (![attacker, defender].every((one) => this._lords.includes(one))) return;
    if (target <= TOP) this.fight(attacker, defender, this._service);
    else if (wouldWin(this._contender(attacker), this._contender(defender)))
      this._swap(rank, target);
  }
}
