/*
 * Fills three fixed places from the role's target tasks and reacts to clicks on them. A finished
 * target sends a request for its reward if the stores have room; an unfinished one swaps the row
 * of targets for a panel with a hint and a button that leads to the work. The places are filled
 * shortly after the start and again at each update event, while the answer to a draw request only
 * announces what was won.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { TaskTextEnum } from '@/core/enum/TaskEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Node, RichText, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { TaskRow } from '@/static_data/Task';
import { CCUtil } from '@/utils/CCUtil';
import { Formula } from '@/utils/Formula';
import { informOf } from '@/utils/inform';
import { rewardText } from '@/utils/rewardText';
import { warn } from '@/utils/warn';
import { jumpToTarget } from './jumpToTarget';
import { TargetTaskItem } from './TargetTaskItem';

const FIRST_REFRESH = 0.1;

/** Up to three targets: those that are done bring their reward, the others lead to where they are worked on. */
export class TargetTaskView extends View {
  private _title = ref(Label, 'panel/title');
  private _jump = ref(Node, 'panel/jump');
  private _tips = ref(RichText, 'panel/jump/tips');
  private _btn = ref(Button, 'panel/jump/btn');
  private _hLayout = ref(Node, 'panel/h_layout');
  private _hint = ref(Node, 'panel/h_layout/hint');
  private _empty = ref(Node, 'panel/h_layout/empty');
  private _items = [0, 1, 2].map((index) =>
    ref(TargetTaskItem, `panel/h_layout/target_task_item_${index}`),
  );

  /** The target that the player looks at. */
  private _target: TaskRow | null = null;

  override start(): void {
    super.start();
    this._jump.active = false;
    // The index is given before the first update because the item picks its picture by it; the
    // places stay hidden until there is a task for them.
    for (const [index, item] of this._items.entries()) {
      item.index = index;
      item.node.active = false;
      item.node.on('click', () => this._onItemNode(item));
    }
    this.scheduleOnce(this._updateTask, FIRST_REFRESH);
    this.hear(Protocol.S_2_C_DRAW_NEW_TASK_REWARD, this._onNewTaskReward);
    this.on(EventEnum.UPDATE_TARGET_TASK, this._updateTask);
  }

  /** Goes to where the target is worked on. */
  _onBtn(): void {
    // The view closes only if the jump went through; a refused player stays here with the warning.
    if (this._target && jumpToTarget(this._target)) {
      this.disposeSelf();
    }
  }

  /**
   * An arrow field is one fixed function with its own this, so unschedule can find the very
   * function that scheduleOnce was given.
   */
  private readonly _updateTask = (): void => {
    // An update event may come before the first timer has run; the pending run is then dropped as
    // needless.
    this.unschedule(this._updateTask);
    const { targetTask } = Account.get().role;
    const tasks = targetTask?.new_task_info_ary ?? [];
    this._hint.active = tasks.length > 0;
    // While targetTask is null the tasks are not known yet, so neither the hint nor the empty
    // notice shows.
    this._empty.active = targetTask !== null && tasks.length === 0;
    for (const [index, item] of this._items.entries()) {
      item.node.active = tasks[index] !== undefined;
      // Tasks after the third have no place and are passed over.
      item.taskInfo = tasks[index] ?? null;
    }
  };

  private _onItemNode({ taskInfo, isDone }: TargetTaskItem): void {
    // An empty place or a task without a static row gives no row, and the click does nothing.
    const row = taskInfo && StaticData.instance.task.getTaskById(taskInfo.task_id);
    if (!row) {
      return;
    }
    if (!isDone) {
      this._showJump(row);
    } else if (hasRoomFor(row)) {
      ask(
        Protocol.C_2_S_DRAW_NEW_TASK_REWARD,
        { task_id: row.ident },
        Protocol.S_2_C_DRAW_NEW_TASK_REWARD,
      );
    }
  }

  /** The way back leads over the main city. */
  private _showJump(target: TaskRow): void {
    const { Title, Content, taskType } = target;
    const { taskText, types } = StaticData.instance;
    // Kept for the button, which has no other way to know which target the panel shows.
    this._target = target;
    this._hLayout.active = false;
    this._jump.active = true;
    this._title.text = Title[0].content;
    this._tips.text = taskText.getTaskTextById(Content[0].ident, TaskTextEnum.HYPER_TEXT);
    CCUtil.btnName(this._btn, types.getTypeInfoById(taskType, 'TaskType')?.name ?? '');
  }

  private _onNewTaskReward({ task_id }: Answers['S_2_C_DRAW_NEW_TASK_REWARD']): void {
    // A task without a static row counts as having no rewards.
    const { Reward = [] } = StaticData.instance.task.getTaskById(task_id) ?? {};
    informOf(Reward.map(rewardText).join('，'));
  }
}

/** Tells the player what his stores cannot take in. */
function hasRoomFor({ Reward }: TaskRow): boolean {
  // Stops at the first reward that would overflow, so at most one warning appears. With a limit of
  // 1000 and 900 coins, a reward of 100 passes and one of 101 is refused.
  const { money, food } = Account.get().role;
  for (const { costType, value } of Reward) {
    if (costType === REWARD_GOODS_TYPE.COIN && money + value > Formula.getMaxCoin()) {
      warn('dialog.intensify.error3');
      return false;
    }
    if (costType === REWARD_GOODS_TYPE.FOOD && food + value > Formula.foodUpLimit()) {
      warn('world.reachFoodMax');
      return false;
    }
  }
  return true;
}
