import { Account } from '@/cache/Account';
import { HotUpdate } from '@/cache/HotUpdate';
import type { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { ViewEnum, ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { assets, type Node, Prefab, type Size, screen } from '@/engine';
import type { LoadingView } from '@/modules/loading/LoadingView';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { AudioMgr } from './AudioMgr';
import { type HyperTextPiece, HyperTexts } from './assistant/HyperTexts';
import { LoadingInfo } from './assistant/LoadingInfo';
import { Overlays } from './assistant/Overlays';
import { ResManager } from './ResManager';
import { UITouchHelper } from './UITouchHelper';

enum StateEnum {
  NORMAL,
  /** A request is under way; others wait. */
  BUSY,
}

/** Screens that open only once a function of the game is open to the player. */
const GATES: Partial<Record<ViewModule, SUPREMACY_FUNTION_TYPE>> = {
  [ViewModule.HIT_TANK_VIEW]: SUPREMACY_FUNTION_TYPE.PLAY_JAR,
  [ViewModule.MANSION_VIEW]: SUPREMACY_FUNTION_TYPE.RACETRACK,
  [ViewModule.STABLE_VIEW]: SUPREMACY_FUNTION_TYPE.RACETRACK,
  [ViewModule.CONFIDANT_VIEW]: SUPREMACY_FUNTION_TYPE.CONFIDANT,
  [ViewModule.CHILD_SCHOOL_VIEW]: SUPREMACY_FUNTION_TYPE.CONFIDANT,
  [ViewModule.CONFIDANT_WIFE_VIEW]: SUPREMACY_FUNTION_TYPE.CONFIDANT,
  [ViewModule.GENERAL_SKILL_UPGRADE_VIEW]: SUPREMACY_FUNTION_TYPE.SKILL_UPREADE,
  [ViewModule.ROLE_ATTR_POINT_VIEW]: SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL,
};

/** The same for the tabs of the module window. */
const TAB_GATES: Partial<Record<MOUDLE_TYPE, SUPREMACY_FUNTION_TYPE>> = {
  [MOUDLE_TYPE.MODULE_TOWER]: SUPREMACY_FUNTION_TYPE.TOWER,
  [MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT]: SUPREMACY_FUNTION_TYPE.HARD_INSTANCE,
  [MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY]: SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL,
};

/** The music of the screens that replace all others. */
const MUSIC: Partial<Record<ViewModule, string>> = {
  [ViewModule.MAIN_CITY_VIEW]: 'zhucheng',
  [ViewModule.CAMPAIGN_VIEW]: 'fuben',
  [ViewModule.TOWER_FIGHT_VIEW]: 'shilianta',
  [ViewModule.BATTLE_VIEW]: 'zhandou',
  [ViewModule.BATTLE_GROUP_VIEW]: 'zhandou',
};

const LAYERS: readonly [ViewEnum, string][] = [
  [ViewEnum.UI, 'ui'],
  [ViewEnum.POP, 'pop'],
  [ViewEnum.CHAT, 'chat'],
  [ViewEnum.TIPS, 'tips'],
  [ViewEnum.LOADING, 'loading'],
  [ViewEnum.FCM, 'fcm'],
];

/**
 * Opens, raises, updates and closes every screen. It loads one at a time behind a loading screen and serves
 * further requests in their order. Toasts and overlays lie above the screens and are no part of them.
 */
export class UIManager {
  private static _instance: UIManager | null = null;

  static get instance(): UIManager {
    UIManager._instance ??= new UIManager();
    return UIManager._instance;
  }

  private _state = StateEnum.NORMAL;
  /** The roots of the open screens, the newest last. */
  private _curUIAry: Node[] = [];
  private readonly _typeNodeMap = new Map<ViewEnum, Node>();
  private readonly _loadingUIMap = new Map<ViewModule, Node>();
  private readonly _loadingInfoAry: LoadingInfo[] = [];
  private _zIndexCount = 1;
  private _hotupdateBegin = true;

  // The request in progress.
  private _curViewModule: ViewModule | null = null;
  private _curShowType = ViewShowType.PUSH;
  private _originShowType = ViewShowType.PUSH;
  private _curloadingModule = ViewModule.LOADING_VIEW;
  private _curParams: unknown[] = [];
  private _curLoadInfo: LoadingInfo | null = null;
  private _isLoadingShown = true;

  private readonly _hyperTexts = new HyperTexts(() => this.tips);
  private readonly _overlays = new Overlays(this);

  private constructor() {
    screen.onResize(() => this.resize());
  }

  init(root: Node): this {
    for (const [layer, name] of LAYERS) {
      this._typeNodeMap.set(layer, root.find(name) ?? missingLayer(name));
    }
    this._overlays.init(root);
    UITouchHelper.instance.init();
    return this;
  }

  // Layers and screen fit

  get ui(): Node {
    return this.getTypeNode(ViewEnum.UI);
  }

  get pop(): Node {
    return this.getTypeNode(ViewEnum.POP);
  }

  get tips(): Node {
    return this.getTypeNode(ViewEnum.TIPS);
  }

  get loading(): Node {
    return this.getTypeNode(ViewEnum.LOADING);
  }

  getTypeNode(layer: ViewEnum): Node {
    return this._typeNodeMap.get(layer) ?? missingLayer(ViewEnum[layer]);
  }

  /** Keeps the height of the design in wide windows, and its width in tall ones. */
  adapterGameSize(): void {
    const { DESIGN_WIDTH, DESIGN_HEIGHT } = CommonConfig;
    const { width, height } = screen.frameSize;
    const isWide = width / height >= DESIGN_WIDTH / DESIGN_HEIGHT;
    screen.fit(DESIGN_WIDTH, DESIGN_HEIGHT, isWide ? 'fixed-height' : 'fixed-width');
  }

  resize(): void {
    this.adapterGameSize();
  }

  /** How many times as wide as the design the window shows the game. */
  get ratioX(): number {
    return screen.visibleSize.width / CommonConfig.DESIGN_WIDTH;
  }

  get ratioY(): number {
    return screen.visibleSize.height / CommonConfig.DESIGN_HEIGHT;
  }

  get realWidth(): number {
    return screen.visibleSize.width;
  }

  get realHeight(): number {
    return screen.visibleSize.height;
  }

  /** The scale at which a background covers the window. */
  getMaxScaleByNode({ width, height }: Size): number {
    return Math.max(this.realWidth / width, this.realHeight / height);
  }

  getScaleWidthByNode({ width }: Size): number {
    return this.realWidth / width;
  }

  // Opening

  show(
    viewModule: ViewModule,
    showType: ViewShowType | null = ViewShowType.PUSH,
    loadingModule: ViewModule | null = ViewModule.LOADING_VIEW,
    ...params: unknown[]
  ): void {
    if (!this._checkOpen(viewModule, params[0])) {
      return;
    }
    if (!assets.hasPrefab(viewModule)) {
      this.showHyperText(getText('feature.to.come'));
      return;
    }
    if (this._hotupdateBegin && this._hasHotUpdate(viewModule)) {
      return;
    }
    this._request(new LoadingInfo(viewModule, showType, loadingModule, params), null);
  }

  /** The same for a ready record, whose `loadCall` runs on the screen's first frame. */
  showByLoadingInfo(info: LoadingInfo): void {
    this._request(info, info);
  }

  /** Opens the window of a feature, if the player's level allows it. */
  showMoudle(
    type: MOUDLE_TYPE,
    showType: ViewShowType | null = ViewShowType.PUSH,
    loadingModule: ViewModule | null = ViewModule.LOADING_VIEW,
    ...params: unknown[]
  ): void {
    if (!StaticData.instance.mainCityDialogConfig.checkLevel(type, Account.get().role.level)) {
      this.showHyperText(getText('lk.campass.text8'));
      return;
    }
    this.show(ViewModule.COMMON_VIEW, showType, loadingModule, type, '', ...params);
  }

  private _request(info: LoadingInfo, record: LoadingInfo | null): void {
    if (this._state === StateEnum.BUSY) {
      this._queue(info);
      return;
    }
    const { viewModule } = info;
    console.log('show View :', viewModule);
    this._state = StateEnum.BUSY;
    this._originShowType = info.showType ?? ViewShowType.PUSH;
    this._isLoadingShown = !isWithoutLoading(this._originShowType);
    info.showType =
      this._originShowType === ViewShowType.UPDATE ? ViewShowType.UPDATE : ViewShowType.PUSH;
    info.loadingModule ??= ViewModule.LOADING_VIEW;
    this._curParams = info.params;

    const open = this.getView(viewModule, info.params[0]);
    if (open && viewModule !== ViewModule.MESSAGE_BOX_VIEW) {
      this._realShow(open, info.showType, false);
      return;
    }
    this._curViewModule = viewModule;
    this._curShowType = info.showType;
    this._curloadingModule = info.loadingModule;
    this._curLoadInfo = record;
    this._load();
  }

  private _queue(info: LoadingInfo): void {
    if (info.viewModule === this._curViewModule) {
      console.log('same View :', info.viewModule);
      return;
    }
    const isWaiting = this._loadingInfoAry.some((other) => other.viewModule === info.viewModule);
    if (!isWaiting) {
      this._loadingInfoAry.push(info);
    }
  }

  /** Loads the requested screen behind its loading screen, which is itself loaded on first use. */
  private _load(): void {
    const loadingNode = this._loadingUIMap.get(this._curloadingModule);
    if (!loadingNode) {
      this._loadLoadingScreen();
      return;
    }
    loadingNode.active = true;
    if (this._curloadingModule === ViewModule.LOADING_REPORT_VIEW) {
      // The report is loaded by that screen itself, which opens the battle when it is ready.
      this._state = StateEnum.NORMAL;
      findView(loadingNode)?.init(...this._curParams);
      this._loadNext();
      return;
    }
    loadingNode
      .getComponent<LoadingView>('LoadingView')
      ?.loadingUI(String(this._curViewModule), Prefab, this._onComplete, this._isLoadingShown);
  }

  private _loadLoadingScreen(): void {
    const loadingModule = this._curloadingModule;
    ResManager.instance.loadAsset(loadingModule, Prefab, null, (error, prefab) => {
      if (error || !prefab) {
        console.error('loading 加载出错', error);
        this._finish();
        return;
      }
      this._setLoadingInfo(loadingModule, prefab);
      this._onLoadingComplete();
    });
  }

  private _setLoadingInfo(loadingModule: ViewModule, prefab: Prefab): void {
    const node = prefab.instantiate();
    this._loadingUIMap.set(loadingModule, node);
    const view = findView(node);
    if (view) {
      view.viewModule = loadingModule;
    }
    this.loading.addChild(node);
    view?.centerView();
  }

  private _onLoadingComplete(): void {
    this._state = StateEnum.BUSY;
    this._load();
  }

  private readonly _onComplete = (error: Error | null, prefab: Prefab | null): void => {
    console.log('UIManager _onComplete, asset:', prefab?.name);
    const viewModule = this._curViewModule;
    const loadingNode = this._loadingUIMap.get(this._curloadingModule);
    if (loadingNode) {
      loadingNode.active = false;
    }
    if (error || !prefab || !viewModule) {
      console.log(`uimanager _onComplete:${error?.message}`);
      this.showHyperText(getText('dialog.dynamic.text5'), HYPER_TEXT_TYPE.NORMAL);
      this._finish();
      return;
    }
    const node = prefab.instantiate();
    const view = findView(node);
    if (!view) {
      console.log('uimanager _oncomplete--->', prefab.name);
      this._dropScreen(node, viewModule);
      this._finish();
      return;
    }
    view.viewModule = viewModule;
    view.init(...this._curParams);
    this._realShow(view, this._curShowType, true);
  };

  /** Places a new screen, raises an open one, or hands new parameters to it. */
  private _realShow(view: View, showType: ViewShowType, isNew: boolean): void {
    console.log('_realShow====>', view.viewType, 'viewname:', view.node.name);
    const { viewModule } = view;
    if (viewModule === ViewModule.MESSAGE_BOX_VIEW) {
      view.viewType = ViewEnum.TIPS;
    }
    const layer = this._typeNodeMap.get(view.viewType);
    if (!layer) {
      console.log('视图没有定义类型');
      this._dropScreen(view.node, viewModule);
      this._finish();
      return;
    }
    if (isReplacing(this._originShowType)) {
      this._hideAll(view);
      this._playBgmByType(viewModule);
    }
    if (showType === ViewShowType.UPDATE) {
      view.updateView(...this._curParams);
      if (isNew) {
        this._dropScreen(view.node, viewModule);
      }
    } else {
      this._zIndexCount++;
      if (isNew) {
        this._showView(view, layer);
      } else {
        view.node.zIndex = this._zIndexCount;
        view.node.active = true;
      }
    }
    this._finish();
  }

  private _showView(view: View, layer: Node): void {
    const { node } = view;
    console.log('_showView:', node.name);
    const loadCall = this._curLoadInfo?.loadCall;
    if (loadCall) {
      view.doOnceUpdate = () => loadCall(view);
    }
    node.active = true;
    this._curUIAry.push(node);
    layer.addChild(node, this._zIndexCount);
    view.centerView();
  }

  /** Ends the request in progress and serves the oldest one that waits. */
  private _finish(): void {
    this._state = StateEnum.NORMAL;
    this._curViewModule = null;
    this._loadNext();
  }

  private _loadNext(): void {
    const next = this._state === StateEnum.NORMAL ? this._loadingInfoAry.shift() : undefined;
    if (next) {
      this.showByLoadingInfo(next);
    }
  }

  private _checkOpen(viewModule: ViewModule, parameter: unknown): boolean {
    const gate =
      viewModule === ViewModule.COMMON_VIEW
        ? TAB_GATES[Number(parameter) as MOUDLE_TYPE]
        : GATES[viewModule];
    return gate === undefined || Account.get().role.supremacy.isFunctionOpen(gate);
  }

  /** While a new version is being fetched only its own screen opens. */
  private _hasHotUpdate(viewModule: ViewModule): boolean {
    return (
      HotUpdate.hasInit &&
      HotUpdate.instance.hasNewVersion &&
      viewModule !== ViewModule.HOT_UPDATE_VIEW
    );
  }

  setHotUpdateBegin(value: boolean): void {
    this._hotupdateBegin = value;
  }

  private _playBgmByType(viewModule: ViewModule): void {
    const music = MUSIC[viewModule];
    if (music) {
      AudioMgr.instance.playBgm(music);
    }
  }

  // Looking up and closing

  /** The oldest open screen of the module; with a parameter, the one that it means. */
  getView<T extends View = View>(viewModule: ViewModule, parameter?: unknown): T | null {
    for (const node of this._curUIAry) {
      const view = node.isValid ? findView(node) : null;
      if (view?.viewModule === viewModule && (!parameter || view.isMeantBy(parameter))) {
        return view as T;
      }
    }
    return null;
  }

  hide(viewModule: ViewModule, id?: unknown): void {
    const isWindow = viewModule === ViewModule.COMMON_VIEW;
    if (isWindow && !id) {
      console.log('commonview 需要参数');
      return;
    }
    const view = this.getView(viewModule, isWindow ? id : undefined);
    if (view) {
      this.closeView(view);
    } else {
      this._hideReportLoading(viewModule);
    }
  }

  /** Closes this very screen, also when others of its module are open. */
  closeView(view: View): void {
    const index = this._curUIAry.indexOf(view.node);
    if (index < 0) {
      return;
    }
    this._curUIAry.splice(index, 1);
    this._dropScreen(view.node, view.viewModule);
    const newest = this._curUIAry.at(-1);
    if (newest?.isValid) {
      findView(newest)?.onRestart();
    }
  }

  hideAll(): void {
    this._loadingInfoAry.length = 0;
    this._hideAll(null);
  }

  private _hideAll(kept: View | null): void {
    console.log('_hideAll view:', kept?.node.name ?? '');
    const open = this._curUIAry;
    const staying = open.filter((node) => kept && findView(node)?.viewModule === kept.viewModule);
    this._curUIAry = staying;
    for (const node of open) {
      const view = findView(node);
      if (view && !staying.includes(node)) {
        this._dropScreen(node, view.viewModule);
      }
    }
  }

  private _hideReportLoading(viewModule: ViewModule): void {
    const node = this._loadingUIMap.get(viewModule);
    if (node && viewModule === ViewModule.LOADING_REPORT_VIEW) {
      this._loadingUIMap.delete(viewModule);
      node.destroy();
    }
  }

  private _dropScreen(node: Node, viewModule: ViewModule): void {
    ResManager.instance.releaseAssetByPath(viewModule, Prefab);
    node.destroy();
  }

  showLoading(show: boolean): void {
    this._loadingUIMap
      .get(ViewModule.LOADING_VIEW)
      ?.getComponent<LoadingView>('LoadingView')
      ?.showLoading(show);
  }

  /** The main city rests while a full window covers it. */
  checkDoMainCityShow(show: boolean): void {
    const modules = [
      ViewModule.MAIN_CITY_VIEW,
      ViewModule.RIGHT_TOP_BAR_VIEW,
      ViewModule.MENU_VIEW,
    ];
    for (const viewModule of modules) {
      const view = this.getView(viewModule);
      if (view) {
        view.node.active = show;
      }
    }
  }

  // Toasts and marquee

  /** Shows a line that fades by itself; several stack upwards. */
  showHyperText(
    strs: string | readonly HyperTextPiece[],
    type = HYPER_TEXT_TYPE.NORMAL,
    gap_sign = '，',
  ): void {
    this._hyperTexts.show(strs, type, gap_sign);
  }

  /** Lets one message, or several in turn, run along the top of the screen. */
  ShowLanternTxt(str: string | readonly string[]): void {
    this._overlays.showLanternText(str);
  }

  // Overlays

  showLoadingRing(): void {
    this._overlays.showLoadingRing();
  }

  hideLoadingRing(): void {
    this._overlays.hideLoadingRing();
  }

  share(id: number, button: Node, type: number): void {
    this._overlays.share(id, button, type);
  }

  showChangeFightForce(oldValue: number, newValue: number, y = -150): void {
    this._overlays.showChangeFightForce(oldValue, newValue, y);
  }

  showReconnectView(show = true): void {
    this._overlays.showReconnectView(show);
  }

  showScreenAnim(path: string, callback: () => void, speed = 1): void {
    this._overlays.showScreenAnim(path, callback, speed);
  }

  startUpdate(): void {
    this._overlays.startUpdate();
  }

  /** Changes the scene behind the loading screen. */
  runScene(name: string, callback: () => void): void {
    const loadingNode = this._loadingUIMap.get(this._curloadingModule);
    if (loadingNode) {
      loadingNode.getComponent<LoadingView>('LoadingView')?.loadingScene(name, callback, true);
      return;
    }
    const loadingModule = this._curloadingModule;
    ResManager.instance.loadAsset(loadingModule, Prefab, null, (error, prefab) => {
      if (error || !prefab) {
        console.error('loading 加载出错', error);
        return;
      }
      this._setLoadingInfo(loadingModule, prefab);
      this.runScene(name, callback);
    });
  }
}

function isWithoutLoading(type: ViewShowType): boolean {
  return type === ViewShowType.NO_LOADING_PUSH || type === ViewShowType.NO_LOADING_REPLACE;
}

function isReplacing(type: ViewShowType): boolean {
  return type === ViewShowType.REPLACE_ALL || type === ViewShowType.NO_LOADING_REPLACE;
}

function missingLayer(name: string): never {
  throw new Error(`The screen root has no layer "${name}"`);
}

/** By name: the screens' base class needs the manager, so the manager must not need it while modules load. */
function findView(node: Node): View | null {
  return node.getComponent<View>('View');
}
