import { Listening } from '@/core/common/Listening';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import {
  boxContains,
  Component,
  type Node,
  type Point,
  type PointerInput,
  Prefab,
  tween,
} from '@/engine';
import { CommonLongPress } from './CommonLongPress';
import { placeBeside, placeInside } from './tipsPlace';

export enum TIPS_TRIGGER_MODE {
  TOUCH = 0,
  PRESS = 1,
  /** Opened only by a call of `show`. */
  MANUAL = 2,
}

export enum TIPS_POS_TYPE {
  /** Panel beside the node. */
  NORMAL = 0,
  /** Over the node, from its right edge to the left. */
  LEFT_INSIDE = 1,
  /** At `permanentPos`. */
  PERMANENT = 2,
}

/** Owns the clock of one panel, which ends with it. */
export class ScheduleItem extends Component {}

const PRESS_TIME = 0.1;
const FADE_TIME = 0.1;
/** Frames between two looks at a panel's height. */
const SETTLE_FRAMES = 3;

/** Gives its node a floating panel that explains it. A touch elsewhere closes the panel. */
export class CommonTips extends Listening {
  posType = TIPS_POS_TYPE.NORMAL;
  triggerMode = TIPS_TRIGGER_MODE.TOUCH;
  /** Off: the panel does not open. */
  shouldRun = true;
  /** On the tips layer; also where `LEFT_INSIDE` goes when there is no room at the node. */
  permanentPos: Point = { x: 0, y: 0 };
  /** The panel's prefab, asked for whenever it opens. */
  pfbFun: (() => string | null) | null = null;
  /** Returns the arguments for the panel after it has loaded. */
  paramFun: (() => unknown[]) | null = null;

  private _tipNode: Node | null = null;
  /** Gives the panel's prefab back, or calls its load off. */
  private _drop: (() => void) | null = null;

  override onLoad(): void {
    const press = this.node.addComponent(CommonLongPress);
    press.interval = PRESS_TIME;
    press.startLongPress = () => this._onPress(true);
    press.endLongPress = () => this._onPress(false);
    this.node.on('touch-end', this._touchEnd, this);
    this.on(EventEnum.ROOT_TOUCH_START, this._rootTouchStart);
  }

  override onDestroy(): void {
    this._clear();
  }

  show(): void {
    if (this.triggerMode === TIPS_TRIGGER_MODE.MANUAL) {
      this._show();
    }
  }

  hide(): void {
    this._clear();
  }

  private _touchEnd(): void {
    if (this.triggerMode === TIPS_TRIGGER_MODE.TOUCH) {
      this._show();
    }
  }

  private _onPress(isHeld: boolean): void {
    if (this.triggerMode !== TIPS_TRIGGER_MODE.PRESS) {
      return;
    }
    if (isHeld) {
      this._show();
    } else {
      this._clear();
    }
  }

  private _rootTouchStart({ location }: PointerInput): void {
    if (!boxContains(this.node.worldBox, location)) {
      this._clear();
    }
  }

  private _show(): void {
    const path = !this._tipNode && this.shouldRun && this.pfbFun?.();
    if (path) {
      this._drop?.();
      this._drop = loadFor(this, path, Prefab, (prefab) => this._open(prefab));
    }
  }

  private _open(prefab: Prefab): void {
    const panel = prefab.instantiate();
    const params = this.paramFun?.() ?? [];
    for (const part of ['View', 'UIItem']) {
      panel.getComponent<Fillable>(part)?.init(...params);
    }
    UIManager.instance.getTypeNode(ViewEnum.TIPS).addChild(panel);
    this._tipNode = panel;
    this._showWhenSettled(panel);
  }

  /** The panel stays unseen until its texts have given it its height, so that it never jumps. */
  private _showWhenSettled(panel: Node): void {
    const { opacity } = panel;
    panel.opacity = 0;
    let { height } = panel;
    let frames = SETTLE_FRAMES;
    const look = () => {
      if (frames-- > 0) {
        return;
      }
      frames = SETTLE_FRAMES;
      if (panel.height !== height) {
        height = panel.height;
        return;
      }
      clock.unschedule(look);
      this._adjustPostion(panel);
      tween(panel).to(FADE_TIME, { opacity }).start();
    };
    const clock = panel.addComponent(ScheduleItem);
    clock.schedule(look);
  }

  private _adjustPostion(panel: Node): void {
    switch (this.posType) {
      case TIPS_POS_TYPE.PERMANENT:
        panel.position = this.permanentPos;
        break;
      case TIPS_POS_TYPE.LEFT_INSIDE:
        placeInside(panel, this.node, this.permanentPos);
        break;
      default:
        placeBeside(panel, this.node);
    }
  }

  private _clear(): void {
    this._tipNode?.destroy();
    this._tipNode = null;
    this._drop?.();
    this._drop = null;
  }
}

/** The screen or the item on the root of a panel. */
interface Fillable extends Component {
  init(...params: unknown[]): void;
}
