import { Component, ease, refs, stopTweens, tween } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { SoldierFigure } from './SoldierFigure';

/** Seconds for which the soldiers are shown, and in which they appear and disappear. */
const SHOWN_TIME = 1.5;
const FADE_TIME = 0.22;
const GOES = 0.35;

/** New soldiers come before their general, and go back into the ranks. */
export class SoldierParade extends Component {
  _figures = refs(SoldierFigure);

  march(...soldiers: (SoldierRow | null)[]): void {
    const { node } = this;
    stopTweens(node);
    node.active = true;
    node.opacity = 0;
    for (const [index, figure] of this._figures.entries()) {
      figure.show(soldiers[index] ?? null);
    }
    tween(node)
      .to(FADE_TIME, { opacity: 255 }, ease.sineOut)
      .call(() => this._present())
      .delay(SHOWN_TIME)
      .to(GOES, { opacity: 0 })
      .call(() => {
        node.active = false;
      })
      .start();
  }

  private _present(): void {
    for (const figure of this._figures) {
      figure.present();
    }
  }
}
