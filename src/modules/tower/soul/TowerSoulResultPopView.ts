/*
 * Counts up the gain of each soul, or its new value after a reset, and sums them in one line.
 * After an injection it also settles the player's weapon souls if that has not happened yet.
 * Closing through confirm emits an event on which the altar refreshes the amounts it shows.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter, type Payload } from '@/cache/EventCenter';
import { countTo } from '@/core/common/countTo';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, RichText, ref, withCommas } from '@/engine';
import { listSouls } from '@/rules/souls';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { sum } from '@/utils/sum';

const TOTAL = 0xebeb54;

/** Gains of each soul, or its values after a reset. */
export class TowerSoulResultPopView extends View {
  private _reset = ref(Label);
  private _soulNum = ref(RichText, 'panel/soul_num');

  /** `held` are the weapon souls that the player had before: the server may have taken the price already. */
  override init(
    answer: Payload<EventEnum.TOWER_SOUL_RESET_BACK>,
    held = Account.get().role.weaponSoul,
  ): void {
    const { role } = Account.get();
    const gains = listSouls(answer);
    const total = sum(gains);
    // Only an injection's answer carries this key; it picks the title and allows the payment
    // below.
    const isInjected = 'extraExp' in answer;
    for (const [type, gain] of gains.entries()) {
      const value = this.node.find(`panel/soul_item_${type}/add_value`)?.getComponent(Label);
      if (value) {
        countTo(value, gain, (number) => `+${withCommas(number)}`, 0);
      }
    }
    this._soulNum.text = StringUtil.format(
      getText('generalsoul.reset.resetVal'),
      StringUtil.rich(total, TOTAL),
    );
    this._reset.text = getText(
      isInjected ? 'generalsoul.instruction.success' : 'generalsoul.reset.success',
    );
    // An unchanged amount means that the price is still to be taken. If 1000 were held and the
    // role now has 700, it has been paid, and taking it again would charge twice.
    if (isInjected && role.weaponSoul === held) {
      role.weaponSoul -= total * CommonConfig.SOUL_MULIPLE_COUNT;
    }
  }

  confirm(): void {
    EventCenter.instance.emit(EventEnum.TOWER_UPDATE_BENEFIT_EVENT);
    this.disposeSelf();
  }
}
