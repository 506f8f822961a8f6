import { Asset } from './Asset';
import type { SpriteAtlas } from './SpriteAtlas';
import type { SpriteFrame } from './SpriteFrame';

export enum WrapMode {
  /** Leaves the choice to the player of the clip: once. */
  Default,
  Normal,
  Loop,
}

/** Pictures that follow one another at a fixed rate. A gap (null) shows nothing. */
export class AnimationClip extends Asset {
  static override readonly typeName = 'AnimationClip';

  /** A factor on the rate. */
  speed = 1;
  wrapMode = WrapMode.Normal;

  /** @param sample frames per second */
  constructor(
    name: string,
    readonly frames: readonly (SpriteFrame | null)[],
    public sample = 60,
  ) {
    super(name);
  }

  static fromAtlas(atlas: SpriteAtlas, sample: number): AnimationClip {
    return new AnimationClip(atlas.name, atlas.frames, sample);
  }

  /** Seconds of one play at speed 1. */
  get duration(): number {
    return this.frames.length / this.sample;
  }
}
