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
/** From this place on prizes are great ones, which are hardly ever won. */
const GREAT = 8;
/** Seconds between two draws that follow by themselves. */
const PAUSE = 0.25;
/** The player sees for so long where a great prize has lain before it comes onto the stage. */
const GLANCE = 0.8;
/** What is left of the box's light meanwhile. */
const DIM = 102;
/** Each of the seven stars has something to say. */
const STARS = 7;

/** The seven stars: ten prizes that the player chooses, and a box or a dial that gives him one of them for a key. */
export class SevenStarBoxPanel extends ColorfulPanel {
  _slots = ref(Node);
  _boxBtn = ref(Button);
  /** Shines from the box while that can be opened. */
  _light = ref(Node);
  /** What shows where a draw leads: the one or the other. */
  private _sky = optionalRef(StarSky, '');
  private _dial = optionalRef(StarDial, 'turnNode');
  /** Only the dial has points, and a shop that takes them. */
  private _scoreLb = optionalRef(RichText, 'turnNode/myScore/lb');
  private _shopBtn = optionalRef(Node, 'column/shopBtn');

  private _leftTimeLb = ref(Label, 'time/leftTimeLb');
  private _keyNumLb = ref(Label, 'board/keys/keyNumLb');
  private _key = ref(Node, 'board/keys/key');
  private _autoOpenBtn = ref(KitButton, 'board/autoOpenBtn');
  private _autoLabel = ref(Label, 'board/autoOpenBtn/label');
  private _chests = ref(StarChests, '');
  private _speech = ref(Speaker, 'speech');

  /** Until the server has told them none are new. */
  private _shownKeys = Infinity;
  private _curBuyTimes = 0;
  private _integralVal: number | null = null;
  private _selRewardList: readonly number[] = [];
  /** The server has been asked for a prize, or the dial still turns to it. */
  private _drawing: 'asked' | 'won' | null = null;
  private _star = 0;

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
    this._setReady(this._drawing === null);
    this._integralVal ??= info.integral ?? 0;
    this._showScore();
    this._showShop();
    this._chests.load(this._curActivityType, info.expend_num ?? []);
    this._showLeftTime();
    this._doAuto(this._box.isSevenStarBoxAuto);
    this.watch(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType: this._curActivityType });
  }

  override doSchedule(): void {
    this._showLeftTime();
  }

  // How things are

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

  // The prizes

  private _showSlots(): void {
    for (const [slot, options] of this._box.rewardList.entries()) {
      const prize = options[this._selRewardList[slot] ?? 0];
      this._slots.children[slot]?.getComponent(StarPrize)?.show(prize);
    }
  }

  onSlot(_event: unknown, index: string): void {
    const slot = Number(index);
    const options = this._box.rewardList[slot] ?? [];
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

  private readonly _selRewardItemFunc = (slot: number, option: number): void => {
    const { rewardList } = this._box;
    const posInfo = Array.from({ length: SLOTS }, (_, index) => {
      const choice = index === slot ? option : (this._selRewardList[index] ?? 0);
      // The offer may have changed since.
      return rewardList[index]?.[choice] ? choice : 0;
    });
    this._model.turnTo(this._curActivityType);
    ask(
      Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG,
      { posInfo },
      Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
    );
    if (this.isValid) {
      this._selRewardList = posInfo;
      this._showSlots();
      pop(this._slots.children[slot]);
    }
  };

  // A draw

  private _setReady(isReady: boolean): void {
    this._boxBtn.interactable = isReady;
    this._light.opacity = isReady ? 255 : DIM;
  }

  onBox(): void {
    if (this._isOn()) {
      this._openChestBox();
    }
  }

  private _openChestBox(): void {
    if (this._drawing) {
      return;
    }
    if (this._box.keyNum <= 0) {
      warn('sevenstar.hint.desc2');
      this._doAuto(false);
      this._setReady(true);
      return;
    }
    this._drawing = 'asked';
    this._setReady(false);
    if (!this._box.isSevenStarBoxAuto) {
      this._sky?.insertKey(this._key);
    }
    this._model.turnTo(this._curActivityType);
    ask(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, {}, Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, {
      refusal: Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
      onRefusal: () => this._giveUp(),
      onAnswer: ({ index1, index2 }) => {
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
    this._drawing = 'won';
    this._integralVal = prize.integral;
    this._showScore();
    this._setKeyNum(this._box.keyNum);
    this._doAuto(this._box.isSevenStarBoxAuto);
    this._showGetReward(prize.index1, prize.index2);
  }

  private _showGetReward(slot: number, option: number): void {
    const onShown = () => this._onShown(slot, option);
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

  /** The player reads what he has won also when he has closed the window meanwhile. */
  private _onShown(slot: number, option: number): void {
    this._box.showRewardHint(slot, option);
    if (!this.isValid) {
      return;
    }
    const isGreat = slot >= GREAT;
    if (isGreat) {
      const prize = this._box.rewardList[slot]?.[option];
      this.scheduleOnce(() => announceGoods('won.star', prize ? [prize] : []), GLANCE);
    }
    this._drawing = null;
    const isAuto = this._box.isSevenStarBoxAuto;
    this._setReady(!isAuto);
    if (isAuto) {
      this.scheduleOnce(this._goOn, isGreat ? GLANCE + PAUSE : PAUSE);
    } else {
      this._speech.say(getText(`sevenstar.talk${this._star + 1}`));
      this._star = (this._star + 1) % STARS;
    }
  }

  /** What the server refuses, or a lost link has taken with it, is not asked for again. */
  private _giveUp(): void {
    if (this.isValid && this._drawing === 'asked') {
      this._drawing = null;
      this._setReady(true);
      this._doAuto(false);
    }
  }

  private _onRelogin(): void {
    this._giveUp();
  }

  // One draw after another

  onAuto(): void {
    if (this._box.isSevenStarBoxAuto) {
      this._doAuto(false);
    } else if (this._box.keyNum <= 0) {
      warn('sevenstar.hint.desc2');
    } else if (this._isOn()) {
      const choice = { maxVal: this._box.keyNum, callFunc: this._startAuto };
      UIManager.instance.open(
        ViewModule.SEVENSTAR_GET_KEY_PANEL,
        choice,
        true,
        this._curActivityType,
      );
    }
  }

  private readonly _startAuto = (count: number): void => {
    if (count > 0 && this.isValid) {
      this._box.sevenStarBoxAutoTimes = count;
      this._doAuto(true);
      this._openChestBox();
    }
  };

  /** Not before the player has had a good look at something great. */
  private readonly _goOn = (): void => {
    if (isAnnouncing()) {
      this.scheduleOnce(this._goOn, PAUSE);
    } else if (this._box.isSevenStarBoxAuto) {
      this._openChestBox();
    } else {
      this._setReady(this._drawing === null);
    }
  };

  private _doAuto(isOn: boolean): void {
    const box = this._box;
    box.isSevenStarBoxAuto = isOn;
    if (!isOn) {
      box.sevenStarBoxAutoTimes = 0;
    }
    this._autoLabel.text = getText(`lucydial.autoopenbox.${isOn ? 'close' : 'open'}`);
    this._autoOpenBtn.colour = isOn ? 'red' : 'gold';
  }

  // What lies beside the box

  onBuy(): void {
    if (this._isOn()) {
      this._showGetKeyPanel();
    }
  }

  private _showGetKeyPanel(): void {
    const { cost_golden = 0, cost_golden_increase = 0, costlimit = 0 } = this.activityInfo ?? {};
    const prices: KeyPrices = {
      baseGold: cost_golden,
      addGold: cost_golden_increase,
      maxGold: costlimit,
    };
    const curBuyTimes = this._curBuyTimes;
    const maxVal = keysFor(Account.get().role.gold, prices, curBuyTimes);
    if (maxVal === 0) {
      warn('politics.notgoal');
      return;
    }
    UIManager.instance.open(
      ViewModule.SEVENSTAR_GET_KEY_PANEL,
      { maxVal, curBuyTimes, ...prices },
      false,
      this._curActivityType,
    );
  }

  onSave(): void {
    UIManager.instance.open(ViewModule.SEVENSTAR_SAVE_VIEW);
  }

  onInfo(): void {
    const { activity } = Account.get().role;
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
