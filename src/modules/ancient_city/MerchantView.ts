/*
 * Builds the list of goods and keeps it in step with sales, while subclasses supply the offer and
 * the way of paying. A tap travels from MerchantGood through its callback to `_buy`, and the sale
 * comes back as an event that refreshes the item concerned, or all of them.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { fillInTurns } from '@/core/common/fillInTurns';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { AncientGoodsRow } from '@/static_data/AncientTradeJson';
import { MerchantGood } from './MerchantGood';

/**
 * Handed to fillInTurns together with the offer.
 */
const IN_VIEW = 6;

/** A merchant of the ancient city behind his goods. */
export abstract class MerchantView extends View {
  _goodPrefab = prefabRef();

  protected _list = ref(Node, 'panel/list/view/content');

  private readonly _goods: MerchantGood[] = [];

  /**
   * Read in `onLoad`, so a subclass can supply it as a plain field.
   */
  protected abstract get _offer(): readonly AncientGoodsRow[];
  /** Asks first where it costs gold. */
  protected abstract _buy(good: AncientGoodsRow, count: number): void;
  abstract onExchangeAllClick(): void;

  override onLoad(): void {
    super.onLoad();
    fillInTurns(this, this._offer, IN_VIEW, (row) => this._addGood(row));
    this.on(EventEnum.ON_ANCIENT_MERCHANT_CHANGE, this._onSold);
    this.on(EventEnum.ON_ANCIENT_GOLD_MERCHANT_CHANGE_ALL, this._onAllSold);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  private _addGood(row: AncientGoodsRow): void {
    const node = instantiate(this._goodPrefab);
    const good = node.getComponent(MerchantGood)!;
    // The row is bound here, so the item itself passes only a count. This comes before the node
    // joins the list, because the item's `start` needs the row.
    good.init(row, (count) => this._buy(row, count));
    this._list.addChild(node);
    this._goods.push(good);
  }

  /**
   * What can still be bought of this merchant's offer, as rows with their counts.
   */
  protected get _left(): ReturnType<AncientCity['leftOf']> {
    return AncientCity.instance.leftOf(this._offer);
  }

  /**
   * A sale whose item is not in the list is passed over.
   */
  private _onSold({ id, num }: { id: number; num: number }): void {
    this._goods.find(({ ident }) => ident === id)?.showSale(num);
  }

  private _onAllSold(): void {
    for (const good of this._goods) {
      good.refresh();
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
