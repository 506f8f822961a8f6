import { ResManager } from '@/core/manager/ResManager';
import { AnimationClip, JsonAsset, SpriteAtlas, WrapMode } from '@/engine';
import { EffectNode } from './EffectNode';

/** Frames per second where the description does not say it. */
const DEFAULT_SAMPLE = 60;

/** Names of an action's frames in the atlas; the frame rate stands under "sample". */
type EffectDescription = Record<string, readonly string[] | number>;

/** The animations of a figure: a description lists the frames of each action, an atlas at the same path holds them. */
export class ActionSet {
  /** Frames per second of every action. */
  readonly sample: number;

  private readonly _clips = new Map<string, AnimationClip>();
  private readonly _description: EffectDescription;

  private constructor(
    private readonly _json: JsonAsset,
    private readonly _atlas: SpriteAtlas,
  ) {
    this._description = _json.json as EffectDescription;
    this.sample = Number(this._description[EffectNode.SAMPLE]) || DEFAULT_SAMPLE;
  }

  get clips(): readonly AnimationClip[] {
    return Object.keys(this._description).flatMap((action) => this.find(action) ?? []);
  }

  /** An army shows hundreds of figures: each has only the clips that it plays. */
  find(action: string): AnimationClip | null {
    const names = this._description[action];
    if (!Array.isArray(names)) {
      return null;
    }
    let clip = this._clips.get(action);
    if (!clip) {
      const frames = names.map((name) => this._atlas.getSpriteFrame(name));
      clip = new AnimationClip(action, frames, this.sample);
      clip.wrapMode = WrapMode.Loop;
      this._clips.set(action, clip);
    }
    return clip;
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
