import { AnimationClip } from './AnimationClip';
import { Asset, type AssetType } from './Asset';
import { AssetFolder } from './AssetFolder';
import { AudioClip } from './AudioClip';
import { FontAsset } from './FontAsset';
import { loadAudio, loadFont, loadJson, loadPlainFile, loadPrefab, loadText } from './fileLoaders';
import { JsonAsset } from './JsonAsset';
import { Prefab } from './Prefab';
import { nameOf } from './paths';
import { loadAtlas, loadClip, loadPicture } from './pictureLoaders';
import { SpriteAtlas } from './SpriteAtlas';
import { SpriteFrame } from './SpriteFrame';
import { TextAsset } from './TextAsset';

/** Either an error or what was asked for. */
export type LoadAnswer<T> = [error: Error, loaded: null] | [error: null, loaded: T];
export type OnLoaded<T> = (...answer: LoadAnswer<T>) => void;
export type OnProgress = (finished: number, total: number, item: string) => void;

/** A named part of the assets. */
export interface AssetBundle {
  readonly name: string;
  readonly folder: AssetFolder;
}

export interface LoadOptions {
  /** Bundle to search; by default the client's own files. */
  bundle?: string;
  onProgress?: OnProgress | null;
}

type Loader = (path: string, folder: AssetFolder) => Asset | Promise<Asset>;

const loaders: Record<string, Loader> = {
  [AnimationClip.typeName]: loadClip,
  [Asset.typeName]: loadPlainFile,
  [AudioClip.typeName]: loadAudio,
  [FontAsset.typeName]: loadFont,
  [JsonAsset.typeName]: loadJson,
  [Prefab.typeName]: loadPrefab,
  [SpriteAtlas.typeName]: loadAtlas,
  [SpriteFrame.typeName]: loadPicture,
  [TextAsset.typeName]: loadText,
};

export interface PreloadRequest {
  path: string;
  type: AssetType;
  bundle?: string;
}

const nothingFiled = new AssetFolder('');

/**
 * Loader for assets by class and path, without a file extension. Assets in memory are returned
 * within the call. An asset stays until its last reference is released. Failures are logged, and
 * the caller continues without the asset.
 */
class Assets {
  private _folder: AssetFolder | null = null;
  private readonly _bundles = new Map<string, AssetBundle>();
  private readonly _loaded = new Map<string, Asset>();
  private readonly _loading = new Map<string, Promise<Asset>>();

  /** The files that came with the client. While they are not known, only prefabs can be had. */
  get folder(): AssetFolder {
    return this._folder ?? nothingFiled;
  }
  set folder(folder: AssetFolder) {
    this._folder = folder;
  }

  /** Learns which files came with the client. Whoever wants pictures from files at once waits for it. */
  async open(): Promise<AssetFolder> {
    this._folder ??= await AssetFolder.open('assets/');
    return this._folder;
  }

  load<T extends Asset>(
    path: string,
    type: AssetType<T>,
    onComplete: OnLoaded<T>,
    { bundle = '', onProgress }: LoadOptions = {},
  ): void {
    const answer = (asset: T) => {
      onProgress?.(1, 1, path);
      onComplete(null, asset);
    };
    const fail = (error: Error) => {
      console.error(`The ${type.typeName} "${path}" cannot be loaded:`, error.message);
      onComplete(error, null);
    };
    let asset: T | Promise<T>;
    try {
      asset = this._obtain(path, type, this._bundles.get(bundle)?.folder ?? this.folder);
    } catch (error) {
      fail(error as Error);
      return;
    }
    if (asset instanceof Promise) {
      asset.then(answer, fail);
    } else {
      answer(asset);
    }
  }

  /** Loads a list as one: it is there when all are, in the same order, and fails with the first that fails. */
  loadAll<T extends Asset>(
    paths: readonly string[],
    type: AssetType<T>,
    onComplete: OnLoaded<T[]>,
    { bundle, onProgress }: LoadOptions = {},
  ): void {
    const assets: T[] = [];
    let finished = 0;
    let failed = false;
    const take = (index: number, ...[error, asset]: LoadAnswer<T>) => {
      if (failed) {
        return;
      }
      if (error) {
        failed = true;
        onComplete(error, null);
        return;
      }
      assets[index] = asset;
      finished++;
      onProgress?.(finished, paths.length, paths[index]);
      if (finished === paths.length) {
        onComplete(null, assets);
      }
    };
    paths.forEach((path, index) => {
      this.load(path, type, (...answer) => take(index, ...answer), { bundle });
    });
  }

  /** Fetches ahead what will be loaded later; takes no reference. */
  preload(requests: readonly PreloadRequest[], onComplete?: (error: Error | null) => void): void {
    let left = requests.length;
    let failure: Error | null = null;
    for (const { path, type, bundle } of requests) {
      this.load(
        path,
        type,
        (error, _asset) => {
          failure ??= error;
          if (--left === 0) {
            onComplete?.(failure);
          }
        },
        { bundle },
      );
    }
  }

  /** Loaded asset under a path. */
  get<T extends Asset>(path: string, type: AssetType<T>): T | null {
    const asset = this._loaded.get(keyOf(path, type, this.folder));
    return asset instanceof type ? asset : null;
  }

  /** Files a ready-made asset under a path. */
  put(path: string, asset: Asset): void {
    const type = asset.constructor as typeof Asset;
    this._keep(keyOf(path, type, this.folder), asset);
  }

  /** Opens a bundle by its name or, when it lies elsewhere, its address. An open one answers inside the call. */
  loadBundle(nameOrAddress: string, onComplete: OnLoaded<AssetBundle>): void {
    const bundle = this._bundles.get(nameOf(nameOrAddress));
    if (bundle) {
      onComplete(null, bundle);
      return;
    }
    this._openBundle(nameOrAddress).then(
      (opened) => onComplete(null, opened),
      (error: Error) => onComplete(error, null),
    );
  }

  /** Whether something has been asked for and is still on its way. */
  get isLoading(): boolean {
    return this._loading.size > 0;
  }

  /** Resolves when every load has been answered: for tests and pictures of the screen. */
  async whenIdle(): Promise<void> {
    while (this._loading.size > 0) {
      await Promise.allSettled(this._loading.values());
      // The answers follow the loads, and may ask for more.
      await new Promise((resolve) => setTimeout(resolve));
    }
  }

  /** Number of held assets, for leak tests. */
  get count(): number {
    return this._loaded.size;
  }

  private async _openBundle(nameOrAddress: string): Promise<AssetBundle> {
    if (nameOrAddress.includes('://')) {
      return this._addBundle(nameOrAddress, await AssetFolder.open(`${nameOrAddress}/`));
    }
    return this._addBundle(nameOrAddress, await this.open());
  }

  private _addBundle(nameOrAddress: string, folder: AssetFolder): AssetBundle {
    const bundle = { name: nameOf(nameOrAddress), folder };
    this._bundles.set(bundle.name, bundle);
    return bundle;
  }

  private _obtain<T extends Asset>(
    path: string,
    type: AssetType<T>,
    folder: AssetFolder,
  ): T | Promise<T> {
    const key = keyOf(path, type, folder);
    const asset =
      this._loaded.get(key) ?? this._loading.get(key) ?? this._start(key, path, type, folder);
    return asset instanceof Promise
      ? asset.then((loaded) => checked(loaded, type))
      : checked(asset, type);
  }

  private _start(
    key: string,
    path: string,
    type: AssetType,
    folder: AssetFolder,
  ): Asset | Promise<Asset> {
    const asset = loaders[type.typeName](path, folder);
    if (!(asset instanceof Promise)) {
      return this._keep(key, asset);
    }
    const loading = asset
      .then((loaded) => this._keep(key, loaded))
      .finally(() => this._loading.delete(key));
    this._loading.set(key, loading);
    return loading;
  }

  private _keep(key: string, asset: Asset): Asset {
    this._loaded.set(key, asset);
    asset.onDestroy(() => this._loaded.delete(key));
    return asset;
  }
}

function keyOf(path: string, type: AssetType, folder: AssetFolder): string {
  return `${type.typeName}:${folder.base}${path}`;
}

function checked<T extends Asset>(asset: Asset, type: AssetType<T>): T {
  if (asset instanceof type) {
    return asset;
  }
  throw new TypeError(`"${asset.name}" is no ${type.typeName}`);
}

export const assets = new Assets();
