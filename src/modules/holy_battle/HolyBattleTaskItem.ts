/*
 * Shows one goal with its rewards and asks the server for them on a click. The reward cells are
 * added once, by show, which must come before refresh or a click has any effect; refresh then
 * rereads state and progress from the player's model and may run as often as needed. A click
 * changes nothing here by itself: the row follows when its owner refreshes it.
 */
import { Account } from '@/cache/account/Account';
import { ask, warnIfRefused } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getCostInfoNew } from '@/static_data/costInfo';
import type { HolyBattleGoal } from '@/static_data/HolyBattleTaskJson';
import { INK, OfferState } from '@/theme';
import { outOf } from '@/utils/outOf';
import { HolyBattleRewardItem } from './HolyBattleRewardItem';

/** A task or an achievement of the holy battle: how far the player is, and what he gets for it. */
export class HolyBattleTaskItem extends UIItem {
  _rewardPrefab = prefabRef();

  private _lblTaskName = ref(Label);
  private _lblTaskDesc = ref(Label);
  private _lblTaskProgress = ref(Label);
  private _nodeReward = ref(Node);
  private _state = ref(OfferState, '.');

  private _goal: HolyBattleGoal | null = null;

  show(goal: HolyBattleGoal): void {
    this._goal = goal;
    this._lblTaskName.text = goal.name;
    this._lblTaskDesc.text = goal.desc;
    for (const { costType, value, num = 0 } of goal.Reward) {
      const cell = instantiate(this._rewardPrefab);
      this._nodeReward.addChild(cell);
      // Without a number, the value is itself the amount and the id is 0; otherwise the value is
      // passed as the id.
      const goods = num ? getCostInfoNew(costType, value, num) : getCostInfoNew(costType, 0, value);
      cell.getComponent(HolyBattleRewardItem)?.show(goods);
    }
    this.refresh();
  }

  refresh(): void {
    const { holyBattle } = Account.get().role;
    const goal = this._goal;
    if (!goal) {
      return;
    }
    const isReady = holyBattle.canTake(goal);
    const progress = holyBattle.getFinishCount(goal.isTask, goal.ident);
    // Progress below 0 means that the reward has been taken.
    this._state.state = isReady ? 'ready' : progress < 0 ? 'got' : 'waiting';
    // The mark for a taken reward, -1, must not show as progress, so it is raised to 0.
    this._lblTaskProgress.text = outOf(Math.max(0, progress), goal.count);
    this._lblTaskDesc.node.color = isReady ? INK.cream : INK.sand;
  }

  onClickReward(): void {
    if (!this._goal) {
      return;
    }
    const { isTask, ident } = this._goal;
    ask(
      Protocol.C_2_S_HOLY_BATTLE_GET_REWARD,
      { isTask, ident },
      Protocol.S_2_C_HOLY_BATTLE_GET_REWARD,
      {
        refusal: Protocol.S_2_C_HOLY_BATTLE_TASK_INFO,
        onRefusal: warnIfRefused('holybattle.not.due'),
      },
    );
  }
}
