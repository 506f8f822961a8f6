/** A loaded JSON file, known by its file name without folder and extension. */
export interface JsonFile {
  readonly name: string;
  readonly json: unknown;
}

/**
 * A static table over one file. `Data` is the form of that file.
 *
 * The table works on a copy of its own: some screens add fields to the rows that they list, and
 * other readers of the same file must not see those.
 */
export class StaticDataInfo<Data = unknown> {
  protected _data: Data;

  constructor(file: JsonFile) {
    this._data = JSON.parse(JSON.stringify(file.json)) as Data;
  }

  get data(): Data {
    return this._data;
  }
}
