/*
 * Runs the stable screen around one selected horse, kept in _horseData, on which the selection,
 * the controls and the answers all work. A tap reaches onControl, which sends a request or opens a
 * panel; news come back as events whose handlers redraw what has changed. Every selection passes
 * through _onSelHorse, which stores the choice, brings the horse into the stall and hands over to
 * _resetCurHorse. Panels are made at their first use and kept, so later calls only show them again
 * or fill them anew.
 */
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask, warnIfRefused } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { shine } from '@/core/common/shine';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE, STORAGE_KEY } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  Animator,
  addCopy,
  cloneNode,
  ease,
  instantiate,
  Label,
  Node,
  type PointerInput,
  prefabRef,
  ref,
  stopTweens,
  tween,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { HorseData } from '@/static_data/HorseData';
import { playAsyncAni } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { warn } from '@/utils/warn';
import { HorseHead } from './HorseHead';
import { StableAddForagePanel } from './StableAddForagePanel';
import { StableOneKeyInteractablePanel } from './StableOneKeyInteractablePanel';
import { StableRushes } from './StableRushes';
import { StableSelPanel } from './StableSelPanel';

/**
 * Used both when the head is set up and when it is updated, so the two agree on the resources and
 * their order.
 */
const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.FORAGE];
const SEL_PANEL_PLACE = { x: -300, y: 40 };
/** The hints follow one another and end with the last. */
const HINTS = { first: 60, last: 10, seconds: 5 };
/** Seconds between two requests for the gains of a horse in training. */
const GAINS_INTERVAL = 15;
/** Horses come in from the right and leave to the left. */
const WALK = { way: 900, seconds: 0.3 };

/** The stable: the player trains his horses, drives and feeds them, and raises them to their next level. */
export class StableUI extends StableRushes {
  /**
   * Templates that are instantiated in code; _btnPanelPfb is the one that becomes the list of
   * horses in showSelPanel.
   */
  _headPfb = prefabRef();
  _btnPanelPfb = prefabRef();
  _addHayPanelPfb = prefabRef();
  _oneKeyPanelPfb = prefabRef();

  private _mainBg = ref(Node, 'mainBg');
  private _horseAni = ref(Node, 'stall/horseAni');
  private _lvUpAni = ref(Animator, 'stall/lvUpAni');
  private _hintLb = ref(Label, 'expBar/hintLb');
  private _horseHead = ref(HorseHead, 'bottomBar/btnHorse/head');
  private _horseName = ref(Label, 'bottomBar/btnHorse/name');
  private _story = ref(Label, 'bottomBar/story');
  private _btnPanelPos = ref(Node, 'btnPanelPos');

  private _head: CommonHeadView | null = null;
  private _stableSelPanel: StableSelPanel | null = null;
  private _addForagePanel: StableAddForagePanel | null = null;
  private _oneKeyPanel: StableOneKeyInteractablePanel | null = null;
  /**
   * Added to HINTS.first to build the text key; it runs from 0 to HINTS.last and stays there.
   */
  private _tipsIdx = 0;
  /** The blood line that has inspired the others when it was last looked at. */
  private _inspirer = 0;
  /** The horse that stays in the stall until the next one is ready. */
  private _former: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    // An inspiration that is running already counts as seen, so that news of the same blood line
    // do not make the horse shine.
    this._inspirer = this._stableCache.buffId;
    const { ratioX, ratioY } = UIManager.instance;
    // The larger ratio wins: with 1 and 1.3 the background is scaled by 1.3, which fills the one
    // direction and overlaps in the other.
    this._mainBg.scale = Math.max(ratioX, ratioY);
    this.hideWhenPlayed(this._lvUpAni);
    // Where a change leaves the selected horse as it is, _updateData is enough. STABLE_HORSE_INFO
    // and STABLE_UPGRADE_STAR can both put the next horse of the line in its place.
    this.on(EventEnum.STABLE_INFO, this._stableInfo);
    this.on(EventEnum.STABLE_HORSE_INFO, this._stableHorseInfo);
    this.on(EventEnum.STABLE_BUY_POS, this._updateData);
    this.on(EventEnum.STABLE_UNLOCK_HORSE, this._stableUnlock);
    this.on(EventEnum.STABLE_UPGRADE_STAR, this._stableUpgradeStar);
    this.on(EventEnum.STABLE_TRAIN_HORSE, this._updateData);
    this.on(EventEnum.STABLE_FEED_FORAGE, this._stableFeed);
    this.on(EventEnum.STABLE_BUFF, this._stableBuff);
    this.on(EventEnum.STABEL_ON_SEL_HORSE, this._onChosen);
    EventCenter.instance.emit(EventEnum.SHOW_MANSION, false);
    this._addHead();
  }

  override start(): void {
    super.start();
    // Draws at once from what the cache holds; STABLE_INFO runs the same method again when news
    // arrive.
    this._stableInfo();
    // A new day brings new rushes.
    this._ask();
    this.inFrame(2, () => this.showSelPanel());
    this._showTips();
    // Opening the screen does not ask for the gains by itself; the first request comes with the
    // first interval, or as soon as a horse in training is chosen.
    this.schedule(this._lookAfter, GAINS_INTERVAL);
  }

  private _addHead(): void {
    const node = instantiate(this._headPfb);
    this._head = node.getComponent(CommonHeadView);
    if (this._head) {
      this._head.title = getText('horse.title');
      this._head.initData(() => this.disposeSelf(), RESOURCES);
    }
    this.node.addChild(node);
  }

  // Selection

  /** News leave the player with the horse, or the locked one, that he looks at. */
  private _stableInfo(): void {
    // The search goes by blood because ident changes with the level: if ident 1 was on show and
    // the player now owns ident 2 of that line, the screen moves on to 2. A locked horse is not
    // found among the owned ones and stays as it is.
    const { _horseData: seen } = this;
    const horse = seen
      ? (this._stableCache.getHorseByBloodId(seen.blood) ?? seen)
      : this._firstHorse;
    if (horse) {
      this._onSelHorse(horse);
    }
  }

  /** The one that was looked at last, or the first; who has none sees the one that he can unlock. */
  private get _firstHorse(): HorseData | undefined {
    const { horseDataMap } = this._stableCache;
    // Without a stored choice parseInt gives NaN, which matches no horse, so the first one owned
    // is taken instead.
    const saved = Number.parseInt(StaticDataUtil.getLocalStorage(STORAGE_KEY.STABLE_SEL) ?? '', 10);
    const own = this._stableCache.getHorseById(saved) ?? [...horseDataMap.values()][0];
    return own ?? this._stableCache.getShowList()[0];
  }

  /** Selects a horse, and replaces the open list with its details. */
  private _onChosen(horse: HorseData): void {
    // showSelPanel is a toggle, so it may be called only while the list is open; otherwise a
    // choice would open it.
    if (this._stableSelPanel?.node.active) {
      this.showSelPanel();
    }
    // The batch belongs to the horse that is being left, so it ends before _horseData changes.
    this._endBatch();
    this._onSelHorse(horse);
    this._lookAfter();
  }

  private _onSelHorse(horse: HorseData): void {
    StaticDataUtil.setLocalStorage(STORAGE_KEY.STABLE_SEL, horse.ident);
    this._horseName.text = horse.name;
    // Horses change places only between blood lines. The first selection, and news of the same
    // line, are drawn in the stall without a walk.
    if (this._horseData && this._horseData.blood !== horse.blood) {
      this._exchange(horse);
    } else {
      this._living.show(horse);
    }
    this._resetCurHorse(horse);
  }

  /**
   * The part of a selection that leaves the stall alone, which is why unlocking and levelling up
   * can use it without a walk. _horseData is set first because _updateData draws from it.
   */
  private _resetCurHorse(horse: HorseData): void {
    this._horseData = horse;
    this._horseHead.show(horse);
    this._story.text = this._stableCache.getBloodData(horse.blood)?.desc ?? '';
    this._updateData();
  }

  /**
   * A copy of the stall keeps showing the former horse while the real stall waits at the right
   * with the next one. _changePlaces is handed to the loading and moves both.
   */
  private _exchange(horse: HorseData): void {
    const { _horseAni: stall } = this;
    // A walk that is still under way would otherwise pull the stall back from its new starting
    // place.
    stopTweens(stall);
    // If another horse is chosen before the last one was ready, the copy made first stays, since
    // the stall itself already stands outside at 900.
    if (!this._former) {
      this._former = cloneNode(stall);
      stall.parent?.addChild(this._former);
    }
    stall.x = WALK.way;
    this._living.show(horse, this._changePlaces);
  }

  /** The former horse leaves as the next one comes. */
  private readonly _changePlaces = (): void => {
    // The field is cleared before the walk, so an exchange that starts meanwhile makes its own
    // copy; the local variable still destroys this one at the end.
    const { _former: former } = this;
    this._former = null;
    if (former) {
      tween(former)
        .by(WALK.seconds, { x: -WALK.way }, ease.sineIn)
        .call(() => former.destroy())
        .start();
    }
    void AudioMgr.instance.playSfx('39-Move');
    tween(this._horseAni).to(WALK.seconds, { x: 0 }, ease.sineOut).start();
  };

  /** Time goes by for a horse in training. */
  private readonly _lookAfter = (): void => {
    if (this._horseData?.isTrain) {
      const { blood } = this._horseData;
      this.watch(Protocol.C_2_S_HORSE_SINGLE_INFO, { blood });
    }
  };

  protected override _updateData(): void {
    super._updateData();
    if (this._stableSelPanel?.node.active) {
      this._stableSelPanel.refresh();
    }
  }

  // Controls

  /** Every control of the screen, by the name of its node. */
  onControl(_event: PointerInput, control: string): void {
    // With no horse selected every control is ignored, even those that only open a view.
    const horse = this._horseData;
    if (!horse) {
      return;
    }
    const { blood, ident } = horse;
    switch (control) {
      case 'trainBtn':
        this._train(horse);
        break;
      case 'trainStopBtn':
        // The same message as in _train: it names only the blood line, and isTrain in the answer
        // tells which state resulted.
        this._want(Protocol.C_2_S_HORSE_TRAIN, { blood }, Protocol.S_2_C_HORSE_TRAIN);
        break;
      case 'interactBtn':
        this._rush(blood);
        break;
      case 'oneKeyInteractBtn':
        this._onOneKey();
        break;
      case 'upStepBtn':
        this._want(Protocol.C_2_S_HORSE_LEVEL_UP, { ident }, Protocol.S_2_C_HORSE_LEVEL_UP);
        break;
      case 'interactBuffBtn':
        this._inspire(blood);
        break;
      case 'btnEat':
        this._showAddForagePanel();
        break;
      case 'unlock':
        this.doUnlockHorse();
        break;
      case 'posAddBtn':
        this._buyPosition();
        break;
      case 'btnHorse':
        this.showSelPanel();
        break;
      case 'btnDesc':
        UIManager.instance.open(ViewModule.STABLE_DESC_VIEW);
        break;
      case 'detailBtn':
        UIManager.instance.open(ViewModule.STABLE_HORSE_VIEW, horse);
        break;
      case 'stateInfoBtn':
        UIManager.instance.open(ViewModule.STABLE_ATTR_INFO_VIEW);
    }
  }

  doUnlockHorse(): void {
    // Without a horse, or if its conditions are not met, the player gets a warning and no request
    // goes out.
    const horse = this._horseData;
    if (horse?.checkCanUnlock()) {
      this._want(Protocol.C_2_S_HORSE_UNLOCK, { ident: horse.ident }, Protocol.S_2_C_HORSE_UNLOCK);
    } else {
      warn('horse.error.text04');
    }
  }

  /** Opens the row of horses; the next call folds it up again. */
  showSelPanel(): void {
    // The first call creates the list, already open; from then on each call flips its visibility.
    if (this._stableSelPanel) {
      const { node } = this._stableSelPanel;
      node.active = !node.active;
    } else {
      const node = instantiate(this._btnPanelPfb);
      node.position = SEL_PANEL_PLACE;
      this._btnPanelPos.addChild(node);
      this._stableSelPanel = node.getComponent(StableSelPanel);
    }
    // The story and the list take turns: one is hidden whenever the other is visible.
    this._story.node.active = !this._stableSelPanel?.node.active;
  }

  /** The server may have more positions than are known here, so it is asked even if all seem taken. */
  private _train({ blood }: HorseData): void {
    // Taken before the request, since the cache may have changed by the time of the answer. With 2
    // of 2 places taken the request still goes out, and the warning about full places follows only
    // if training does not start.
    const { curTrainNum, horsePosNum } = this._stableCache;
    const isFull = curTrainNum >= horsePosNum;
    ask(Protocol.C_2_S_HORSE_TRAIN, { blood }, Protocol.S_2_C_HORSE_TRAIN, {
      refusal: this._news,
      onRefusal: isFull ? () => warn('horse.error.full') : warnIfRefused(this._refusal),
      onAnswer: ({ isTrain }) => {
        if (isTrain === 0 && isFull) {
          warn('horse.error.full');
        }
      },
    });
  }

  private _inspire(blood: number): void {
    // While an inspiration still has time left, no second one is requested.
    if (this._stableCache.buffLeftTime > 0) {
      warn('horse.error.inspired');
      return;
    }
    this._want(Protocol.C_2_S_HORSE_INSPIRE, { blood }, Protocol.S_2_C_HORSE_INSPIRE);
  }

  private _buyPosition(): void {
    const price = this._stableCache.positionPrice ?? 0;
    const question = new MessageBoxOption(getText('horse.pos.buy', price));
    question.cost = price;
    // The request waits for the player's consent; opening the question costs nothing.
    question.success = () => {
      this._want(Protocol.C_2_S_HORSE_BUY_TRAIN_NUM, {}, Protocol.S_2_C_HORSE_BUY_TRAIN_NUM);
    };
    MessageBox.Show(question);
  }

  private _showAddForagePanel(): void {
    const horse = this._horseData;
    if (!horse) {
      return;
    }
    this._addForagePanel ??= addCopy(this.node, this._addHayPanelPfb, StableAddForagePanel);
    // Rounded up, so that a fraction of missing experience still allows one portion: 4.2 left with
    // 8 in stock gives 5. A horse beyond its limit has a negative rest, which becomes 0.
    const maxVal = Math.min(Math.ceil(horse.expLeft), this._stableCache.forageNum);
    this._addForagePanel.initData({ maxVal: Math.max(0, maxVal), data: horse });
  }

  protected override _showOneKeyPanel(): void {
    this._oneKeyPanel ??= addCopy(this.node, this._oneKeyPanelPfb, StableOneKeyInteractablePanel);
    this._oneKeyPanel.initData();
  }

  // Answers

  private _stableUnlock(ident: number): void {
    if (ident === this._horseData?.ident) {
      this._resetCurHorse(this._horseData);
      this._living.show(this._horseData);
      this._riseInLight();
    }
  }

  /** Training alone can lead to the next horse of the line. */
  private _stableHorseInfo(nextId: number): void {
    // News of the horse on show only redraw the numbers. Any other ident is passed on, and
    // _stableUpgradeStar drops it if it belongs to another line.
    if (nextId !== this._horseData?.ident) {
      this._stableUpgradeStar({ nextId });
    }
    this._updateData();
  }

  private _stableUpgradeStar({ nextId }: { nextId: number }): void {
    const next = this._stableCache.getHorseJsonById(nextId);
    // An answer for a line that the player has left in the meantime must not pull him back to it.
    if (!next || next.blood !== this._horseData?.blood) {
      return;
    }
    // The old ident is no longer owned after the change; if it stayed in storage, the next opening
    // would fall back to the first horse.
    StaticDataUtil.setLocalStorage(STORAGE_KEY.STABLE_SEL, next.ident);
    this._riseInLight();
    this._resetCurHorse(next);
    this._living.show(next);
  }

  private _riseInLight(): void {
    void AudioMgr.instance.playSfx('34-Develop');
    playAsyncAni(this._lvUpAni, `${VexaPath.HORSE_UI}QT163`);
  }

  private _stableFeed({ blood }: { blood: number }): void {
    // Only the horse on show eats visibly, but the numbers are redrawn for any feeding because the
    // stock has changed.
    if (blood === this._horseData?.blood) {
      this._living.eat();
    }
    this._updateData();
  }

  private _stableBuff(): void {
    const { buffId } = this._stableCache;
    this._updateData();
    // The horse shines only if the inspiring line is new and on show. _inspirer is updated after
    // this test, as the two would otherwise always be equal.
    if (buffId !== this._inspirer && buffId === this._horseData?.blood) {
      shine(this._horseAni);
    }
    this._inspirer = buffId;
  }

  // Hay and hints

  protected override _updateEatVal(): void {
    if (this._head) {
      this._head.resTypeAry = RESOURCES;
    }
  }

  private readonly _showTips = (): void => {
    // Index 3 gives the key horse.info.text63. Each hint schedules its successor, so only one
    // timer is pending.
    this._hintLb.text = getText(`horse.info.text${HINTS.first + this._tipsIdx}`);
    this.scheduleOnce(this._nextTip, HINTS.seconds);
  };

  private readonly _nextTip = (): void => {
    this._tipsIdx = Math.min(this._tipsIdx + 1, HINTS.last);
    this._showTips();
  };
}
