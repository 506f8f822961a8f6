/*
 * Shows a cover with a turning brush while an asset or a scene loads. An asset load runs through a
 * retry loop and races against a time limit, and whichever ends first reports to the caller. A
 * scene load gets one attempt and enters the scene itself. Both set the cover through showLoading,
 * which prepares the view if nothing has done so yet.
 */
import { VexaPath } from '@/config/VexaPath';
import { View } from '@/core/common/View';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { LOAD_PATIENCE } from '@/core/manager/helpers/loadPatience';
import { ResManager } from '@/core/manager/ResManager';
import { Animator, type Asset, type AssetType, Node, Prefab, ref, screen } from '@/engine';
import { playPlistAsyncAni } from '@/utils/asyncPictures';

/**
 * Counts the repeats after the first attempt, so a load is tried three times at most.
 */
const MAX_TRY_TIMES = 2;
/**
 * Milliseconds between a failure and the next attempt.
 */
const RETRY_DELAY = 2000;
/** Pictures of the turning brush in a second. */
const EFFECT_SAMPLE = 16;

type Completion<T> = (error: Error | null, asset: T | null) => void;

/** Covers the screen while another one loads, and asks again when a load fails. */
export class LoadingView extends View {
  override viewType = ViewEnum.LOADING;

  private _loadingEff = ref(Animator, 'loadingEff');
  private _progressNode = ref(Node, 'progressNode');
  /**
   * Lets showLoading work even when it is called before onLoad.
   */
  private _hasInit = false;

  override onLoad(): void {
    this.init();
    const path = `${VexaPath.EFFECT_UI}loading/LoadNewEff`;
    playPlistAsyncAni(this._loadingEff, path, undefined, { sample: EFFECT_SAMPLE });
  }

  override init(): void {
    this._hasInit = true;
    this.viewType = ViewEnum.LOADING;
    this._progressNode.active = false;
    this._loadingEff.node.active = true;
  }

  /** Loads an asset; its owner hears of it once, after the last attempt or when it takes too long. */
  loadingUI<T extends Asset>(
    path: string,
    type: AssetType<T>,
    completion: Completion<T>,
    show = true,
  ): void {
    // The end of the load does not lift the cover; that takes another call of showLoading(false).
    this.showLoading(show);
    let isAwaited = true;
    // Runs for the result and for the time limit. The first call reaches the owner; an asset that
    // comes later has no owner any more and is released.
    const end: Completion<T> = (error, asset) => {
      clearTimeout(timeout);
      if (isAwaited) {
        isAwaited = false;
        completion(error, asset);
      } else {
        ResManager.instance.releaseAsset(asset, type);
      }
    };
    // One limit for all attempts and the pauses between them. It has to be set before the load
    // starts, because end clears it and a load may answer at once.
    const timeout = setTimeout(
      () => end(new Error(`still on its way: ${path}`), null),
      LOAD_PATIENCE,
    );
    this._load(path, type, end);
  }

  /** Changes the scene as soon as the new one is there. */
  loadingScene(name: string, completion: () => void, show = true): void {
    this.showLoading(show);
    ResManager.instance.loadAsset(`prefabs/scenes/${name}`, Prefab, null, (error, prefab) => {
      // Lifts the cover on failure too. In that case the old scene stays and completion is not
      // called.
      this.showLoading(false);
      if (error || !prefab) {
        console.error('loadingScene--->', error?.message);
        return;
      }
      screen.enterScene(prefab.instantiate());
      completion();
    });
  }

  showLoading(show: boolean): void {
    if (!this._hasInit) {
      this.init();
    }
    this.node.active = show;
    if (show) {
      this._loadingEff.play();
    } else {
      this._loadingEff.stop();
    }
  }

  private _load<T extends Asset>(
    path: string,
    type: AssetType<T>,
    completion: Completion<T>,
    triesLeft = MAX_TRY_TIMES,
  ): void {
    ResManager.instance.loadAsset(path, type, null, (error, asset) => {
      if (error) {
        console.log('loadingView--->', error.message);
        // With 2 tries left the load is repeated with 1, then with 0; the next error goes to the
        // caller.
        if (triesLeft > 0) {
          setTimeout(() => this._load(path, type, completion, triesLeft - 1), RETRY_DELAY);
          return;
        }
      }
      completion(error, asset);
    });
  }
}
