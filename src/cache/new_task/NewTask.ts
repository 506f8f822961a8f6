/*
 * Keeps the player's current chapter of tasks as the server last sent it, and condenses it into a
 * one-line tip. A load message stores the chapter, looks up its table row, sorts the tasks by rank
 * and then emits an update. Drawing a reward shows what was won and requests that load message
 * again. News about target tasks changes the stored tasks in place between loads. The tip is built
 * afresh from this state on each call.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { NewTaskTipsVo } from '@/cache/new_task/NewTaskTipsVo';
import { EventEnum } from '@/core/enum/EventEnum';
import { NewTaskRewardEnum, TargetTaskEnum, TaskSortEnum } from '@/core/enum/TaskEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NewTaskProgressInfo } from '@/network/protocol/ProtocolTask';
import { StaticData } from '@/static_data/StaticData';
import type { SectionRow, SectionTaskRow } from '@/static_data/TaskSectionJson';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { rewardText } from '@/utils/rewardText';
import { StringUtil } from '@/utils/StringUtil';

/** A task of the chapter with its rank in the list. */
export interface ChapterTask extends NewTaskProgressInfo {
  sort_index: TaskSortEnum;
}

export interface ChapterInfo extends Readonly<Answers['S_2_C_CHAPTER_TASK_LOAD_INFO']> {
  task_ary: ChapterTask[];
}

const { FINISH, UNFINISHED, RECEIVED } = NewTaskRewardEnum;

/**
 * Turns a reward status into a rank; a status without an entry here gets `NONE` when the chapter
 * is loaded.
 */
const RANKS: Readonly<Record<number, TaskSortEnum>> = {
  [UNFINISHED]: TaskSortEnum.UNFINISHED,
  [RECEIVED]: TaskSortEnum.RECEIVED,
  [FINISH]: TaskSortEnum.FINISH,
};
/** The tens sign, then the digits from 1 on. */
const DIGITS = '十一二三四五六七八九';
/** The longest title of a tip. */
const TITLE_BYTES = 27;
const GAP = ' '.repeat(5);

/** The chapter of tasks at which the player is. */
export class NewTask extends Model {
  private _taskInfo: ChapterInfo | null = null;
  private _section: SectionRow | null = null;

  constructor() {
    super('NewTask');
    this.hear(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO, this._onChapterTaskLoadInfo);
    this.hear(Protocol.S_2_C_CHAPTER_TASK_DRAW_REWARD, this._onTaskReward);
    this.hear(Protocol.S_2_C_LOAD_NEW_TASK, this._onLoadNewTask);
  }

  /** None before the server has told it. */
  get taskInfo(): ChapterInfo | null {
    return this._taskInfo;
  }

  /** The chapter's row, and how many tasks it has. */
  get section(): SectionRow | null {
    return this._section;
  }

  get taskCount(): number {
    const { taskSection } = StaticData.instance;
    return this._section ? taskSection.getTaskCountBySection(this._section) : 0;
  }

  /** Whether all tasks are done and the chapter's own reward waits. */
  get isChapterReady(): boolean {
    const info = this._taskInfo;
    // Without info the left side is undefined, which never equals the count, so `info` needs no
    // check on the right.
    return info?.finish_num === this.taskCount && info.chapter_status === FINISH;
  }

  clear(): void {
    // Without info there is no tip and no ready chapter, even though `_section` keeps its row
    // until the next load.
    this._taskInfo = null;
  }

  override destroy(): void {
    this.clear();
  }

  /** Next task in a line. */
  getTaskInfoShowTips(): NewTaskTipsVo | null {
    const { _taskInfo: info, _section: section } = this;
    if (!info || !section) {
      return null;
    }
    // The chapter's own reward comes before any task. Leaving out the task id marks the tip as one
    // about a chapter.
    if (this.isChapterReady) {
      const title = `${this._getNumCn(info.chapter_id)}·${section.name}`;
      return makeTip(info.chapter_id, title, section.Reward.map(rewardText), FINISH);
    }
    // The first task in list order whose reward is not yet received; with none left, or no table
    // row for it, there is no tip.
    const task = info.task_ary.find(({ reward_status }) => reward_status !== RECEIVED);
    const row = task && StaticData.instance.taskSection.getTaskInfo(section, task.task_id);
    if (!row) {
      return null;
    }
    const rewards = this.getTaskRewardStrAry(row);
    return makeTip(info.chapter_id, row.name, rewards, task.reward_status, task.task_id);
  }

  getTaskRewardStrAry({ Reward }: SectionTaskRow): string[] {
    return Reward.map(rewardText);
  }

  /** "Chapter fifteen", for numbers up to 99. */
  _getNumCn(chapter: number): string {
    // 15 gives tens 1 and units 5, so 一十五; 20 has no units and gives 二十; 7 has no tens and gives
    // 七.
    const [tens, units] = [Math.floor(chapter / 10), chapter % 10];
    const numeral = tens
      ? `${DIGITS[tens]}${DIGITS[0]}${units ? DIGITS[units] : ''}`
      : DIGITS[units];
    return getText('newTask.tips1', numeral);
  }

  // Messages

  private _onChapterTaskLoadInfo(info: Answers['S_2_C_CHAPTER_TASK_LOAD_INFO']): void {
    const task_ary = info.task_ary.map((task) =>
      Object.assign(task, { sort_index: RANKS[task.reward_status] ?? TaskSortEnum.NONE }),
    );
    // The info holds this same array, so the sort below also orders the stored list.
    this._taskInfo = Object.assign(info, { task_ary });
    const { taskSection } = StaticData.instance;
    // The server may be faster than the tables.
    if (!taskSection) {
      return;
    }
    this._section = taskSection.getSelectionById(info.chapter_id);
    // Higher ranks come first, and tasks of equal rank keep the server's order.
    task_ary.sort((one, other) => other.sort_index - one.sort_index);
    EventCenter.instance.emit(EventEnum.NEW_TASK_UPDATE);
  }

  private _onTaskReward({ reward_ary }: Answers['S_2_C_CHAPTER_TASK_DRAW_REWARD']): void {
    const texts = reward_ary.map(({ cost_type: costType, value, num }) =>
      rewardText({ costType, value, num }),
    );
    informOf(texts.map((text) => `${text}  `).join(''));
    // Not every server tells the new state by itself.
    Connection.get().send(Protocol.C_2_S_CHAPTER_TASK_LOAD_INFO);
  }

  private _onLoadNewTask(info: Answers['S_2_C_LOAD_NEW_TASK']): void {
    Account.get().role.targetTask = info;
    const done = new Set(
      info.new_task_info_ary
        .filter(({ is_complete }) => is_complete === TargetTaskEnum.COMPLETE)
        .map(({ task_id }) => task_id),
    );
    for (const task of this._taskInfo?.task_ary ?? []) {
      // Only unfinished tasks move up. A received one must stay so, or its reward would be offered
      // again in the tip.
      if (done.has(task.task_id) && task.reward_status === UNFINISHED) {
        task.reward_status = FINISH;
        // The rank has to follow the status by hand, as it is otherwise derived only on load.
        task.sort_index = TaskSortEnum.FINISH;
      }
    }
    EventCenter.instance.emit(EventEnum.UPDATE_TARGET_TASK);
  }
}

function makeTip(
  chapter: number,
  title: string,
  rewards: readonly string[],
  status: NewTaskRewardEnum,
  taskId?: number,
): NewTaskTipsVo {
  const tip = new NewTaskTipsVo();
  tip.chapter_id = chapter;
  tip.taskTitle = StringUtil.strEllipsis(title, TITLE_BYTES);
  tip.taskReward = lineOf(rewards);
  tip.taskStatus = status;
  // Without a task id the tip keeps its default of -1.
  tip.taskId = taskId ?? tip.taskId;
  tip.chapter_finish = taskId === undefined;
  return tip;
}

/** Two of them, and a hint at more. */
function lineOf([first = '', second, third]: readonly string[]): string {
  // Three rewards A, B and C give A, the gap, then "B..."; one gives just A, and an empty list
  // gives an empty line.
  return second ? `${first}${GAP}${second}${third ? '...' : ''}` : first;
}
