import { GeneralFigure } from '@/core/common/GeneralFigure';
import type { Sprite } from '@/engine';
import { fighterPicture } from '@/modules/general/com/fighterPicture';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Distance from the upper edge of the picture to the face. */
const FACE = 202;

/** A general who rises from the dust of a battlefield; the node lies where his face is. */
export class FieldGeneral extends GeneralFigure {
  protected override _dress(figure: Sprite, name: string, onLoaded: () => void): void {
    showAsyncImage(figure, fighterPicture(name).path, () => {
      figure.node.y = FACE - figure.node.height;
      onLoaded();
    });
  }
}
