import { AncientTradeJson } from './AncientTradeJson';

/** The goods of the gold merchant of the ancient city. */
export class AncientGoldTradeJson extends AncientTradeJson {
  static override readonly FILE_NAME = 'AncientGoldTrader';
}
