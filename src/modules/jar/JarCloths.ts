import { Component, ease, Node, Picture, refs, tween } from '@/engine';
import { STALL } from './levels';

const SECONDS = 0.25;

/** The cloths of the shelves. They hide the jars while new ones are set up, and until the first are there. */
export class JarCloths extends Component {
  _cloths = refs(Node);

  private _isClosed = true;

  /** Whether the cloths hide the jars. */
  get isClosed(): boolean {
    return this._isClosed;
  }

  show(level: string): void {
    for (const cloth of this._cloths) {
      const picture = cloth.getComponent(Picture);
      if (picture) {
        picture.path = `${STALL}curtain/${level}`;
      }
    }
  }

  pullUp(onEnd: () => void): void {
    this._pull(1, () => {
      this._isClosed = true;
      onEnd();
    });
  }

  drop(): void {
    this._isClosed = false;
    this._pull(0, () => {});
  }

  private _pull(scaleY: number, onEnd: () => void): void {
    this.unscheduleAll();
    for (const cloth of this._cloths) {
      tween(cloth).to(SECONDS, { scaleY }, ease.sineInOut).start();
    }
    this.scheduleOnce(onEnd, SECONDS);
  }
}
