import { Account } from '@/cache/account/Account';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { RichText, ref, withCommas } from '@/engine';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import type { ExchangeGoods } from './exchangeGoods';
import { nameOfGoods } from './goodsFacts';

const RED = 0xff8a5c;

/** Choice of the number of goods for merit. It is part of the shop, which shows and hides it. */
export class ArmChangeConfirmView extends AdjustNumBase {
  override _tip = ref(RichText, 'bg/tips');

  /** The callback receives the merit to be spent. */
  override init(goods: ExchangeGoods, kind: number, onChosen: (merit: number) => void): void {
    const { price, num } = goods;
    const name = nameOfGoods(goods, kind);
    const describe = (count: number) => {
      const amount = StringUtil.rich(`${name} × ${withCommas(count * num)}`, RED);
      return StringUtil.format(getText('arena.shop.spends'), withCommas(count * price), amount);
    };
    const most = Math.max(1, Math.floor(Account.get().role.merit / Math.max(1, price)));
    this._setUp(most, (count) => onChosen(count * price), describe);
    this.min = 1;
    this.onMin();
  }

  override disposeSelf(): void {
    this.node.active = false;
  }
}
