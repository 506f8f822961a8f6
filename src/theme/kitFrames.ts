import { assets } from '@/engine/assets/Assets';
import { SpriteFrame } from '@/engine/assets/SpriteFrame';
import { type KitPath, marginOf, paintedPart } from './kit';

const margins = new WeakMap<SpriteFrame, number>();

/** Gives a part of the kit, inside the call when it is drawn. It is kept for good, since every screen uses it. */
export function loadKitFrame(path: KitPath, onLoaded: (frame: SpriteFrame) => void): void {
  const part = paintedPart(path);
  assets.load(part, SpriteFrame, (error, frame) => {
    if (error) {
      return;
    }
    if (!margins.has(frame)) {
      margins.set(frame.addRef(), marginOf(part));
    }
    onLoaded(frame);
  });
}

/** Margin of a picture for its shadow; 0 for pictures outside the kit. */
export function marginAround(frame: SpriteFrame): number {
  return margins.get(frame) ?? 0;
}
