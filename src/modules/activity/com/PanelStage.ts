import { Account } from '@/cache/account/Account';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { loadFor } from '@/core/manager/loadFor';
import { type Component, type Node, Prefab, tween } from '@/engine';
import { warn } from '@/utils/warn';

const FADE = 0.18;
/** The value of the day record once an activity is over. */
const CLOSED = -1;

/** The panels of a window of activities. One is seen at a time, and each is made once: when it is chosen first. */
export class PanelStage {
  private readonly _panelMap = new Map<ACTIVITY_TYPE, Node>();
  private _currentActivity: ACTIVITY_TYPE | null = null;

  constructor(
    private readonly _window: Component,
    private readonly _place: Node,
    private readonly _onShow: (panel: Node, type: ACTIVITY_TYPE) => void,
  ) {}

  /** Whether the panel of an activity is there and seen. */
  isShown(type: ACTIVITY_TYPE): boolean {
    return this.panelOf(type)?.active ?? false;
  }

  panelOf(type: ACTIVITY_TYPE): Node | undefined {
    return this._panelMap.get(type);
  }

  /** Turns to an activity; without a prefab it shows nothing. One that has ended meanwhile gets no panel any more. */
  turnTo(type: ACTIVITY_TYPE, prefab: string | undefined): boolean {
    if (type === this._currentActivity) {
      return false;
    }
    const panel = this._panelMap.get(type);
    if (!panel && hasEnded(type)) {
      warn('activity.over');
      return false;
    }
    this._currentActivity = type;
    for (const other of this._panelMap.values()) {
      other.active = false;
    }
    if (panel) {
      this._show(panel, type);
    } else if (prefab) {
      this._load(prefab, type);
    }
    return true;
  }

  private _load(path: string, type: ACTIVITY_TYPE): void {
    loadFor(this._window, path, Prefab, (prefab) => {
      // Meanwhile the player may have chosen another one, or this one twice.
      if (type === this._currentActivity && !this._panelMap.has(type)) {
        const panel = prefab.instantiate();
        this._panelMap.set(type, panel);
        this._place.addChild(panel);
        this._show(panel, type);
      }
    });
  }

  private _show(panel: Node, type: ACTIVITY_TYPE): void {
    panel.active = true;
    panel.opacity = 0;
    tween(panel).to(FADE, { opacity: 255 }).start();
    this._onShow(panel, type);
  }
}

/** Whether an activity is over, or has never been. */
export const hasEnded = (type: ACTIVITY_TYPE): boolean =>
  (Account.get().role.activity.getActivityDayInfo(type)?.value ?? CLOSED) === CLOSED;
