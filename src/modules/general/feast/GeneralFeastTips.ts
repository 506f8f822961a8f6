/*
 * Asks once more before treasures are spent on a feast. `init` keeps what the answer will need and
 * shows the price; `onConfirm` looks the general up again, stores the wish not to be asked and
 * starts the feast with the costs of the same list.
 */
import { Account } from '@/cache/account/Account';
import { PopView } from '@/core/common/PopView';
import type { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { UITouchHelper } from '@/core/manager/UITouchHelper';
import { Label, type Node, ref, refs, Sprite, Toggle } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { costsIn, feastWithTreasures } from './feastWithTreasures';
import { treasuresFor } from './stocks';

/** Asks whether to feast a general with treasures, until the player has had enough of the question. */
export class GeneralFeastTips extends PopView {
  _icons = refs(Sprite);
  _counts = refs(Label);

  private _tipToggle = ref(Toggle, 'panel/tip_toggle');

  /**
   * Only the id is kept, since the general may leave the roster while the question is open.
   */
  private _generalId = 0;
  private _costList: Node | null = null;
  private _tip: ConsumeTipEnum | null = null;

  override init(general: GeneralData, costList: Node, tip: ConsumeTipEnum): void {
    this._generalId = general.id;
    this._costList = costList;
    this._tip = tip;
    const costs = costsIn(costList);
    // The price is that of the next level: at level 4 the treasures for 5 are shown.
    treasuresFor(general.countrol_level + 1).forEach(({ icon }, index) => {
      showAsyncImage(this._icons[index], icon);
      this._counts[index].text = `×${costs[index] ?? 0}`;
    });
  }

  onConfirm(): void {
    const { general: roster, tipSetting } = Account.get().role;
    const general = roster.getGeneralById(this._generalId);
    if (this._tip && this._tipToggle.isChecked) {
      tipSetting.setResult(this._tip, true);
    }
    // The list belongs to another view and may be destroyed by now; then the pop just closes.
    if (general && this._costList?.isValid) {
      // The button that has asked waits for the answer.
      UITouchHelper.instance.touched = this._costList.parent?.find('feastBtn') ?? null;
      feastWithTreasures(general, this._costList);
    }
    this.disposeSelf();
  }
}
