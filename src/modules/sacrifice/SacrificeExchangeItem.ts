/*
 * Draws one cell of the shop and reports taps on it. loadData must run before a tap or a read of
 * data, since neither field has a value until then. The cell does not mark itself when tapped: it
 * hands itself to the callback, and the owner decides which cell shows the check.
 */
import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, setGrey } from '@/engine';
import type { SacrificeDonateData } from '@/static_data/SacrificeDonateData';
import { KitSprite } from '@/theme';
import { inShort } from '@/utils/inShort';

/** Goods in the shop of the altar. */
export class SacrificeExchangeItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _value = ref(Label, 'value');
  private _price = ref(Label, 'price');
  private _check = ref(Node, 'check');

  private _data!: SacrificeDonateData;
  private _callFunc!: (item: SacrificeExchangeItem) => void;

  override onLoad(): void {
    super.onLoad();
    this.showSel(false);
  }

  loadData(data: SacrificeDonateData, call: (item: SacrificeExchangeItem) => void): void {
    this._data = data;
    this._callFunc = call;
    fillCell(this._quality, this._icon, this._value, data.itemInfo);
    this._price.text = inShort(data.donate);
    // Goods bought up to their limit, such as 5 of 5, turn grey. As this runs on every load, a
    // reused cell gets its colour back for goods still in stock.
    for (const { node } of [this._quality, this._icon]) {
      setGrey(node, data.buyNum >= data.limitNum, false);
    }
  }

  get data(): SacrificeDonateData {
    return this._data;
  }

  showSel(is_show: boolean): void {
    this._check.active = is_show;
  }

  _onClickItem(): void {
    this._callFunc(this);
  }
}
