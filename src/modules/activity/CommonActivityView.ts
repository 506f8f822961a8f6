/*
 * Lists the running activities as buttons on the left and shows the panel of the chosen one.
 * `init` stores the wished activity and nothing more, and `onLoad` reads it, so `init` has to come
 * first. `onLoad` makes the stage, then the buttons, and picks the first panel from the buttons
 * made. Later clicks take the same path through `changeActivity`.
 */
import { Account } from '@/cache/account/Account';
import { ACTIVITY_MOUDLE_DIC } from '@/cache/activity/ActivityPanels';
import { UIView } from '@/core/common/UIView';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ResManager } from '@/core/manager/ResManager';
import { instantiate, Layout, Node, Prefab, prefabRef, ref } from '@/engine';
import { CommonActivityBtnItemView } from './CommonActivityBtnItemView';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { PanelStage } from './com/PanelStage';

/** The window of the activities that run: a list of them, and a panel for the chosen one. */
export class CommonActivityView extends UIView {
  _preActivityBtn = prefabRef();
  /** Lent to the panels: a step with its rewards. */
  preRewardRow = prefabRef();

  private _left = ref(Layout, 'container/left/list/view/content');
  private _right = ref(Node, 'container/right');
  private _rightView = ref(Node, 'container/right_empty');

  private readonly _buttons = new Map<ACTIVITY_TYPE, CommonActivityBtnItemView>();
  private _stage!: PanelStage;
  private _first: ACTIVITY_TYPE | undefined;

  /** @param first Activity to show, if it is on. */
  override init(first?: ACTIVITY_TYPE): void {
    this._first = first;
  }

  override onLoad(): void {
    super.onLoad();
    this._stage = new PanelStage(this, this._rightView, (panel, type) =>
      panel.getComponent(CommonActivityPartBase)?.initData(type, this),
    );
    this._showActivityBtn();
    const types = [...this._buttons.keys()];
    // The wished activity counts if it got a button; otherwise the first button wins, as the map
    // keeps the order of insertion. Without buttons this is undefined and no panel opens.
    const first = types.find((type) => type === this._first) ?? types[0];
    this._right.active = first === undefined;
    if (first !== undefined) {
      this.changeActivity(first);
    }
  }

  changeActivity(type: ACTIVITY_TYPE): void {
    // The marks move when the stage reports that it has turned; otherwise the old button stays
    // selected, in step with the panel.
    if (this._stage.turnTo(type, ACTIVITY_MOUDLE_DIC.get(type)?.prefab)) {
      for (const [other, button] of this._buttons) {
        button.selected = other === type;
      }
    }
  }

  private _showActivityBtn(): void {
    const { activity } = Account.get().role;
    for (const [type, { prefab, sign }] of ACTIVITY_MOUDLE_DIC) {
      const day = activity.getActivityDayInfo(type);
      // No record, or a value below zero, means no button, so `onLoad` cannot choose that activity
      // either.
      if (!day || day.value < 0) {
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
}
