/*
 * Points shop built from the same stall and category prefab as the merit shop, but without an
 * amount box.
 */
import { ExchangeStall } from '@/modules/arena/shop/ExchangeStall';
import { IntegralShopView } from '@/modules/arena/shop/IntegralShopView';
import category from './arena_shop_category';

export default (
  <ExchangeStall
    name="arena_integral_shop_ui"
    keeper="zhangzhao"
    greeting="arena.shop.points.greeting"
    tag="silver"
  >
    <IntegralShopView _categoryPrefab={category} />
  </ExchangeStall>
);
