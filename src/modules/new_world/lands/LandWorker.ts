import { UIItem } from '@/core/common/UIItem';
import { ease, Node, ref, tween } from '@/engine';

/** Seconds between two looks of the crow, and seconds of a look. */
const [LOOK, GLANCE] = [5, 0.8];
const CHANGE = 0.4;

/** Place on a land: a worker, or a scarecrow with a crow while it is free. */
export class LandWorker extends UIItem {
  private _holder = ref(Node, 'holder');
  private _scarecrow = ref(Node, 'scarecrow');
  private _crow = ref(Node, 'crow');

  private _isTaken: boolean | null = null;

  override start(): void {
    this.schedule(() => {
      this._crow.scaleX = -1;
      this.scheduleOnce(() => {
        this._crow.scaleX = 1;
      }, GLANCE);
    }, LOOK);
  }

  /** Shows whether the place is taken. A worker who arrives scares the crow away. */
  show(isTaken: boolean): void {
    const isNew = isTaken && this._isTaken === false;
    if (isTaken === this._isTaken) {
      return;
    }
    this._isTaken = isTaken;
    this._holder.active = isTaken;
    this._scarecrow.active = !isTaken;
    this._crow.active = !isTaken;
    if (isNew) {
      this._welcome();
    }
  }

  private _welcome(): void {
    const { _holder: holder, _crow: crow } = this;
    const { x, y } = crow;
    holder.opacity = 0;
    tween(holder).to(CHANGE, { opacity: 255 }).start();
    crow.active = true;
    tween(crow)
      .by(CHANGE, { x: 160, y: 190 }, ease.sineIn)
      .call(() => {
        crow.setPosition(x, y);
        crow.active = !this._isTaken;
      })
      .start();
  }
}
