/*
 * Keeps the latest jade counts and exchange terms, which two server messages bring independently.
 * Each handler overwrites its own pair of fields, and all four read 0 until the first answers
 * arrive.
 */
import { Model } from '@/cache/Model';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

/** The jade in which the secret businessman and some others are paid. */
export class Jade extends Model {
  purpleJade = 0;
  orangeJade = 0;
  private _goldCost = 0;
  private _exchangeScale = 0;

  constructor(name = 'Jade') {
    super(name);
    this.hear(Protocol.S_2_C_SHOW_JADES_NUM, this._onLoadJadesInfo);
    this.hear(Protocol.S_2_C_EXCHANGE_JADE_INFO, this._exchangeJadeInfo);
  }

  get goldCost(): number {
    return this._goldCost;
  }

  get exchangeScale(): number {
    return this._exchangeScale;
  }

  private _onLoadJadesInfo({ jades_mum }: Answers['S_2_C_SHOW_JADES_NUM']): void {
    // Counts come by position, purple first; a missing one becomes 0, so [7] gives 7 purple and 0
    // orange.
    const [purple = 0, orange = 0] = jades_mum;
    this.purpleJade = purple;
    this.orangeJade = orange;
  }

  private _exchangeJadeInfo(terms: Answers['S_2_C_EXCHANGE_JADE_INFO']): void {
    this._goldCost = terms.goldcost;
    this._exchangeScale = terms.exchangeScale;
  }
}
