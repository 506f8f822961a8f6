import { SimpleJsonData } from './SimpleJsonData';
import { toInt } from './toInt';

export interface TokenRow {
  ident: number;
  name: string;
  icon: string;
  content: string;
  /** Tokens that turn into the general. */
  compNum: number;
  /** Price of a sold token. */
  jade: number;
  generalId: number;
}

/** Kind of general token. */
export class TokenData extends SimpleJsonData<TokenRow> {
  declare compNum: number;
  declare jade: number;
  declare generalId: number;

  protected override _parse(): void {
    this._parseKey('ident');
    this._parseKey('name');
    this._parseKey('icon');
    this._parseKey('content', 'desc');
    this.compNum = toInt(this._json.compNum);
    this.jade = toInt(this._json.jade);
    this.generalId = toInt(this._json.generalId);
  }
}
