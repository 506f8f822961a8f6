import { Account } from '@/cache/account/Account';
import type { NewTaskTipsVo } from '@/cache/new_task/NewTaskTipsVo';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';
import { Label, Node, ref } from '@/engine';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';

const { FINISH } = NewTaskRewardEnum;

/** The task to be done next, beside the player's portrait; a tap opens its chapter. */
export class NewTaskTips extends UIItem {
  private _title = ref(Label, 'title');
  private _reward = ref(Label, 'reward');
  private _redPoint = ref(Node, 'red_point');

  /** What was shown last. */
  private _tip: NewTaskTipsVo | null = null;

  showTaskTips(tip: NewTaskTipsVo): void {
    const tasks = Account.get().role.newTask.taskInfo?.task_ary ?? [];
    const isDone = tip.taskStatus === FINISH;
    const isReady = isDone || tasks.some(({ reward_status }) => reward_status === FINISH);
    this.node.active = true;
    this._title.text = isDone ? getText('newTask.done', tip.taskTitle) : tip.taskTitle;
    this._title.node.color = isDone ? INK.gain : INK.cream;
    this._reward.text = tip.taskReward;
    if (this._tip && isReady && !this._redPoint.active) {
      pop(this.node);
    }
    this._redPoint.active = isReady;
    this._tip = tip;
  }

  /** All chapters are done. */
  showNoTask(): void {
    this.node.active = true;
    this._title.text = getText('1697');
    this._title.node.color = INK.cream;
    this._reward.text = '';
    this._redPoint.active = false;
    this._tip = null;
  }
}
