import { BattleResultEnum, BattleSideEnum } from '@/core/enum/BattleEnum';
import type { Army } from './Army';
import { Battle } from './Battle';

const { WIN, FAIL, EVEN } = BattleResultEnum;

/** Number of simultaneous fights. */
const LANES = 3;

/** Fight of two members, by their indices. */
interface Pairing {
  readonly attackIdx: number;
  readonly defenseIdx: number;
  readonly battle: Battle;
}

export interface Member {
  /** Remaining army of the member. */
  army: Army;
  wins: number;
}

/** Opponents in a lane; either may be missing. */
interface Lane {
  attack?: number;
  defense?: number;
}

/**
 * Battle of two teams in several lanes. A winner stays with his remaining soldiers for the next
 * opponent; both leave after a draw.
 */
export class TeamBattle {
  readonly pairings: Pairing[] = [];
  readonly attackers: readonly Member[];
  readonly defenders: readonly Member[];

  /** Members who have not fought yet. */
  private readonly _reserves: { readonly attack: number[]; readonly defense: number[] };
  private readonly _lanes: readonly Lane[];

  constructor(attackers: readonly Army[], defenders: readonly Army[], seed: number) {
    this.attackers = attackers.map((army) => ({ army, wins: 0 }));
    this.defenders = defenders.map((army) => ({ army, wins: 0 }));
    this._reserves = { attack: [...attackers.keys()], defense: [...defenders.keys()] };
    this._lanes = attackers.slice(0, LANES).map(() => ({}));
    while (this._fill()) {
      for (const lane of this._lanes) this._fight(lane, seed + this.pairings.length);
    }
  }

  /** Result for the attackers. */
  get result(): BattleResultEnum {
    if (this._lanes.some(({ attack }) => attack !== undefined)) return WIN;
    return this._lanes.some(({ defense }) => defense !== undefined) ? FAIL : EVEN;
  }

  /** Fills the lanes with waiting members, and returns whether any lane has two opponents. */
  private _fill(): boolean {
    for (const lane of this._lanes) {
      lane.attack ??= this._reserves.attack.shift();
      lane.defense ??= this._reserves.defense.shift();
    }
    for (const lane of this._lanes) {
      lane.attack ??= this._callOver('attack', lane.defense);
      lane.defense ??= this._callOver('defense', lane.attack);
    }
    return this._lanes.some(({ attack, defense }) => attack !== undefined && defense !== undefined);
  }

  /** Moves a winner without an opponent to a lane that needs one. */
  private _callOver(role: keyof Lane, opponent?: number): number | undefined {
    const other = role === 'attack' ? 'defense' : 'attack';
    const lane = this._lanes.find((one) => one[role] !== undefined && one[other] === undefined);
    if (!lane || opponent === undefined) return;
    const member = lane[role];
    lane[role] = undefined;
    return member;
  }

  private _fight(lane: Lane, seed: number): void {
    const { attack: attackIdx, defense: defenseIdx } = lane;
    if (attackIdx === undefined || defenseIdx === undefined) return;
    const attacker = this.attackers[attackIdx];
    const defender = this.defenders[defenseIdx];
    const battle = new Battle(attacker.army, defender.army, seed);
    this.pairings.push({ attackIdx, defenseIdx, battle });
    attacker.army = battle.armyAfter(BattleSideEnum.LEFT);
    defender.army = battle.armyAfter(BattleSideEnum.RIGHT);
    if (battle.result === WIN) attacker.wins++;
    else lane.attack = undefined;
    if (battle.result === FAIL) defender.wins++;
    else lane.defense = undefined;
  }
}
