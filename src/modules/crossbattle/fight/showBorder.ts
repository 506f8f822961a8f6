import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { Align, type Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Shows the border of a general's quality. The higher ones have none, and leave it as it is. */
export function showBorder(border: Sprite, quality: number, path: string): void {
  if (quality >= QUALITY_TYPE.QUALITY_1 && quality <= QUALITY_TYPE.QUALITY_6) {
    // The new picture may have another size.
    showAsyncImage(border, path, () => border.node.getComponent(Align)?.apply());
  }
}
