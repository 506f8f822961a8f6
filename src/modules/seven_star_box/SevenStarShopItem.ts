import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, setGrey } from '@/engine';
import { getActivityCostData } from '@/static_data/costInfo';
import { StarPrize } from './StarPrize';

/** Goods in the shop; sold ones are grey and cannot be picked. */
export class SevenStarShopItem extends UIView {
  // A drag that starts on the item scrolls the list.
  override isStopEvent = false;

  _spSelect = ref(Node, 'selectSp');

  private _goods = ref(StarPrize, 'item');
  private _name = ref(Label, 'name');
  private _price = ref(Label, 'item/layout/scaleNum');

  private _subIdex = 0;
  private _selFunc!: (place: number) => void;
  private _isBuy = 0;

  /** Index in the list. */
  get subIdex(): number {
    return this._subIdex;
  }

  /** Shows a table row: the price is its second value, followed by the goods. */
  initData(
    row: readonly number[],
    place: number,
    isBuy: number,
    onPick: (place: number) => void,
  ): void {
    const goods = getActivityCostData(row.slice(2));
    this._subIdex = place;
    this._selFunc = onPick;
    this._isBuy = isBuy;
    this._goods.show(goods);
    this._name.text = goods.name;
    this._name.node.color = goods.color;
    this._price.text = row[1];
    setGrey(this._goods.node, isBuy !== 0);
    this._isSelect(false);
  }

  onPick(): void {
    if (this._isBuy === 0) {
      this._selFunc(this._subIdex);
    }
  }

  _isSelect(isOn: boolean): void {
    this._spSelect.active = isOn;
  }
}
