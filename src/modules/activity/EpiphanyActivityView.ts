/*
 * Shows how far the player is on each step and lets him draw the gifts he has reached. Progress
 * comes from the day record, while the steps already drawn come from a message of their own.
 * `init` asks for that message, and its answer fills `_drawn` and shows the rewards again.
 */
import { ask } from '@/core/common/ask';
import { BtnTypeEnum, OperationTypeNum } from '@/core/enum/ActivityEnum';
import { type PrefabElement, prefabRef } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import type { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { whenRefused } from './com/whenRefused';
import { StepActivityView } from './StepActivityView';

/** Gifts for generals who gain insight while the activity lasts; the day record counts them. */
export class EpiphanyActivityView extends StepActivityView {
  epiphanyReward = prefabRef();

  /** The steps that the player has drawn. */
  private readonly _drawn = new Set<number>();

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_EPIPHANY_INFO, this._onInfo);
    this.hear(Protocol.S_2_C_GET_EPIPHANY_REWARD, this._drawRewardCallback);
  }

  override init(): void {
    // The panel is filled before the drawn steps are asked for, so it need not wait for the
    // answer.
    super.init();
    this.watch(Protocol.C_2_S_LOAD_EPIPHANY_INFO);
  }

  protected override get _rowPrefab(): PrefabElement {
    return this.epiphanyReward;
  }

  protected override _describe(): string {
    return getText('activity.epiphany.content');
  }

  protected override _titleOf(times: string): string {
    return getText('activity.epiphany.step', times);
  }

  protected override _showState(row: CommonActivityRewardItemView, times: number): void {
    const gained = this._day?.value ?? 0;
    // The count stops at the step: 7 gained against a step of 5 reads 5/5, and 3 gained reads 3/5.
    row.setExchangeLimitNum(`${Math.min(gained, times)}/${times}`);
    row.setBtnText(OperationTypeNum.DRAW);
    row.setBtn(true);
    // Drawn comes before the count, as a drawn step has been reached too and would otherwise offer
    // its button again.
    if (this._drawn.has(times)) {
      row.showBtn(BtnTypeEnum.GOT);
    } else {
      row.showBtn(gained >= times ? BtnTypeEnum.BTN : BtnTypeEnum.ING);
    }
  }

  protected override _drawReward(_index: number, id: number): void {
    if (this._isOn()) {
      ask(
        Protocol.C_2_S_GET_EPIPHANY_REWARD,
        { id },
        Protocol.S_2_C_GET_EPIPHANY_REWARD,
        whenRefused(this._activityType),
      );
    }
  }

  private _onInfo({ epiphany_reward_info: steps }: Answers['S_2_C_LOAD_EPIPHANY_INFO']): void {
    // The answer stands for the whole state, so steps noted earlier are dropped first.
    this._drawn.clear();
    for (const { ident, ret } of steps) {
      if (ret === OperationTypeNum.GOT) {
        this._drawn.add(ident);
      }
    }
    this._showRewards();
  }

  private _drawRewardCallback({ id }: Answers['S_2_C_GET_EPIPHANY_REWARD']): void {
    const index = this._rewardList.findIndex(({ key }) => Number(key) === id);
    if (index >= 0) {
      // Noted before the celebration, so that a row drawn from here on shows the step as taken.
      this._drawn.add(id);
      this._celebrate(index);
    }
  }
}
