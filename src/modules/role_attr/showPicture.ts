import { ResManager } from '@/core/manager/ResManager';
import { type Component, type Sprite, SpriteFrame } from '@/engine';
import { withoutExtension } from '@/static_data/picturePath';

/** What each sprite was last asked to show: an answer that comes late must not undo a newer request. */
const wanted = new WeakMap<Sprite, string>();

/** Shows a picture that a table names. A missing one leaves the sprite empty, and the log says whose it was. */
export function showPicture(owner: Component, sprite: Sprite, picture: string): void {
  const path = withoutExtension(picture);
  wanted.set(sprite, path);
  ResManager.instance.loadAsset(path, SpriteFrame, null, (error, frame) => {
    if (error) {
      console.error(`${owner.constructor.name}--->${error.message}`);
    } else if (!sprite.isValid) {
      console.error(`${owner.constructor.name}--->"${path}" came too late`);
      ResManager.instance.releaseAsset(frame, SpriteFrame);
    } else if (wanted.get(sprite) === path) {
      sprite.spriteFrame = frame;
      ResManager.instance.setImgRef(path, sprite.node);
    } else {
      ResManager.instance.releaseAsset(frame, SpriteFrame);
    }
  });
}
