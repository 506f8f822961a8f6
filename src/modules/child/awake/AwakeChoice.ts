/*
 * Puts the confirmations that lie between the tap on an event and its taking in order. The steps
 * run one after another: a word about the last event, the gold for a try beyond the free ones,
 * then a question that depends on the event's kind. Each step hands the next one on as a callback,
 * so the path pauses while a message box is open. The class keeps no progress of its own and reads
 * the awakening afresh at each step. It hands the event to one callback or gives it up through the
 * other, and sends no request itself.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_AWAKE_EVENT_TYPE as What } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum as Tip } from '@/core/enum/ConsumeTipEnum';
import type { AwakeData } from '@/static_data/AwakeData';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import type { Awakening } from './Awakening';
import { priceOfSkill } from './AwakeOffer';
import { specialPrice } from './awakePrices';
import { canPay, costText, hasGold } from './costs';
import { say } from './say';

/** Questions about a tapped event, and the check of its price. */
export class AwakeChoice {
  /** @param _take Called if the player takes the event. @param _release Called if he does not. */
  constructor(
    private readonly _awakening: Awakening,
    private readonly _event: AwakeData,
    private readonly _take: (event: AwakeData) => void,
    private readonly _release: () => void,
  ) {}

  begin(): void {
    // With a maximum of 100 and 5 per event, the question comes from a value of 95 on. Special
    // events and skills skip it.
    if (this._event.eventType === What.EVENT && this._awakening.isNearlyComplete) {
      this._ask('wifeandson.awaken.lastawake', [], Tip.WITHOUT, () => this._chooseTry());
    } else {
      this._chooseTry();
    }
  }

  /** Asks for the gold that a try beyond the daily ones costs. */
  private _chooseTry(): void {
    const price = this._awakening.awakeTimeCost;
    if (price > 0) {
      // The question names the price of the try, but _ifPaid adds that price itself, so 0 is
      // passed here to avoid counting it twice.
      this._ask('child.hint.text8', [price], Tip.AWAKEN_BUY_TIMES, () =>
        this._ifPaid(0, () => this._chooseEvent()),
      );
    } else {
      this._chooseEvent();
    }
  }

  private _chooseEvent(): void {
    switch (this._event.eventType) {
      case What.SPECIAL:
        this._chooseSpecial();
        break;
      case What.SKILL:
        this._chooseSkill();
        break;
      default:
        this._chooseNormal();
    }
  }

  private _chooseNormal(): void {
    const event = this._event;
    const cost = costText(event);
    const take = () => {
      if (canPay(event)) {
        say('wifeandson.awaken.text33', cost);
        this._take(event);
      } else {
        this._release();
      }
    };
    // A skill in the offer brings the warning about a rare card instead of the question about the
    // cost. A special event has an id below 0 and does not count here.
    if (this._awakening.offer.skillId > 0) {
      this._ask('wifeandson.awaken.text32', [], Tip.AWAKEN_IGNORE_RARE_CARD, take);
    } else {
      const { AWAKEN_BUY_RESOURCE_IGNORE_RESOURCE: tip } = Tip;
      this._ask('wifeandson.awaken.text28', [cost], tip, take);
    }
  }

  private _chooseSpecial(): void {
    const price = specialPrice();
    // Without the gold for the event, the question that names the price is asked even at the limit
    // of soldiers.
    const isFull =
      this._awakening.child.awakeSoldierNum >= CommonConfig.ADD_SOLIDER_LIMIT &&
      Account.get().role.gold >= price;
    const take = () => this._ifPaid(price, () => this._take(this._event));
    if (isFull) {
      this._ask('child.hint.text15', [], Tip.WITHOUT, take);
    } else {
      this._ask('wifeandson.awaken.text26', [price], Tip.AWAKEN_SPECIAL_EVENT, take);
    }
  }

  private _chooseSkill(): void {
    const { skillId } = this._event;
    const price = priceOfSkill(skillId);
    const take = () =>
      this._ifPaid(price, () => {
        say('wifeandson.awaken.text36');
        this._take(this._event);
      });
    // A free skill needs no further check of the gold, because _chooseTry has already checked the
    // price of a bought try.
    if (price === 0) {
      this._take(this._event);
    } else if (Account.get().role.child.getOtherHasSkill(skillId)) {
      this._ask('child.hint.text16', [], Tip.AWAKEN_IGNORE_OWN_SKILL, take);
    } else {
      this._ask('wifeandson.awaken.text26', [price], Tip.AWAKEN_PADIPATA, take);
    }
  }

  /** @param price Price in addition to that of the try. */
  private _ifPaid(price: number, goOn: () => void): void {
    // The gold must cover both parts: an event for 50 on a try for 20 needs 70. Both are compared
    // when the player answers, not when the question opens.
    if (hasGold(price + this._awakening.awakeTimeCost)) {
      goOn();
    } else {
      this._release();
    }
  }

  /** Asks a question; the answer counts only while the same event is still offered. */
  private _ask(key: string, values: (string | number)[], tip: Tip, success: () => void): void {
    const question = new MessageBoxOption(markedText(key, ...values));
    question.consumeTip = tip;
    question.fail = this._release;
    question.success = () => {
      // A newer offer may arrive while the box is open. The comparison goes by index, ident and
      // skill, so an equal event in a newly read offer still counts.
      if (this._awakening.offer.has(this._event)) {
        success();
      } else {
        warn('child.awake.gone');
        this._release();
      }
    };
    MessageBox.Show(question);
  }
}
