/*
 * Keeps four numbers in step with the player's role: they are filled once on loading and again on
 * each CHARACTER_RES_UPDATE. The bar also calls checkDoMainCityShow with false when it loads and
 * with true when it goes, and these two calls belong together. The tap methods are named as text
 * in the prefab, so renaming one here means renaming it there.
 */
import { Account } from '@/cache/account/Account';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { countGoods } from './countGoods';
import { UIItem } from './UIItem';

/** Player's currencies on the head bar of both windows of activities, with links to get more. */
export class CurrencyBar extends UIItem {
  /**
   * These paths follow the node names in CurrencyNodes and must change with them.
   */
  private _gold = ref(Label, 'gold_btn/gold_count');
  private _money = ref(Label, 'money_btn/money_count');
  private _geste = ref(Label, 'geste_btn/geste_count');
  private _militaryCount = ref(Label, 'military_node/military_count');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._onResUpdate);
    // Without this the labels would keep their prefab text until the first event.
    this._onResUpdate();
    UIManager.instance.checkDoMainCityShow(false);
  }

  override onDestroy(): void {
    UIManager.instance.checkDoMainCityShow(true);
  }

  _onChargeBtn(): void {
    UIManager.instance.open(ViewModule.PAY_CONFIRM_VIEW);
  }

  _onMoneyBtn(): void {
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, Kind.COIN);
  }

  _onGesteBtn(): void {
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, Kind.MILITARY);
  }

  _onMilitaryBtn(): void {
    CCUtil.showBuyOrder(undefined, '', getText('playerinfo.buyorder.ask'));
  }

  private _onResUpdate(): void {
    const { gold, money, geste, militaryOrder, master } = Account.get().role;
    countGoods(this._gold, Kind.GOLD, gold);
    countGoods(this._money, Kind.COIN, money);
    countGoods(this._geste, Kind.MILITARY, geste);
    // With 12 orders and a limit of 50 this reads "12/50".
    this._militaryCount.text = `${militaryOrder}/${master.maxOrders}`;
  }
}
