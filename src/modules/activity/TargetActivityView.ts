/*
 * Decides the look of a step's button from two questions: has the player reached it, and has he
 * drawn it. Subclasses answer the first and send the claim, while the second is read from the
 * account at each use, so no copy here can go stale.
 */
import { Account } from '@/cache/account/Account';
import { OperationTypeNum } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { StepActivityView } from './StepActivityView';

/** A panel whose rows each ask the player to reach something, and then give their rewards once. */
export abstract class TargetActivityView extends StepActivityView {
  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_DRAW_REWARD_UPDATE, this._drawRewardCallback);
  }

  protected abstract _isReached(step: number): boolean;
  /** Asks the server for the rewards of a row; the answer is `S_2_C_ACTIVITY_REWAERD_INFO`. */
  protected abstract _request(index: number): void;

  protected override _showState(
    row: CommonActivityRewardItemView,
    step: number,
    index: number,
  ): void {
    const isDrawn = this._drawn.get(index) === true;
    row.setBtnText(isDrawn ? OperationTypeNum.GOT : OperationTypeNum.DRAW);
    row.setBtn(!isDrawn);
    if (this._isReached(step)) {
      row.showBtn();
    } else {
      row.hideBtn();
    }
  }

  protected override _drawReward(index: number, step: number): void {
    // The row may be older than the account, so both conditions are checked again at the tap.
    if (this._isReached(step) && !this._drawn.get(index) && this._isOn()) {
      this._request(index);
    }
  }

  private get _drawn(): Map<number, boolean> {
    return Account.get().role.activity.getActivityRewardStatus(this._activityType);
  }

  private _drawRewardCallback({
    activity_type,
    ident,
  }: Answers['S_2_C_ACTIVITY_REWAERD_INFO']): void {
    // The event also tells of other activities, whose `ident` would hit a wrong row here. The
    // redraw reads `_drawn`, so the account must hold the new status before the event comes.
    if (activity_type === this._activityType) {
      this._celebrate(ident);
    }
  }
}
