import { UIItem } from '@/core/common/UIItem';
import { RichText, ref, withCommas } from '@/engine';
import { StringUtil } from '@/utils/StringUtil';

/** What all confidants of one kind add together. */
export interface AddedAttribute {
  name: string;
  type: number;
  /** By their dear levels, and by their happiness. */
  attr: number;
  happy: number;
}

const BLANKS = '\u00a0'.repeat(8);

/** A line with what the confidants add to one attribute. */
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
