/*
 * Lets the player choose how many pieces of a stack to sell or open; the `opType` given to `init`
 * decides which. `init` passes the limits and the result text to the inherited number control, and
 * `confirm` acts on the chosen number and closes the dialog. Meanwhile the item events run
 * `_follow`, which renews the maximum or closes the dialog once the item has left the store list.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { ask } from '@/core/common/ask';
import type { CommonDialogView } from '@/core/common/CommonDialogView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, type PointerInput, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { MOST_CHESTS } from '@/rules/items';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { OpTypeEnum } from './OpTypeEnum';
import { canTakePrice, sell } from './sellItem';

const ONE = 1;
const MAX = MOST_CHESTS;

/** Opens or sells some of a stack, in a dialog. The stack may change meanwhile. */
export class OnKeyUseOrOpenView extends AdjustNumBase {
  override _tip = ref(Label, 'result');

  private _quality = ref(KitSprite, 'goods/quality');
  private _icon = ref(Sprite, 'goods/icon');
  private _name = ref(Label, 'name');
  private _count = ref(Label, 'count');

  private _dialog: CommonDialogView | null = null;
  private _item: EquipmentData | null = null;
  private _opType = OpTypeEnum.OPEN;

  override init(dialog: CommonDialogView, item: EquipmentData, opType: OpTypeEnum): void {
    this._dialog = dialog;
    this._item = item;
    this._opType = opType;
    dialog.title = getText(this._isSale ? 'store.sell.count' : 'store.open.count');
    dialog.confirmCallback = () => this.confirm();
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._icon, item.icon);
    this._name.text = item.name;
    this._name.node.color = QUALITY_INK[item.qualityType] ?? QUALITY_INK[0];
    this._count.text = getText('store.own', item.pieces);
    // Needs `_item` and `_opType` to be set already, because `_most` and `_promise` read both.
    this._setUp(this._most, null, (count) => this._promise(count));
    this.min = ONE;
    this.onMin();
  }

  override onLoad(): void {
    super.onLoad();
    // The three events share one handler that ignores their payload and reads the current number
    // from the item, so it does not matter which item an event was about.
    this.on(EventEnum.EQUIP_LOAD_FINISHED, this._follow);
    this.on(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, this._follow);
    this.on(EventEnum.EQUIP_SOLD, this._follow);
  }

  override disposeSelf(): void {
    this._dialog?.close();
  }

  /** Changes the number by a step, which can be below 0. */
  onStep(_event: PointerInput, step: string): void {
    // The step arrives as text, so "-10" becomes -10 before the inherited `onAdd` uses it.
    this.step = Number(step);
    this.onAdd();
  }

  override confirm(): void {
    const item = this._item;
    // A sale whose price cannot be taken stops here with the dialog still open, so that another
    // number can be chosen.
    if (!item || (this._isSale && !canTakePrice(item, this._value))) {
      return;
    }
    if (this._isSale) {
      sell(item, this._value);
    } else {
      ask(
        Protocol.C_2_S_USE_CHEST,
        { ep_db_id: item.dbId, num: this._value },
        Protocol.S_2_C_ACTIVITY_USE_CHEST,
      );
    }
    this.disposeSelf();
  }

  private get _isSale(): boolean {
    return this._opType === OpTypeEnum.SALE;
  }

  private get _most(): number {
    const count = this._item?.pieces ?? 0;
    // A sale may cover the whole stack, while opening is capped: a stack larger than `MAX` can be
    // opened only up to `MAX` at once. Without an item the result is 0.
    return this._isSale ? count : Math.min(count, MAX);
  }

  /** Description of the result for a number of pieces. */
  private _promise(count: number): string {
    // When opening, the expression in brackets is false and the defaults apply, which the text for
    // opening does not use. For a sale with a reward of 20 per piece, a count of 3 promises 60.
    const { name = '', num = 0 } = (this._isSale && this._item?.getSellReward()) || {};
    return this._isSale
      ? getText('store.sell.gain', name, num * count)
      : getText('store.open.gain', count);
  }

  private _follow(): void {
    const item = this._item;
    if (!item) {
      return;
    }
    // The list is asked by `dbId`, while the number comes from the item object kept since `init`.
    if (Account.get().role.equipment.storeItemsList.has(item.dbId)) {
      this._count.text = getText('store.own', item.pieces);
      this.max = this._most;
    } else {
      warn('store.gone');
      this.disposeSelf();
    }
  }
}
