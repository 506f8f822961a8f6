import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import type { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { attackBonus } from '@/rules/competition';
import type { Army } from '../../battle/Army';
import { Battle } from '../../battle/Battle';
import type { Battlefield } from '../../battle/Battlefield';
import { roll } from '../dice';
import type { Contestant } from './Contestant';

const { ALL_ATTACK_PERCENT } = EFFECT_TYPE;
const TOP_ATTACK_LEVEL = 10;

/** Fight of a match. */
export interface Bout {
  readonly winner: Contestant;
  /** Id of its report, which is created at the first request. */
  reportId(): string;
}

/** Match of two contestants in one stage. One without an opponent advances. */
export class Match {
  readonly bouts: Bout[] = [];
  /** Number of times that the attacking side has been taken over. */
  attackLevel = 0;
  winner: Contestant | null = null;
  private _attacker: Contestant;
  private readonly _cheers = new Map<Contestant, number>();

  constructor(
    readonly status: CompetitionStatus,
    /** Largest number of bouts. */
    readonly rounds: number,
    readonly left: Contestant,
    readonly right: Contestant | null,
  ) {
    this._attacker = left;
    if (!right) this.winner = left;
  }

  get attacker(): Contestant {
    return this._attacker;
  }

  has(contestant: Contestant): boolean {
    return this.left === contestant || this.right === contestant;
  }

  opponentOf(contestant: Contestant): Contestant | null {
    return this.left === contestant ? this.right : this.left;
  }

  /** Takes over the attacking side, which becomes more expensive each time. */
  rob(robber: Contestant): void {
    this._attacker = robber;
    this.attackLevel = Math.min(TOP_ATTACK_LEVEL, this.attackLevel + 1);
  }

  cheersFor(contestant: Contestant): number {
    return this._cheers.get(contestant) ?? 0;
  }

  cheer(contestant: Contestant, voices: number): void {
    this._cheers.set(contestant, this.cheersFor(contestant) + voices);
  }

  /** Runs a bout. More than half of all bouts win the match. */
  fight(battlefield: Battlefield): void {
    const { attacker, right } = this;
    const defender = this.opponentOf(attacker);
    if (this.winner || !right || !defender) return;
    const armies = [raise(attacker.army, attackBonus(this.attackLevel)), defender.army] as const;
    const seed = roll(2 ** 31);
    const isWon = new Battle(...armies, seed).result === BattleResultEnum.WIN;
    const [winner, loser] = isWon ? [attacker, defender] : [defender, attacker];
    const terms = { seed, kind: ReportFieldTypeEnum.PVP_ATHLETICS };
    let report = '';
    const reportId = () => {
      report ||= battlefield.fight(...armies, terms).reportId;
      return report;
    };
    this.bouts.push({ winner, reportId });
    winner.wins++;
    loser.losses++;
    // The other side attacks next, unless somebody pays for it.
    this._attacker = defender;
    if (this.winsOf(winner) > this.rounds / 2) this.winner = winner;
  }

  winsOf(contestant: Contestant): number {
    return this.bouts.filter(({ winner }) => winner === contestant).length;
  }
}

function raise(army: Army, percent: number): Army {
  const attack = (army.effects.get(ALL_ATTACK_PERCENT) ?? 0) + percent / 100;
  return { ...army, effects: new Map([...army.effects, [ALL_ATTACK_PERCENT, attack]]) };
}
