/*
 * Fills one row of a chapter's task list and answers its two buttons. `show` stores the task, its
 * static row and the chapter, and the button handlers read them later, so a reused row acts on
 * what it showed last. Drawing a reward merely sends the request: the row pops when the answer
 * names its task, and its new look comes with the next `show`.
 */
import type { ChapterTask } from '@/cache/new_task/NewTask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import type { SectionTaskRow } from '@/static_data/TaskSectionJson';
import { KitSprite } from '@/theme/KitSprite';
import { INK } from '@/theme/text';
import { showAsyncImage } from '@/utils/asyncPictures';
import { forwardToUI, hasWay } from '@/utils/forwardToUI';
import { outOf } from '@/utils/outOf';
import { drawReward } from './drawReward';

const { FINISH, RECEIVED } = NewTaskRewardEnum;
const FADED = 120;

/** A task of the chapter: what it asks, what it gives, and the way there. */
export class NewTaskItem extends UIItem {
  taskInfoCfg: SectionTaskRow | null = null;
  taskProgressInfo: ChapterTask | null = null;
  chapterId = 0;

  private _board = ref(KitSprite, 'board');
  private _txtLayer = ref(Node, 'txt_layer');
  private _taskName = ref(Label, 'txt_layer/task_name');
  private _progress = ref(Label, 'txt_layer/progress_txt');
  private _icons = [0, 1].map((place) => ref(Sprite, `txt_layer/reward_${place}`));
  private _values = [0, 1].map((place) => ref(Label, `txt_layer/reward_value_${place}`));
  private _finshBg = ref(Node, 'finshbg');
  private _getRewardBtn = ref(Node, 'get_reward_btn');
  private _goBtn = ref(Button, 'go_btn');

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_CHAPTER_TASK_DRAW_REWARD, this._onReward);
  }

  show(row: SectionTaskRow, task: ChapterTask, chapterId: number): void {
    this.taskInfoCfg = row;
    this.taskProgressInfo = task;
    this.chapterId = chapterId;
    // An open task sets neither flag, so one of three things shows at the end of the row: the way
    // there, the button for the reward, or the mark of a drawn one.
    const isReady = task.reward_status === FINISH;
    const isDrawn = task.reward_status === RECEIVED;
    this._board.part = isReady ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    this._txtLayer.opacity = isDrawn ? FADED : 255;
    this._taskName.text = row.name;
    // Progress can run past the target, so it is capped: 7 of 5 reads as 5 of 5.
    this._progress.text = `(${outOf(Math.min(task.progress, row.total), row.total)})`;
    this._progress.node.color = isReady ? INK.gain : INK.gold;
    this._finshBg.active = isDrawn;
    this._getRewardBtn.active = isReady;
    this._goBtn.node.active = !isReady && !isDrawn;
    // A task that leads nowhere keeps its button, which then cannot be pressed.
    this._goBtn.interactable = hasWay(row.forwardId);
    for (const [place, icon] of this._icons.entries()) {
      const reward = row.Reward[place];
      const value = this._values[place];
      // The row may have shown a task with two rewards before, so a place without a reward must be
      // hidden explicitly.
      icon.node.active = reward !== undefined;
      value.node.active = reward !== undefined;
      if (reward) {
        const info = getCostInfo(reward.costType, reward.value, reward.num);
        showAsyncImage(icon, info.icon);
        value.text = info.num;
      }
    }
  }

  onDraw(): void {
    if (this.taskProgressInfo) {
      drawReward(this.chapterId, this.taskProgressInfo.task_id);
    }
  }

  onGo(): void {
    // Before the first `show` there is no row, `forwardId` is undefined and the tap does nothing.
    const { forwardId, of, at } = this.taskInfoCfg ?? {};
    if (forwardId) {
      // Places such as the campaign may already lie below this window.
      UIManager.instance.hide(ViewModule.NEW_TASK_VIEW);
      forwardToUI(forwardId, of, at);
    }
  }

  /**
   * Each row hears the answers for the other rows too, so the id decides which one pops. The
   * answer for a whole chapter carries -1 and matches no task.
   */
  private _onReward({ task_id }: Answers['S_2_C_CHAPTER_TASK_DRAW_REWARD']): void {
    if (task_id === this.taskProgressInfo?.task_id) {
      pop(this.node);
    }
  }
}
