import { UIItem } from '@/core/common/UIItem';
import { instantiate, Node, prefabRef, ref, tween } from '@/engine';
import { AppointLogScroll } from './AppointLogScroll';

/** Distance and seconds of the sliding log. */
const WAY = 330;
const SECONDS = 0.2;

/** A log at the edge of the window, which slides in and out. A dot says that it has new lines. */
export abstract class AppointLog extends UIItem {
  _logScrollPfb = prefabRef();

  private _actionNode = ref(Node);
  private _toRight = ref(Node);
  private _toLeft = ref(Node);
  private _redPoint = ref(Node);

  private _isSliding = false;

  /** Position of the list on the sliding part. */
  protected abstract readonly place: number;
  protected log!: AppointLogScroll;

  override onLoad(): void {
    super.onLoad();
    const list = instantiate(this._logScrollPfb);
    list.x = this.place;
    list.opacity = 0;
    this._actionNode.addChild(list);
    this.log = list.getComponent(AppointLogScroll)!;
  }

  /** The direction is 1 to the right, -1 to the left. While the log slides, further taps do nothing. */
  onArrow(_event: unknown, direction: string): void {
    this._redPoint.active = false;
    if (this._isSliding) {
      return;
    }
    this._isSliding = true;
    const { log, _actionNode: node } = this;
    // Out of the window it would still be seen on wide screens.
    const opacity = log.node.opacity > 0 ? 0 : 255;
    tween(log.node).to(SECONDS, { opacity }).start();
    tween(node)
      .to(SECONDS, { x: node.x + WAY * Number(direction) })
      .call(() => {
        this._isSliding = false;
        this.switchArrow();
      })
      .start();
  }

  switchArrow(): void {
    this._toRight.active = !this._toRight.active;
    this._toLeft.active = !this._toLeft.active;
  }

  protected showRedPoint(): void {
    this._redPoint.active = true;
  }
}
