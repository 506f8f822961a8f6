import { GeneralFigure } from '@/modules/general/com/GeneralFigure';

/** Somebody on the platform; whoever is out is grey. */
export class FighterFigure extends GeneralFigure {
  set colour(colour: number) {
    const figure = this.node.find('figure');
    if (figure) {
      figure.color = colour;
    }
  }
}
