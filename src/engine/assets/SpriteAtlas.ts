import { Asset } from './Asset';
import type { SpriteFrame } from './SpriteFrame';

/** Pictures that belong together, such as the frames of an animation, in their order. */
export class SpriteAtlas extends Asset {
  static override readonly typeName = 'SpriteAtlas';

  constructor(
    name: string,
    readonly frames: readonly SpriteFrame[],
  ) {
    super(name);
    for (const frame of frames) {
      this.keep(frame);
    }
  }

  getSpriteFrame(name: string): SpriteFrame | null {
    return this.frames.find((frame) => frame.name === name) ?? null;
  }
}
