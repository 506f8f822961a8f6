import { VexaPath } from '@/config/VexaPath';
import { Component, clock, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Whoever comes, comes from so far. */
const WAY = 24;
const BREATH_MS = 3000;
const BREATH = 0.006;

/** A general to below the belt. He breathes; when another one takes his place, that one steps in from the right. */
export class GeneralFigure extends Component {
  private _figure = ref(Node, 'figure');
  private _path = '';
  private _x = 0;

  override onLoad(): void {
    this._x = this._figure.x;
  }

  override update(): void {
    this._figure.scaleY = 1 + (BREATH / 2) * (1 + Math.sin((clock.now / BREATH_MS) * 2 * Math.PI));
  }

  /** Shows who has the head at that path. */
  show(headPath: string): void {
    const path = VexaPath.GENERAL_FIGURE + headPath.slice(headPath.lastIndexOf('/') + 1);
    if (path === this._path) {
      return;
    }
    this._path = path;
    const { _figure: figure } = this;
    stopTweens(figure);
    tween(figure)
      .to(figure.opacity > 0 ? 0.12 : 0, { opacity: 0 })
      .call(() => this._enter(path))
      .start();
  }

  private _enter(path: string): void {
    const { _figure: figure } = this;
    const sprite = figure.getComponent(Sprite);
    if (!sprite) {
      return;
    }
    StaticDataUtil.showAsyncImage(sprite, path, () => {
      figure.x = this._x + WAY;
      tween(figure).to(0.22, { opacity: 255, x: this._x }, quartOut).start();
    });
  }
}

const quartOut = (share: number): number => 1 - (1 - share) ** 4;
