import { VexaPath } from '@/config/VexaPath';
import { assets, type Sprite } from '@/engine';
import { GeneralFigure } from '@/modules/general/com/GeneralFigure';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

const FOES = 'ui/scenes/foe/';
/** From the upper edge of his picture to the face. */
const FACE = 202;

/** A general who rises from the dust of a battlefield; the node lies where his face is. */
export class FieldGeneral extends GeneralFigure {
  /** Whoever only stands against the player is painted as far as he is seen behind his men. */
  protected override _dress(figure: Sprite, name: string, onLoaded: () => void): void {
    const own = VexaPath.GENERAL_FIGURE + name;
    const isOwn = assets.folder.find(own, '.webp', '.png', '.jpg') !== null;
    StaticDataUtil.showAsyncImage(figure, isOwn ? own : FOES + name, () => {
      figure.node.y = FACE - figure.node.height;
      onLoaded();
    });
  }
}
