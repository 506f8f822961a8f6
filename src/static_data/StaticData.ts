import type { JsonFile } from './StaticDataInfo';
import { type TableClass, type Tables, tableClasses } from './tables';

// Every table accessor: `init` defines one property for each entry of `tableClasses`.
export interface StaticData extends Tables {}

/** The one store of the game's tables and texts. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `init` defines them
export class StaticData {
  private static _instance?: StaticData;

  private _isLoaded = false;
  private readonly _jsonAssetMap = new Map<string, JsonFile>();

  static get instance(): StaticData {
    StaticData._instance ??= new StaticData();
    return StaticData._instance;
  }

  /** Takes over the table files. From here on every table is there, built on its first use. */
  init(files: readonly JsonFile[]): void {
    for (const file of files) this._jsonAssetMap.set(file.name, file);
    if (this._isLoaded) return;
    for (const [name, tableClass] of Object.entries(tableClasses())) {
      Object.defineProperty(this, name, {
        configurable: true,
        get: () => this._buildTable(name, tableClass),
      });
    }
    this._isLoaded = true;
  }

  /** A loaded file by its name; callers read its `json` and leave it unchanged. */
  getByName(name: string): JsonFile | undefined {
    return this._jsonAssetMap.get(name);
  }

  private _buildTable(name: string, tableClass: TableClass) {
    const file = this.getByName(tableClass.FILE_NAME);
    if (!file) throw new Error(`The table file "${tableClass.FILE_NAME}" is not loaded`);
    const table = new tableClass(file);
    // A plain property from now on: tables are read thousands of times.
    Object.defineProperty(this, name, { value: table });
    table.init?.();
    return table;
  }
}
