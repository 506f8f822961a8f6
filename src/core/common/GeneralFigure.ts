import { VexaPath } from '@/config/VexaPath';
import { Component, clock, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { pictureName } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

/** The way from which a new general comes. */
const WAY = 24;
const BREATH_MS = 3000;
const BREATH = 0.006;

/** A general to below the belt. He breathes; when another one takes his place, that one steps in from the right. */
export class GeneralFigure extends Component {
  private _figure = ref(Node, 'figure');
  private _name = '';
  private _x = 0;

  override onLoad(): void {
    this._x = this._figure.x;
  }

  override update(): void {
    this._figure.scaleY = 1 + (BREATH / 2) * (1 + Math.sin((clock.now / BREATH_MS) * 2 * Math.PI));
  }

  /** Whether anybody is to be seen. */
  get isThere(): boolean {
    return this._figure.opacity > 0;
  }

  /** Shows who has the head at that path. */
  show(headPath: string): void {
    const name = pictureName(headPath);
    if (name === this._name) {
      return;
    }
    this._name = name;
    const { _figure: figure } = this;
    stopTweens(figure);
    tween(figure)
      .to(figure.opacity > 0 ? 0.12 : 0, { opacity: 0 })
      .call(() => this._enter(name))
      .start();
  }

  /** Shows who has a head of that name, and says when he is there. */
  protected _dress(figure: Sprite, name: string, onLoaded: () => void): void {
    showAsyncImage(figure, VexaPath.GENERAL_FIGURE + name, onLoaded);
  }

  private _enter(name: string): void {
    const { _figure: figure } = this;
    const sprite = figure.getComponent(Sprite);
    if (!sprite) {
      return;
    }
    this._dress(sprite, name, () => {
      figure.x = this._x + WAY;
      tween(figure).to(0.22, { opacity: 255, x: this._x }, quartOut).start();
    });
  }
}

const quartOut = (share: number): number => 1 - (1 - share) ** 4;
