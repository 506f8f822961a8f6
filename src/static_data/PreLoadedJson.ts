import { type AssetType, Prefab, SpriteFrame } from '@/engine';
import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { handedIn } from './handedIn';
import type { TextRow } from './LocalTextData';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

/** A general as the role creation shows it, before the tables are there. */
export interface BootGeneralRow {
  ident: number;
  name: string;
  icon: string;
}

interface LoadItem {
  path: string;
  type: string;
  /** Whether the asset cache may give the asset back while nobody uses it. */
  isFree: boolean;
}

interface PreLoadedFile {
  Texts: Group<'Text', KeyedRows<TextRow>>;
  Skills: Group<'Skill', KeyedRows<{ name: string }>>;
  Generals: Group<'General', KeyedRows<BootGeneralRow>>;
  loadItems: Group<'loadItem', LoadItem[]>;
}

const PRELOAD_TYPES: Partial<Record<string, AssetType>> = {
  prefab: Prefab,
  png: SpriteFrame,
  jpg: SpriteFrame,
};

/** The boot table: texts of the way to the game, and the assets to fetch ahead once inside. */
export class PreLoadedJson extends StaticDataInfo<PreLoadedFile> {
  static readonly FILE_NAME = 'PreLoaded';

  private readonly _resMap: Map<string, LoadItem>;
  private _isPreLoad = false;

  constructor(file: JsonFile) {
    super(file);
    this._resMap = new Map(this._data.loadItems[0].loadItem.map((item) => [item.path, item]));
  }

  /** The text of a key as it stands; callers fill its placeholders. */
  getLangByKey(key: string): string {
    const rows = Object.entries(this._data.Texts[0].Text);
    return rows.find(([id, row]) => (row.key ?? id) === key)?.[1].value ?? '';
  }

  getLangById(id: number | string): string {
    return rowOf(this._data.Texts[0].Text, id)?.value ?? '';
  }

  getGeneralById(id: number): BootGeneralRow | null {
    return rowOf(this._data.Generals[0].General, id);
  }

  getSkillNameById(id: number): string {
    return rowOf(this._data.Skills[0].Skill, id)?.name ?? '';
  }

  /** Fetches the listed assets ahead, once. */
  preLoadRes(): void {
    if (this._isPreLoad) {
      return;
    }
    this._isPreLoad = true;
    for (const { path, type } of this._resMap.values()) {
      const assetType = PRELOAD_TYPES[type];
      if (assetType) {
        handedIn.files().preLoadAsset(path, assetType);
      }
    }
  }

  /** Whether the asset cache may release an asset while nobody uses it. */
  getPreLoadIsFree(path: string): boolean {
    return this._resMap.get(path)?.isFree ?? true;
  }
}
