import { loadFor } from '@/core/manager/loadFor';
import { type Button, SpriteFrame } from '@/engine';

/** Gives a button its pictures at rest and under the finger as they arrive. */
export function showButtonPictures(button: Button, normal: string, pressed: string): void {
  loadFor(button, normal, SpriteFrame, (frame) => {
    button.normalPicture = frame;
  });
  loadFor(button, pressed, SpriteFrame, (frame) => {
    button.pressedPicture = frame;
  });
}
