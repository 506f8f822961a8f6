/*
 * Turns taps on the event's main screen into requests, plays the trips, and shows the model's
 * numbers. Answers arrive as events, and returns wait in a queue while the boat is on the river.
 * Once it is home they are told one by one; each lowers the count of automatic voyages, and the
 * next one is sent if any remain. That loop of request, answer and report ends with a refusal, a
 * lost link or the end of the event. After a lost link, a gain in merit stands in for a return
 * that was not heard.
 */
import { Account } from '@/cache/account/Account';
import { type BoatCatch, type BoatReturn, BorrowArrow } from '@/cache/BorrowArrow';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask, warnIfRefused } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { shine } from '@/core/common/shine';
import { BorrowArrowBackStatus as Status } from '@/core/enum/BorrowArrowEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Toggle } from '@/engine';
import { ColorfulPanel } from '@/modules/colorful_activity/ColorfulPanel';
import { Protocol } from '@/network/protocol/Protocol';
import { DIVINATION_PRICE, HELM_PRICE, MOST_SAILS } from '@/rules/borrowArrow';
import { StaticData } from '@/static_data/StaticData';
import { AdjustNum } from '@/utils/AdjustNum';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { BoatLoad } from './BoatLoad';
import { BorrowArrowLog } from './BorrowArrowLog';
import { BorrowArrowRiver } from './BorrowArrowRiver';
import { describeReturn } from './describeReturn';

/** Seconds after the event in which merit can still be spent. */
const MARKET_TIME = 86_400;

/** Borrowing arrows: the player sends his boat of straw into the fog, and the enemy's camp shoots at it. */
export class BorrowArrowPanel extends ColorfulPanel {
  private _river = ref(BorrowArrowRiver, 'river');
  private _log = ref(BorrowArrowLog, 'log_edge');
  private _arrowNum = ref(BoatLoad, 'load/arrow_bg');
  private _boatLevel = ref(Label, 'load/boat_level_value');
  private _intergate = ref(Label, 'board/cur_jungong_value');
  private _leftTimes = ref(Label, 'board/left_times_value');
  private _skip = ref(Toggle, 'board/skip_anim');
  private _autoBorrowLabel = ref(Label, 'board/borrow/borrow_label');
  private _autoBorrowBg = ref(Node, 'board/borrow/auto_sail_bg');
  private _activityClose = ref(Node, 'activity_close');

  /** The boat is on the river: on a trip of the player's, or with Zhuge Liang at the helm. */
  private _isSailing = false;
  private _isAway = false;
  /** Voyages that Zhuge Liang still has to make. */
  private _isAuto = 0;
  /** Results of voyages that are still being shown. */
  private _backData: BoatReturn[] = [];
  /**
   * The bank that the player tapped; the animation prefers it to the bank named in the answer.
   */
  private _clickCloudPos?: number;
  /** The merit before a voyage of whose end the player has not heard yet. */
  private _meritBefore: number | null = null;
  private _isCutOff = false;
  /** The level that the player has seen last. */
  private _level = 0;

  private get _model(): BorrowArrow {
    return BorrowArrow.instance;
  }

  private get _isOnRiver(): boolean {
    // Either kind of trip holds back the new numbers, the reports, the closing sign and the next
    // voyage.
    return this._isSailing || this._isAway;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.BORROW_ARROW_UPDATE, this._onUpdate);
    this.on(EventEnum.BORROW_ARROW_ON_CAL, this.onCalSuccess);
    this.on(EventEnum.BORROW_ARROW_ON_START_BORROW, this.onStartBorrowArrow);
    this.on(EventEnum.BORROW_ARROW_ON_BACK_BORROW, this.onBackBorrowArrow);
    this.on(EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS, this.refresh);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this.on(EventEnum.ACTIVITY_DAY, this._showClosed);
    // The event can end by the clock alone, without any message, so this is looked at every
    // second.
    this.schedule(() => this._showClosed(), 1);
  }

  override start(): void {
    super.start();
    if (this._day) {
      this.watch(Protocol.C_2_S_BORROW_ARROWS_INFOS);
      this._showClosed();
    }
  }

  protected override _show(): void {
    this.refresh();
    if (!this._isOnRiver && !this._isOver) {
      this._river.invite();
    }
  }

  /** Updates the numbers, but not during a trip, whose result is shown at its end. */
  refresh(): void {
    // Set before the early return, so the sails left are correct during a trip as well.
    this._leftTimes.text = this._model.leftSailNum();
    if (this._isOnRiver) {
      return;
    }
    const { level, exp, arrowNum, intergate, calculate } = this._model;
    const { cheatingBoat } = StaticData.instance;
    // The table is read at the next level, but not beyond its end: with 10 entries, level 10 reads
    // entry 10 again.
    const next = cheatingBoat.getExpByLevel(
      Math.min(level + 1, cheatingBoat.getLevelExps().length),
    );
    this._boatLevel.text = `${level}${getText('accountmanager.new.ji')}(${outOf(exp, next)})`;
    this._arrowNum.show(arrowNum, cheatingBoat.getArrowByLevel(level));
    countTo(this._intergate, intergate);
    this._river.rest(level, calculate);
    // Zero means that no level has been shown yet, so the first display does not shine, only a
    // later rise.
    if (this._level > 0 && level > this._level) {
      shine(this._boatLevel.node);
    }
    this._level = level;
  }

  // The end of the event

  private get _isOver(): boolean {
    // Without data the defaults count as over. The end is measured by the server's clock, not by
    // that of the device.
    const { value = -1, endTime = 0 } = this._day ?? {};
    return value < 0 || endTime < KeepAlive.instance.serverUTCTime;
  }

  /** A boat that is still on the river comes home first. */
  private _showClosed(): void {
    if (!this._isOnRiver) {
      this._activityClose.active = this._isOver;
    }
  }

  /**
   * For taps, as it also tells the player why nothing happens; _isOver answers silently.
   */
  private _isClosed(): boolean {
    if (this._isOver) {
      warn('allactivity.activityover');
    }
    return this._isOver;
  }

  // A trip

  onCloud(_event: unknown, index: string): void {
    if (this._isClosed()) {
      return;
    }
    // Comes before the river check, so a player without sails is told so even during a trip. Other
    // taps during a trip are ignored.
    if (this._model.leftSailNum() <= 0) {
      warn('exWeapon.text13');
    } else if (!this._isOnRiver) {
      const level = Number(index);
      this._clickCloudPos = level;
      // Noted before the request, so that _reportUnseen can tell the gain if the link breaks
      // before the return is heard.
      this._meritBefore = this._model.intergate;
      ask(Protocol.C_2_S_BORROW_ARROWS_SAIL, { level }, Protocol.S_2_C_BORROW_ARROWS_SAIL, {
        refusal: Protocol.S_2_C_BORROW_ARROWS_INFOS,
        onRefusal: (isCertain) => this._explainRefusal(isCertain),
      });
    }
  }

  onStartBorrowArrow({ addArrowNum, arrowNum, level: bank }: BoatCatch): void {
    // Without an animation the trip goes straight to the same ending that the animation would lead
    // to.
    if (this._skip.isChecked || this._isOnRiver) {
      this._onBoatAnimFinish(addArrowNum);
      return;
    }
    this._isSailing = true;
    // The server tells at once how the boat has come home, and it may have got better by then.
    const most = StaticData.instance.cheatingBoat.getArrowByLevel(this._model.level);
    this._river.sail(
      this._clickCloudPos ?? bank,
      {
        arrows: addArrowNum,
        isTooMuch: arrowNum > most,
        onRain: (seconds) => this._arrowNum.fill(arrowNum, most, seconds),
      },
      () => this._onBoatAnimFinish(addArrowNum),
    );
  }

  private _onBoatAnimFinish(arrows: number): void {
    // Has to be cleared first, since refresh and _reportReturns both do nothing while the boat is
    // on the river.
    this._isSailing = false;
    this.refresh();
    inform('borrow.arrow.back.text5', arrows);
    this._reportReturns();
  }

  onBackBorrowArrow(back: BoatReturn): void {
    // This end has been heard, so it must not be told a second time from the merit after a new
    // login.
    this._meritBefore = null;
    // The return may come before the animation is over. It then waits here, and the end of the
    // trip calls _reportReturns again.
    this._backData.push(back);
    this._reportReturns();
  }

  /** Tells how the boat has come back, once it is seen in its harbour. */
  private _reportReturns(): void {
    if (this._isOnRiver || this._backData.length === 0) {
      return;
    }
    // The queue is emptied before anything is told, so no return can be reported twice.
    for (const back of this._backData.splice(0)) {
      this._tell(describeReturn(back, this._model.level));
      // Returns of the player's own trips count down too, which can give -1; tryAutoSail raises
      // that to 0 again.
      this._isAuto--;
      if (back.status === Status.FULL) {
        shine(this._arrowNum.node);
      }
    }
    this.refresh();
    this.tryAutoSail();
  }

  /** The server has told how things are in place of an answer: the sails may be used up elsewhere. */
  private _explainRefusal(isCertain: boolean): void {
    // Without a certain refusal nothing is said, as the voyage may have been made after all.
    if (isCertain) {
      warn(this._model.leftSailNum() > 0 ? 'borrow.arrow.refused' : 'exWeapon.text13');
    }
  }

  private _tell(text: string): void {
    informOf(text);
    this._log.add(text);
  }

  // A lost link

  private _onRelogin(): void {
    this._stopAuto();
    // The comparison waits for the next update, because only then has the model received numbers
    // from the new link.
    this._isCutOff = true;
  }

  private _onUpdate(): void {
    if (this._isCutOff) {
      this._isCutOff = false;
      this._reportUnseen();
    }
    this.refresh();
  }

  /** The link may have taken the end of a voyage with it: then the merit tells. */
  private _reportUnseen(): void {
    const { intergate } = this._model;
    // With 500 merit before and 620 now, 120 is told. If no voyage was open, the merit is taken
    // from itself, which gives 0 and no message.
    const won = intergate - (this._meritBefore ?? intergate);
    this._meritBefore = null;
    if (won > 0) {
      this._tell(getText('borrow.arrow.alone', won));
    }
  }

  // Zhuge Liang at the helm

  onBorrowArrow(): void {
    // Only the player's own trip blocks the button. During an automatic voyage it has to work,
    // since it is also what stops the series.
    if (this._isClosed() || this._isSailing) {
      return;
    }
    if (this._isAuto > 0) {
      // A voyage already asked for still ends and is reported; clearing the count only keeps
      // another from following.
      this._isAuto = 0;
      return;
    }
    const left = this._model.leftSailNum();
    AdjustNum.ShowNew(
      left,
      (count) => this._startAuto(count),
      (count) => getText('borrow.arrow.buy.auto.info', HELM_PRICE * count, count),
      (picker) => {
        // Without sails the minimum falls to 0 as well, so it never exceeds the maximum. A count
        // of 0 then starts nothing.
        picker.min = Math.min(1, left);
      },
    );
  }

  private _startAuto(count: number): void {
    // The gold must cover the whole series at the start, although each voyage is requested on its
    // own.
    if (Account.get().role.gold < HELM_PRICE * count) {
      warn('rider.label.goldNotEnough');
      return;
    }
    this._isAuto = count;
    this.tryAutoSail();
  }

  /** Sends the boat out again, as long as there are voyages to make. */
  tryAutoSail(): void {
    // Drops what is left of the series when the event is over, and removes a negative count.
    this._isAuto = this._isOver ? 0 : Math.max(0, this._isAuto);
    const isOn = this._isAuto > 0;
    this._autoBorrowLabel.text = getText(isOn ? 'dialog.patrol.stopauto' : 'borrow.arrow.autoSail');
    this._autoBorrowBg.active = isOn;
    // The button is updated before this return, so it shows the right state even while the boat is
    // out.
    if (!isOn || this._isOnRiver) {
      return;
    }
    if (!this._skip.isChecked) {
      // Holds the report back until the boat is home. Whichever comes last, the answer or the end
      // of the animation, sets off the report and with it the next voyage.
      this._isAway = true;
      this._river.sailAlone(() => {
        this._isAway = false;
        this.refresh();
        this._reportReturns();
      });
    }
    this._meritBefore = this._model.intergate;
    ask(Protocol.C_2_S_BORROW_ARROWS_AUTO, {}, Protocol.S_2_C_BORROW_ARROWS_BACK, {
      refusal: Protocol.S_2_C_BORROW_ARROWS_INFOS,
      onRefusal: (isCertain) => {
        // Without this the button would go on showing a series that no return keeps going.
        this._stopAuto();
        this._explainRefusal(isCertain);
      },
    });
  }

  private _stopAuto(): void {
    this._isAuto = 0;
    // With a count of 0 this sends nothing and only resets the button.
    this.tryAutoSail();
  }

  // Purchases

  onDivine(): void {
    if (this._isClosed()) {
      return;
    }
    // A forecast is already there, so it is not paid for twice.
    if (this._model.calculate !== 0) {
      informOf(getText('gamesimple.run.suc') + getText('assistant.open'));
      return;
    }
    const question = getText('borrow.arrow.calcul.tips', DIVINATION_PRICE);
    const option = new MessageBoxOption(question);
    option.consumeTip = ConsumeTipEnum.BORROWING_YOUR_ENEMY_ARROWS;
    option.cost = DIVINATION_PRICE;
    option.success = () =>
      ask(Protocol.C_2_S_BORROW_ARROWS_CALCUL, {}, Protocol.S_2_C_BORROW_ARROWS_CALCUL, {
        refusal: Protocol.S_2_C_BORROW_ARROWS_INFOS,
        onRefusal: (isCertain) => {
          // The refusal brings fresh data. If that holds a forecast after all, there is nothing to
          // complain about.
          if (isCertain && this._model.calculate === 0) {
            warn('rider.label.goldNotEnough');
          }
        },
      });
    MessageBox.Show(option);
  }

  onCalSuccess(): void {
    // Goes first because it places the forecasts over their banks and makes them visible; reveal
    // only animates them.
    this.refresh();
    this._river.reveal();
  }

  onAddTimes(): void {
    if (this._isClosed()) {
      return;
    }
    AdjustNum.ShowNew(
      Math.min(MOST_SAILS, this._model.maxBuySail()),
      (num) =>
        ask(
          Protocol.C_2_S_BORROW_ARROWS_BUY_TIMES,
          { num },
          Protocol.S_2_C_BORROW_ARROWS_BUY_TIMES,
          {
            refusal: Protocol.S_2_C_BORROW_ARROWS_INFOS,
            onRefusal: warnIfRefused('rider.label.goldNotEnough'),
          },
        ),
      (num) => getText('borrow.arrow.buy.times.info', this._model.buySailCostAll(num), num),
      (picker) => {
        picker.min = 1;
        picker.onMin();
      },
    );
  }

  // Camp

  onExchangeShop(): void {
    const { value = -1, endTime = 0 } = this._day ?? {};
    // Has its own check, since _isClosed would refuse as soon as the event ends. With an end at
    // 1,000,000 the shop opens up to 1,086,400.
    if (value < 0 || endTime + MARKET_TIME < KeepAlive.instance.serverUTCTime) {
      warn('allactivity.activityover');
    } else {
      UIManager.instance.show(ViewModule.BORROW_ARROW_EXCHANGE_VIEW);
    }
  }

  onNotice(): void {
    UIManager.instance.open(ViewModule.BORROW_ARROW_NOTICE_VIEW);
  }

  onRank(): void {
    UIManager.instance.open(ViewModule.BORROW_ARROW_RANK_VIEW);
  }

  onLogOut(): void {
    // Slides out the log of voyages; it has nothing to do with the player's session.
    this._log.open();
  }
}
