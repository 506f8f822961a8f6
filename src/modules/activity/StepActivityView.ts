import { type Node, type PrefabElement, withCommas } from '@/engine';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import type { RewardGroup } from './com/rewardTexts';

/** A panel with a row for each step of its activity: what the step asks for, what it gives, and its button. */
export abstract class StepActivityView extends CommonActivityPartBase {
  override init(): void {
    const day = this._askDay();
    if (day) {
      this._showSteps(day.startTime, day.endTime);
    }
  }

  protected _showSteps(start: number, end: number): void {
    this._showTimeAndContent(start, end, this._describe());
    this._showRewardHeader();
    this._showRewards();
  }

  protected _showRewards(): void {
    this.parseActivityDayRewards();
    this._reflashList(this._rowPrefab, this._rewardSet, this._rewardList);
  }

  protected get _rowPrefab(): PrefabElement {
    return this.view.preRewardRow;
  }

  /** Description of the activity. */
  protected abstract _describe(): string;
  /** Condition of a step in words. */
  protected abstract _titleOf(key: string): string;
  /** Shows the button of a row, or what stands in its place. */
  protected abstract _showState(
    row: CommonActivityRewardItemView,
    step: number,
    index: number,
  ): void;
  /** The player has tapped the button of a row. */
  protected abstract _drawReward(index: number, step: number): void;

  /** The player has got the rewards of a step. */
  protected _celebrate(index: number): void {
    this._showRewards();
    this._rowOf(index)?.getComponent(CommonActivityRewardItemView)?.celebrate();
    this._tellRewards(index);
  }

  private readonly _rewardSet = (node: Node, { key, reward_list }: RewardGroup): void => {
    const row = node.getComponent(CommonActivityRewardItemView);
    const index = node.data.itemIndex ?? 0;
    const step = Number.parseInt(key, 10);
    row?.setTitle(this._titleOf(key === String(step) ? withCommas(step) : key));
    row?.setRewards(reward_list);
    row?.setBtnClickCallback(() => this._drawReward(index, step));
    if (row) {
      this._showState(row, step, index);
    }
  };
}
