import { UIItem } from '@/core/common/UIItem';
import { RichText, ref, withCommas } from '@/engine';
import { StringUtil } from '@/utils/StringUtil';

/** Sum of the bonuses of one kind of confidants. */
export interface AddedAttribute {
  name: string;
  type: number;
  /** Bonus from friendship levels, and bonus from happiness. */
  attr: number;
  happy: number;
}

const BLANKS = '\u00a0'.repeat(8);

/** Line with the confidants' bonus for one attribute. */
export class ConfidantStateItem extends UIItem {
  private _text = ref(RichText, 'text');

  private _type = 0;

  get type(): number {
    return this._type;
  }

  initData({ name, type, attr, happy }: AddedAttribute): void {
    this._type = type;
    const values = `<color=#f1be36>+${withCommas(attr)}</c><color=#00ff6c>(+${happy})</c>`;
    this._text.text = StringUtil.richOutLine(`<color=#FFFFFF>${name}</c>${BLANKS}${values}`);
  }
}
