import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Component, distance, type Point, type PointerInput, screen } from '@/engine';

const DRAG_DISTANCE = 10;
/** Distance from the left edge of the window, beside the lines of the open chat. */
const MARGIN = 50;
/** Distance in windows with content at their left edge, where half of the button is visible. */
const TUCKED = 12;
const WINDOWS = [
  ViewModule.ALL_MAIL_VIEW,
  ViewModule.BATTLE_VIEW,
  ViewModule.CHILD_PURPLE_VIEW,
  ViewModule.CHILD_SCHOOL_VIEW,
  ViewModule.COLORFUL_ACTIVITY_VIEW,
  ViewModule.COMMON_VIEW,
  ViewModule.CONFIDANT_VIEW,
  ViewModule.CONFIDANT_WIFE_VIEW,
  ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW,
  ViewModule.KNIGHT_FIGHT_VIEW,
  ViewModule.KNIGHT_TOWER_VIEW,
  ViewModule.NATION_MAIN_VIEW,
  ViewModule.NEW_TASK_VIEW,
  ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW,
  ViewModule.NEW_WORLD_RANK_VIEW,
  ViewModule.PRE_FIGHT_VIEW,
  ViewModule.TROOP_TEAM_VIEW,
];

/** The floating chat button: a tap opens or closes the chat, a drag moves the button. */
export class ChatBtnFullScreen extends Component {
  private _dragOriginPoint: Point = { x: 0, y: 0 };
  private _isDrag = false;
  /** The player has found a place for it. */
  private _isPlaced = false;
  private _restY = 0;

  override start(): void {
    this._restY = this.node.y;
    this._place();
    this.node.on('touch-start', this._touchStart, this);
    this.node.on('touch-move', this._touchMove, this);
    this.node.on('touch-end', this._touchEnd, this);
    this.node.on('touch-cancel', this._touchCancel, this);
  }

  override update(): void {
    if (!this._isPlaced) {
      this._place();
    }
  }

  private _place(): void {
    const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;
    const chat = UIManager.instance.getView(ViewModule.CHAT_VIEW);
    const margin = WINDOWS.some(isOpen) && !chat ? TUCKED : MARGIN;
    this.node.x = margin + screen.notch - UIManager.instance.realWidth / 2;
    // Some worlds have so many channels that their tabs reach down to it.
    const tabs = chat?.node.find('bg/bg/channel');
    const belowTabs = tabs ? tabs.y - tabs.height - this.node.height / 2 : this._restY;
    this.node.y = Math.min(this._restY, belowTabs);
  }

  private _touchStart(event: PointerInput): void {
    this._dragOriginPoint = event.location;
  }

  private _touchMove({ location, touches }: PointerInput): void {
    if (touches.length > 1 || distance(location, this._dragOriginPoint) < DRAG_DISTANCE) {
      return;
    }
    this._isDrag = true;
    this._isPlaced = true;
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
