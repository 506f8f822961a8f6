import { VexaPath } from '@/config/VexaPath';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import type { Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Animated half figure of a tavern guest, who enters from the right. */
export class TownsPerson extends GeneralFigure {
  protected override _dress(figure: Sprite, name: string, onLoaded: () => void): void {
    showAsyncImage(figure, `${VexaPath.FEAST_GUEST}${name}/body`, onLoaded);
  }
}
