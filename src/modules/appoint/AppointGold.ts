/*
 * Runs the gold pool's panel: a draw is free while free draws are left and is otherwise put to the
 * player with its gold price. The wish shown comes from two sources, the role's goldWishReward on
 * each refresh and the event that the choosing window emits on confirming.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ref } from '@/engine';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { askForGold } from './askForTen';
import { LuckBar } from './LuckBar';
import { StonePanel } from './StonePanel';

const { GOLD_APPOINT_COST } = CommonConfig;

/** The pool that is paid in gold. */
export class AppiontGold extends StonePanel {
  protected readonly grades = [4, 5, 6];

  private _luck = ref(LuckBar);

  override onLoad(): void {
    super.onLoad();
    // Shows the choice as soon as it is confirmed, before any refresh.
    this.on(EventEnum.ON_APPIONT_GOLD_CHOOSE, this._show);
  }

  appoint(): void {
    if (this._free > 0) {
      this._draw();
    } else {
      const tip = ConsumeTipEnum.GOLD_APPOINT_TIPS;
      const lead = 'dialog.appoint.goldcost_confirm';
      askForGold(lead, GOLD_APPOINT_COST, tip, () => this._draw());
    }
  }

  onSupClick(): void {
    // The present choice goes along, so that the window can open with it checked.
    UIManager.instance.open(ViewModule.APPOINT_GOLD_CHOOSE_VIEW, this._chooseIndex);
  }

  protected override showPrices(): void {
    const { tenGoldTimes, goldLuckValue } = Account.get().role.appoint;
    this._cost.text = this._free > 0 ? getText('dialog.appoint.text13') : GOLD_APPOINT_COST;
    // The price of ten depends on tenGoldTimes, so it is looked up on each refresh, unlike the
    // constant price of a single draw.
    this._costTen.text = StaticData.instance.appoint.getGoldTenCost(tenGoldTimes);
    this._luck.show(goldLuckValue);
  }

  protected override showWish(): void {
    this._show(Account.get().role.appoint.goldWishReward);
  }

  /**
   * Uses the row's own name, where the silver pool names the effect.
   */
  protected override nameOf({ name }: AttrStoneRow): string {
    return name;
  }
}
