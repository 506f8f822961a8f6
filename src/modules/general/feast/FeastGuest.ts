import { VexaPath } from '@/config/VexaPath';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { shine } from '@/core/common/shine';
import { type Point, ref, Sprite, stopTweens, tween } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

const LIFT = 14;
/** Distance from the top of the head to the mouth. */
const MOUTH = -130;

/** The general behind the table, who raises his cup to whatever is served. */
export class FeastGuest extends GeneralFigure {
  private _cup = ref(Sprite, 'figure/cup');

  /** Position of his mouth. */
  get mouth(): Point {
    return this._cup.node.toWorld({ x: 0, y: MOUTH });
  }

  toast(): void {
    shine(this.node);
    this.drink();
  }

  drink(): void {
    const { node: cup } = this._cup;
    stopTweens(cup);
    cup.y = 0;
    tween(cup).delay(0.3).to(0.16, { y: LIFT }).delay(0.3).to(0.24, { y: 0 }).start();
  }

  protected override _dress(figure: Sprite, name: string, onLoaded: () => void): void {
    const layers = `${VexaPath.FEAST_GUEST}${name}/`;
    showAsyncImage(this._cup, `${layers}cup`);
    showAsyncImage(figure, `${layers}body`, onLoaded);
  }
}
