import { Account } from '@/cache/Account';
import { ACTIVITY_MOUDLE_DIC } from '@/cache/ActivityPanels';
import type { ActivityDay } from '@/cache/ActivityRecords';
import { UIView } from '@/core/common/UIView';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { loadFor } from '@/core/manager/loadFor';
import { ResManager } from '@/core/manager/ResManager';
import { instantiate, Layout, Node, Prefab, prefabRef, ref, tween } from '@/engine';
import { warn } from '@/utils/warn';
import { CommonActivityBtnItemView } from './CommonActivityBtnItemView';
import { CommonActivityPartBase } from './CommonActivityPartBase';

const FADE = 0.18;

/** The window of the activities that run: a list of them, and a panel for the chosen one, which is made once. */
export class CommonActivityView extends UIView {
  _preActivityBtn = prefabRef();
  /** Lent to the panels: a step with its rewards. */
  preRewardRow = prefabRef();

  private _left = ref(Layout, 'container/left/list/view/content');
  private _right = ref(Node, 'container/right');
  private _rightView = ref(Node, 'container/right_empty');

  private readonly _buttons = new Map<ACTIVITY_TYPE, CommonActivityBtnItemView>();
  /** The panels made so far. */
  private readonly _activityMap = new Map<ACTIVITY_TYPE, Node>();
  private _currentActivity: ACTIVITY_TYPE | null = null;
  private _first: ACTIVITY_TYPE | undefined;

  /** With an activity it shows that one, if it is on. */
  override init(first?: ACTIVITY_TYPE): void {
    this._first = first;
  }

  override onLoad(): void {
    super.onLoad();
    this._showActivityBtn();
    const types = [...this._buttons.keys()];
    const first = types.find((type) => type === this._first) ?? types[0];
    this._right.active = first === undefined;
    if (first !== undefined) {
      this.changeActivity(first);
    }
  }

  /** Shows an activity, whose panel may have to be loaded first. One that has ended meanwhile gets none any more. */
  changeActivity(type: ACTIVITY_TYPE): void {
    if (type === this._currentActivity) {
      return;
    }
    if (!this._activityMap.has(type) && !openDayOf(type)) {
      warn('activity.over');
      return;
    }
    this._currentActivity = type;
    for (const [other, button] of this._buttons) {
      button.selected = other === type;
    }
    for (const panel of this._activityMap.values()) {
      panel.active = false;
    }
    const panel = this._activityMap.get(type);
    if (panel) {
      this._showPanel(type, panel);
    } else {
      this._loadPanel(type);
    }
  }

  private _showActivityBtn(): void {
    for (const [type, { prefab, sign }] of ACTIVITY_MOUDLE_DIC) {
      const day = openDayOf(type);
      if (!day) {
        continue;
      }
      const node = instantiate(this._preActivityBtn);
      const button = node.getComponent(CommonActivityBtnItemView);
      if (button) {
        button.init(day, sign, () => this.changeActivity(type));
        this._buttons.set(type, button);
      }
      this._left.node.addChild(node);
      ResManager.instance.preLoadAsset(prefab, Prefab);
    }
  }

  private _loadPanel(type: ACTIVITY_TYPE): void {
    const path = ACTIVITY_MOUDLE_DIC.get(type)?.prefab ?? '';
    loadFor(this, path, Prefab, (prefab) => {
      // Meanwhile the player may have chosen another one, or this one twice.
      if (type === this._currentActivity && !this._activityMap.has(type)) {
        const panel = prefab.instantiate();
        this._activityMap.set(type, panel);
        this._rightView.addChild(panel);
        this._showPanel(type, panel);
      }
    });
  }

  private _showPanel(type: ACTIVITY_TYPE, panel: Node): void {
    panel.active = true;
    panel.opacity = 0;
    tween(panel).to(FADE, { opacity: 255 }).start();
    panel.getComponent(CommonActivityPartBase)?.initData(type, this);
  }
}

function openDayOf(type: ACTIVITY_TYPE): ActivityDay | undefined {
  const day = Account.get().role.activity.getActivityDayInfo(type);
  return day && day.value >= 0 ? day : undefined;
}
