import { fillPlain } from '@/utils/plainText';
import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import { parseColor, parseRgb } from './color';
import { handedIn } from './handedIn';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

export interface TextRow {
  /** Key of the text; by default the row's id. */
  key?: string;
  value: string;
  /** "0x" notation where the text is read by id, "red,green,blue" where it is read by key. */
  color?: string;
}

/** Texts of the game by key and by id. Missing ones are looked up in the boot table. */
export class LocalTextData extends StaticDataInfo<{ Text: KeyedRows<TextRow> }> {
  static readonly FILE_NAME = 'LocalText';

  private readonly _keyTextMap: Map<string, TextRow>;

  constructor(file: JsonFile) {
    super(file);
    this._keyTextMap = new Map(
      Object.entries(this._data.Text).map(([id, row]) => [row.key ?? id, row]),
    );
  }

  /** The text of a key, its placeholders "{0}", "{1}" … filled with the parameters. */
  getLangByKey(key: string, ...params: (string | number)[]): string {
    const row = this._keyTextMap.get(key);
    return this._fill(row ? row.value : handedIn.tables().preLoaded.getLangByKey(key), params);
  }

  getLangById(id: number | string, ...params: (string | number)[]): string {
    const row = rowOf(this._data.Text, id);
    const text = row ? row.value : handedIn.tables().preLoaded.getLangById(id);
    if (!row && !text) {
      console.log(`getLangById--->${id}`);
    }
    return this._fill(text, params);
  }

  getColorByKey(key: string): number {
    return parseRgb(this._keyTextMap.get(key)?.color);
  }

  getColorById(id: number | string): number {
    return parseColor(rowOf(this._data.Text, id)?.color);
  }

  private _fill(text: string | undefined, params: (string | number)[]): string {
    if (!text) {
      return '';
    }
    return params.length ? fillPlain(text, ...params) : text;
  }
}
