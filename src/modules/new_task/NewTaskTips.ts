import { Account } from '@/cache/account/Account';
import type { NewTaskTipsVo } from '@/cache/new_task/NewTaskTipsVo';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';
import { Label, Node, ref } from '@/engine';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';

const { FINISH } = NewTaskRewardEnum;
/** Layouts with a task and its reward, and with the button for the main tasks only. */
const FULL = { width: 250, height: 54, titleY: 12 } as const;
const SMALL = { width: 112, height: 34, titleY: 0 } as const;

/** The task to be done next, beside the player's portrait; a tap opens its chapter. */
export class NewTaskTips extends UIItem {
  private _title = ref(Label, 'title');
  private _reward = ref(Label, 'reward');
  private _redPoint = ref(Node, 'red_point');

  /** Last shown tip. */
  private _tip: NewTaskTipsVo | null = null;

  showTaskTips(tip: NewTaskTipsVo): void {
    const tasks = Account.get().role.newTask.taskInfo?.task_ary ?? [];
    const isDone = tip.taskStatus === FINISH;
    const isReady = isDone || tasks.some(({ reward_status }) => reward_status === FINISH);
    this._fit(FULL);
    this._title.text = isDone ? getText('newTask.done', tip.taskTitle) : tip.taskTitle;
    this._title.node.color = isDone ? INK.gain : INK.cream;
    this._reward.text = tip.taskReward;
    if (this._tip && isReady && !this._redPoint.active) {
      pop(this.node);
    }
    this._redPoint.active = isReady;
    this._tip = tip;
  }

  /** Shows that all chapters are complete. */
  showNoTask(): void {
    this._fit(SMALL);
    this._title.text = getText('1697');
    this._title.node.color = INK.cream;
    this._reward.text = '';
    this._redPoint.active = false;
    this._tip = null;
  }

  private _fit({ width, height, titleY }: typeof FULL | typeof SMALL): void {
    this.node.active = true;
    this.node.setSize(width, height);
    this._title.node.y = titleY;
  }
}
