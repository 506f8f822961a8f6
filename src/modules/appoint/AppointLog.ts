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

  /** Called when the log slides in, over the rules of a pool. */
  onOpened: (() => void) | null = null;

  private _isOpen = false;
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
    this._slide(Number(direction));
  }

  close(): void {
    if (this._isOpen) {
      this._slide(Math.sign(this.place));
    }
  }

  private _slide(direction: number): void {
    if (this._isSliding) {
      return;
    }
    this._isSliding = true;
    this._isOpen = !this._isOpen;
    if (this._isOpen) {
      this.onOpened?.();
    }
    const { log, _actionNode: node } = this;
    // Out of the window it would still be seen on wide screens.
    tween(log.node)
      .to(SECONDS, { opacity: this._isOpen ? 255 : 0 })
      .start();
    tween(node)
      .to(SECONDS, { x: node.x + WAY * direction })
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
