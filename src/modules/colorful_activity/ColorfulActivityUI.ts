import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ResManager } from '@/core/manager/ResManager';
import { addCopy, Node, Prefab, prefabRef, ref } from '@/engine';
import { PanelStage } from '@/modules/activity/com/PanelStage';
import { ColorfulActivityItem } from './ColorfulActivityItem';
import { ColorfulPanel } from './ColorfulPanel';
import { panelOf } from './colorfulPanels';

const SECOND = 1;

/** Whose panels hear that time passes. */
const TICKING = [ACTIVITY_TYPE.SUPPRESS, ACTIVITY_TYPE.SEVENSTAR_BOX, ACTIVITY_TYPE.SEVENSTAR_SPIN];

/** The window of the great events: a list of them, and a panel for the chosen one. */
export class ColorfulActivityUI extends UIView {
  _itemBarPfb = prefabRef();

  private _itemScroll = ref(Node, 'container/entries/itemScroll/view/content');
  private _rightView = ref(Node, 'container/rightView');
  private _missing = ref(Node, 'container/missing');

  private _first: ACTIVITY_TYPE | undefined;
  private _stage!: PanelStage;

  /** @param first Event to show, if it is on. */
  override init(first?: ACTIVITY_TYPE): void {
    this._first = first;
  }

  /** A panel can only be filled once the window round it is awake. */
  override start(): void {
    super.start();
    this._stage = new PanelStage(this, this._rightView, (panel, type) =>
      panel.getComponent(ColorfulPanel)?.initData(type),
    );
    this._initData();
    this.schedule(() => this._doSchedule(SECOND), SECOND);
  }

  /** Asked for again, it turns to the event that is wanted now. */
  override onRaised(type?: ACTIVITY_TYPE): void {
    if (type !== undefined && Account.get().role.activity.isListed(type)) {
      this._onSelItemFunc(type);
    }
  }

  /** Whether the panel of an event is there and seen. */
  checkPanelActive(type: ACTIVITY_TYPE): boolean {
    return this._stage.isShown(type);
  }

  private _initData(): void {
    const { activity } = Account.get().role;
    const types = activity.openActivitys.filter((type) => activity.isListed(type));
    const chosen = types.find((type) => type === this._first) ?? types.find(panelOf) ?? types[0];
    this._itemScroll.destroyChildren();
    for (const type of types) {
      addCopy(this._itemScroll, this._itemBarPfb, ColorfulActivityItem).initData(
        type,
        this._onSelItemFunc,
      );
      if (type === chosen) {
        this._onSelItemFunc(type);
      } else {
        this._preloadPrefab(type);
      }
      activity.emitCheckPoint(type);
    }
  }

  private readonly _onSelItemFunc = (type: ACTIVITY_TYPE): void => {
    const view = panelOf(type)?.view;
    if (!this._stage.turnTo(type, view)) {
      return;
    }
    this._missing.active = view === undefined;
    for (const node of this._itemScroll.children) {
      const item = node.getComponent(ColorfulActivityItem);
      item?.showSel(item.ident === type);
    }
  };

  private _preloadPrefab(type: ACTIVITY_TYPE): void {
    const info = panelOf(type);
    if (info?.isPreloaded) {
      ResManager.instance.preLoadAsset(info.view, Prefab);
    }
  }

  private _doSchedule(seconds: number): void {
    for (const type of TICKING.filter((one) => this.checkPanelActive(one))) {
      this._stage.panelOf(type)?.getComponent(ColorfulPanel)?.doSchedule?.(seconds);
    }
  }
}
