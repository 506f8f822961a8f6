import { VexaPath } from '@/config/VexaPath';
import { FontAsset, host, JsonAsset, type OnLoaded, yieldToPage } from '@/engine';
import { AreaResJson } from './AreaResJson';
import { handedIn } from './handedIn';
import { InstanceMap } from './InstanceMap';
import { LocalTextData } from './LocalTextData';
import { PreLoadedJson } from './PreLoadedJson';
import { buildTrie, checkWords, type SensitiveVo, type WordNode } from './SensitiveWords';
import type { JsonFile } from './StaticDataInfo';
import { plainFiles, type TableClass, type Tables, tableClasses } from './tables';

/** Milliseconds. */
const RETRY_DELAY = 2000;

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

  /** The font of all labels, once it is there. */
  curUseFont?: FontAsset;

  private _preloadVal = 0;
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

  /** The paths of all files that the second stage loads and hands to `init`. */
  static get JSON_ARY(): string[] {
    const tables = Object.values(tableClasses()).map((tableClass) => tableClass.FILE_NAME);
    const names = new Set([LocalTextData.FILE_NAME, ...tables, ...plainFiles]);
    return [...names].map((name) => VexaPath.STATIC_DATA + name);
  }

  /** The texts of the way into the game, there since the first stage. */
  get preLoaded(): PreLoadedJson {
    return this._preLoadedJson!;
  }

  /** Texts of the game, available from the second loading stage on. */
  get localText(): LocalTextData {
    return this._localText!;
  }

  /** The campaign map that was loaded last. */
  get instanceMap(): InstanceMap {
    return this._instanceMap;
  }

  /**
   * The first stage. The start-up goes on when the boot table is there; apps wait for the font, too,
   * which browsers load while a server is entered.
   */
  preloadJsonRes(callback?: () => void): void {
    this._preloadVal = 0;
    this._loadBootTable(() => {
      this._preloadVal++;
      if (!host.isNative || this._preloadVal === 2) {
        callback?.();
      }
    });
    handedIn.files().loadAsset(VexaPath.FONT_DIR, FontAsset, null, (_error, font) => {
      this._preloadVal++;
      if (font) {
        this.curUseFont = font;
      }
      if (host.isNative && this._preloadVal === 2) {
        callback?.();
      }
    });
  }

  /** Takes over the boot table. */
  initPreLoaded(file: JsonFile): void {
    this._file(file.name, file);
    this._preLoadedJson = new PreLoadedJson(file);
  }

  /** Takes over the table files. From here on every table is there, built on its first use. */
  init(files: readonly JsonFile[]): void {
    for (const file of files) {
      this._file(file.name, file);
    }
    if (this._isLoaded) {
      return;
    }
    this._localText = new LocalTextData(this._fileOf(LocalTextData));
    // Writes the places of the resource points into their file, where the screens read them.
    new AreaResJson(this._fileOf(AreaResJson));
    for (const [name, tableClass] of Object.entries(tableClasses())) {
      Object.defineProperty(this, name, {
        configurable: true,
        get: () => this._buildTable(name, tableClass),
      });
    }
    this._isLoaded = true;
  }

  /** Builds the tables bit by bit, while the player waits anyway: else the first screens would halt for them. */
  async buildAhead(): Promise<void> {
    for (const name of Object.keys(tableClasses()) as (keyof Tables)[]) {
      await yieldToPage();
      void this[name];
    }
  }

  /** A loaded file by its name; callers read its `json` and leave it unchanged. */
  getByName(name: string): JsonFile | undefined {
    return this._jsonAssetMap.get(name);
  }

  /** Loads a file that only one screen needs, and keeps it under the name it was asked for. */
  loadFile(name: string, callback: OnLoaded<JsonAsset>): void {
    handedIn.files().loadAsset(VexaPath.STATIC_DATA + name, JsonAsset, null, (...answer) => {
      const [, asset] = answer;
      if (asset) {
        this._file(name, asset);
      }
      callback(...answer);
    });
  }

  /**
   * Makes a campaign or elite map the current one, and loads it when it is new. There is one current
   * map: use it before asking for the next.
   */
  async checkInstanceMap(name: string): Promise<InstanceMap | null> {
    const asset = this.getByName(name) ?? (await this._loadMap(name));
    if (!asset) {
      return null;
    }
    this._instanceMap.setMapjson(asset);
    return this._instanceMap;
  }

  /** A map to look something up in: the current one stays. */
  async readInstanceMap(name: string): Promise<InstanceMap | null> {
    const asset = this.getByName(name) ?? (await this._loadMap(name));
    if (!asset) {
      return null;
    }
    const map = new InstanceMap();
    map.setMapjson(asset);
    return map;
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

  /**
   * Loads the texts of the start, and repeats this until it succeeds, as no error could be shown
   * without them.
   */
  private _loadBootTable(onLoaded: () => void): void {
    const path = VexaPath.STATIC_DATA + PreLoadedJson.FILE_NAME;
    handedIn.files().loadAsset(path, JsonAsset, null, (error, asset) => {
      if (error) {
        setTimeout(() => this._loadBootTable(onLoaded), RETRY_DELAY);
        return;
      }
      this.initPreLoaded(asset);
      onLoaded();
    });
  }

  private _loadMap(name: string): Promise<JsonAsset | null> {
    return new Promise((resolve) => {
      this.loadFile(name, (error, asset) => {
        if (error) {
          console.log('checkInstanceMap--->', error.message);
        }
        resolve(asset);
      });
    });
  }

  /** Files stay for good: the reference that came with them is never given back. */
  private _file(name: string, file: JsonFile): void {
    this._jsonAssetMap.set(name, file);
  }

  private _buildTable(name: string, tableClass: TableClass) {
    const table = new tableClass(this._fileOf(tableClass));
    // A plain property from now on: tables are read thousands of times.
    Object.defineProperty(this, name, { value: table });
    table.init?.();
    return table;
  }

  private _fileOf({ FILE_NAME }: { FILE_NAME: string }): JsonFile {
    const file = this.getByName(FILE_NAME);
    if (!file) {
      throw new Error(`The table file "${FILE_NAME}" is missing`);
    }
    return file;
  }
}

handedIn.tables = () => StaticData.instance;
