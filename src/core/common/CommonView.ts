/*
 * Runs a window of tabs whose panels are loaded on demand and cached by menu id. The menu table
 * gives the ids in init, which has to come before start, where the buttons are built and the first
 * tab is chosen. Every choice goes through _clickMenu: a cached panel is shown at once, otherwise
 * _loadPanel fetches the prefab and _addPanel makes the panel. While a panel loads, _clickedId is
 * already the tapped tab and _defaultId is still the earlier one.
 */
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { LOAD_PATIENCE } from '@/core/manager/helpers/loadPatience';
import { firstTabOf, isTabOpen, isTabSeen } from '@/core/manager/helpers/screenRules';
import { offerPanelHints, offerTabHints } from '@/core/manager/helpers/tabHints';
import { loadFor } from '@/core/manager/loadFor';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { cloneNode, Layout, Node, type PointerInput, Prefab, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { CommonHeadView } from './CommonHeadView';
import { CommonMenuBtn } from './CommonMenuBtn';
import type { Listening } from './Listening';
import { UIView } from './UIView';
import type { View } from './View';

/** The most tabs of a window. */
const BTN_NUM = 10;
/** Frames until a panel has filled itself, so that its buttons can be pointed out. */
const HINT_FRAMES = 20;
const RESOURCES = [REWARD_GOODS_TYPE.COIN, REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.FOOD];

/**
 * The window of most features. Its tabs are the menu items of one group; each tab's panel is made when the tab
 * is first chosen, and kept.
 */
export class CommonView extends UIView {
  /** Runs after a tab's panel has been made. */
  onLoadSubFinish: ((menuId: number) => void) | null = null;

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _container = ref(Node, 'container');
  private _tabs = ref(Node, 'btn_group');
  private _btnRow = ref(Layout, 'btn_group/view/content');

  private _menuIdAry: number[] = [];
  private _defaultId = 0;
  private _groupId = 0;
  private _params: unknown[] = [];
  /** The tab tapped last, whose panel may still be on its way. */
  private _clickedId = 0;
  private readonly _menuBtnMap = new Map<number, CommonMenuBtn>();
  private readonly _menuViewMap = new Map<number, Node>();
  /** Give the panels' prefabs back. */
  private readonly _prefabDrops = new Map<number, () => void>();
  /**
   * Menu ids whose prefab is on its way. An id in here blocks a second load, and the loading ring
   * goes when the set becomes empty.
   */
  private readonly _loadingIds = new Set<number>();

  /** The menu id of the tab that is shown. */
  get defaultId(): number {
    return this._defaultId;
  }

  get groupId(): number {
    return this._groupId;
  }

  /** The tabs always come from the menu table, whatever text the caller has. */
  override init(moduleType: number | string, menuText = '', ...params: unknown[]): void {
    console.log('commonview menus:', menuText);
    const menus = StaticData.instance.mainCityDialogConfig;
    // Callers may pass the id as text, but ids are compared with === and includes, so it has to
    // become a number first.
    this._defaultId = firstTabOf(Number(moduleType));
    this._menuIdAry = menus.getMenus(this._defaultId);
    this._groupId = menus.getGroupId(this._defaultId);
    this._params = params;
    // A group without a row of its own takes the label of its first chosen tab.
    this._head.title =
      (menus.getMenuGroup(this._groupId) ?? this._rowOf(this._defaultId))?.label ?? '';
  }

  override isMeantBy(moduleType: unknown): boolean {
    const { mainCityDialogConfig } = StaticData.instance;
    // Any tab of the same group counts, so a window open on one tab also answers for its
    // neighbours.
    return mainCityDialogConfig.getGroupId(Number(moduleType)) === this._groupId;
  }

  /** Shows the wanted tab; what is handed over comes to a new panel. */
  override onRaised(moduleType: number | string, _menuText = '', ...params: unknown[]): void {
    const menuId = firstTabOf(Number(moduleType));
    // A cached panel has had its init already, so it is dropped and made again to receive the new
    // values. Panels of other tabs that are made later get them too. Without values the cached
    // panel stays as it is.
    if (params.length > 0) {
      this._params = params;
      this._dropPanel(menuId);
    }
    if (this._menuIdAry.includes(menuId)) {
      this._clickMenu(menuId);
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE, this._onRedPointChange);
  }

  override start(): void {
    super.start();
    // Has to precede _clickMenu, which may replace this list by the tab's own.
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._buildTabs();
    this._clickMenu(this._defaultId);
    offerTabHints(this._menuIdAry);
  }

  override onDestroy(): void {
    // Takes down the ring if this window was still loading. With nothing under way the list is
    // empty and _endLoad leaves the ring alone, since another screen may be using it.
    this._endLoad(...this._loadingIds);
    super.onDestroy();
  }

  override onRestart(): void {
    this._menuViewMap.get(this._defaultId)?.getComponent<Listening>('Listening')?.onRestart();
  }

  override disposeSelf(): void {
    // Keeps a late second call from moving the guide on by another step.
    if (!this.isValid) {
      return;
    }
    console.log('commonview dispose--->', this._defaultId);
    UIManager.instance.closeView(this);
    NewGuideMgr.instance.doNextGuide();
  }

  /** Replaces the tabs, for instance when the player has joined a corps. */
  updateHeadMenu(selectedId: number, menuIds: number[]): void {
    // Compares with the old list, so it must run before _menuIdAry is replaced. Going from tabs 1,
    // 2, 3 to 2, 3, 4 drops only the panel of 1; 2 and 3 keep theirs.
    for (const menuId of this._menuIdAry) {
      if (!menuIds.includes(menuId)) {
        this._dropPanel(menuId);
      }
    }
    this._defaultId = selectedId;
    this._menuIdAry = menuIds;
    this._buildTabs();
    this._clickMenu(selectedId);
  }

  onTab({ currentTarget }: PointerInput): void {
    const menuId = currentTarget.getComponent(CommonMenuBtn)?.menuId;
    // Buttons without a tab carry the id 0 and do nothing.
    if (menuId) {
      this._clickMenu(menuId);
    }
  }

  // Tabs

  private _buildTabs(): void {
    const { node: row } = this._btnRow;
    // Copies the first button until there are ten. A later call finds them all there and adds
    // none.
    for (let index = row.children.length; index < BTN_NUM; index++) {
      const button = cloneNode(row.children[0]);
      button.name = `btn_${index}`;
      row.addChild(button);
    }
    // Read before the buttons get new ids, so that a red point follows its menu id and not its
    // place in the row.
    const marked = [...this._menuBtnMap.values()]
      .filter((button) => button.hasRedPoint)
      .map((button) => button.menuId);
    this._menuBtnMap.clear();
    // Buttons have fixed names, whichever of them are visible, since the guide refers to them.
    row.getComponentsInChildren(CommonMenuBtn).forEach((button, index) => {
      const menuId = this._menuIdAry[index] ?? 0;
      button.node.active = index < this._menuIdAry.length && isTabSeen(menuId);
      button.menuId = menuId;
      button.text = this._rowOf(menuId)?.label ?? '';
      button.isSelected = menuId === this._defaultId;
      button.hasRedPoint = marked.includes(menuId);
      if (button.node.active) {
        // Entered before the event goes out, so that a listener who answers with a red point
        // change finds the button.
        this._menuBtnMap.set(menuId, button);
        EventCenter.instance.emit(EventEnum.ON_COMMON_MENU_CREATE, menuId);
      }
    });
    // A lone tab would only repeat the title.
    this._tabs.opacity = this._menuBtnMap.size > 1 ? 255 : 0;
  }

  private _clickMenu(menuId: number): void {
    // A tab that is not open leaves selection and panel untouched.
    if (!isTabOpen(menuId)) {
      return;
    }
    // Decides which panel may appear when several are loading. After taps on 5 and then 7, the
    // panel of 5 is kept but hidden on arrival, and that of 7 is shown.
    this._clickedId = menuId;
    for (const button of this._menuBtnMap.values()) {
      button.isSelected = button.menuId === menuId;
    }
    if (this._menuViewMap.has(menuId)) {
      this._showPanel(menuId);
    } else {
      UpdateManager.instance.registerFrameUpdate(1, () => this._loadPanel(menuId));
    }
    const resType = this._rowOf(menuId)?.resType;
    // A tab that names no resources leaves the head as it is.
    if (resType) {
      this._head.resTypeAry = resType.split(',');
    }
  }

  // Panels

  private _loadPanel(menuId: number): void {
    // This runs later than the tap, so the window may have closed meanwhile, or a second tap may
    // have asked for the same panel.
    if (!this.isValid || this._menuViewMap.has(menuId) || this._loadingIds.has(menuId)) {
      return;
    }
    const path = this._rowOf(menuId)?.path;
    if (!path) {
      console.log('no page for the tab', menuId);
      return;
    }
    this._loadingIds.add(menuId);
    UIManager.instance.showLoadingRing();
    const onLoaded = (prefab: Prefab) => {
      this._endLoad(menuId);
      this._addPanel(menuId, prefab);
    };
    // Afterwards the id is neither loading nor cached, so another tap on the tab tries again.
    const onFailed = () => {
      this._endLoad(menuId);
      inform('dialog.dynamic.text5');
    };
    const drop = loadFor(this, path, Prefab, onLoaded, onFailed);
    this._prefabDrops.set(menuId, drop);
    // Gives up on a load that takes too long. Comparing drop ties the timer to its own attempt: if
    // that one failed and the tab was tapped again, the old timer finds another function in the
    // map and leaves the new load alone.
    this.scheduleOnce(() => {
      if (this._loadingIds.has(menuId) && this._prefabDrops.get(menuId) === drop) {
        drop();
        onFailed();
      }
    }, LOAD_PATIENCE / 1000);
  }

  /** The ring stays while anything is on its way. */
  private _endLoad(...menuIds: number[]): void {
    for (const menuId of menuIds) {
      this._loadingIds.delete(menuId);
    }
    if (menuIds.length > 0 && this._loadingIds.size === 0) {
      UIManager.instance.hideLoadingRing();
    }
  }

  private _addPanel(menuId: number, prefab: Prefab): void {
    const panel = prefab.instantiate();
    panel.name = String(menuId);
    this._container.addChild(panel);
    // Entered before init, because _dropPanel finds the panel through this map when init throws. A
    // half-filled panel is thus removed and the next tap makes a new one.
    this._menuViewMap.set(menuId, panel);
    try {
      panel.getComponent<View>('View')?.init(...this._params);
    } catch (error) {
      this._dropPanel(menuId);
      throw error;
    }
    if (menuId === this._clickedId) {
      this._showPanel(menuId);
    } else {
      panel.active = false;
    }
    this.onLoadSubFinish?.(menuId);
  }

  /**
   * Runs on every showing, not only the first, so onTabShown is the place for a panel to refresh
   * itself. During that call defaultId still names the earlier tab.
   */
  private _showPanel(menuId: number): void {
    for (const [id, panel] of this._menuViewMap) {
      panel.active = id === menuId;
    }
    this._menuViewMap.get(menuId)?.getComponent<View>('View')?.onTabShown(menuId);
    this._defaultId = menuId;
    // The player may have changed tabs in the meantime; hints for a hidden panel are then left
    // out.
    this.inFrame(HINT_FRAMES, () => {
      if (this._defaultId === menuId) {
        offerPanelHints(menuId);
      }
    });
  }

  /**
   * Forgets a panel, so that the next choice of its tab loads it anew. The panel is destroyed
   * before its prefab is given back, since it was made from it. A tab without a panel is left
   * alone, even while it is loading.
   */
  private _dropPanel(menuId: number): void {
    const panel = this._menuViewMap.get(menuId);
    if (panel) {
      this._menuViewMap.delete(menuId);
      panel.destroy();
      this._prefabDrops.get(menuId)?.();
    }
  }

  // Marks

  private _onRedPointChange({ menu_id, is_show }: { menu_id: number; is_show: boolean }): void {
    // Tabs that have no visible button are not in the map, and their changes are ignored.
    const button = this._menuBtnMap.get(menu_id);
    if (button) {
      button.hasRedPoint = is_show;
    }
  }

  private _rowOf(menuId: number) {
    return StaticData.instance.mainCityDialogConfig.getMenuItemById(menuId);
  }
}
