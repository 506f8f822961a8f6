import { ResManager } from '@/core/manager/ResManager';
import { AnimationClip, type Size, SpriteAtlas, WrapMode } from '@/engine';
import { EffectNode } from './EffectNode';

type EffectCallback = (effect: SingleEffectNode) => void;

/** Animation of all frames in an atlas. */
export class SingleEffectNode extends EffectNode {
  static readonly CLIP = 'single';

  /** Called at each end of a play that does not loop. */
  finishCallBack: EffectCallback | null = null;
  /** Keeps an effect that is not released visible after its end. */
  isShow = false;

  private _isImmediately = false;
  private _isRelease = true;
  private _wrapMode = WrapMode.Normal;
  private _loadCallBack: EffectCallback | null = null;
  private _spriteAtlas: SpriteAtlas | null = null;
  private _animClip: AnimationClip | null = null;
  /** Number of started loads; answers to earlier ones are ignored. */
  private _loads = 0;

  constructor() {
    super('SingleEffectNode');
    this.on('animation-finished', this._onFinished, this);
  }

  set wrapMode(value: WrapMode) {
    this._wrapMode = value === WrapMode.Default ? WrapMode.Normal : value;
  }

  /**
   * A later load takes the place of an earlier one, whatever comes first.
   * @param onFailed called in place of the callback when the atlas cannot be had
   */
  load(
    path: string,
    isImmediately = false,
    wrapMode = WrapMode.Default,
    isRelease = true,
    callback: EffectCallback | null = null,
    onFailed: (() => void) | null = null,
  ): void {
    this._isImmediately = isImmediately;
    this._isRelease = isRelease;
    this._loadCallBack = callback;
    this.wrapMode = wrapMode;
    this._isLoad = false;
    this._anim.stop();
    const load = ++this._loads;
    ResManager.instance.loadAsset(path, SpriteAtlas, null, (error, atlas) => {
      if (error || !this.isValid) {
        console.log('SingleEffectNode err ---->', error?.message ?? '');
        ResManager.instance.releaseAsset(atlas, SpriteAtlas);
        onFailed?.();
      } else if (load === this._loads) {
        this._onLoaded(atlas);
      } else {
        ResManager.instance.releaseAsset(atlas, SpriteAtlas);
      }
    });
  }

  /** Plays now or, while the atlas is on its way, as soon as it is there. */
  play(): void {
    if (!this.isValid) {
      console.log('the node of the effect is gone');
      return;
    }
    if (!this._isLoad) {
      this._isImmediately = true;
      return;
    }
    const clip = this._animClip;
    if (!clip) {
      return;
    }
    this.active = true;
    clip.speed = this._speed;
    clip.sample = this._sample;
    this._anim.addClip(clip, SingleEffectNode.CLIP);
    this._anim.play(SingleEffectNode.CLIP, this._wrapMode);
  }

  /** Stops the animation, even if its atlas is still loading. */
  stop(): void {
    this._isImmediately = false;
    this._anim.stop();
  }

  /** Seconds of one play; 0 before the atlas has arrived. */
  get duration(): number {
    return (this._spriteAtlas?.frames.length ?? 0) / this._sample / this._speed;
  }

  /** The size of the first frame; 0 by 0 before the atlas has arrived. */
  getOriginalSize(): Size {
    return this._spriteAtlas?.frames[0]?.originalSize ?? { width: 0, height: 0 };
  }

  protected override _giveBack(): void {
    ResManager.instance.releaseAsset(this._spriteAtlas, SpriteAtlas);
    this._spriteAtlas = null;
    this._loadCallBack = null;
  }

  private _onLoaded(atlas: SpriteAtlas): void {
    this._isLoad = true;
    ResManager.instance.releaseAsset(this._spriteAtlas, SpriteAtlas);
    this._spriteAtlas = atlas;
    this._animClip = AnimationClip.fromAtlas(atlas, this._sample);
    if (this._isImmediately) {
      this.play();
    }
    this._loadCallBack?.(this);
  }

  private _onFinished(): void {
    if (!this._isRelease) {
      this.active = this.isShow;
    } else if (this.parent) {
      this.destroy();
    }
    this.finishCallBack?.(this);
  }
}
