import { Account } from '@/cache/account/Account';
import type { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { ViewEnum, ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import {
  clock,
  guard,
  keepTextsReadable,
  Label,
  type Node,
  Prefab,
  type Size,
  screen,
} from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { shortNumbers } from '@/utils/shortNumbers';
import { type HyperTextPiece, HyperTexts } from './helpers/HyperTexts';
import { KeptPanels } from './helpers/KeptPanels';
import { LoadingInfo } from './helpers/LoadingInfo';
import { Overlays, USUAL_HEIGHT } from './helpers/Overlays';
import { ScreenRequests } from './helpers/ScreenRequests';
import { isPlace, isScreenOpen, playScreenMusic } from './helpers/screenRules';
import { ResManager } from './ResManager';
import type { ParamsOf, ScreenOf } from './Screens';
import { UITouchHelper } from './UITouchHelper';

type LoadingView = ScreenOf<ViewModule.LOADING_VIEW>;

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

  /** The roots of the open screens, the newest last. */
  private _curUIAry: Node[] = [];
  private readonly _typeNodeMap = new Map<ViewEnum, Node>();
  /** Counts up with every screen that is placed or raised, on all layers together. */
  private _zIndexCount = 1;
  private _hotupdateBegin = true;
  /** Whether a new version of the client keeps a screen closed; `HotUpdate` hands it in. */
  hasHotUpdate: (viewModule: ViewModule) => boolean = () => false;

  /** When the player was told something in a toast line, by the client's clock. */
  toldAt = Number.NEGATIVE_INFINITY;

  private readonly _requests = new ScreenRequests((...request) => this._serve(...request));
  private readonly _urgentRequests = new ScreenRequests((...request) => this._serve(...request));
  private readonly _loadingScreens = new KeptPanels(() => this.loading);
  /** The loading screen of the latest request. */
  private _curloadingModule = ViewModule.LOADING_VIEW;

  private readonly _hyperTexts = new HyperTexts(
    () => this.tips,
    () => this._curUIAry.at(-1),
  );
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
    Label.shorten = shortNumbers;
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
    keepTextsReadable();
  }

  resize(): void {
    this.adapterGameSize();
  }

  /** Width of the game in the window, relative to the design. */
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

  /** Opens a screen above the others, with what its `init` takes. */
  open<V extends ViewModule>(viewModule: V, ...params: ParamsOf<V>): void {
    this.show(viewModule, ViewShowType.PUSH, ViewModule.LOADING_VIEW, ...params);
  }

  /** Opens a screen that replaces the others, or that loads behind a screen of its own. */
  show<V extends ViewModule>(
    viewModule: V,
    showType: ViewShowType | null = ViewShowType.PUSH,
    loadingModule: ViewModule | null = ViewModule.LOADING_VIEW,
    ...params: ParamsOf<V>
  ): void {
    if (!isScreenOpen(viewModule, params[0])) {
      return;
    }
    if (this._hotupdateBegin && this.hasHotUpdate(viewModule)) {
      return;
    }
    this.showByLoadingInfo(new LoadingInfo(viewModule, showType, loadingModule, params));
  }

  /** Opens a screen by a ready record, whose `loadCall` runs on the screen's first frame. */
  showByLoadingInfo(info: LoadingInfo): void {
    (info.isUrgent ? this._urgentRequests : this._requests).add(info);
  }

  /** Opens the window of a feature, if the player's level allows it. */
  showMoudle(
    type: MOUDLE_TYPE,
    showType: ViewShowType | null = ViewShowType.PUSH,
    loadingModule: ViewModule | null = ViewModule.LOADING_VIEW,
    ...params: unknown[]
  ): void {
    const { mainCityDialogConfig: menus } = StaticData.instance;
    if (!menus.checkLevel(type, Account.get().role.level)) {
      this.showHyperText(getText('lk.campass.text8', menus.getFuncLimitLevelById(type)));
      return;
    }
    this.show(ViewModule.COMMON_VIEW, showType, loadingModule, type, '', ...params);
  }

  setHotUpdateBegin(value: boolean): void {
    this._hotupdateBegin = value;
  }

  /** An open screen is raised or gets the new parameters; another is loaded. Questions are always new ones. */
  private _serve(info: LoadingInfo, end: () => void): void {
    const { viewModule, params } = info;
    console.log('show View :', viewModule);
    const open = this.getView(viewModule, params[0]);
    if (open && viewModule !== ViewModule.MESSAGE_BOX_VIEW) {
      guard(() => this._realShow(open, info));
      end();
      return;
    }
    const loadingModule = info.loadingModule ?? ViewModule.LOADING_VIEW;
    this._curloadingModule = loadingModule;
    this._loadingScreens.use(loadingModule, (loadingScreen) => {
      if (!loadingScreen) {
        console.error('the loading screen cannot be loaded', loadingModule);
        end();
      } else if (loadingModule === ViewModule.LOADING_REPORT_VIEW) {
        // The loading screen loads the report, and then opens the battle requested here.
        loadingScreen.active = true;
        end();
        guard(() => findView(loadingScreen)?.init(...params));
      } else {
        this._load(info, loadingScreen, end);
      }
    });
  }

  private _load(info: LoadingInfo, loadingScreen: Node, end: () => void): void {
    const onComplete = (error: Error | null, prefab: Prefab | null) => {
      console.log('UIManager _onComplete, asset:', prefab?.name);
      loadingScreen.active = false;
      if (prefab) {
        guard(() => this._open(info, prefab));
      } else {
        console.log(`uimanager _onComplete:${error?.message}`);
        this.showHyperText(getText('dialog.dynamic.text5'), HYPER_TEXT_TYPE.NORMAL);
      }
      end();
    };
    loadingScreen
      .getComponent<LoadingView>('LoadingView')
      ?.loadingUI(info.viewModule, Prefab, onComplete, !isWithoutLoading(info.showType));
  }

  private _open(info: LoadingInfo, prefab: Prefab): void {
    const { viewModule, params } = info;
    const node = prefab.instantiate();
    const view = findView(node);
    try {
      if (view) {
        view.viewModule = viewModule;
        view.init(...params);
        this._realShow(view, info);
      } else {
        console.log('uimanager _oncomplete--->', prefab.name);
      }
    } finally {
      if (node.isValid && !this._curUIAry.includes(node)) {
        this._dropScreen(node, viewModule);
      }
    }
  }

  /** Places a new screen, raises an open one, or hands new parameters to it. */
  private _realShow(view: View, { showType, params, loadCall }: LoadingInfo): void {
    const { node, viewModule } = view;
    console.log('_realShow====>', view.viewType, 'viewname:', node.name);
    if (viewModule === ViewModule.MESSAGE_BOX_VIEW) {
      view.viewType = ViewEnum.TIPS;
    }
    const layer = this._typeNodeMap.get(view.viewType);
    if (!layer) {
      console.log('the view has no layer');
      return;
    }
    if (isPlace(viewModule) && this._isAtOtherPlace(viewModule)) {
      this._overlays.leavePlace();
    }
    if (isReplacing(showType)) {
      this._hideAll(view);
      playScreenMusic(viewModule);
    }
    if (showType === ViewShowType.UPDATE) {
      view.updateView(...params);
      return;
    }
    this._zIndexCount++;
    node.active = true;
    if (this._curUIAry.includes(node)) {
      node.zIndex = this._zIndexCount;
      view.onRaised(...params);
      return;
    }
    console.log('_showView:', node.name);
    view.doOnceUpdate = loadCall && (() => loadCall(view));
    this._curUIAry.push(node);
    UITouchHelper.instance.noteOpened(viewModule === ViewModule.MESSAGE_BOX_VIEW);
    layer.addChild(node, this._zIndexCount);
    view.centerView();
    this._hyperTexts.leave();
    this._hyperTexts.makeWay();
  }

  private _isAtOtherPlace(next: ViewModule): boolean {
    const open = this._curUIAry.map((node) => findView(node)?.viewModule);
    return open.some((viewModule) => viewModule && viewModule !== next && isPlace(viewModule));
  }

  // Looking up and closing

  /** The oldest open screen of the module; with a parameter, the one that it means. */
  getView<V extends ViewModule>(viewModule: V, parameter?: unknown): ScreenOf<V> | null {
    for (const node of this._curUIAry) {
      const view = node.isValid ? findView(node) : null;
      if (view?.viewModule === viewModule && (!parameter || view.isMeantBy(parameter))) {
        return view as ScreenOf<V>;
      }
    }
    return null;
  }

  /** Whether a screen of the module is open, be it one that covers others while they load, or will be soon. */
  isOpenOrDue(viewModule: ViewModule): boolean {
    return (
      this.getView(viewModule) !== null ||
      this._requests.has(viewModule) ||
      this._loadingScreens.find(viewModule)?.active === true
    );
  }

  hide(viewModule: ViewModule, id?: unknown): void {
    const isWindow = viewModule === ViewModule.COMMON_VIEW;
    if (isWindow && !id) {
      console.log('which module window shall close?');
      return;
    }
    const view = this.getView(viewModule, isWindow ? id : undefined);
    if (view) {
      this.closeView(view);
    } else if (viewModule === ViewModule.LOADING_REPORT_VIEW) {
      this._loadingScreens.drop(viewModule);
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
    this._hyperTexts.leave();
    const newest = this._curUIAry.at(-1);
    if (newest?.isValid) {
      findView(newest)?.onRestart();
    }
  }

  hideAll(): void {
    this._requests.clear();
    this._overlays.forgetPlace();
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

  private _dropScreen(node: Node, viewModule: ViewModule): void {
    ResManager.instance.releaseAssetByPath(viewModule, Prefab);
    UITouchHelper.instance.noteClosed();
    node.destroy();
  }

  showLoading(show: boolean): void {
    this._loadingScreens
      .find(ViewModule.LOADING_VIEW)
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
    this.toldAt = clock.now;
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

  showChangeFightForce(oldValue: number, newValue: number, y = USUAL_HEIGHT): void {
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
    this._loadingScreens.use(this._curloadingModule, (loadingScreen) => {
      if (loadingScreen) {
        loadingScreen.getComponent<LoadingView>('LoadingView')?.loadingScene(name, callback);
      } else {
        console.error('the loading screen cannot be loaded', this._curloadingModule);
      }
    });
  }
}

function isWithoutLoading(type: ViewShowType | null): boolean {
  return type === ViewShowType.NO_LOADING_PUSH || type === ViewShowType.NO_LOADING_REPLACE;
}

function isReplacing(type: ViewShowType | null): boolean {
  return type === ViewShowType.REPLACE_ALL || type === ViewShowType.NO_LOADING_REPLACE;
}

function missingLayer(name: string): never {
  throw new Error(`The screen root has no layer "${name}"`);
}

/**
 * Screen to which a node belongs. It is found by name, since the screens' base class imports this
 * manager.
 */
function findView(node: Node): View | null {
  return node.getComponent<View>('View');
}
