import { GeneralFigure } from '@/core/common/GeneralFigure';

/** Figure on the platform; grey after a defeat. */
export class FighterFigure extends GeneralFigure {
  set colour(colour: number) {
    const figure = this.node.find('figure');
    if (figure) {
      figure.color = colour;
    }
  }
}
