/*
 * Offers a gift for the day's payment and follows its state from missing to ready to taken.
 * Filling the panel takes the gifts and the required sum from the cached offer, shows the state
 * known so far and then asks the server for the current one. The answers change the paid sum and
 * the state, and one display method derives the hint, the button, the mark and the digits from
 * them.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Button, Label, Node, prefabRef, ref, refs } from '@/engine';
import { parseRewards } from '@/modules/activity/com/rewardTexts';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getText } from '@/utils/getText';
import { ColorfulPanel } from './ColorfulPanel';
import { EveryDayActivityRewardItemView } from './EveryDayActivityRewardItemView';

/** Largest number that the digits can show. */
const MOST = 9999;

/** The state of the day. */
enum RECHARGE_TYPE {
  /**
   * The values are those of `daily_recharge_info`, which is stored as the state without
   * conversion, so they must stay in step with the server.
   */
  NOT_CHARGE = 0,
  HAS_REWARD = 1,
  REWARD_GETED = 2,
}

/**
 * The record type demands a text for each state, so a new state does not compile without one.
 */
const TIPS: Readonly<Record<RECHARGE_TYPE, string>> = {
  [RECHARGE_TYPE.NOT_CHARGE]: 'every.day.tips.missing',
  [RECHARGE_TYPE.HAS_REWARD]: 'every.day.tips.ready',
  [RECHARGE_TYPE.REWARD_GETED]: 'every.day.tips.got',
};

/** A gift for the day's first payment, another one each day. */
export class EveryDayActivityView extends ColorfulPanel {
  _itemPrefab = prefabRef();
  /** The digits of what has been paid today. */
  _numbers = refs(Label);

  private _rewards = ref(Node, 'rewards/body/view/content');
  private _tips = ref(Label, 'tips');
  private _get = ref(Button, 'get');
  private _geted = ref(Node, 'geted');

  private _rewardList: readonly CostInfoData[] = [];
  private _minimum = 0;
  private _payGold = 0;
  private _state = RECHARGE_TYPE.NOT_CHARGE;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_INFO, this._s2cDailyRechargeInfo);
    this.hear(Protocol.S_2_C_GET_RECHARGE_REWARD, this._s2cGetRechargeReward);
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._ask);
  }

  onGet(): void {
    // Once the time is over no request goes out.
    if (this._isOn()) {
      ask(
        Protocol.C_2_S_GET_RECHARGE_REWARD,
        {},
        Protocol.S_2_C_GET_RECHARGE_REWARD,
        whenRefused(this._activityType),
      );
    }
  }

  onPay(): void {
    Account.get().role.pay.goToPay();
  }

  protected override _show(): void {
    const { activity } = Account.get().role;
    // Without an offer the sum is 0 and the list empty, so the panel shows no gifts instead of
    // failing.
    const { money = 0, rewards = [] } = activity.getActivityInfo(ACTIVITY_TYPE.DAILYRECHARGE) ?? {};
    this._minimum = money;
    this._rewardList = parseRewards(rewards.join());
    // The panel is filled again each time it is chosen; without this the gifts would pile up.
    this._rewards.destroyChildren();
    for (const reward of this._rewardList) {
      addCopy(this._rewards, this._itemPrefab, EveryDayActivityRewardItemView).init(reward);
    }
    this._showState();
    this._ask();
  }

  /** Some servers do not tell by themselves what a payment has changed. */
  private _ask(): void {
    this.watch(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO, { version: 0 });
  }

  private _showState(): void {
    const isGot = this._state === RECHARGE_TYPE.REWARD_GETED;
    // With 100 required and 30 paid, 70 are missing; with 150 paid the difference of -50 becomes
    // 0.
    const missing = Math.max(0, this._minimum - this._payGold);
    this._tips.text = getText(TIPS[this._state], missing);
    this._get.interactable = this._state === RECHARGE_TYPE.HAS_REWARD;
    this._get.node.active = !isGot;
    this._geted.active = isGot;
    const [first, ...others] = this._numbers;
    // The callback returns the text of the first label and writes the others itself. With four
    // labels 250 becomes "0250": "0" is returned, and "2", "5" and "0" go to the rest. The cap
    // keeps a larger sum from having more digits than labels.
    countTo(first, Math.min(this._payGold, MOST), (gold) => {
      const [digit, ...rest] = String(gold).padStart(this._numbers.length, '0');
      others.forEach((label, index) => {
        label.text = rest[index];
      });
      return digit;
    });
  }

  private _s2cDailyRechargeInfo({
    pay_gold,
    daily_recharge_info,
  }: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_INFO']): void {
    this._payGold = pay_gold;
    this._state = daily_recharge_info;
    this._showState();
  }

  private _s2cGetRechargeReward(): void {
    // The answer carries no state that is read here, so it is set by hand and not asked for again.
    this._state = RECHARGE_TYPE.REWARD_GETED;
    this._showState();
    // Comes after `_showState`, which has made the mark active.
    pop(this._geted);
    const texts = this._rewardList.map(({ desc }) => desc);
    UIManager.instance.showHyperText(texts, HYPER_TEXT_TYPE.GET_REWAED);
  }
}
