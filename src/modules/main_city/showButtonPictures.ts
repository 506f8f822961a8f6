import { ResManager } from '@/core/manager/ResManager';
import { type Button, SpriteFrame } from '@/engine';

/** Gives a button its pictures at rest and under the finger as they arrive. */
export function showButtonPictures(button: Button, normal: string, pressed: string): void {
  load(normal, button, (frame) => {
    button.normalPicture = frame;
  });
  load(pressed, button, (frame) => {
    button.pressedPicture = frame;
  });
}

function load(path: string, { node }: Button, onLoaded: (frame: SpriteFrame) => void): void {
  ResManager.instance.loadAsset(path, SpriteFrame, null, (error, frame) => {
    if (error) {
      return;
    }
    if (node.isValid) {
      ResManager.instance.setImgRef(path, node);
      onLoaded(frame);
    } else {
      ResManager.instance.releaseAsset(frame, SpriteFrame);
    }
  });
}
