import { InstanceMap } from './InstanceMap';
import { LocalTextData } from './LocalTextData';
import { PreLoadedJson } from './PreLoadedJson';
import { buildTrie, checkWords, type SensitiveVo, type WordNode } from './SensitiveWords';
import type { JsonFile } from './StaticDataInfo';
import { type TableClass, type Tables, tableClasses } from './tables';

// Every table accessor: `init` defines one property for each entry of `tableClasses`.
export interface StaticData extends Tables {}

/**
 * The one store of the game's tables and texts.
 *
 * It fills in two stages: the boot table and the font before the login, everything else behind the
 * loading screen. Its members are typed as if their stage were over: what may run earlier asks first.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `init` defines them
export class StaticData {
  private static _instance?: StaticData;

  private _isLoaded = false;
  private readonly _jsonAssetMap = new Map<string, JsonFile>();
  private readonly _instanceMap = new InstanceMap();
  private _sensitiveMap: WordNode = buildTrie([]);
  private _preLoadedJson?: PreLoadedJson;
  private _localText?: LocalTextData;

  static get instance(): StaticData {
    StaticData._instance ??= new StaticData();
    return StaticData._instance;
  }

  /** The texts of the way into the game, there since the first stage. */
  get preLoaded(): PreLoadedJson {
    return this._preLoadedJson!;
  }

  /** All texts, there since the second stage. */
  get localText(): LocalTextData {
    return this._localText!;
  }

  /** The campaign map that was loaded last. */
  get instanceMap(): InstanceMap {
    return this._instanceMap;
  }

  /** Takes over the boot table. */
  initPreLoaded(file: JsonFile): void {
    this._jsonAssetMap.set(file.name, file);
    this._preLoadedJson = new PreLoadedJson(file);
  }

  /** Takes over the table files. From here on every table is there, built on its first use. */
  init(files: readonly JsonFile[]): void {
    for (const file of files) this._jsonAssetMap.set(file.name, file);
    if (this._isLoaded) return;
    this._localText = new LocalTextData(this._fileOf(LocalTextData));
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

  /** Builds the word filter, once: later lists hold the same words. */
  makeSensitiveMap(lines: readonly string[]): WordNode {
    return this._sensitiveMap.next.size ? this._sensitiveMap : buildTrie(lines);
  }

  set sensitiveMap(root: WordNode) {
    this._sensitiveMap = root;
  }

  /** Finds and masks the forbidden words in what a player typed. */
  checkSensitiveWord(text = '', start = 0): SensitiveVo {
    return checkWords(this._sensitiveMap, text, start);
  }

  private _buildTable(name: string, tableClass: TableClass) {
    const table = new tableClass(this._fileOf(tableClass));
    // A plain property from now on: tables are read thousands of times.
    Object.defineProperty(this, name, { value: table });
    table.init?.();
    return table;
  }

  private _fileOf({ FILE_NAME }: { FILE_NAME: string }): JsonFile {
    const file = this._jsonAssetMap.get(FILE_NAME);
    if (!file) throw new Error(`The table file "${FILE_NAME}" is missing`);
    return file;
  }
}
