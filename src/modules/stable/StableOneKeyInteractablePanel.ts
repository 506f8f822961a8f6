import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';

/** Seconds that a rush of a batch takes. */
const RUSH_TIME = 1;

/** Asks how many rushes are to follow one another, and tells what they cost. */
export class StableOneKeyInteractablePanel extends AdjustNumBase {
  override _tip = ref(Label, 'bg/costLb');

  private _timeLb = ref(Label, 'bg/timeLb');

  /** Offers as many as the player has left and can pay, but begins with one. */
  initData(): void {
    const most = Account.get().role.stable.getPayableRushes(CommonConfig.CLOSE_LEVEL);
    this.node.active = true;
    this._setUp(most);
    this.min = 1;
    this.onMin();
  }

  override confirm(): void {
    if (this._value <= 0) {
      warn('horse.onekey.none');
      return;
    }
    this.disposeSelf();
    EventCenter.instance.emit(EventEnum.STABLE_ONE_KEY_INTERACTABLE, this._value);
  }

  /** The stable keeps it for the next batch. */
  override disposeSelf(): void {
    this.node.active = false;
  }

  protected override _describe(): void {
    const cost = Account.get().role.stable.getRushCost(this._value);
    this._tip.text = markedText('horse.onekey.cost', cost);
    this._timeLb.text = markedText(
      'horse.onekey.time',
      DateTimeUtil.downTime(RUSH_TIME * this._value),
    );
  }
}
