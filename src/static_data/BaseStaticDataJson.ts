import { StaticDataInfo } from './StaticDataInfo';

/** Rows by their `ident`. Read single rows with `rowOf`, which finds own keys only. */
export type KeyedRows<Row> = Record<string, Row>;

/** An element of the file that holds one text or value. */
export interface TextContent<Content = string> {
  content: Content;
}

/** A group element: a list of one record that holds the rows under the name of their kind. */
export type Group<Kind extends string, Rows> = [Record<Kind, Rows>];

/** The row under an id, or null. An id such as "constructor" finds nothing. */
export function rowOf<Row>(rows: KeyedRows<Row>, id: number | string): Row | null {
  return Object.hasOwn(rows, id) ? rows[id] : null;
}

/** A table whose rows lie keyed by id somewhere in its file. */
export abstract class BaseStaticDataJson<Row, Data = unknown> extends StaticDataInfo<Data> {
  /** Way to the rows: field names and list indexes, separated by ".". */
  protected abstract readonly topKey: string;

  private _rows?: KeyedRows<Row>;

  /** Rows by id, in ascending order for whole numbers. */
  get json(): KeyedRows<Row> {
    this._rows ??= this._follow(this.topKey);
    return this._rows;
  }

  getItemById(id: number | string): Row | null {
    return rowOf(this.json, id);
  }

  /** Value of a column; empty if the row or the column is missing. */
  getNodeAttribute<Column extends keyof Row & string>(id: number | string, name: Column) {
    const row = this.getItemById(id);
    return row && Object.hasOwn(row, name) ? row[name] : '';
  }

  private _follow(path: string): KeyedRows<Row> {
    let found: unknown = this._data;
    for (const step of path.split('.')) {
      found = Object(found)[step];
    }
    if (found) {
      return found as KeyedRows<Row>;
    }
    console.error(`${this.constructor.name}: the file has no rows under "${path}"`);
    return {};
  }
}
