/*
 * Asks for a number within bounds and uses it in one of two ways. For automatic draws the number
 * goes to the caller's callFunc; for a purchase it leads to a confirmation with the cost, then to
 * the request. The opener supplies prices and bounds in the choice object, from which the hint and
 * the confirmation work out the same cost.
 */
import { Account } from '@/cache/account/Account';
import type { StarActivity } from '@/cache/seven_star_box/StarBox';
import { AdjustNumBase, type OnNumber } from '@/core/common/AdjustNumBase';
import { ask } from '@/core/common/ask';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Label, RichText, ref } from '@/engine';
import { tellRefusal } from '@/modules/activity/com/whenRefused';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { costOfKeys, type KeyPrices } from '@/rules/sevenStars';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';

/**
 * Bounds of the number, with the prices of keys and the number bought so far, or the receiver of
 * the number.
 */
interface KeyChoice extends Partial<KeyPrices> {
  readonly curVal?: number;
  readonly minVal?: number;
  readonly maxVal?: number;
  readonly perVal?: number;
  readonly curBuyTimes?: number;
  readonly callFunc?: OnNumber;
}

/** Dialog for the number of keys to buy, or of automatic draws. */
export class SevenStarGetKeyPanel extends AdjustNumBase {
  override _tip = ref(RichText, 'panel/addLb');

  private _title = ref(Label, 'panel/title');
  private _lb = ref(Label, 'panel/lb');

  private _choice: KeyChoice = {};
  private _isAuto = false;
  private _curActivityType!: StarActivity;

  override init(choice: KeyChoice, isAuto = false, activityType: StarActivity): void {
    // A bound left out becomes 0 and the step 1, so a caller has to give maxVal for a usable
    // range.
    const { curVal = 0, minVal = 0, maxVal = 0, perVal = 1 } = choice;
    this._choice = choice;
    this._isAuto = isAuto;
    this._curActivityType = activityType;
    this._title.text = getText(`sevenstar.box.help.tip.${isAuto ? 5 : 4}`);
    this._lb.text = getText(`sevenstar.box.help.tip.${isAuto ? 7 : 6}`);
    // _tipOf reads the choice, the mode and the activity, so these fields are set before it is
    // handed over. The bounds and step are in place before the starting number is chosen.
    this._setUp(maxVal, isAuto ? choice.callFunc : (count) => this._askToBuy(count), this._tipOf);
    this.min = minVal;
    this.step = perVal;
    this._choose(curVal);
  }

  /** Removes everything except digits. */
  override onTextChange(): void {
    const { text } = this._editNum;
    // Text such as "1a2" becomes "12" before the base class reads it; text of digits alone is not
    // written back.
    if (/\D/.test(text)) {
      this._editNum.text = text.replace(/\D/g, '');
    }
    super.onTextChange();
  }

  private readonly _tipOf = (count: number): string => {
    if (count === 0) {
      return '';
    }
    if (this._isAuto) {
      return markedText('lucydial.autotip', count);
    }
    const isDial = this._curActivityType === ACTIVITY_TYPE.SEVENSTAR_SPIN;
    return markedText(
      isDial ? 'sevenstar.box.help.tip.18' : 'lucydial.onekeybuy',
      this._costOf(count),
      count,
    );
  };

  private _costOf(count: number): number {
    const { baseGold = 0, addGold = 0, maxGold = 0, curBuyTimes = 0 } = this._choice;
    // The cost depends on the keys bought earlier as well as on the count, so it is worked out for
    // the whole purchase at once.
    return costOfKeys({ baseGold, addGold, maxGold }, curBuyTimes, count);
  }

  private _askToBuy(times: number): void {
    if (times <= 0) {
      return;
    }
    const { _curActivityType: activityType } = this;
    const option = new MessageBoxOption(this._tipOf(times));
    option.consumeTip = ConsumeTipEnum.LUCKY_BIG_SIX;
    option.cost = this._costOf(times);
    option.success = () => {
      // Read on confirmation, not when the dialog opens, so keys gained or spent in between do not
      // distort the comparison below.
      const { keyNum: before } = Account.get().role.activity.sevenStarBox.of(activityType);
      ask(
        Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES,
        { activityType, times },
        Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
        {
          onAnswer: (state) => {
            // With 3 keys before, a state with 5 means the purchase went through, while one with 3
            // or fewer is reported as a refusal.
            if (state.times <= before) {
              tellRefusal(activityType);
            }
          },
        },
      );
      // A purchase has no answer of its own, so the new keys are asked for.
      Connection.get().send(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
    };
    MessageBox.Show(option);
  }
}
