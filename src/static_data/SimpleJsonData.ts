/** The columns that all item-like rows share. */
export interface SimpleRow {
  ident: number;
  name: string;
  icon: string;
  desc?: string;
}

/**
 * One table row as an object with the four common fields of item-like things.
 *
 * A subclass that copies more columns extends `_parse` and declares their fields with `declare`:
 * the parse step runs in this constructor, so an initial value would overwrite its result.
 */
export class SimpleJsonData<Row extends object = SimpleRow> {
  ident = 0;
  name = '';
  icon = '';
  desc = '';

  constructor(protected readonly _json: Row) {
    this._parse();
  }

  protected _parse(): void {
    this._parseKey('ident');
    this._parseKey('name');
    this._parseKey('icon');
    this._parseKey('desc');
  }

  /** Copies one column of the row into the property of that or another name. */
  protected _parseKey(key: string, property = key): void {
    Reflect.set(this, property, Reflect.get(this._json, key));
  }
}
