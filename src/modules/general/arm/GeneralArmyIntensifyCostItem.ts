/*
 * Shows one material that a reinforcement step costs, with icon, name, held amount and needed
 * amount. The data may be assigned before or after start: until start has run the setter only
 * stores it, and from then on each assignment redraws. Drawing also settles whether the held
 * amount covers the need, which the owning screen reads before it asks the player to confirm.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite, withCommas } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import type { ReinforceItem } from '@/static_data/ReinforcedSoldierJson';
import { StaticData } from '@/static_data/StaticData';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

const ENOUGH = 0x4a1f0f;
const TOO_LITTLE = 0xac1e28;

/** A material that the step takes, with how much of it there is. */
export class GeneralArmyIntensifyCostItem extends UIItem {
  private _iconSp = ref(Sprite, 'iconSp');
  private _countLb = ref(Label, 'layout/countLb');
  private _countLb2 = ref(Label, 'layout/countLb2');
  private _nameLb = ref(Label, 'nameLb');

  private _itemData: ReinforceItem | null = null;
  private _name = '';
  private _canDo = false;
  private _isStart = false;

  get itemData(): ReinforceItem | null {
    return this._itemData;
  }
  set itemData(item: ReinforceItem | null) {
    this._itemData = item;
    if (this._isStart) {
      this._show();
    }
  }

  /** Whether there is enough of it. */
  get canDo(): boolean {
    return this._canDo;
  }

  /** Text in the question before the upgrade. */
  get text(): string {
    return `${this._name}*${this._itemData?.num ?? 0}`;
  }

  override start(): void {
    this._isStart = true;
    this._show();
  }

  /**
   * Empties what is seen before the node goes back into the owner's pool. The name and canDo keep
   * their last values until another item is drawn.
   */
  clearData(): void {
    this._itemData = null;
    this._countLb.text = '';
    this._countLb2.text = '';
    this._nameLb.text = '';
    clearAsyncImage(this._iconSp);
  }

  /** Shows where there is more of it. */
  onWay(): void {
    if (this._itemData) {
      UIManager.instance.open(ViewModule.ITEM_WAY_VIEW, this._itemData.ident, SWEEP_POP_TYPE.ELITE);
    }
  }

  private _show(): void {
    const item = this._itemData;
    if (!item) {
      return;
    }
    const held = Account.get().role.material.getMaterialCountById(item.ident);
    const row = StaticData.instance.material.getItemById(item.ident);
    this._name = row?.name ?? '';
    this._nameLb.text = this._name;
    showAsyncImage(this._iconSp, picturePath(row?.icon));
    // Exactly enough counts: 50 held for 50 needed gives true, 49 gives false. The result is as
    // old as this drawing, so a change in the materials needs the item set again.
    this._canDo = held >= item.num;
    this._countLb.text = inShort(held);
    this._countLb.node.color = this._canDo ? ENOUGH : TOO_LITTLE;
    this._countLb2.text = `/${withCommas(item.num)}`;
  }
}
