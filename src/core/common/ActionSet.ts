import { ResManager } from '@/core/manager/ResManager';
import { AnimationClip, JsonAsset, SpriteAtlas, WrapMode } from '@/engine';
import { EffectNode } from './EffectNode';

/** Frames per second where the description does not say it. */
const DEFAULT_SAMPLE = 60;

/** By action the names of its frames in the atlas; under "sample" the frame rate. */
type EffectDescription = Record<string, readonly string[] | number>;

/** The animations of a figure: a description lists the frames of each action, an atlas at the same path holds them. */
export class ActionSet {
  readonly clips: readonly AnimationClip[];
  /** Frames per second of every action. */
  readonly sample: number;

  private constructor(
    private readonly _json: JsonAsset,
    private readonly _atlas: SpriteAtlas,
  ) {
    const { [EffectNode.SAMPLE]: sample, ...actions } = _json.json as EffectDescription;
    this.sample = Number(sample) || DEFAULT_SAMPLE;
    this.clips = Object.entries(actions).map(([action, names]) => {
      const frames = (names as readonly string[]).map((name) => _atlas.getSpriteFrame(name));
      const clip = new AnimationClip(action, frames, this.sample);
      clip.wrapMode = WrapMode.Loop;
      return clip;
    });
  }

  /**
   * Answers with nothing when a file is missing or nobody wants the set any more.
   * @param owner who asks, for the log
   */
  static load(
    path: string,
    owner: string,
    isWanted: () => boolean,
    onLoaded: (set: ActionSet | null) => void,
  ): void {
    ResManager.instance.loadAsset(path, JsonAsset, null, (jsonError, json) => {
      if (jsonError || !isWanted()) {
        console.log(`${owner} json err ---->`, jsonError?.message ?? '');
        ResManager.instance.releaseAsset(json, JsonAsset);
        onLoaded(null);
        return;
      }
      ResManager.instance.loadAsset(path, SpriteAtlas, null, (error, atlas) => {
        if (error || !isWanted()) {
          console.log(`${owner} err ---->`, error?.message ?? '');
          ResManager.instance.releaseAsset(json, JsonAsset);
          ResManager.instance.releaseAsset(atlas, SpriteAtlas);
          onLoaded(null);
          return;
        }
        onLoaded(new ActionSet(json, atlas));
      });
    });
  }

  release(): void {
    ResManager.instance.releaseAsset(this._json, JsonAsset);
    ResManager.instance.releaseAsset(this._atlas, SpriteAtlas);
  }
}
