/*
 * Draws one exchange: icons, names and ratio are set once by init, while refresh renews the two
 * amounts from the account. MaterialConverView creates the items, calls refresh on updates and
 * switches the selection mark.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { type Barter, heldOf } from './barter';

/** Exchange of two materials, with the player's amounts below. */
export class MaterialItem extends UIItem {
  private _leftIcon = ref(Sprite, 'left/icon');
  private _leftName = ref(Label, 'left/name');
  private _leftNum = ref(Label, 'left/num');
  private _rightIcon = ref(Sprite, 'right/icon');
  private _rightName = ref(Label, 'right/name');
  private _rightNum = ref(Label, 'right/num');
  private _scale = ref(Label, 'scale');
  private _select = ref(Node, 'select');

  /**
   * Set by init, which has to come before refresh; the view also reads it to learn which exchange
   * was selected.
   */
  barter!: Barter;

  override init(barter: Barter): void {
    this.barter = barter;
    const { costType, costValue, costNum, toType, toValue, toNum } = barter.row;
    const given = getCostInfo(costType, costValue);
    const taken = getCostInfo(toType, toValue);
    showAsyncImage(this._leftIcon, given.icon);
    showAsyncImage(this._rightIcon, taken.icon);
    this._leftName.text = given.name;
    this._rightName.text = taken.name;
    this._scale.text = `${costNum} : ${toNum}`;
    this.refresh();
  }

  /**
   * Touches this item's mark alone; the view sees to it that the former item loses its own.
   */
  set isSelected(isSelected: boolean) {
    this._select.active = isSelected;
  }

  /**
   * Both amounts are read anew, since an exchange lowers one and raises the other.
   */
  refresh(): void {
    const { costType, costValue, toType, toValue } = this.barter.row;
    this._leftNum.text = inShort(heldOf(costType, costValue), 1);
    this._rightNum.text = inShort(heldOf(toType, toValue), 1);
  }
}
