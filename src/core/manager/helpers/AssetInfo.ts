import {
  type Asset,
  type AssetType,
  assets,
  clock,
  guard,
  type OnLoaded,
  type OnProgress,
} from '@/engine';
import { getBundleName } from './getBundleName';

export enum AssetInfoStateEnum {
  FREE,
  LOADING,
  FINISH,
  DISPOSE,
}

/** Requested path, or a list that is loaded together. */
export type AssetPath = string | readonly string[];
/** Waits for an asset of the record's class, or for a list of them when the path is a list. */
export type OnAsset = OnLoaded<never>;

/**
 * The record of one load. It holds one reference on its asset, and each receiver holds a further one that
 * it gives back.
 */
export class AssetInfo {
  /** The asset, or the list of them; null before the load has finished and after its release. */
  asset: Asset | Asset[] | null = null;
  /** Time of the last use. */
  lastTime = 0;

  private _state = AssetInfoStateEnum.FREE;
  private _progressCallbacks: OnProgress[] = [];
  private _completeCallbacks: OnAsset[] = [];

  constructor(
    public path: AssetPath,
    public assetType: AssetType,
    onProgress: OnProgress | null,
    onComplete: OnAsset,
    /** Whether the timer may release the asset. */
    public isFree: boolean,
  ) {
    this.init(path, assetType, onProgress, onComplete, isFree);
  }

  /** Frees the asset even if it is still in use. */
  static release(info: AssetInfo): void {
    for (const asset of info._assets) {
      asset.destroy();
    }
    info.asset = null;
    info._state = AssetInfoStateEnum.DISPOSE;
  }

  init(
    path: AssetPath,
    assetType: AssetType,
    onProgress: OnProgress | null,
    onComplete: OnAsset,
    isFree: boolean,
  ): void {
    this.path = path;
    this.assetType = assetType;
    this.isFree = isFree;
    this.asset = null;
    this._state = AssetInfoStateEnum.FREE;
    this._progressCallbacks = [];
    this._completeCallbacks = [];
    this.addProgress(onProgress);
    this.addComplete(onComplete);
  }

  /** A finished record whose asset was freed behind its back counts as disposed. */
  get isState(): AssetInfoStateEnum {
    return this._assets.every((asset) => asset.isValid) ? this._state : AssetInfoStateEnum.DISPOSE;
  }

  get refCount(): number {
    return Math.max(0, ...this._assets.map((asset) => asset.refCount));
  }

  addProgress(callback: OnProgress | null): void {
    if (callback) {
      this._progressCallbacks.push(callback);
    }
  }

  addComplete(callback: OnAsset): void {
    this._completeCallbacks.push(callback);
  }

  loadAsset(): void {
    this._state = AssetInfoStateEnum.LOADING;
    this.lastTime = clock.now;
    const onProgress: OnProgress = (...progress) => {
      for (const callback of this._progressCallbacks) {
        callback(...progress);
      }
    };
    const { path, assetType } = this;
    if (typeof path === 'string') {
      const bundle = getBundleName(path);
      assets.load(path, assetType, this._onLoaded, { bundle, onProgress });
    } else {
      assets.loadAll(path, assetType, this._onLoaded, {
        bundle: getBundleName(path[0]),
        onProgress,
      });
    }
  }

  /** Hands the finished asset to one more receiver. */
  getAsset(onComplete: OnAsset): void {
    this.lastTime = clock.now;
    this._addRef();
    // The record stands in the list of its class, so the asset is what the callback takes.
    onComplete(null, this.asset as never);
  }

  /** An asset is in use for as long as somebody holds it. */
  decRef(): void {
    this.lastTime = clock.now;
    for (const asset of this._assets) {
      asset.decRef();
    }
  }

  private readonly _onLoaded = (error: Error | null, asset: Asset | Asset[] | null): void => {
    const callbacks = this._completeCallbacks;
    this._completeCallbacks = [];
    this._progressCallbacks = [];
    if (error) {
      this._state = AssetInfoStateEnum.DISPOSE;
      for (const callback of callbacks) {
        guard(() => callback(error, null));
      }
      return;
    }
    this.asset = asset;
    this._state = AssetInfoStateEnum.FINISH;
    this._addRef();
    for (const callback of callbacks) {
      guard(() => this.getAsset(callback));
    }
  };

  private get _assets(): readonly Asset[] {
    return this.asset === null ? [] : [this.asset].flat();
  }

  private _addRef(): void {
    for (const asset of this._assets) {
      asset.addRef();
    }
  }
}
