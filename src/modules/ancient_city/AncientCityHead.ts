/*
 * Shows the explorations and merchants left today above the passes, and offers to buy more
 * explorations or to leave. It holds no numbers of its own: `updateData` reads them from
 * `AncientCity` each time, called by `AncientCityMain` or by the event for bought times.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { RichText, ref } from '@/engine';
import { MERCHANTS_OF_DAY } from '@/rules/ancientCity';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';

const COUNT = 0x00ff6c;

/** The head over the passes: what is left of the day, what the player has, and the way out. */
export class AncientCityHead extends View {
  _todayTimes = ref(RichText, 'bar/today_times');
  _merchantTimes = ref(RichText, 'bar/merchant_times');

  private _head = ref(CommonHeadView, 'common_head_ui');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ANCIENT_BUY_TIMES, this.updateData);
    const { GOLD, COIN } = REWARD_GOODS_TYPE;
    this._head.initData(() => this.onCloseClick(), [GOLD, COIN]);
  }

  updateData(): void {
    const { leftTimes, enterData } = AncientCity.instance;
    // Before the enter data has come, no merchant counts as met and the full number of the day is
    // shown.
    const merchants = MERCHANTS_OF_DAY - (enterData?.merchantNum ?? 0);
    const explorations = getText('dialog.ancientCity.text45');
    // This text has a place for the number inside it, while the merchants' number is simply put
    // after its text.
    this._todayTimes.text = StringUtil.format(explorations, StringUtil.rich(leftTimes, COUNT));
    this._merchantTimes.text =
      getText('ancientCity.merchant_times') + StringUtil.rich(merchants, COUNT);
  }

  onAddTimesClick(): void {
    const { instance: city } = AncientCity;
    // With no purchase left the player gets a warning and the cache is not asked to buy.
    if (city.leftBuyTimes <= 0) {
      warn('ancientCity.buyMoreTimes');
    } else {
      city.buyExploreTime();
    }
  }

  onCloseClick(): void {
    UIManager.instance.hide(ViewModule.ANCIENT_CITY);
  }
}
