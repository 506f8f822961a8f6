import { Account } from '@/cache/account/Account';
import { isAnnouncing } from '@/core/common/announce';
import {
  GUIDE_BTN_KEY,
  GUIDE_CONDITION_TYPE,
  GUIDE_STATE,
  GUIDE_TYPE,
  WEAK_GUIDE_KEY,
} from '@/core/enum/GuideEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { type Box, type Component, type Node, Prefab } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GuideRow, GuideViewRow } from '@/static_data/NewGuideJson';
import { StaticData } from '@/static_data/StaticData';
import { GuideProgress } from './helpers/GuideProgress';
import { isCovered } from './helpers/isCovered';
import { LoadingInfo } from './helpers/LoadingInfo';
import { LOAD_PATIENCE } from './helpers/loadPatience';
import { ResManager } from './ResManager';
import type { Overlaid } from './Screens';
import { UIManager } from './UIManager';
import { UIPoolMgr } from './UIPoolMgr';
import { UpdateManager } from './UpdateManager';

/** Hints are given once the forced steps have come so far. */
const WEAK_GUIDE_START_KEY = '9-10';
/** Frames after which a step is tried again whose screen or button is missing. */
const RETRY_FRAMES = 10;
const TOP = 10_000;

const COUNTRY_ENTRIES: Partial<Record<COUNTRY_TYPE, ViewModule>> = {
  [COUNTRY_TYPE.SHU]: ViewModule.NEW_GUIDE_ENTER_SHU,
  [COUNTRY_TYPE.WU]: ViewModule.NEW_GUIDE_ENTER_WU,
  [COUNTRY_TYPE.WEI]: ViewModule.NEW_GUIDE_ENTER_WEI,
};

type TalkItem = Overlaid[ViewModule.NEW_GUIDE_TALK_ITEM];
type TouchItem = Overlaid[ViewModule.NEW_GUIDE_TOUCH_ITEM];
type WeakItem = Overlaid[ViewModule.NEW_GUIDE_WEAK_ITEM];

/** Screen for a step, and whether it is open. */
type Found = { screen: Component | null; isOpen: boolean };

/**
 * Leads a new player through the game: forced steps one after another, each a word or a light on one button,
 * and later hints on single buttons. The screens tell it when the player has done what a step asks.
 */
export class NewGuideMgr {
  private static _instance: NewGuideMgr | null = null;

  static get instance(): NewGuideMgr {
    NewGuideMgr._instance ??= new NewGuideMgr();
    return NewGuideMgr._instance;
  }

  private _parentNode: Node | null = null;
  private _talkGuide: TalkItem | null = null;
  private _touchGuide: TouchItem | null = null;
  private _maskNode: Node | null = null;

  private _progress = new GuideProgress();
  private _hasReceiveKey = false;
  private _isCanStart = false;
  private _isGuideStart = false;
  /** The step on display, or tried last. */
  private _curGuideKey = '';
  /** A step that stands in for the next one and could not be shown yet. */
  private _pendingKey = '';
  private _isCurMaskShow = false;
  private _maskTimer?: ReturnType<typeof setTimeout>;
  /** Counts the attempts, so that only the newest goes on. */
  private _tries = 0;
  /** Told once, however often the step is tried. */
  private _missedPath = '';

  init(layer: Node): void {
    this._parentNode = layer;
    Connection.get().on(
      Protocol.S_2_C_H5_TUTOR_INFO,
      (answer) => this._s2cH5GuideKey(answer),
      'NewGuideMgr_s2cH5GuideKey',
    );
  }

  /** Whether forced steps are under way. */
  get isGuideStart(): boolean {
    return this._isGuideStart;
  }

  /** What the guide lights on the screen, if it does. */
  get light(): Box | null {
    return this._touchGuide?.node.active ? this._touchGuide.light : null;
  }

  get curFinishKey(): string {
    return this._progress.finished;
  }
  set curFinishKey(key: string) {
    this._progress.finished = key;
  }

  /** Forgets the player before another one logs in. */
  resetGuide(): void {
    this.hideGuide();
    this._progress = new GuideProgress();
    this._hasReceiveKey = false;
    this._isCanStart = false;
    this._isGuideStart = false;
    this._curGuideKey = '';
    this._pendingKey = '';
  }

  /** The main city is there, and has welcomed the player. */
  canDoForceGuide(): void {
    this._isCanStart = true;
    if (!this._isGuideStart) {
      this._checkStartForceGuide();
    } else if (this._isOnlyWaiting) {
      this.doNextGuide();
    } else if (this._curGuideKey === this.curFinishKey) {
      // He has come home before the step that asks for it was shown.
      this.doNextGuide(true);
    }
  }

  /** The step on display shows nothing: it lasts until the player is in his city. */
  private get _isOnlyWaiting(): boolean {
    const row = StaticData.instance.newGuide.getItemById(this._curGuideKey);
    return row?.showType === GUIDE_TYPE.TALK_SKIP && this._curGuideKey !== this.curFinishKey;
  }

  // Forced steps

  /** The player has done what the step on display asks: the next one follows. */
  doNextGuide(need_open = false): void {
    if (!this._isGuideStart) {
      return;
    }
    this._tries++;
    this._finishStep();
    this.hideGuide();
    const key = this._getNextKey();
    if (this._pendingKey) {
      this._tryPending(need_open);
    } else if (key) {
      this._doStep(key, need_open);
    } else {
      this._isGuideStart = false;
    }
  }

  /** Shows steps that wait for a feature to reach this level. */
  doTimesNextGuide(level: number): void {
    if (this._isGuideStart && this._checkLvUpFinish(level)) {
      this.doNextGuide();
    }
  }

  /** Shows the steps of a special occasion, unless they have been shown. */
  doNextSpeOpenGuide(key: string, need_open: boolean): void {
    if (this._progress.isSpecialFinished(key) || !StaticData.instance.newGuide.getItemById(key)) {
      return;
    }
    this._finishStep();
    this.hideGuide();
    const next = this._getNextKey();
    if (next) {
      this._doStep(next, need_open);
    }
  }

  private _s2cH5GuideKey({ key }: Answers['S_2_C_H5_TUTOR_INFO']): void {
    this._progress.read(key);
    this._hasReceiveKey = true;
    this._checkStartForceGuide();
  }

  private _checkStartForceGuide(): void {
    if (this._hasReceiveKey && this._isCanStart && !this._isGuideStart) {
      this._isGuideStart = true;
      this._curGuideKey = this.curFinishKey;
      this.doNextGuide(true);
    }
  }

  private _finishStep(): void {
    if (this._curGuideKey === this.curFinishKey) {
      return;
    }
    this.curFinishKey = this._curGuideKey;
    this._sendGuideFinishMsg();
    if (this.curFinishKey === WEAK_GUIDE_START_KEY) {
      this.checkDoWeakGuide(WEAK_GUIDE_KEY.KEY_1);
    }
  }

  private _getNextKey(): string | undefined {
    const { allForceKeys } = StaticData.instance.newGuide;
    return allForceKeys[allForceKeys.indexOf(this._curGuideKey) + 1];
  }

  private _doStep(key: string, need_open: boolean): void {
    switch (this._doForceGuideByKey(key, need_open)) {
      case GUIDE_STATE.SUC:
        this._curGuideKey = key;
        break;
      case GUIDE_STATE.RELY_SUC:
        this._tryPending(need_open);
        break;
      case GUIDE_STATE.FINISH:
        this._curGuideKey = StaticData.instance.newGuide.allForceKeys.at(-1) ?? '';
        break;
      default:
        console.warn('The guide cannot show its step yet:', key);
        this._retryLater();
    }
  }

  /** Shows the replacement of a step; the original counts as finished only after that. */
  private _tryPending(need_open: boolean): void {
    const key = this._pendingKey;
    const row = StaticData.instance.newGuide.getItemById(key);
    if (row && this._showStep(row, need_open)) {
      this._pendingKey = '';
      this._curGuideKey = key;
    } else {
      this._retryLater();
    }
  }

  /** Keeps a step until its screen is open; it counts as finished only after that. */
  private _retryLater(): void {
    const round = ++this._tries;
    UpdateManager.instance.registerFrameUpdate(RETRY_FRAMES, () => {
      if (round !== this._tries || !this._isGuideStart) {
        return;
      }
      const key = this._getNextKey();
      const row = StaticData.instance.newGuide.getItemById(this._pendingKey || key || '');
      if (row && isClosedAlready(row)) {
        this._pendingKey = '';
        this._curGuideKey = row.ident;
        this.doNextGuide();
        return;
      }
      if (!row || !this._showStep(row, false)) {
        this._retryLater();
        return;
      }
      this._pendingKey = '';
      this._curGuideKey = row.ident;
    });
  }

  private _doForceGuideByKey(key: string, need_open: boolean): GUIDE_STATE {
    const row = StaticData.instance.newGuide.getItemById(key);
    if (!row) {
      return GUIDE_STATE.FAILD;
    }
    if (need_open && row.relyId === 'end') {
      return GUIDE_STATE.FINISH;
    }
    if (need_open && row.relyId) {
      this._pendingKey = row.relyId;
      return GUIDE_STATE.RELY_SUC;
    }
    return this._showStep(row, need_open) ? GUIDE_STATE.SUC : GUIDE_STATE.FAILD;
  }

  private _showStep(row: GuideRow, need_open: boolean): boolean {
    const { screen, isOpen } = this._findScreen(row.views, need_open);
    return (
      isOpen &&
      !this._isBusyElsewhere(row, screen) &&
      this._present(row, screen, (target, isOblong) => {
        if (isOblong) {
          this.showOblongGuide(target);
        } else {
          this.showCircleGuide(target);
        }
        if (conditionOf(row)[0] === GUIDE_CONDITION_TYPE.TAP) {
          target.once('touch-end', () => this._onTap(row.ident));
          this._awaitExit(row);
        }
      })
    );
  }

  /** Whether hints are hidden, because of a fight, a prize, or another screen on top. */
  private _isBusyElsewhere({ btn }: GuideRow, screen: Component | null): boolean {
    return (
      Account.get().role.battle.isAwaited ||
      isAnnouncing() ||
      (screen !== null && isCovered(screen.node, btn ? screen.node.find(btn) : null))
    );
  }

  /** A tap a little beside the lit way out closes a screen as well. */
  private _awaitExit(row: GuideRow): void {
    UpdateManager.instance.registerFrameUpdate(RETRY_FRAMES, () => {
      if (isClosedAlready(row)) {
        this._onTap(row.ident);
      } else if (row.ident === this._curGuideKey) {
        this._awaitExit(row);
      }
    });
  }

  private _onTap(key: string): void {
    if (key === this._curGuideKey) {
      this.doNextGuide();
    }
  }

  /** Shows a step's words, or highlights its button; false if that is not possible yet. */
  private _present(
    row: GuideRow,
    screen: Component | null,
    light: (target: Node, isOblong: boolean) => void,
  ): boolean {
    const target = this._getTarget(row, screen);
    if (target === undefined) {
      return false;
    }
    switch (row.showType) {
      case GUIDE_TYPE.TALK_ENTER:
        if (row.desc) {
          this.showTalkGuide(row.desc);
        }
        return Boolean(row.desc);
      case GUIDE_TYPE.TOUCH_CIRCLE_DESC:
      case GUIDE_TYPE.TOUCH_OBLONG_DESC:
        if (!target?.activeInScene) {
          return false;
        }
        light(target, row.showType === GUIDE_TYPE.TOUCH_OBLONG_DESC);
        return true;
      default:
        return true;
    }
  }

  private _checkLvUpFinish(level: number): boolean {
    const row = StaticData.instance.newGuide.getItemById(this._curGuideKey);
    const [type, wanted] = row ? conditionOf(row) : [];
    return type === GUIDE_CONDITION_TYPE.LV_GUIDE && level >= wanted;
  }

  private _sendGuideFinishMsg(): void {
    Connection.get().send(Protocol.C_2_S_H5_TUTOR_INFO, { key: this._progress.write() });
  }

  // Screens and targets

  /** The last of a step's screens; the guide opens those that are missing, if it may. */
  private _findScreen(views: readonly GuideViewRow[], need_open: boolean): Found {
    let screen: Component | null = null;
    for (const [index, view] of views.entries()) {
      screen = findOpenScreen(view);
      if (screen) {
        continue;
      }
      if (!need_open) {
        return { screen: null, isOpen: false };
      }
      if (viewIdOf(view) === ViewModule.CAMPAIGN_VIEW) {
        Account.get().role.campaign.enterCurCampagin();
        continue;
      }
      openScreen(view);
      if (index === views.length - 1) {
        return { screen: null, isOpen: false };
      }
    }
    return { screen, isOpen: true };
  }

  /** The node that a step is about; null when it is about none, undefined while its condition is not met. */
  private _getTarget(row: GuideRow, screen: Component | null): Node | null | undefined {
    const target = row.btn && screen ? this._getGuideNode(screen.node, row.btn) : null;
    const [type, instance, npc] = conditionOf(row);
    if (type !== GUIDE_CONDITION_TYPE.CAMPAIGN) {
      return target;
    }
    const isThere = Account.get().role.currentInstanceId === instance;
    return (isThere && target?.find(String(npc))) || undefined;
  }

  private _getGuideNode(root: Node, path: string): Node | null {
    const node = root.find(path);
    if (!node && path !== this._missedPath) {
      this._missedPath = path;
      console.warn(`The guide finds no "${path}" on "${root.name}"`);
    }
    return node;
  }

  // Hints

  /** Offers a hint on its button, once. */
  checkDoWeakGuide(key: string): void {
    const row = this._openHint(key);
    if (!row) {
      return;
    }
    const screens = row.views.map((view) => findOpenScreen(view, true));
    if (!screens.includes(null)) {
      this._present(row, screens.at(-1) ?? null, (target, isOblong) => {
        this._hangHint(target, key, isOblong);
      });
    }
  }

  /** Offers the first of several hints that the player has not followed yet. */
  checkDoNextWeakGuide(keys: readonly string[]): void {
    const key = keys.find((one) => !this._progress.hints.has(one));
    if (key) {
      this.checkDoWeakGuide(key);
    }
  }

  /** The player has followed a hint. */
  checkFinishWeakGuide(key: string): void {
    if (this._openHint(key)) {
      this._progress.hints.add(key);
      this._sendGuideFinishMsg();
    }
  }

  private _openHint(key: string): GuideRow | null {
    if (!this._progress.hasReached(WEAK_GUIDE_START_KEY) || this._progress.hints.has(key)) {
      return null;
    }
    const row = StaticData.instance.newGuide.getItemById(key);
    if (!row) {
      console.warn('There is no guide', key);
    }
    return row;
  }

  private async _hangHint(target: Node, key: string, isOblong: boolean): Promise<void> {
    const hasHint = () => !target.isValid || target.find(GUIDE_BTN_KEY.WEAK_ITEM) !== null;
    if (hasHint()) {
      return;
    }
    const node = await UIPoolMgr.instance.createWeakGuideItem();
    if (!node || hasHint()) {
      node?.destroy();
      return;
    }
    node.name = GUIDE_BTN_KEY.WEAK_ITEM;
    target.addChild(node, TOP);
    const item = node.getComponent<WeakItem>('NewGuideWeakItem');
    const finish = (done: string) => this.checkFinishWeakGuide(done);
    if (isOblong) {
      item?.showOblongGuide(target, key, finish);
    } else {
      item?.showCircleGuide(target, key, finish);
    }
  }

  // Display

  showTalkGuide(text: string): void {
    const show = () => this._talkGuide?.showTalk(text, () => this.doNextGuide());
    if (this._talkGuide) {
      show();
      return;
    }
    this._makeItem(ViewModule.NEW_GUIDE_TALK_ITEM, (node) => {
      this._talkGuide ??= node().getComponent<TalkItem>('NewGuideTalkItem');
      show();
    });
  }

  showCircleGuide(target: Node): void {
    this._withTouchGuide((item) => item.showCircleGuide(target));
  }

  showOblongGuide(target: Node): void {
    this._withTouchGuide((item) => item.showOblongGuide(target));
  }

  /** Takes away what is on display; a mask may keep the player from tapping until the next step, but not for good. */
  hideGuide(is_show_mask = false): void {
    if (!this._isGuideStart) {
      return;
    }
    this._showMask(is_show_mask);
    for (const item of [this._talkGuide, this._touchGuide]) {
      if (item) {
        item.node.active = false;
      }
    }
  }

  private _showMask(isShown: boolean): void {
    this._isCurMaskShow = isShown;
    clearTimeout(this._maskTimer);
    if (isShown) {
      this._maskTimer = setTimeout(() => this._showMask(false), LOAD_PATIENCE);
    }
    if (this._maskNode) {
      this._maskNode.active = isShown;
    } else if (isShown) {
      this._makeItem(ViewModule.NEW_GUIDE_MASK_ITEM, (node) => {
        this._maskNode ??= node();
        this._maskNode.setSize(UIManager.instance.realWidth, UIManager.instance.realHeight);
        this._maskNode.active = this._isCurMaskShow;
      });
    }
  }

  /** Welcomes a new player to his country. */
  showNewEnter(): void {
    const entry = COUNTRY_ENTRIES[Account.get().role.countryId as COUNTRY_TYPE];
    if (entry) {
      UIManager.instance.open(entry);
    }
  }

  private _withTouchGuide(show: (item: TouchItem) => void): void {
    if (this._touchGuide) {
      show(this._touchGuide);
      return;
    }
    this._makeItem(ViewModule.NEW_GUIDE_TOUCH_ITEM, (node) => {
      this._touchGuide ??= node().getComponent<TouchItem>('NewGuideTouchItem');
      if (this._touchGuide) {
        show(this._touchGuide);
      }
    });
  }

  /** Hands over a way to make the item on the guide's layer, since another load may have been faster. */
  private _makeItem(view: ViewModule, onLoaded: (make: () => Node) => void): void {
    ResManager.instance.loadAsset(view, Prefab, null, (error, prefab) => {
      const layer = this._parentNode;
      if (error || !layer) {
        return;
      }
      onLoaded(() => {
        const node = prefab.instantiate();
        layer.addChild(node);
        return node;
      });
    });
  }
}

/** Whether a step asks for the way out of a screen that the player has left by himself. */
function isClosedAlready({ btn = '', views }: GuideRow): boolean {
  return btn.endsWith('close_btn') && !views.some((view) => findOpenScreen(view));
}

/** A `GUIDE_CONDITION_TYPE` and its numbers. */
function conditionOf({ condition = '' }: GuideRow): number[] {
  return condition.split('-').map(Number);
}

function viewIdOf({ view }: GuideViewRow): ViewModule {
  return ViewModule[view as keyof typeof ViewModule];
}

/** Menu ids in a text such as "2-7:1", and whether it means a tab of the window. */
function parseParams({ params }: GuideViewRow): { values: string[]; isTab: boolean } {
  const [values, kind] = params.split(':');
  return { values: values ? values.split('-') : [], isTab: kind === '1' };
}

function findOpenScreen(row: GuideViewRow, anyWindow = false): Component | null {
  const id = viewIdOf(row);
  if (id !== ViewModule.COMMON_VIEW) {
    return UIManager.instance.getView(id);
  }
  const { values, isTab } = parseParams(row);
  const window = UIManager.instance.getView(id, anyWindow && !isTab ? undefined : values[0]);
  const tab = isTab ? window?.node.find(`container/${values[0]}`) : null;
  return tab?.components[0] ?? window;
}

function openScreen(row: GuideViewRow): void {
  const { values } = parseParams(row);
  UIManager.instance.showByLoadingInfo(
    new LoadingInfo(viewIdOf(row), row.showType, undefined, values),
  );
}
