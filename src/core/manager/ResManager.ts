import { VexaPathEnum } from '@/core/enum/VexaPathEnum';
import {
  type Asset,
  type AssetType,
  AudioClip,
  assets,
  clock,
  JsonAsset,
  type Node,
  type OnLoaded,
  type OnProgress,
  SpriteFrame,
} from '@/engine';
import { handedIn } from '@/static_data/handedIn';
import { StaticData } from '@/static_data/StaticData';
import { AssetInfo, AssetInfoStateEnum, type AssetPath, type OnAsset } from './helpers/AssetInfo';
import { getBundleName } from './helpers/getBundleName';
import { UpdateManager } from './UpdateManager';

/** Frames between two releases of idle assets, and between two looks at the tied nodes. */
const RELEASE_FRAMES = 60;
const TIES_FRAMES = 30;

/**
 * The one asset cache. Every receiver of an asset holds a reference and gives it back once, by
 * `releaseAsset`, by `releaseAssetByPath` or by a tie to a node; what nobody holds goes after a while.
 */
export class ResManager {
  private static _instance: ResManager | null = null;

  static get instance(): ResManager {
    ResManager._instance ??= new ResManager();
    return ResManager._instance;
  }

  static getPrefabPath(model: string, name: string): string {
    return `${VexaPathEnum.PREFAB_UI}${model}/${name}`;
  }

  /** The records by the name of their class. */
  private readonly _resDic = new Map<string, AssetInfo[]>();
  /** Released records for re-use, the oldest first. */
  private readonly _assetInfoPool: AssetInfo[] = [];
  private readonly _assetInfoCout = 32;
  /** Idle milliseconds before the timer releases an asset. */
  private readonly _resTimeGap = 60_000;
  /** The nodes that show a picture, by its path. */
  private readonly _imgNodeMap = new Map<string, Node[]>();

  constructor() {
    UpdateManager.instance.registerUpdate('ResManager', () => this.update());
    UpdateManager.instance.registerUpdate('ResManagerUpdateImgRef', () => this._updateImgRef());
  }

  /** Answers inside the call when the asset is there already. */
  loadAsset<T extends Asset>(
    path: string,
    type: AssetType<T>,
    onProgress: OnProgress | null,
    onComplete: OnLoaded<T>,
  ): void;
  loadAsset<T extends Asset>(
    paths: readonly string[],
    type: AssetType<T>,
    onProgress: OnProgress | null,
    onComplete: OnLoaded<T[]>,
  ): void;
  loadAsset(
    paths: AssetPath,
    type: AssetType,
    onProgress: OnProgress | null,
    onComplete: OnAsset,
  ): void {
    if (!paths || paths.length === 0) {
      console.error('asked for an asset without a path');
      return;
    }
    const info = this._findByPath(paths, type);
    switch (info?.isState) {
      case AssetInfoStateEnum.FREE:
        console.error('a free record in the asset cache');
        return;
      case AssetInfoStateEnum.LOADING:
        info.addProgress(onProgress);
        info.addComplete(onComplete);
        return;
      case AssetInfoStateEnum.FINISH:
        info.getAsset(onComplete);
        return;
      case AssetInfoStateEnum.DISPOSE:
        console.log('a released record: the asset is loaded anew');
    }
    const newInfo = this._takeInfo(paths, type, onProgress, onComplete);
    this._listOf(type).push(newInfo);
    newInfo.loadAsset();
  }

  /** Fetches ahead in the background; takes no reference. */
  preLoadAsset(
    paths: string | readonly string[],
    type: AssetType,
    onComplete: ((error: Error | null) => void) | null = null,
  ): void {
    const requests = [paths].flat().map((path) => ({ path, type, bundle: getBundleName(path) }));
    assets.preload(requests, onComplete ?? undefined);
  }

  releaseAsset(asset: Asset | Asset[] | null | undefined, type: AssetType): void {
    const info = asset && this._listOf(type).find((one) => one.asset === asset);
    if (info) {
      this._giveBack(info, 'releaseAsset --->');
    }
  }

  releaseAssetByPath(path: AssetPath, type: AssetType): void {
    const info = this._findByPath(path, type);
    if (info) {
      this._giveBack(info, 'releaseAssetByPath--->');
    }
  }

  /** Frees the asset even if it is still in use. */
  forceReleaseAsset(asset: Asset | Asset[], type: AssetType): void {
    const list = this._listOf(type);
    const index = list.findIndex((info) => info.asset === asset);
    if (index >= 0) {
      console.log('forceReleaseAsset --- >');
      AssetInfo.release(list[index]);
      list.splice(index, 1);
    }
  }

  /** Gives the receiver's reference on a picture back once the node is gone; a second one for the same node at once. */
  setImgRef(path: string, node: Node): void {
    const nodes = this._imgNodeMap.get(path);
    if (nodes?.includes(node)) {
      this._findByPath(path, SpriteFrame)?.decRef();
    } else if (nodes) {
      nodes.push(node);
    } else {
      this._imgNodeMap.set(path, [node]);
    }
  }

  /** Releases what only the cache has held for a while. */
  update(): void {
    if (clock.frame % RELEASE_FRAMES !== 0) {
      return;
    }
    for (const list of this._resDic.values()) {
      for (let index = list.length - 1; index >= 0; index--) {
        if (this._isIdle(list[index])) {
          const [info] = list.splice(index, 1);
          console.log('resmanager update release');
          AssetInfo.release(info);
          this._pool(info);
        }
      }
    }
  }

  /** Unties all dead nodes at once: a single one keeps its whole screen in memory. */
  private _updateImgRef(): void {
    if (clock.frame % TIES_FRAMES !== 0) {
      return;
    }
    for (const [path, nodes] of this._imgNodeMap) {
      const living = nodes.filter((node) => node.isValid);
      for (let dead = nodes.length - living.length; dead > 0; dead--) {
        this._findByPath(path, SpriteFrame)?.decRef();
      }
      if (living.length > 0) {
        this._imgNodeMap.set(path, living);
      } else {
        this._imgNodeMap.delete(path);
      }
    }
  }

  private _isIdle(info: AssetInfo): boolean {
    return (
      info.isFree &&
      info.isState !== AssetInfoStateEnum.LOADING &&
      info.refCount <= 1 &&
      info.lastTime + this._resTimeGap < clock.now
    );
  }

  /** A living record of the path, else a disposed one. */
  private _findByPath(path: AssetPath, type: AssetType): AssetInfo | undefined {
    const infos = this._listOf(type).filter((info) => info.path === path);
    return infos.find((info) => info.isState !== AssetInfoStateEnum.DISPOSE) ?? infos[0];
  }

  private _listOf(type: AssetType): AssetInfo[] {
    let list = this._resDic.get(type.typeName);
    if (!list) {
      list = [];
      this._resDic.set(type.typeName, list);
    }
    return list;
  }

  private _giveBack(info: AssetInfo, log: string): void {
    info.decRef();
    if (info.refCount === 0 && info.isState !== AssetInfoStateEnum.LOADING) {
      console.log(log);
      AssetInfo.release(info);
    }
  }

  private _takeInfo(
    paths: AssetPath,
    type: AssetType,
    onProgress: OnProgress | null,
    onComplete: OnAsset,
  ): AssetInfo {
    const pooled = this._assetInfoPool.shift();
    const isFree = this._isFree(paths, type, pooled !== undefined);
    if (!pooled) {
      return new AssetInfo(paths, type, onProgress, onComplete, isFree);
    }
    pooled.init(paths, type, onProgress, onComplete, isFree);
    return pooled;
  }

  private _isFree(paths: AssetPath, type: AssetType, isPooled: boolean): boolean {
    if (type === AudioClip) {
      return false;
    }
    const { preLoaded } = StaticData.instance;
    if (preLoaded && typeof paths === 'string') {
      return preLoaded.getPreLoadIsFree(paths);
    }
    return !(isPooled && type === JsonAsset);
  }

  private _pool(info: AssetInfo): void {
    if (this._assetInfoPool.length >= this._assetInfoCout) {
      this._assetInfoPool.shift();
    }
    this._assetInfoPool.push(info);
  }
}

handedIn.files = () => ResManager.instance;
