/*
 * Shows one piece of goods with its price and answers questions about it for the rest of the shop.
 * `init` must come first, since the goods and the category it keeps are what the getters for the
 * goods read from. A tap travels through the category to the shop, which clears the earlier choice
 * and then sets `selected` here, so the cell does not mark itself.
 */
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import {
  ease,
  Label,
  Node,
  Picture,
  ref,
  Sprite,
  setGrey,
  stopTweens,
  Toggle,
  tween,
} from '@/engine';
import { getCostInfo, getIconFile } from '@/static_data/costInfo';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { itemOf } from '@/static_data/itemOf';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import type { ArenaShopCategoryView } from './ArenaShopCategoryView';
import type { ExchangeGoods } from './exchangeGoods';

/** Height of the jump when goods are selected. */
const HOP = 8;

/** Goods in their compartment of the exchange shop, with the price on the board below. */
export class ArenaShopGoodsItemView extends UIItem {
  private _toggle = ref(Toggle, 'goods');
  private _icon = ref(Sprite, 'goods/icon');
  private _selected = ref(Node, 'goods/selected');
  private _num = ref(Label, 'goods/num');
  private _taken = ref(Node, 'goods/taken');
  private _money = ref(Picture, 'tag/money');
  private _price = ref(Label, 'tag/price');

  private _goods!: ExchangeGoods;
  private _category!: ArenaShopCategoryView;
  private _top = 0;

  override init(goods: ExchangeGoods, category: ArenaShopCategoryView): void {
    this._goods = goods;
    this._category = category;
    // The resting height, read before a hop can have moved the icon; later hops start and end
    // here.
    this._top = this._icon.node.y;
    showAsyncImage(this._icon, this.icon);
    // A single piece shows no number.
    this._num.text = goods.num > 1 ? inShort(goods.num, 1) : '';
    this._money.path = withoutExtension(getIconFile(category.parent.currency));
    this._price.text = inShort(goods.price, 1);
    this.selected = false;
    // Comes after the goods and the category are set, because the shop is asked through the
    // category and gets this cell to judge.
    this.checkIconMaterial();
  }

  get goods(): ExchangeGoods {
    return this._goods;
  }

  get armyResourceType(): number {
    return this._category.armyResourceType;
  }

  get icon(): string {
    return getCostInfo(this._goods.kind, this._goods.id).icon;
  }

  get resourceType(): Kind {
    return this._goods.kind;
  }

  /** The general, if it is one. */
  get general(): GeneralRow | null {
    const { kind, id } = this._goods;
    return kind === Kind.GENERAL ? StaticData.instance.general.getItemById(id) : null;
  }

  /** Description in the tables: of a thing, or of the kind of an amount. */
  get resource(): { name: string; qualityType?: number } {
    const { kind, id } = this._goods;
    const { types } = StaticData.instance;
    // Amounts without an item of their own take the name of their kind and have no quality; if
    // that is missing too, the name is empty.
    return itemOf(kind, id) ?? { name: types.getCostTypeById(kind)?.name ?? '' };
  }

  get resourceCost(): number {
    return this._goods.price;
  }

  get resourceId(): number {
    return this._goods.resourceId;
  }

  get resourceNum(): number {
    return this._goods.num;
  }

  get openLevel(): number {
    return this._goods.openLevel;
  }

  get isSelected(): boolean {
    return this._selected.active;
  }

  set selected(value: boolean) {
    this._selected.active = value;
    // Marker and toggle have to change together, as `isSelected` looks at the marker alone.
    this._toggle.setSilently(value);
  }

  onGoodsItemClick(): void {
    const { node } = this._icon;
    stopTweens(node);
    // A tap in the middle of a hop stops the old tween before it has come down, so the icon is put
    // back first. It then rises by 8 and returns within 0.16 seconds.
    node.y = this._top;
    tween(node)
      .to(0.08, { y: this._top + HOP }, ease.sineOut)
      .to(0.08, { y: this._top }, ease.sineIn)
      .start();
    // The shop also calls this method for its first choice, which thus hops and is described like
    // a tapped one.
    this._category.parent.onShopGoodsSelected(this);
  }

  /** A general comes once. */
  checkIconMaterial(): void {
    const isTaken = this._category.parent.isTaken(this);
    this._taken.active = isTaken;
    setGrey(this._icon.node, isTaken, false);
  }
}
