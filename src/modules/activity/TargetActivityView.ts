import { Account } from '@/cache/Account';
import { lockUntil } from '@/core/common/lockUntil';
import { OperationTypeNum } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Node } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import type { RewardGroup } from './com/rewardTexts';

/** A panel whose rows each ask the player to reach something, and then give their rewards once. */
export abstract class TargetActivityView extends CommonActivityPartBase {
  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_DRAW_REWARD_UPDATE, this._drawRewardCallback);
  }

  override init(): void {
    const day = this._askDay();
    if (day) {
      this._showTimeAndContent(day.startTime, day.endTime, this._describe());
      this._showRewardHeader();
      this.parseActivityDayRewards();
      this._showRewards();
    }
  }

  /** What the activity is about. */
  protected abstract _describe(): string;
  /** What a row asks for, in words. */
  protected abstract _titleOf(key: string): string;
  protected abstract _isReached(step: number): boolean;
  /** Asks the server for the rewards of a row; the answer is `S_2_C_ACTIVITY_REWAERD_INFO`. */
  protected abstract _request(index: number): void;

  protected _showRewards(): void {
    this._reflashList(this.view.preRewardRow, this._rewardSet, this._rewardList);
  }

  private get _drawn(): Map<number, boolean> {
    return Account.get().role.activity.getActivityRewardStatus(this._activityType);
  }

  private readonly _rewardSet = (node: Node, { key, reward_list }: RewardGroup): void => {
    const row = node.getComponent(CommonActivityRewardItemView);
    const index = node.data.itemIndex ?? 0;
    const isDrawn = this._drawn.get(index) === true;
    row?.setTitle(this._titleOf(key));
    row?.setRewards(reward_list);
    row?.setBtnClickCallback(() => this._drawReward(index));
    row?.setBtnText(isDrawn ? OperationTypeNum.GOT : OperationTypeNum.DRAW);
    row?.setBtn(!isDrawn);
    if (this._isReached(Number.parseInt(key, 10))) {
      row?.showBtn();
    } else {
      row?.hideBtn();
    }
  };

  private _drawReward(index: number): void {
    if (this._isOn()) {
      lockUntil(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, Protocol.S_2_C_ACTIVITY_DAY);
      this._request(index);
    }
  }

  private _drawRewardCallback({
    activity_type,
    ident,
  }: Answers['S_2_C_ACTIVITY_REWAERD_INFO']): void {
    if (activity_type !== this._activityType) {
      return;
    }
    this._drawn.set(ident, true);
    this._showRewards();
    this._rowOf(ident)?.getComponent(CommonActivityRewardItemView)?.celebrate();
    this._tellRewards(ident);
  }
}
