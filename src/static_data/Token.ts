import { SimpleDataJson } from './SimpleDataJson';
import { TokenData, type TokenRow } from './TokenData';

/** The tokens that players collect and exchange for generals. */
export class Token extends SimpleDataJson<TokenRow, TokenData> {
  static readonly FILE_NAME = 'Token';
  protected readonly topKey = 'Token';
  protected readonly _dataClass = TokenData;
}
