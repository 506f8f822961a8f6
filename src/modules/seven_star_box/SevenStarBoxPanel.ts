/*
 * Runs the page on which keys are spent for prizes, in one class for both the box and the dial.
 * Server events fill in points, keys, chosen prizes and chest progress, and events of the other
 * activity are dropped. A draw goes from _openChestBox to the server, comes back through
 * _getReward, is animated and ends in _onShown, which frees the page or schedules the next
 * automatic draw. The _drawing field lets one draw run at a time, while the automatic flag lives
 * in the shared box state. Callbacks can outlive the page, so they check isValid before touching
 * its nodes.
 */
import { Account } from '@/cache/account/Account';
import type { SevenStarInfo } from '@/cache/activity/ActivityInfos';
import type { Payload } from '@/cache/EventCenter';
import type { SevenStarBox } from '@/cache/seven_star_box/SevenStarBox';
import type { StarActivity, StarBox } from '@/cache/seven_star_box/StarBox';
import { isAnnouncing } from '@/core/common/announce';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { Speaker } from '@/core/common/Speaker';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, optionalRef, RichText, ref } from '@/engine';
import { ColorfulPanel } from '@/modules/colorful_activity/ColorfulPanel';
import { announceGoods } from '@/modules/warehouse/announceGoods';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { type KeyPrices, keysFor } from '@/rules/sevenStars';
import { INK, KitButton } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { StarChests } from './StarChests';
import { StarDial } from './StarDial';
import { StarPrize } from './StarPrize';
import { StarSky } from './StarSky';

const { CHINESE } = SHOW_DOWN_TIME_TYPE;

const SLOTS = 10;
/** First place with a very rare prize. */
const GREAT = 8;
/** Seconds between two automatic draws. */
const PAUSE = 0.25;
/** Seconds for which a rare prize is shown at its place before the stage opens. */
const PRIZE_TIME = 0.8;
/** Opacity of the box's light meanwhile. */
const DIM = 102;
/** Number of different lines of the seven stars. */
const STARS = 7;

/** Page of the box or the dial: ten prizes that the player chooses, of which each key wins one. */
export class SevenStarBoxPanel extends ColorfulPanel {
  _slots = ref(Node);
  _boxBtn = ref(Button);
  /** Light over the box, lit while the player has a key. */
  _light = ref(Node);
  /** Animation of a draw: the sky of the box, or the dial. */
  private _sky = optionalRef(StarSky, '');
  private _dial = optionalRef(StarDial, 'turnNode');
  /** Only the dial has points and a shop. */
  private _scoreLb = optionalRef(RichText, 'turnNode/myScore/lb');
  private _shopBtn = optionalRef(Node, 'column/shopBtn');

  private _leftTimeLb = ref(Label, 'time/leftTimeLb');
  private _keyNumLb = ref(Label, 'board/keys/keyNumLb');
  private _key = ref(Node, 'board/keys/key');
  private _autoOpenBtn = ref(KitButton, 'board/autoOpenBtn');
  private _autoLabel = ref(Label, 'board/autoOpenBtn/label');
  private _chests = ref(StarChests, '');
  private _speech = ref(Speaker, 'speech');

  /**
   * Number of keys shown last; Infinity until the server has sent it, so that the first ones are
   * not announced as new.
   */
  private _shownKeys = Infinity;
  private _curBuyTimes = 0;
  /**
   * Null until the first value is known, which lets _show fill it in once without replacing a
   * newer one.
   */
  private _integralVal: number | null = null;
  /**
   * Chosen option for each place, by the place's index; a missing entry counts as option 0.
   */
  private _selRewardList: readonly number[] = [];
  /** Stage of the present draw: requested from the server, or won while the animation runs. */
  private _drawing: 'asked' | 'won' | null = null;
  private _star = 0;

  /**
   * The presence of the dial node decides which activity the page serves. The box state, the event
   * filters and the activity's prices are all looked up by this value.
   */
  private get _curActivityType(): StarActivity {
    return this._dial ? ACTIVITY_TYPE.SEVENSTAR_SPIN : ACTIVITY_TYPE.SEVENSTAR_BOX;
  }

  private get _model(): SevenStarBox {
    return Account.get().role.activity.sevenStarBox;
  }

  private get _box(): StarBox {
    return this._model.of(this._curActivityType);
  }

  private get activityInfo(): SevenStarInfo | undefined {
    return Account.get().role.activity.getActivityInfo(this._curActivityType);
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_ROTARY_INFO_LOAD, this._s2cStarBoxInfo);
    this.on(EventEnum.ACTIVITY_ROTARY_REWARD, this._getReward);
    this.on(EventEnum.ACTIVITY_DAY, this._showShop);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  protected override _show(): void {
    const { activityInfo: info } = this;
    if (!info) {
      return;
    }
    // Showing the page again in the middle of a draw must not light the button, so the pending
    // draw decides.
    this._setReady(this._drawing === null);
    // The activity's own figure is just a starting value; points already received from an event
    // are kept.
    this._integralVal ??= info.integral ?? 0;
    this._showScore();
    this._showShop();
    this._chests.load(this._curActivityType, info.expend_num ?? []);
    this._showLeftTime();
    // Passes the stored flag back in, so that the button's label and colour match a run that is
    // already on. If it is off, this also clears the count of draws.
    this._doAuto(this._box.isSevenStarBoxAuto);
    this.watch(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType: this._curActivityType });
  }

  override doSchedule(): void {
    this._showLeftTime();
  }

  // Player's state

  private _s2cStarBoxInfo(info: Payload<EventEnum.ACTIVITY_ROTARY_INFO_LOAD>): void {
    if (info.activityType !== this._curActivityType) {
      return;
    }
    this._curBuyTimes = info.buyTimes;
    this._integralVal = info.integral;
    this._selRewardList = info.cfgList;
    this._showScore();
    this._setKeyNum(info.times);
    this._showSlots();
    this._chests.setProgress(info.exp, info.openIndex);
  }

  private _showScore(): void {
    if (this._scoreLb) {
      const score = StringUtil.rich(this._integralVal ?? 0, INK.gold);
      this._scoreLb.text = getText('sevenstar.box.help.tip.14') + score;
    }
  }

  private _showShop(): void {
    if (this._shopBtn) {
      const { activity } = Account.get().role;
      this._shopBtn.active = !!activity.getActivityInfo(ACTIVITY_TYPE.SEVENSTAR_EXCHANGE);
    }
  }

  private _setKeyNum(count: number): void {
    // A rise from 3 to 5 makes the key pop; an equal or lower number, as after a draw, changes the
    // label alone.
    if (count > this._shownKeys) {
      pop(this._key);
    }
    this._shownKeys = count;
    countTo(this._keyNumLb, count, (keys) => `X${keys}`);
  }

  private _showLeftTime(): void {
    const left = DateTimeUtil.downTime(this._secondsLeft, CHINESE, true, true);
    this._leftTimeLb.text = getText('discountshop.text02') + left;
  }

  // Prizes

  private _showSlots(): void {
    for (const [slot, options] of this._box.rewardList.entries()) {
      // The list of choices is empty until the first state arrives, so every place shows its
      // option 0 until then.
      const prize = options[this._selRewardList[slot] ?? 0];
      this._slots.children[slot]?.getComponent(StarPrize)?.show(prize);
    }
  }

  onSlot(_event: unknown, index: string): void {
    const slot = Number(index);
    const options = this._box.rewardList[slot] ?? [];
    // The dialog leaves out the present prize, so with a single option it would have nothing to
    // offer.
    if (options.length <= 1) {
      warn('sevenstar.box.help.tip.9');
      return;
    }
    UIManager.instance.open(
      ViewModule.SEVENSTAR_CHANGE_VIEW,
      options,
      slot,
      this._selRewardList,
      this._selRewardItemFunc,
    );
  }

  /**
   * Called by the dialog, perhaps after this page has closed: the choice is sent in either case,
   * and only the redrawing depends on isValid. As an arrow function it keeps its receiver when
   * handed over.
   */
  private readonly _selRewardItemFunc = (slot: number, option: number): void => {
    const { rewardList } = this._box;
    // Builds the choices for all ten places, since the request carries the full list. With [2, 0,
    // 1] stored, option 3 for slot 1 gives [2, 3, 1, 0, 0, 0, 0, 0, 0, 0], and an option that the
    // place no longer offers becomes 0.
    const posInfo = Array.from({ length: SLOTS }, (_, index) => {
      const choice = index === slot ? option : (this._selRewardList[index] ?? 0);
      // The offer may have changed since the choice was made.
      return rewardList[index]?.[choice] ? choice : 0;
    });
    const { _curActivityType: activityType } = this;
    // The request below has no activity type in it, unlike the load request that follows, so the
    // model is turned to this activity first.
    this._model.turnTo(activityType);
    ask(
      Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG,
      { posInfo },
      Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
    );
    // A choice has no answer of its own, so the present ones are asked for.
    Connection.get().send(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
    if (this.isValid) {
      // The new choice is shown without waiting for the answer; the next state from the server
      // replaces it in _s2cStarBoxInfo.
      this._selRewardList = posInfo;
      this._showSlots();
      pop(this._slots.children[slot]);
    }
  };

  // Drawing

  private _setReady(isReady: boolean): void {
    this._boxBtn.interactable = isReady;
    this._light.opacity = isReady ? 255 : DIM;
  }

  onBox(): void {
    if (this._isOn()) {
      this._openChestBox();
    }
  }

  /**
   * Shared by taps and automatic draws. Does nothing while a draw is pending, so a second call
   * cannot send a second request before the first prize has been shown.
   */
  private _openChestBox(): void {
    if (this._drawing) {
      return;
    }
    // Running out of keys also ends an automatic run, and the button is lit again because the run
    // had kept it dark.
    if (this._box.keyNum <= 0) {
      warn('sevenstar.hint.desc2');
      this._doAuto(false);
      this._setReady(true);
      return;
    }
    this._drawing = 'asked';
    this._setReady(false);
    // The key's animation belongs to single draws; an automatic run skips it.
    if (!this._box.isSevenStarBoxAuto) {
      this._sky?.insertKey(this._key);
    }
    this._model.turnTo(this._curActivityType);
    ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, {}, Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, {
      refusal: Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
      onRefusal: () => this._giveUp(),
      onAnswer: ({ index1, index2 }) => {
        // On an open page the reward event leads to _getReward, which animates the prize before
        // reporting it. A closed page has no animation, so the prize is reported straight from the
        // answer.
        if (!this.isValid) {
          this._box.showRewardHint(index1, index2);
        }
      },
    });
  }

  private _getReward(prize: Payload<EventEnum.ACTIVITY_ROTARY_REWARD>): void {
    if (prize.activityType !== this._curActivityType) {
      return;
    }
    // From here on _giveUp leaves the draw alone, so a relogin during the animation cannot free
    // the button too early.
    this._drawing = 'won';
    this._integralVal = prize.integral;
    this._showScore();
    this._setKeyNum(this._box.keyNum);
    this._doAuto(this._box.isSevenStarBoxAuto);
    this._showGetReward(prize.index1, prize.index2);
  }

  private _showGetReward(slot: number, option: number): void {
    const onShown = () => this._onShown(slot, option);
    // The dial gets the report as a callback for its turn, whereas the box reports at once and
    // does not wait for the sky's animation.
    if (this._dial) {
      this._dial.turnTo(slot, onShown);
      return;
    }
    const prize = this._slots.children[slot];
    if (prize) {
      this._sky?.lead(prize, this._box.isSevenStarBoxAuto);
    }
    onShown();
  }

  /** Reports a prize at the end of its animation, even if the window has been closed meanwhile. */
  private _onShown(slot: number, option: number): void {
    // Stands before the isValid check because it works on the box state, not on the nodes of the
    // page.
    this._box.showRewardHint(slot, option);
    if (!this.isValid) {
      return;
    }
    const isGreat = slot >= GREAT;
    // With ten places counted from 0, this holds for places 8 and 9.
    if (isGreat) {
      const prize = this._box.rewardList[slot]?.[option];
      this.scheduleOnce(() => announceGoods('won.star', prize ? [prize] : []), PRIZE_TIME);
    }
    // Has to be cleared before _goOn runs, as _openChestBox returns early while a draw is set.
    this._drawing = null;
    const isAuto = this._box.isSevenStarBoxAuto;
    // During an automatic run the button stays dark between the draws too.
    this._setReady(!isAuto);
    if (isAuto) {
      // After a rare prize the wait is 0.8 + 0.25 = 1.05 seconds, so the announcement scheduled at
      // 0.8 comes before _goOn first asks whether one is showing. Other prizes wait 0.25 seconds.
      this.scheduleOnce(this._goOn, isGreat ? PRIZE_TIME + PAUSE : PAUSE);
    } else {
      // _star runs from 0 to 6 and the text keys from 1 to 7; after the seventh line the first one
      // follows.
      this._speech.say(getText(`sevenstar.talk${this._star + 1}`));
      this._star = (this._star + 1) % STARS;
    }
  }

  /** Ends a draw that the server has refused or a lost link has dropped. It is not repeated. */
  private _giveUp(): void {
    // Acts only on a draw still waiting for its answer; one already won ends through _onShown.
    if (this.isValid && this._drawing === 'asked') {
      this._drawing = null;
      this._setReady(true);
      this._doAuto(false);
    }
  }

  private _onRelogin(): void {
    this._giveUp();
  }

  // Automatic draws

  onAuto(): void {
    // Stopping does not cut short a draw under way: _onShown finds the flag off and lights the
    // button again.
    if (this._box.isSevenStarBoxAuto) {
      this._doAuto(false);
    } else if (this._box.keyNum <= 0) {
      warn('sevenstar.hint.desc2');
    } else if (this._isOn()) {
      const choice = { curVal: 1, maxVal: this._box.keyNum, callFunc: this._startAuto };
      UIManager.instance.open(
        ViewModule.SEVENSTAR_GET_KEY_PANEL,
        choice,
        true,
        this._curActivityType,
      );
    }
  }

  /**
   * Receives the number from the dialog. Zero starts nothing, and neither does a page closed in
   * the meantime.
   */
  private readonly _startAuto = (count: number): void => {
    if (count > 0 && this.isValid) {
      this._box.sevenStarBoxAutoTimes = count;
      this._doAuto(true);
      this._openChestBox();
    }
  };

  /** Starts the next automatic draw, after the stage of a rare prize has closed. */
  private readonly _goOn = (): void => {
    // Looks again every 0.25 seconds until the announcement is gone, so no draw runs behind it.
    if (isAnnouncing()) {
      this.scheduleOnce(this._goOn, PAUSE);
    } else if (this._box.isSevenStarBoxAuto) {
      this._openChestBox();
    } else {
      // Reached when the run was switched off during the pause; the button is still dark from
      // _onShown and is given back here unless another draw has begun.
      this._setReady(this._drawing === null);
    }
  };

  private _doAuto(isOn: boolean): void {
    const box = this._box;
    // Kept in the box state rather than in the page, so _show can pick it up again.
    box.isSevenStarBoxAuto = isOn;
    if (!isOn) {
      box.sevenStarBoxAutoTimes = 0;
    }
    this._autoLabel.text = getText(`lucydial.autoopenbox.${isOn ? 'close' : 'open'}`);
    this._autoOpenBtn.colour = isOn ? 'red' : 'gold';
  }

  // Other windows

  onBuy(): void {
    if (this._isOn()) {
      this._showGetKeyPanel();
    }
  }

  private _showGetKeyPanel(): void {
    // Without activity info the prices count as zero.
    const { cost_golden = 0, cost_golden_increase = 0, costlimit = 0 } = this.activityInfo ?? {};
    const prices: KeyPrices = {
      baseGold: cost_golden,
      addGold: cost_golden_increase,
      maxGold: costlimit,
    };
    // The number bought so far goes into both the affordable maximum and the dialog's choice, so
    // that limit and shown cost start from the same purchase.
    const curBuyTimes = this._curBuyTimes;
    const maxVal = keysFor(Account.get().role.gold, prices, curBuyTimes);
    if (maxVal === 0) {
      warn('politics.notgoal');
      return;
    }
    UIManager.instance.open(
      ViewModule.SEVENSTAR_GET_KEY_PANEL,
      { curVal: 1, maxVal, curBuyTimes, ...prices },
      false,
      this._curActivityType,
    );
  }

  onSave(): void {
    UIManager.instance.open(ViewModule.SEVENSTAR_SAVE_VIEW);
  }

  onInfo(): void {
    const { activity } = Account.get().role;
    // Missing data is passed on as zero times and an empty list of chests.
    const { startTime = 0, endTime = 0 } =
      activity.getActivityTotalData(this._curActivityType) ?? {};
    UIManager.instance.open(
      ViewModule.SEVENSTAR_BOX_DESC_VIEW,
      startTime,
      endTime,
      this.activityInfo?.expend_num ?? [],
    );
  }

  onShop(): void {
    UIManager.instance.open(ViewModule.SEVENSTAR_SHOP_VIEW);
  }
}
