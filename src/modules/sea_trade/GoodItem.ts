/*
 * Shows one row of the goods table with its cost and gain for a given number of steps, or greyed
 * with the wharf level it needs. The owner fills it through initData and receives the item itself
 * when it is tapped. Selection is not decided here: the owner calls select to switch the ground
 * picture.
 */
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { Button, Node, Picture, ref, Sprite, setGrey, withCommas } from '@/engine';
import { piecesOf } from '@/rules/seaTrade';
import { getCostInfo } from '@/static_data/costInfo';
import { picturePath } from '@/static_data/picturePath';
import type { SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** Goods that a hold can carry: what they cost and what they bring. */
export class GoodItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _button = ref(Button, '');
  private _icon = ref(Picture, 'icon');
  private _trade = ref(Node, 'trade');
  private _lock = ref(Node, 'lock');

  private _row!: SeaTradeGoodsRow;
  /**
   * Does nothing until initData sets it, so an early tap is harmless.
   */
  private _onChosen: (item: GoodItem) => void = () => {};

  /**
   * Undefined until initData has run, whatever its type says.
   */
  get row(): SeaTradeGoodsRow {
    return this._row;
  }

  /** @param isOpen whether the wharf can load them already */
  initData(
    row: SeaTradeGoodsRow,
    steps: number,
    isOpen: boolean,
    onChosen: (item: GoodItem) => void,
  ): void {
    this._row = row;
    this._onChosen = onChosen;
    this._icon.path = picturePath(row.icon);
    setGrey(this._icon.node, !isOpen);
    // Locked goods cannot be tapped, and the trade and lock nodes take turns, so exactly one of
    // them is active.
    this._button.interactable = isOpen;
    this._trade.active = isOpen;
    this._lock.active = !isOpen;
    writeText(this.node, 'name', row.name);
    writeText(this.node, 'lock', getText('seatrade.goods.wharf', row.appearLevel));
    // The same scale as in the choice's summary: cost by steps, gain by pieces. With 3 steps, a
    // costValue of 20 shows 60.
    this._showAmount('cost', row.costType, row.costValue * steps);
    this._showAmount('gain', row.toType, row.toValue * piecesOf(steps));
  }

  select(isSelected: boolean): void {
    this._ground.part = isSelected ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }

  onTap(): void {
    this._onChosen(this);
  }

  private _showAmount(name: string, kind: number, amount: number): void {
    const icon = this._trade.find(`${name}/icon`)?.getComponent(Sprite);
    // Without an icon node the picture is skipped, but the amount is still written.
    if (icon) {
      showAsyncImage(icon, getCostInfo(kind, amount).icon);
    }
    writeText(this._trade, `${name}/num`, withCommas(amount));
  }
}
