import { UIItem } from '@/core/common/UIItem';
import { addCopy, instantiate, Label, prefabRef, ref } from '@/engine';
import type { ArenaExchangeShopView } from './ArenaExchangeShopView';
import { ArenaShopGoodsItemView } from './ArenaShopGoodsItemView';
import type { ExchangeGoods } from './exchangeGoods';
import { SHELF } from './stallPlaces';

/** Goods that belong together, on shelves below their title. */
export class ArenaShopCategoryView extends UIItem {
  /** The kinds of goods that merit buys; what arena points buy is of none. */
  static readonly ITEM_TYPE = 1;
  static readonly RESOURCE_TYPE = 2;
  static readonly ETCHED_TYPE = 3;
  static readonly FAMOUS_TYPE = 4;

  _shelfPrefab = prefabRef();
  _goodsPrefab = prefabRef();

  private _title = ref(Label, 'title/text');

  armyResourceType = 0;
  private _shop!: ArenaExchangeShopView;

  get parent(): ArenaExchangeShopView {
    return this._shop;
  }

  /** Shows the goods of a category; without any the shelf stays empty. */
  override init(goods: readonly ExchangeGoods[], title: string, shop: ArenaExchangeShopView): this {
    this._shop = shop;
    this._title.text = title;
    for (let first = 0; first < Math.max(1, goods.length); first += SHELF.inRow) {
      const shelf = instantiate(this._shelfPrefab);
      this.node.addChild(shelf);
      for (const one of goods.slice(first, first + SHELF.inRow)) {
        addCopy(shelf.find('goods'), this._goodsPrefab, ArenaShopGoodsItemView).init(one, this);
      }
    }
    return this;
  }
}
