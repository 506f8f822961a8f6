/*
 * Builds the menu from two prefabs, indexes its buttons by node name, then shows or hides them by
 * place, player level and red points. Events and a one-second timer rerun a few check methods,
 * which read the account's data afresh. Two fields are shared: `_state` decides whether the middle
 * buttons have room, and `_isEye` overrides the target task and the offers. The prefabs must be
 * added before the buttons are indexed, and the buttons indexed before a state is applied.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CAMPAIGN_NPC_ID } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MenuStateEnum } from '@/core/enum/GameEnum';
import { WEAK_GUIDE_KEY } from '@/core/enum/GuideEnum';
import { RED_POINT_TYPE } from '@/core/enum/RoleEnum';
import { TargetTaskEnum } from '@/core/enum/TaskEnum';
import { RED_BAG_STATUS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  Align,
  Button,
  instantiate,
  Label,
  Node,
  type Point,
  Prefab,
  prefabRef,
  ref,
  WrapMode,
} from '@/engine';
import { PushGiftMenu } from '@/modules/push_gift/PushGiftMenu';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { isWayOpen } from './LeftTopBar';
import { BOARD_MODULES, BOTTOM_ACTIONS, MIDDLE_ACTIONS, PLACE_ACTIONS } from './menuActions';

/** The player's level from which the resource points can be seen from the world map. */
const RESOURCE_LEVEL = 11;
/**
 * The target task button needs a lower level than this: at 99 it can still show, at 100 it is
 * gone.
 */
const TARGET_TASK_LEVEL = 100;
/** Left edge of the middle buttons, beside the one for the other world. */
const MIDDLE_LEFT = 19;
/**
 * Added to the left edge while the way is open: the middle buttons then begin at 19 + 84 = 103
 * instead of 19.
 */
const WAY_WIDTH = 84;
/** Frames after which the bar of activities follows the menu. */
const TOP_BAR_DELAY = 3;

/**
 * These strings are node names. `_show` looks them up among the indexed buttons and passes over a
 * name that has no button.
 */
type PlaceButton =
  | 'worldBtn'
  | 'mainCityBtn'
  | 'areaBtn'
  | 'resBtn'
  | 'fightBtn'
  | 'rightMainCityBtn'
  | 'build_team_btn';

/** Buttons that each place shows or hides; others stay as they are. */
const PLACES: Record<MenuStateEnum, Partial<Record<PlaceButton, boolean>>> = {
  [MenuStateEnum.MAIN_CITY]: {
    areaBtn: false,
    resBtn: false,
    fightBtn: true,
    rightMainCityBtn: false,
    build_team_btn: true,
  },
  [MenuStateEnum.CAMPAIGN]: {
    worldBtn: true,
    mainCityBtn: false,
    fightBtn: false,
    rightMainCityBtn: true,
    build_team_btn: false,
  },
  [MenuStateEnum.WORLD]: {
    worldBtn: false,
    mainCityBtn: true,
    areaBtn: true,
    resBtn: true,
    rightMainCityBtn: false,
    build_team_btn: false,
  },
  [MenuStateEnum.RES]: {
    worldBtn: true,
    mainCityBtn: false,
    areaBtn: true,
    resBtn: false,
    rightMainCityBtn: false,
    build_team_btn: false,
  },
  [MenuStateEnum.AREA]: {
    worldBtn: true,
    mainCityBtn: false,
    areaBtn: false,
    resBtn: true,
    rightMainCityBtn: false,
    build_team_btn: false,
  },
};

/** Menu over the main city, the campaign and the world, with links to features and places. */
export class MenuView extends View {
  /** The picture of the eye button while the bars are hidden, and while they are shown. */
  _eyeIconAry: readonly KitPath[] = ['ui/kit/eyeShut', 'ui/kit/eyeOpen'];
  _rightBottomPrefab = prefabRef();
  _leftBottomPrefab = prefabRef();

  private _eyeBtn = ref(Node, 'eyeBtn');
  private _eyeIcon = ref(KitSprite, 'eyeBtn/icon');
  private _middleAlign = ref(Align, 'midBottomBar');
  private _addPointBtn = ref(Node, 'midBottomBar/add_point_btn');
  private _redBagBtn = ref(Node, 'midBottomBar/btnRedBag');
  private _targetTaskBtn = ref(Node, 'targetTaskBtn');
  private _targetPoint = ref(Node, 'targetTaskBtn/red_point');
  private _pushGiftPos = ref(Node, 'pushGiftPosNode');

  /** Buttons by name. */
  private readonly _buttons = new Map<string, Node>();
  /**
   * `init` only stores the place here; `onLoad` applies it once the buttons are indexed.
   */
  private _state = MenuStateEnum.MAIN_CITY;
  /**
   * False while the bars are hidden. The target task and the offers are not among `BARS`, so their
   * own checks have to read this.
   */
  private _isEye = true;
  private _isShowBuildTeam = false;
  /**
   * Null until the prefab of the offers has loaded; from then on the node is kept and only
   * switched on or off.
   */
  private _pushGiftMenu: Node | null = null;

  /** Position to which the pop-ups of offers fly when they close. */
  get levelPushGiftWorldPos(): Point | undefined {
    return this._pushGiftComponent?.levelWorldPos;
  }

  get rulePushGiftWorldPos(): Point | undefined {
    return this._pushGiftComponent?.ruleWorldPos;
  }

  override init(state = MenuStateEnum.MAIN_CITY): void {
    this._state = state;
  }

  override updateView(state = MenuStateEnum.MAIN_CITY): void {
    this._applyState(state);
  }

  override onLoad(): void {
    super.onLoad();
    // The flag outlives this view and could still be false from an earlier menu, while a new menu
    // starts with its bars shown.
    CommonConfig.IS_EYE = true;
    // Both prefabs go in before `_wireButtons` searches the children; a button added later would
    // get no handler and could not be shown by name.
    this.node.addChild(instantiate(this._rightBottomPrefab));
    this.node.addChild(instantiate(this._leftBottomPrefab));
    this._wireButtons();
    this._markBuildTeam();
    this._applyState(this._state);
    this._checkTargetTask();
    this._updateBuildTeam();
  }

  override start(): void {
    super.start();
    this._listen();
    // Queues become free by themselves.
    this.schedule(() => this._updateBuildTeam(), 1);
    // Points that wait to be spent show on the portrait from the start.
    this.watch(Protocol.C_2_S_MASTER_LOAD_ALL_INFO);
    this._checkPushGift();
    this._offerHints();
    StaticData.instance.preLoaded.preLoadRes();
    UIManager.instance.startUpdate();
    this.inFrame(TOP_BAR_DELAY, () => UIManager.instance.open(ViewModule.RIGHT_TOP_BAR_VIEW));
  }

  private _listen(): void {
    // The first six events share one handler that works out all its conditions again, so it does
    // not matter which of them came or in what order.
    this.on(EventEnum.BUILD_LEVEL_UP, this._checkButtons);
    this.on(EventEnum.UPDATE_CITY, this._checkButtons);
    this.on(EventEnum.ON_KING_CHALLENGE_STATE, this._checkButtons);
    this.on(EventEnum.UPDATE_MASTER_LEVEL, this._checkButtons);
    this.on(EventEnum.UPDATE_MASTER_ALL_INFO, this._checkButtons);
    this.on(EventEnum.RED_POINT_UPDATE, this._checkButtons);
    this.on(EventEnum.RED_BAG_STATUS_EVENT, this._onRedBagStatus);
    this.on(EventEnum.ENTER_INSTANCE_INFO, this._onEnterInstance);
    this.on(EventEnum.UPDATE_TARGET_TASK, this._checkTargetTask);
    this.on(EventEnum.UPDATE_BUILD_TEAM_TIME, this._updateBuildTeam);
    this.on(EventEnum.PUSH_GIFT_INFO, this._checkPushGift);
    this.on(EventEnum.BUILD_TEAM_VIEW_CHANGE, this._toggleBuildTeam);
  }

  // Buttons

  private _wireButtons(): void {
    for (const { node } of this.node.getComponentsInChildren(Button)) {
      // Names have to be unique among the buttons: of two with the same name, the map keeps the
      // one found later.
      this._buttons.set(node.name, node);
    }
    // If both tables held the same name, the action from `PLACE_ACTIONS` would win, as it is
    // spread last.
    for (const [name, action] of Object.entries({ ...BOTTOM_ACTIONS, ...PLACE_ACTIONS })) {
      this._buttons.get(name)?.on('click', action);
    }
    for (const [name, action] of Object.entries(MIDDLE_ACTIONS)) {
      const button = this._buttons.get(name);
      button?.on('click', () => {
        // Hidden before the action runs, so a second click cannot start it again. The button stays
        // away until a later check makes it active.
        button.active = false;
        action();
      });
    }
    this._buttons.get('build_team_btn')?.on('click', this._toggleBuildTeam, this);
    this._targetTaskBtn.on('click', () => UIManager.instance.open(ViewModule.TARGET_TASK_VIEW));
    this._eyeBtn.on('touch-end', this._toggleEye, this);
  }

  private _applyState(state: MenuStateEnum): void {
    this._state = state;
    // A name missing from the entry keeps what the previous place left. From the campaign to the
    // main city, `fightBtn` turns on and `rightMainCityBtn` off, while `worldBtn` stays shown.
    for (const [name, isShown] of Object.entries(PLACES[state])) {
      this._show(name, isShown);
    }
    // Has to follow the loop: the table has just switched `resBtn` on for the world, and at level
    // 10 or below this takes it back.
    if (state === MenuStateEnum.WORLD) {
      this._show('resBtn', Account.get().role.level >= RESOURCE_LEVEL);
    }
    // Both calls depend on the place through `_hasRoom`, so they must run again on a change of
    // place even when no data has changed.
    this._checkButtons();
    this._showRedBag(Account.get().role.activity.redBagStatus);
  }

  /** On these maps a city or a mine lies where the middle buttons stand; they wait for him at home. */
  private get _hasRoom(): boolean {
    return this._state !== MenuStateEnum.WORLD && this._state !== MenuStateEnum.RES;
  }

  /** Shows what the player's level and points open. */
  private _checkButtons(): void {
    const { level, master, child, redPointMap } = Account.get().role;
    this._show('btnMansion', level >= CommonConfig.MANSION_SHOW_LV);
    for (const [name, type] of Object.entries(BOARD_MODULES)) {
      this._show(name, StaticData.instance.mainCityDialogConfig.checkLevel(type, level));
    }
    this._middleAlign.left = MIDDLE_LEFT + (isWayOpen() ? WAY_WIDTH : 0);
    this._addPointBtn.active = master.isRedPoint && this._hasRoom;
    const mansion = this._buttons.get('btnMansion')?.find('red_point');
    if (mansion) {
      // Either reason is enough for the point: a stable count above 0, where a missing entry
      // counts as 0, or a newborn child.
      const isStableWaiting = (redPointMap.get(RED_POINT_TYPE.STABLE) ?? 0) > 0;
      mansion.active = isStableWaiting || child.hasNewborn;
    }
  }

  private _checkTargetTask(): void {
    const { newTask, targetTask, level } = Account.get().role;
    // Missing task information counts as an empty list, which hides the button.
    const tasks = newTask.taskInfo?.task_ary ?? [];
    this._targetTaskBtn.active = this._isEye && tasks.length > 0 && level < TARGET_TASK_LEVEL;
    // One completed task is enough for the point; without `targetTask` it stays hidden.
    this._targetPoint.active =
      targetTask?.new_task_info_ary.some(
        ({ is_complete }) => is_complete === TargetTaskEnum.COMPLETE,
      ) ?? false;
  }

  private _onRedBagStatus({ status }: { status: RED_BAG_STATUS_TYPE }): void {
    this._showRedBag(status);
  }

  private _showRedBag(status: RED_BAG_STATUS_TYPE | undefined): void {
    this._redBagBtn.active = status === RED_BAG_STATUS_TYPE.OPEN_CAN_GET && this._hasRoom;
  }

  private _onEnterInstance(): void {
    const isChapter = StaticData.instance.campaign.getById(Account.get().role.currentInstanceId);
    // The instance must have a row in the campaign data and the campaign view must exist;
    // otherwise the menu keeps its present place.
    if (isChapter && UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
      this._applyState(MenuStateEnum.CAMPAIGN);
    }
  }

  private _show(name: string, isShown: boolean): void {
    const button = this._buttons.get(name);
    if (button) {
      button.active = isShown;
    }
  }

  private _offerHints(): void {
    const { campaign } = Account.get().role;
    // The two checks are independent: a player who has passed both NPCs has both guides checked,
    // `KEY_2` first.
    if (campaign.isNpcPass(CAMPAIGN_NPC_ID.PEI_YUAN_SHAO)) {
      NewGuideMgr.instance.checkDoWeakGuide(WEAK_GUIDE_KEY.KEY_2);
    }
    if (campaign.isNpcPass(CAMPAIGN_NPC_ID.ZHANG_YAN)) {
      NewGuideMgr.instance.checkDoWeakGuide(WEAK_GUIDE_KEY.KEY_4);
    }
  }

  // The eye

  /** Leaves nothing but the place itself on the screen, or brings everything back. */
  private _toggleEye(): void {
    // The flag flips first because the icon, the bars and both checks below read its new value.
    this._isEye = !this._isEye;
    CommonConfig.IS_EYE = this._isEye;
    this._eyeIcon.part = this._eyeIconAry[this._isEye ? 1 : 0];
    // `BARS` is declared below the class; that works because this line runs only after the whole
    // module has been evaluated.
    for (const name of BARS) {
      const bar = this.node.find(name);
      if (bar) {
        bar.active = this._isEye;
      }
    }
    this._checkTargetTask();
    this._checkPushGift();
    if (this._isEye) {
      UIManager.instance.open(ViewModule.RIGHT_TOP_BAR_VIEW);
      if (this._isShowBuildTeam) {
        UIManager.instance.open(ViewModule.BUILD_TEAM_VIEW);
      }
    } else {
      // Hiding the list here leaves `_isShowBuildTeam` as it was, so the next press knows whether
      // to open the list again.
      UIManager.instance.hide(ViewModule.RIGHT_TOP_BAR_VIEW);
      UIManager.instance.hide(ViewModule.BUILD_TEAM_VIEW);
    }
    // Sent last, when `IS_EYE` and the bars already have their new state for those who listen.
    EventCenter.instance.emit(EventEnum.MENU_VIEW_EYE);
  }

  // Building queues

  /** An arrow beside the button tells that a list unfolds there. */
  private _markBuildTeam(): void {
    const arrow = new SingleEffectNode();
    arrow.angle = 90;
    arrow.x = 25;
    arrow.scale = 0.4;
    arrow.load(`${VexaPath.EFFECT_UI}QT_005`, true, WrapMode.Loop, false);
    // As a child of the button, the arrow disappears with it while the list is open.
    this._buttons.get('build_team_btn')?.addChild(arrow);
  }

  private _updateBuildTeam(): void {
    const { mainCity } = Account.get().role;
    const count = this._buttons.get('build_team_btn')?.find('f30/count_label');
    const label = count?.getComponent(Label);
    if (label) {
      // Two counts of 1 and 2 read "1/2". The timer rewrites the text each second, so it follows a
      // queue that ends without an event.
      label.text = `${mainCity.getBuildTeamCdCount()}/${mainCity.getBuildQueueCount()}`;
    }
  }

  /**
   * Reached from the button and from the `BUILD_TEAM_VIEW_CHANGE` event, so the list can still be
   * closed while the button is hidden.
   */
  private _toggleBuildTeam(): void {
    // Taken from what the UI manager reports instead of flipping the old flag, so a list closed
    // elsewhere does not leave the flag out of step.
    this._isShowBuildTeam = !UIManager.instance.getView(ViewModule.BUILD_TEAM_VIEW);
    if (this._isShowBuildTeam) {
      UIManager.instance.open(ViewModule.BUILD_TEAM_VIEW);
    } else {
      UIManager.instance.hide(ViewModule.BUILD_TEAM_VIEW);
    }
    this._show('build_team_btn', !this._isShowBuildTeam);
  }

  // Limited offers

  private get _pushGiftComponent(): PushGiftMenu | null | undefined {
    // Undefined while there is no menu, which makes both position getters undefined too.
    return this._pushGiftMenu?.getComponent(PushGiftMenu);
  }

  private _checkPushGift(): void {
    // The map holds lists and a list may be empty, so the size of the map alone would not tell
    // whether there is an offer.
    const gifts = [...Account.get().role.activity.curPushGiftMap.values()];
    const isShown =
      this._isEye &&
      gifts.some((list) => list.length > 0) &&
      UIManager.instance.getView(ViewModule.MAIN_CITY_VIEW) !== null;
    // An existing menu is only switched. The prefab is loaded the first time there is something to
    // show, so a player without offers does not load it here.
    if (this._pushGiftMenu) {
      this._pushGiftMenu.active = isShown;
    } else if (isShown) {
      this._loadPushGiftMenu();
    }
  }

  private _loadPushGiftMenu(): void {
    const onLoaded = (prefab: Prefab) => {
      // Several checks can ask for the prefab before the first load ends. The first to arrive
      // makes the menu; the others find it and do nothing.
      if (!this._pushGiftMenu) {
        this._pushGiftMenu = prefab.instantiate();
        this._pushGiftPos.addChild(this._pushGiftMenu);
        // Offers or the eye may have changed during the load, so the conditions are checked again.
        // The menu exists by now, so this cannot start another load.
        this._checkPushGift();
      }
    };
    const onFailed = ({ message }: Error) => console.error('_checkShowPushGift err:', message);
    loadFor(this, ViewModule.PUSH_GIFT_MENU, Prefab, onLoaded, onFailed);
  }
}

/** Bars that the eye button hides. */
const BARS = [
  'bg_top',
  'bg_under',
  'bg_year',
  'leftTopBar',
  'midBottomBar',
  'leftBottomBar',
  'rightBottomBar',
];
