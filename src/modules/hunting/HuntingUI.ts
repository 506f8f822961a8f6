/*
 * Runs the hunting screen as a cycle: a start button asks the server for a hunt, the start event
 * switches the field on, and the result brings the buttons back. Answers mostly arrive as events,
 * after which the screen reads counts, gains and the hunter's id from role.hunting instead of
 * keeping copies. Whether a hunt is on is read from the active flag of the logic node, which
 * _onStartGame sets and showEnd clears, so the order of steps around that flag matters. The
 * _giveUp timer closes a hunt whose result does not come.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { Hunting } from '@/cache/Hunting';
import { ask, warnIfRefused } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { coverWindow } from '@/core/common/coverWindow';
import { LiveView } from '@/core/common/LiveView';
import { Speaker } from '@/core/common/Speaker';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ARENA_CHOOSE_GENERAL_TYPE } from '@/core/enum/ArenaEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HUNTING_GAME_TYPE as Kind } from '@/core/enum/HuntingEnum';
import {
  addCopy,
  ease,
  Label,
  Node,
  prefabRef,
  ref,
  refs,
  Sprite,
  tween,
  withCommas,
} from '@/engine';
import { ArenaChooseGeneralView } from '@/modules/arena/ArenaChooseGeneralView';
import type { GeneralChoice } from '@/modules/arena/ArenaGeneralItemView';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  HUNTING_DOULBE_OPEN_VIP_LV,
  HUNTING_ONE_CASTLE_LV,
  HUNTING_ONE_VIP_LV,
  HUNTING_TRIPLE_OPEN_CASTLE_LV,
  HUNTING_TRIPLE_OPEN_VIP_LV,
  mayHunt,
  priceOfHunt,
} from '@/rules/hunting';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { anyOf } from '@/utils/anyOf';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { warn, warnOf } from '@/utils/warn';
import { HuntingGameLogic, type HuntingScreen } from './HuntingGameLogic';
import { HuntStart } from './HuntStart';

/** Number of different lines that the hunter has for each occasion. */
const SAYINGS = { start: 6, last: 3, end: 3, none: 2 } as const;
/** Number of arrows left at which the hunter says so. */
const FEW_ARROWS = 3;
/** Seconds to wait for the server's result after the last report. */
const RESULT_TIMEOUT = 8;

/**
 * The keys are the node names of the start buttons. Clicks and _showStarts both look the kind up
 * by node.name, so a renamed button would yield undefined, which the Record type does not reveal.
 */
const KINDS: Readonly<Record<string, Kind>> = {
  btn1: Kind.NOR,
  btn2: Kind.ONE,
  btn3: Kind.TWO,
  btn4: Kind.THREE,
};

/** Hunting screen: choice of the general and the kind of hunt, the field, and the result. */
export class HuntingUI extends LiveView implements HuntingScreen {
  _generalChoosePfb = prefabRef();
  _starts = refs(HuntStart);

  protected readonly _question = Protocol.C_2_S_HUNTING_COUNT_INFO;
  /**
   * Also passed as the refusal of both requests below: counts that come in place of the expected
   * answer mean that the server said no.
   */
  protected readonly _news = Protocol.S_2_C_HUNTING_COUNT_INFO;
  protected readonly _refusal = 'hunting.changed';

  private _land = ref(Node, 'mainBg/land');
  private _logic = ref(HuntingGameLogic, 'mainBg/huntingLogicNode');
  private _btnLayout = ref(Node, 'mainBg/btnLayout');
  private _timesOver = ref(Node, 'mainBg/timesOver');
  private _arrowNumLb = ref(Label, 'mainBg/leftTopBar/arrowNumLb');
  private _addGeneralBtn = ref(Node, 'mainBg/bottomBar/addGeneralBtn');
  private _generalHead = ref(Node, 'mainBg/bottomBar/generalHead');
  private _frame = ref(Sprite, 'mainBg/bottomBar/generalHead/frame');
  private _icon = ref(Sprite, 'mainBg/bottomBar/generalHead/icon');
  private _name = ref(Label, 'mainBg/bottomBar/generalHead/name');
  private _curLv = ref(Label, 'mainBg/bottomBar/generalHead/curLv');
  private _nextLv = ref(Label, 'mainBg/bottomBar/generalHead/nextLv');
  private _huntingHint = ref(Node, 'mainBg/bottomBar/generalHead/huntingHint');
  private _speech = ref(Speaker, 'mainBg/bottomBar/speech');
  private _money = ref(Label, 'mainBg/bottomBar/infoBar/money');
  private _achieve = ref(Label, 'mainBg/bottomBar/infoBar/achieve');
  private _order = ref(Label, 'mainBg/bottomBar/infoBar/order');
  private _leftTimes = ref(Label, 'mainBg/bottomBar/infoBar/leftTimes');

  /**
   * Made at the first opening and kept, so later openings reuse the same view.
   */
  private _generalChooseView: ArenaChooseGeneralView | null = null;
  /**
   * Set once _showGeneralInfo has found the hunter's record; until then _s2cHuntingExp has no name
   * to tell and stays silent.
   */
  private _curGeneral: GeneralData | undefined;

  override onLoad(): void {
    super.onLoad();
    // The logic reaches the screen through this field, so it is set before the events that can
    // start a hunt are registered.
    this._logic._huntingUi = this;
    coverWindow(this._land);
    // The buttons stay hidden until the number of hunts left is known; showEnd then decides about
    // them.
    this._btnLayout.active = false;
    this._addClickEvent();
    this._addCenterEvent();
    this.hear(Protocol.S_2_C_HUNTING_EXP, this._s2cHuntingExp);
    this._showGeneralInfo();
    this._showGains();
  }

  override start(): void {
    super.start();
    this._ask();
  }

  private _addClickEvent(): void {
    // The head and the add button lead to the same choice of a general, so one handler serves
    // these three and tells the close button apart by its name.
    for (const path of ['btnClose', 'bottomBar/generalHead', 'bottomBar/addGeneralBtn']) {
      const button = this.node.find(`mainBg/${path}`);
      button?.on('click', () => this._onClickBtn(button), this);
    }
    for (const { node } of this._starts) {
      node.on('click', () => this._requestGameStart(KINDS[node.name]), this);
    }
  }

  private _addCenterEvent(): void {
    this.on(EventEnum.HUNTING_UPDATE_BENEFIT, this._updateBenefit);
    this.on(EventEnum.HUNTING_COUNT_INFO, this._updateCountInfo);
    this.on(EventEnum.HUNTING_CHANGE_GENERAL, this._changeGeneral);
    this.on(EventEnum.HUNTING_START_GAME, this._onStartGame);
    // The result of a hunt may have been lost with the link, so a new login ends a running hunt at
    // once instead of waiting for the timeout.
    this.on(EventEnum.RELOGIN_SUCCESS, this._giveUp);
  }

  private get _model(): Hunting {
    return Account.get().role.hunting;
  }

  private get _isHunting(): boolean {
    return this._logic.node.active;
  }

  // Before the hunt

  private _requestGameStart(kind: Kind): void {
    // A Kind.NOR hunt starts at once. The other kinds first pass mayHunt and then a question; if
    // mayHunt says no, the player is told what he lacks and nothing is sent.
    const { role } = Account.get();
    const price = priceOfHunt(kind, role);
    if (kind === Kind.NOR) {
      this._start(kind);
    } else if (mayHunt(kind, role)) {
      const option = new MessageBoxOption(questionFor(kind, price));
      // Gold is checked after the confirmation, not before the question: with 19 gold and a price
      // of 20 the question still appears, and confirming it tells of the missing gold.
      option.success = () => this._startForGold(kind, price);
      MessageBox.Show(option);
    } else if (kind === Kind.TWO) {
      inform('vip.error.text1', HUNTING_DOULBE_OPEN_VIP_LV);
    } else {
      const levels = [HUNTING_TRIPLE_OPEN_VIP_LV, HUNTING_TRIPLE_OPEN_CASTLE_LV];
      informOf(markedText('dialog.hunting.text24', ...levels));
    }
  }

  private _startForGold(kind: Kind, price: number): void {
    // Gold equal to the price is enough, and a price of 0 passes with an empty purse.
    if (Account.get().role.gold < price) {
      inform('seatrade.nogold');
      return;
    }
    this._model.forgetGains();
    this._start(kind);
  }

  private _start(huntingType: Kind): void {
    // Must come before the request. The server may lower the count before it sends the start, and
    // the model has to know by then that a run is awaited, or the same run would be taken off
    // twice.
    this._model.awaitRun();
    // A successful start is handled in _onStartGame, not here. A refusal without a general gets
    // its own words, since the missing general may be the reason.
    ask(Protocol.C_2_S_HUNTING_START, { huntingType }, Protocol.S_2_C_HUNTING_START, {
      refusal: this._news,
      locks: this._starts.map(({ node }) => node),
      // Some servers let nobody hunt without a general.
      onRefusal:
        this._model.curGeneralId > 0 ? warnIfRefused(this._refusal) : () => warn('hunting.alone'),
    });
  }

  private _showStarts(): void {
    const { role } = Account.get();
    // An empty gate text means that the kind is open. Prices and gates are worked out anew at each
    // showEnd, so they follow changes of the role from one hunt to the next.
    for (const start of this._starts) {
      const kind = KINDS[start.node.name];
      start.show(priceOfHunt(kind, role), mayHunt(kind, role) ? '' : gateOf(kind));
    }
  }

  // The hunt

  private _onStartGame(): void {
    // A timeout still pending from an earlier hunt would otherwise end this one.
    this.unschedule(this._giveUp);
    this._model.arrowVal = CommonConfig.HUNTING_TOTAL_ARROW;
    this.changeArrowVal(this._model.arrowVal);
    this._btnLayout.active = false;
    this._timesOver.active = false;
    this._huntingHint.active = true;
    this._showGains();
    // Makes _isHunting true before the logic runs, so whatever it calls on the screen already sees
    // a hunt.
    this._logic.node.active = true;
    this._logic.startGame();
    this._saySomeOf('start');
  }

  changeArrowVal(count: number): void {
    // During a hunt 4 arrows stay white; 3 turn the number red, make it pulse and let the hunter
    // speak; 2, 1 and 0 turn it red and pulse without words. Outside a hunt the number is white
    // whatever its value, so the 0 shown when no hunts are left raises no alarm.
    const areFew = this._isHunting && count <= FEW_ARROWS;
    this._arrowNumLb.text = count;
    this._arrowNumLb.node.color = areFew ? 0xff6a4d : 0xffffff;
    if (areFew) {
      const { node } = this._arrowNumLb;
      // The step of zero seconds enlarges the number at once; the next one eases it back, so each
      // further shot restarts the pulse from full size.
      tween(node).to(0, { scale: 1.35 }).to(0.25, { scale: 1 }, ease.backOut).start();
    }
    // Tests for equality so that the line is not repeated at 2, 1 and 0.
    if (areFew && count === FEW_ARROWS) {
      this._saySomeOf('last');
    }
  }

  say(lines: readonly { content: string }[] = []): void {
    this._speech.say(anyOf(lines)?.content ?? '');
  }

  private _saySomeOf(kind: keyof typeof SAYINGS): void {
    // The texts are numbered from 1. For 'start' a random 0.3 gives 1 + floor(0.3 * 6) = 2, hence
    // dialog.hunting.start2. A count in SAYINGS above the number of texts would ask for a missing
    // key.
    const number = 1 + Math.floor(Math.random() * SAYINGS[kind]);
    this._speech.say(getText(`dialog.hunting.${kind}${number}`), true);
  }

  // After the hunt

  onGameEnd(): void {
    // Removing the old timer first means that a repeated call restarts the wait instead of adding
    // a second timer.
    this.unschedule(this._giveUp);
    this.scheduleOnce(this._giveUp, RESULT_TIMEOUT);
  }

  /** Ends a hunt whose result has not come, or was lost with the link. */
  private readonly _giveUp = (): void => {
    // As a field with an arrow function it keeps one identity, which unschedule needs to find it
    // again. Outside a hunt it does nothing, as it also answers each RELOGIN_SUCCESS.
    if (this._isHunting) {
      // The field is closed before the counts are asked for, so the answer meets a finished hunt
      // and may set up the buttons again.
      this.showEnd(true);
      this._ask();
    }
  };

  private _updateBenefit(gains: Payload<EventEnum.HUNTING_UPDATE_BENEFIT>): void {
    // The labels show the totals of the model, while the messages below tell the gains in the
    // payload of this one result.
    this._showGains();
    tellGain('dialog.gift.text6', gains.silverCoin);
    tellGain('dialog.gift.text7', gains.geste);
    tellGain('dialog.gift.text17', gains.order);
    // A result that comes after _giveUp still updates the totals and is told, but the hunter no
    // longer comments on it. His words depend on geste alone: silver without geste counts as
    // 'none'.
    if (this._isHunting) {
      this._saySomeOf(gains.geste > 0 ? 'end' : 'none');
    }
    // Comes last because it clears _isHunting, which the choice of words above still needs.
    this.showEnd();
  }

  private _showGains(): void {
    const { leftTimes, moneyVal, achieveVal, orderVal } = this._model;
    this._leftTimes.text = leftTimes;
    countTo(this._money, moneyVal, inShort);
    countTo(this._achieve, achieveVal, inShort);
    countTo(this._order, orderVal, inShort);
  }

  showEnd(isHintShown = false): void {
    // Puts the screen into its state between hunts, also at the first count after opening. With
    // hunts left it shows a full quiver and the buttons; with none, 0 arrows and the notice.
    this.unschedule(this._giveUp);
    const hasTimes = this._model.leftTimes > 0;
    // Must precede changeArrowVal, which would otherwise take an ending with 0 arrows for a
    // shortage during the hunt.
    this._logic.node.active = false;
    this._huntingHint.active = false;
    this.changeArrowVal(hasTimes ? CommonConfig.HUNTING_TOTAL_ARROW : 0);
    this._showTimesOverHint(!hasTimes);
    this._btnLayout.active = hasTimes;
    this._showStarts();
    if (isHintShown) {
      inform('dialog.hunting.text14');
    }
  }

  private _showTimesOverHint(isOver: boolean): void {
    this._timesOver.active = isOver;
  }

  /** Updates the counts of the day, except during a hunt. */
  private _updateCountInfo({ need_change }: Payload<EventEnum.HUNTING_COUNT_INFO>): void {
    this._leftTimes.text = this._model.leftTimes;
    if (need_change) {
      this._showGeneralInfo();
    }
    // showEnd switches the field off, so counts that arrive during a hunt change the label and
    // perhaps the general, but leave the hunt running.
    if (!this._isHunting) {
      this.showEnd();
    }
  }

  // General who hunts

  private _s2cHuntingExp({ exp }: Answers['S_2_C_HUNTING_EXP']): void {
    if (!this._curGeneral) {
      return;
    }
    // The player can name some generals himself, so the name goes through plainText before it
    // enters marked text: '<b>' is shown as '＜b＞' instead of acting as a tag.
    const name = plainText(this._curGeneral.name);
    if (exp > 0) {
      informOf(markedText('dialog.hunting.text10', name, exp));
      // Experience may have changed the level, so the head is drawn again.
      this._showGeneralInfo();
    } else {
      warnOf(markedText('dialog.hunting.text12', name));
    }
  }

  private _showGeneralInfo(): void {
    const { curGeneralId } = this._model;
    // An id of 0 or less means that nobody is chosen. Exactly one of the head and the add button
    // is visible.
    this._generalHead.active = curGeneralId > 0;
    this._addGeneralBtn.active = curGeneralId <= 0;
    const record = Account.get().role.general.getGeneralById(curGeneralId);
    // An id without a record leaves the labels and _curGeneral as they were.
    if (curGeneralId <= 0 || !record) {
      return;
    }
    const { general } = StaticData.instance;
    this._curGeneral = record;
    this._name.text = record.name;
    this._name.node.color = QUALITY_INK[general.getGeneralQualityById(curGeneralId)];
    this._curLv.text = getText('dialog.hunting.text32', record.level);
    this._nextLv.text = getText('dialog.hunting.text33', record.next_reincarnation_level);
    showAsyncImage(this._frame, general.getGeneralQualitySpriteById(curGeneralId));
    showAsyncImage(this._icon, general.getGeneralHeadIconById(curGeneralId));
  }

  private _changeGeneral(): void {
    this._showGeneralInfo();
  }

  private _onClickBtn({ name }: Node): void {
    if (name !== 'btnClose') {
      this._onBtnChangeGeneralClick();
    } else if (this._isHunting) {
      // Leaving in the middle of a hunt needs a confirmation; the view is disposed of in the
      // callback, so a refused question changes nothing.
      MessageBox.Show(getText('dialog.hunting.text9'), '', () => this.disposeSelf());
    } else {
      this.disposeSelf();
    }
  }

  /** Opens the choice of another general, except during a hunt. */
  private _onBtnChangeGeneralClick(): void {
    if (this._isHunting) {
      return;
    }
    if (!this._generalChooseView) {
      this._generalChooseView = addCopy(this.node, this._generalChoosePfb, ArenaChooseGeneralView);
    }
    const { HUNTING } = ARENA_CHOOSE_GENERAL_TYPE;
    if (this._generalChooseView) {
      this._generalChooseView.node.active = true;
      // Done at each opening, not just the first, because the current hunter may have changed
      // since.
      this._generalChooseView.init(
        (general) => this._onSelGeneralCallFunc(general),
        this._model.curGeneralId,
        HUNTING,
      );
    }
  }

  private _onSelGeneralCallFunc({ id: generalId }: GeneralChoice): void {
    // Choosing the present hunter again sends no request.
    if (generalId === this._model.curGeneralId) {
      return;
    }
    const onRefusal = warnIfRefused(this._refusal);
    // The new hunter is not drawn here: the screen waits for its events, so a refused choice never
    // appears in the head.
    ask(Protocol.C_2_S_HUNTING_SELECT_HUNTER, { generalId }, Protocol.S_2_C_HUNTING_SELECT_HUNTER, {
      refusal: this._news,
      onRefusal,
      // A server may also refuse with the former hunter.
      onAnswer: (hunter) => hunter.generalId !== generalId && onRefusal(true),
    });
  }
}

/**
 * Only the default case tests for a price of 0 and then asks without naming a sum; at 20 gold it
 * names the price and the two levels.
 */
function questionFor(kind: Kind, price: number): string {
  switch (kind) {
    case Kind.TWO:
      return markedText('dialog.hunting.text25', price);
    case Kind.THREE:
      return markedText('dialog.hunting.text28', price);
    default:
      return price === 0
        ? getText('dialog.hunting.text30')
        : markedText('dialog.hunting.text23', price, HUNTING_ONE_VIP_LV, HUNTING_ONE_CASTLE_LV);
  }
}

/** Requirement that the player lacks for a hunt; empty if he may hunt. */
function gateOf(kind: Kind): string {
  // Meant for a kind that mayHunt has refused. VIP is named first: for Kind.THREE, which needs
  // VIP3 and level 150, a player with VIP2 reads VIP3, and one with VIP3 and too low a level reads
  // the level.
  const { vipLevel } = Account.get().role;
  const needed = kind === Kind.TWO ? HUNTING_DOULBE_OPEN_VIP_LV : HUNTING_TRIPLE_OPEN_VIP_LV;
  return vipLevel < needed ? `VIP${needed}` : levelText(HUNTING_TRIPLE_OPEN_CASTLE_LV);
}

/**
 * Stays silent for amounts of 0 or less, so a hunt that brought only silver gives a single
 * message.
 */
function tellGain(key: string, amount: number): void {
  if (amount > 0) {
    informOf(getText('dialog.active.text15') + getText(key) + withCommas(amount));
  }
}
