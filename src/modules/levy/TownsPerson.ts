import { VexaPath } from '@/config/VexaPath';
import type { Sprite } from '@/engine';
import { GeneralFigure } from '@/modules/general/com/GeneralFigure';
import { showAsyncImage } from '@/utils/asyncPictures';

/** One of the people who are met in the tavern, to below the belt. He breathes, and steps in from the right. */
export class TownsPerson extends GeneralFigure {
  protected override _dress(figure: Sprite, name: string, onLoaded: () => void): void {
    showAsyncImage(figure, `${VexaPath.FEAST_GUEST}${name}/body`, onLoaded);
  }
}
