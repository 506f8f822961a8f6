import { ask } from '@/core/common/ask';
import { OperationTypeNum } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import type { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { whenRefused } from './com/whenRefused';
import { StepActivityView } from './StepActivityView';

/** Rewards for the ranks in the trials tower. The day record names the row that the player may draw, from 1 on. */
export class TowerActivityView extends StepActivityView {
  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_DRAW_REWARD_UPDATE, this._drawRewardCallback);
  }

  protected override _describe(): string {
    return getText('allactivity.shiliantacontent1');
  }

  /** Shows the column for buttons only while the player's rank has a reward to claim. */
  protected override _showRewardHeader(): void {
    if (this._day?.value) {
      super._showRewardHeader();
      return;
    }
    this._showColumns(
      [getText('allactivity.getcondition'), -232],
      [getText('allactivity.bonuscontent'), 0],
    );
  }

  protected override _titleOf(ranks: string): string {
    return getText('allactivity.shiliantapaihang') + ranks;
  }

  protected override _showState(row: CommonActivityRewardItemView, _: number, index: number): void {
    row.setBtnText(OperationTypeNum.DRAW);
    row.setBtn(true);
    if (this._day?.value === index + 1) {
      row.showBtn();
    } else {
      row.hideAllHtn();
    }
  }

  protected override _drawReward(index: number): void {
    if (this._day?.value === index + 1 && this._isOn()) {
      ask(Protocol.C_2_S_ACTIVITY_TOWER_RANK_REWARD, {}, Protocol.S_2_C_ACTIVITY_REWAERD_INFO, {
        ...whenRefused(this._activityType),
        onAnswer: () => this._forgetRow(),
      });
    }
  }

  private _forgetRow(): void {
    if (this._day) {
      this._day.value = 0;
    }
  }

  private _drawRewardCallback({
    activity_type,
    ident,
  }: Answers['S_2_C_ACTIVITY_REWAERD_INFO']): void {
    if (activity_type !== this._activityType) {
      return;
    }
    // There is only one row to draw, from whatever number on the server counts.
    const row = this._day?.value ? this._day.value - 1 : ident;
    this._forgetRow();
    this._celebrate(row);
  }
}
