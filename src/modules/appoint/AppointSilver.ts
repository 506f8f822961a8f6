/*
 * Runs the silver pool's panel: a draw is free, refused for lack of silver, or put to the player
 * with its price. The wish has no window of its own; each tap asks the server for the next kind,
 * and showWish displays what the role's data then holds.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { WISHES } from '@/rules/appoint';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { warn } from '@/utils/warn';
import { askForSilver } from './askForTen';
import { StonePanel } from './StonePanel';

const { SILVER_APPOINT_COST, SILVER_APPOINT_TEN_COST } = CommonConfig;

/** The pool that is paid in silver. */
export class AppiontSilver extends StonePanel {
  protected readonly grades = [1, 2, 3];

  appoint(): void {
    // Free draws come before the test of the money, so a player without silver can still use them.
    if (this._free > 0) {
      this._draw();
    } else if (Account.get().role.money < SILVER_APPOINT_COST) {
      // Having exactly the price is enough to go on to the question.
      warn('dialog.appoint.error1');
    } else {
      const tip = ConsumeTipEnum.SILVER_APPOINT_TIPS;
      const lead = 'dialog.appoint.silvercost_confirm';
      askForSilver(lead, SILVER_APPOINT_COST, tip, () => this._draw());
    }
  }

  /** The next kind of stones. */
  onSupClick(): void {
    // The remainder wraps round: after the last kind, WISHES - 1, comes 0 again.
    const next = (this._chooseIndex + 1) % WISHES;
    Account.get().role.appoint.appointRewardTypeReq(this._type, next);
  }

  protected override showPrices(): void {
    this._cost.text =
      this._free > 0 ? getText('dialog.appoint.text13') : inShort(SILVER_APPOINT_COST, 0);
    // Constant, whereas the gold pool's price for ten changes with the draws made.
    this._costTen.text = inShort(SILVER_APPOINT_TEN_COST, 0);
  }

  protected override showWish(): void {
    this._show(Account.get().role.appoint.wishReward);
  }

  /**
   * Names the stone by the effect it has and not by its row's name.
   */
  protected override nameOf({ effectType }: AttrStoneRow): string {
    return StaticData.instance.types.getEffectTypeDisplay(effectType);
  }
}
