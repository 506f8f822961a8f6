import type { WrapMode } from '@/engine';
import { SingleEffectNode } from './SingleEffectNode';
import { UIItem } from './UIItem';

/** Properties of an effect that its owner can set in advance. */
type EffectProperties = Partial<
  Pick<
    SingleEffectNode,
    'x' | 'y' | 'scale' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'speed' | 'sample' | 'isShow'
  >
>;

interface QueuedEffect {
  key: string;
  path: string;
  wrapMode: WrapMode;
  finishCallBack: ((effect: SingleEffectNode) => void) | null;
  properties: EffectProperties;
}

/** A unit that stands, runs, attacks and is hit: several named effects, of which one is seen at a time. */
export class MultiMovieUnit extends UIItem {
  private readonly _toLoadList: QueuedEffect[] = [];
  private _toLoadCount = 0;
  private readonly _unitList: SingleEffectNode[] = [];
  private readonly _keyMap = new Map<string, SingleEffectNode>();
  private _loadCallback: (() => void) | null = null;

  /** Called once all queued effects are there. */
  set loadCallBack(callback: (() => void) | null) {
    this._loadCallback = callback;
  }

  addLoad(
    key: string,
    path: string,
    wrapMode: WrapMode,
    finishCallBack: ((effect: SingleEffectNode) => void) | null = null,
    properties: EffectProperties = {},
  ): void {
    this._toLoadList.push({ key, path, wrapMode, finishCallBack, properties });
  }

  /** Makes every queued effect anew. */
  startLoad(callback: (() => void) | null = null): void {
    this._loadCallback = callback ?? this._loadCallback;
    this._toLoadCount = this._toLoadList.length;
    for (const queued of this._toLoadList) {
      this._make(queued);
    }
  }

  /** Shows the effect of the key and hides all others. */
  play(key: string): void {
    const wanted = this._keyMap.get(key);
    for (const effect of this._unitList) {
      if (effect !== wanted) {
        effect.stop();
        effect.active = false;
      }
    }
    if (wanted) {
      wanted.active = true;
      wanted.play();
    }
  }

  getUnit(key: string): SingleEffectNode | null {
    return this._keyMap.get(key) ?? null;
  }

  setSpeed(speed: number): void {
    for (const effect of this._unitList) {
      effect.speed = speed;
    }
  }

  override onDestroy(): void {
    this._loadCallback = null;
    this._keyMap.clear();
  }

  private _make({ key, path, wrapMode, finishCallBack, properties }: QueuedEffect): void {
    const effect = new SingleEffectNode();
    this.node.addChild(effect);
    this._unitList.push(effect);
    this._keyMap.set(key, effect);
    effect.finishCallBack = finishCallBack;
    Object.assign(effect, properties);
    effect.load(path, false, wrapMode, false, () => this._onLoaded());
  }

  private _onLoaded(): void {
    this._toLoadCount--;
    if (this._toLoadCount === 0) {
      this._loadCallback?.();
    }
  }
}
