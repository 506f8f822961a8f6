import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, distance, type Point, type PointerInput } from '@/engine';

const DRAG_DISTANCE = 10;
/** From the left edge of the window, where it stands beside the lines of the open chat. */
const MARGIN = 50;

/** The floating chat button: a tap opens or closes the chat, a drag moves the button. */
export class ChatBtnFullScreen extends Component {
  private _dragOriginPoint: Point = { x: 0, y: 0 };
  private _isDrag = false;

  override start(): void {
    this.node.x = MARGIN - UIManager.instance.realWidth / 2;
    this.node.on('touch-start', this._touchStart, this);
    this.node.on('touch-move', this._touchMove, this);
    this.node.on('touch-end', this._touchEnd, this);
    this.node.on('touch-cancel', this._touchCancel, this);
  }

  private _touchStart(event: PointerInput): void {
    this._dragOriginPoint = event.location;
  }

  private _touchMove({ location, touches }: PointerInput): void {
    if (touches.length > 1 || distance(location, this._dragOriginPoint) < DRAG_DISTANCE) {
      return;
    }
    this._isDrag = true;
    this.node.x += location.x - this._dragOriginPoint.x;
    this.node.y += location.y - this._dragOriginPoint.y;
    this._dragOriginPoint = location;
  }

  private _touchEnd(): void {
    if (this._isDrag) {
      this._isDrag = false;
    } else if (UIManager.instance.getView(ViewModule.CHAT_VIEW)) {
      UIManager.instance.hide(ViewModule.CHAT_VIEW);
    } else {
      UIManager.instance.open(ViewModule.CHAT_VIEW);
    }
  }

  private _touchCancel(): void {
    this._isDrag = false;
  }
}
