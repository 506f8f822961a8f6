import { Account } from '@/cache/Account';
import { UIView } from '@/core/common/UIView';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { loadFor } from '@/core/manager/loadFor';
import { ResManager } from '@/core/manager/ResManager';
import { instantiate, Node, Prefab, prefabRef, ref, tween } from '@/engine';
import { warn } from '@/utils/warn';
import { ColorfulActivityItem } from './ColorfulActivityItem';
import { ColorfulPanel } from './ColorfulPanel';
import { panelOf } from './colorfulPanels';

const FADE = 0.18;
const SECOND = 1;

/** Whose panels hear that time passes. */
const TICKING = [ACTIVITY_TYPE.SUPPRESS, ACTIVITY_TYPE.SEVENSTAR_BOX, ACTIVITY_TYPE.SEVENSTAR_SPIN];

/** The window of the great events: a list of them, and a panel for the chosen one, which is made once. */
export class ColorfulActivityUI extends UIView {
  _itemBarPfb = prefabRef();

  private _itemScroll = ref(Node, 'container/entries/itemScroll/view/content');
  private _rightView = ref(Node, 'container/rightView');
  private _missing = ref(Node, 'container/missing');

  private _first: ACTIVITY_TYPE | undefined;
  private _curSelType: ACTIVITY_TYPE | -1 = -1;
  /** The panels made so far. */
  private readonly _panelMap = new Map<ACTIVITY_TYPE, Node>();

  /** With an event it shows that one, if it is on. */
  override init(first?: ACTIVITY_TYPE): void {
    this._first = first;
  }

  /** A panel can only be filled once the window round it is awake. */
  override start(): void {
    super.start();
    this._initData();
    this.schedule(() => this._doSchedule(SECOND), SECOND);
  }

  /** Whether the panel of an event is there and seen. */
  checkPanelActive(type: ACTIVITY_TYPE): boolean {
    return this._panelMap.get(type)?.active ?? false;
  }

  private _initData(): void {
    const { activity } = Account.get().role;
    const types = activity.openActivitys.filter(isListed);
    const chosen = types.find((type) => type === this._first) ?? types[0];
    this._itemScroll.destroyChildren();
    for (const type of types) {
      const node = instantiate(this._itemBarPfb);
      this._itemScroll.addChild(node);
      node.getComponent(ColorfulActivityItem)?.initData(type, this._onSelItemFunc);
      if (type === chosen) {
        this._onSelItemFunc(type);
      } else {
        this._preloadPrefab(type);
      }
      activity.emitCheckPoint(type);
    }
  }

  private readonly _onSelItemFunc = (type: ACTIVITY_TYPE): void => {
    if (type === this._curSelType) {
      return;
    }
    if (!this._panelMap.has(type) && !isOn(type)) {
      warn('activity.over');
      return;
    }
    for (const panel of this._panelMap.values()) {
      panel.active = false;
    }
    this._curSelType = type;
    for (const node of this._itemScroll.children) {
      const item = node.getComponent(ColorfulActivityItem);
      item?.showSel(item.ident === type);
    }
    this._showRightView(type);
  };

  private _showRightView(type: ACTIVITY_TYPE): void {
    const info = panelOf(type);
    const panel = this._panelMap.get(type);
    this._missing.active = info === undefined;
    if (panel) {
      this._showPanel(type, panel);
    } else if (info) {
      this._loadPanel(info.view, type);
    }
  }

  private _loadPanel(view: string, type: ACTIVITY_TYPE): void {
    loadFor(this, view, Prefab, (prefab) => {
      // Meanwhile the player may have chosen another one, or this one twice.
      if (type === this._curSelType && !this._panelMap.has(type)) {
        const panel = prefab.instantiate();
        this._panelMap.set(type, panel);
        this._rightView.addChild(panel);
        this._showPanel(type, panel);
      }
    });
  }

  private _showPanel(type: ACTIVITY_TYPE, panel: Node): void {
    panel.active = true;
    panel.opacity = 0;
    tween(panel).to(FADE, { opacity: 255 }).start();
    panel.getComponent(ColorfulPanel)?.initData(type);
  }

  private _preloadPrefab(type: ACTIVITY_TYPE): void {
    const info = panelOf(type);
    if (info?.isPreloaded) {
      ResManager.instance.preLoadAsset(info.view, Prefab);
    }
  }

  private _doSchedule(seconds: number): void {
    for (const type of TICKING.filter((one) => this.checkPanelActive(one))) {
      this._panelMap.get(type)?.getComponent(ColorfulPanel)?.doSchedule?.(seconds);
    }
  }
}

function isOn(type: ACTIVITY_TYPE): boolean {
  return (Account.get().role.activity.getActivityDayInfo(type)?.value ?? -1) !== -1;
}

function isListed(type: ACTIVITY_TYPE): boolean {
  const { activity } = Account.get().role;
  return isOn(type) && (type === ACTIVITY_TYPE.SACRIFICE || activity.checkActivityIsShow(type));
}
