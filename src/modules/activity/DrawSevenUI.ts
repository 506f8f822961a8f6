/*
 * Shows the days, the tasks of the chosen day and the chests, all drawn from the `sevenTasks`
 * model and the server's chest record. `start` listens first and then asks; the record that comes
 * redraws everything through `_initData`. Opening a chest asks for its reward and then for the
 * state again. The reward's answer notes which chest was won, and the next record makes it shine.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { DAYS } from '@/cache/daily_reward/SevenTasks';
import { ask, warnIfRefused } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { View } from '@/core/common/View';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { cloneNode, instantiate, Label, Node, ProgressBar, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import type { SevenDayTaskRow } from '@/static_data/SevenRegisterJson';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { DrawSevenTaskItem } from './DrawSevenTaskItem';
import { describeWeekReward } from './describeWeekReward';
import { SevenDayTab } from './SevenDayTab';
import { SevenDayTaskItem } from './SevenDayTaskItem';

const WON = '9-Buy';
/** Seconds for which a touched chest shows what is in it, and the size of that list. */
const PREVIEW_TIME = 2;
const LINE = { width: 150, height: 30 };

/** The tasks of a player's first seven days, and chests for all who finish many of them. */
export class DrawSevenUI extends View {
  _boxPrefab = prefabRef();
  _rowPrefab = prefabRef();

  private _dayTemplate = ref(Node, 'day_switch_btn');
  private _btnList = ref(Node, 'side/btn_list');
  private _leftTitle = ref(Label, 'left_title');
  private _boxList = ref(Node, 'svg_task_list/view/content');
  private _boxBar = ref(ProgressBar, 'box_bar');
  private _taskList = ref(Node, 'day_task_list/view/content');
  private _rewardTips = ref(Node, 'reward_tips');
  private _rewardItem = ref(Node, 'reward_item');
  private _timeDown = ref(Label, 'time/time_down');

  private _boxRecord: Answers['S_2_C_DRAW_SEVEN_TASK_NUM_INFO'] | null = null;
  /** The chest that has just been opened: it shines once the new record has drawn it. */
  private _wonBox = 0;
  /** The day whose tasks are listed, and its button. */
  private _selectedDay = 0;
  private _selectedTab: SevenDayTab | null = null;
  private _todayTab: SevenDayTab | null = null;

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_INFO, this._onDrawSevenTaskNumInfo);
    this.hear(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_REWARD, this._onDrawSevenTaskNumReward);
    this.hear(Protocol.S_2_C_DRAW_SEVEN_REWARD, this._onDrawSevenReward);
    this.watch(Protocol.C_2_S_SEVEN_TASK_INFO);
  }

  private get _tasks() {
    return Account.get().role.sevenTasks;
  }

  // Answers

  /**
   * Refreshes the chests; this message follows the tasks' progress, which the model has read by
   * now.
   */
  private _onDrawSevenTaskNumInfo(record: Answers['S_2_C_DRAW_SEVEN_TASK_NUM_INFO']): void {
    // Stored before the redraw, because `_showBoxes` fills a chest and makes it react to touch
    // only when there is a record.
    this._boxRecord = record;
    this._initData();
  }

  private _onDrawSevenTaskNumReward({
    taskNum,
  }: Answers['S_2_C_DRAW_SEVEN_TASK_NUM_REWARD']): void {
    const rewards = this._tasks.boxes.find((box) => box.taskNum === taskNum)?.Reward ?? [];
    // Nothing shines yet: the nodes of the chests are replaced on the next record, and an effect
    // on the present ones would go with them.
    this._wonBox = taskNum;
    if (rewards.length > 0) {
      const texts = rewards.map((reward) => `${describeWeekReward(reward).text} `);
      informOf(getText('draw.seven.reward.text18') + texts.join(''));
    }
  }

  private _onDrawSevenReward({ day, taskId }: Answers['S_2_C_DRAW_SEVEN_REWARD']): void {
    const task = this._tasks.tasksOf(day).find(({ ident }) => ident === taskId);
    if (task) {
      void AudioMgr.instance.playSfx(WON);
      const [reward] = task.Reward;
      const text = reward ? describeWeekReward(reward).text : '';
      informOf(getText('draw.seven.reward.text18') + text);
    }
  }

  // The days

  private _initData(): void {
    const { day, total, done } = this._tasks;
    // Each record puts the choice back to today, even if the player was looking at another day.
    this._selectedDay = day;
    // The buttons are destroyed below. Were the old one kept, `_select` would reach for a button
    // that is gone when it takes the mark away.
    this._selectedTab = null;
    this._todayTab = null;
    this._btnList.destroyChildren();
    for (const each of DAYS) {
      this._addDay(each);
    }
    // This runs for every record, so the old timer is ended before a new one starts.
    this.unschedule(this._countDown);
    this.schedule(this._countDown, 1);
    this._leftTitle.text = `${getText('draw.seven.reward.text09')}${done}/${total}`;
    this._showBoxes(done);
    this._updateSevenDayTaskList();
  }

  private _addDay(day: number): void {
    const { day: today } = this._tasks;
    const node = cloneNode(this._dayTemplate);
    node.active = true;
    this._btnList.addChild(node);
    const tab = node.getComponent(SevenDayTab);
    tab?.show(day, today, this._tasks.hasReward(day));
    node.on('click', () => this._switchTo(tab, day));
    // Today's button is kept apart from the chosen one, since `_switchTo` needs it after the
    // choice has moved on.
    if (day === today) {
      this._todayTab = tab;
      this._select(tab);
    }
  }

  private _switchTo(tab: SevenDayTab | null, day: number): void {
    this._select(tab);
    if (this._todayTab) {
      // True while today's own tasks are open, false as soon as another day is chosen.
      this._todayTab.isTodaySeen = tab === this._todayTab;
    }
    this._selectedDay = day;
    this._updateSevenDayTaskList();
  }

  private _select(tab: SevenDayTab | null): void {
    if (this._selectedTab) {
      this._selectedTab.isChosen = false;
    }
    if (tab) {
      tab.isChosen = true;
    }
    this._selectedTab = tab;
  }

  private readonly _countDown = (): void => {
    // Rounded up, so 0.4 seconds still read as 1. At zero or below the label keeps its last text.
    const left = Math.ceil(this._tasks.endTime - KeepAlive.instance.serverUTCTime);
    if (left > 0) {
      const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
      this._timeDown.text = getText('draw.seven.reward.text08') + time;
    }
  };

  // The tasks of a day

  private _updateSevenDayTaskList(): void {
    this._taskList.destroyChildren();
    const { day: today } = this._tasks;
    // The rows are built anew in sorted order, so a task whose reward was drawn moves to the end
    // at the next redraw.
    for (const task of this._drawSevenDataSort(this._tasks.tasksOf(this._selectedDay))) {
      const node = instantiate(this._rowPrefab);
      this._taskList.addChild(node);
      const progress = this._tasks.progressOf(task);
      node.getComponent(SevenDayTaskItem)?.initData(task, progress, this._selectedDay, today);
    }
  }

  /** Sorts tasks: those with a waiting reward first, finished ones last. */
  private _drawSevenDataSort(tasks: readonly SevenDayTaskRow[]): SevenDayTaskRow[] {
    // Drawn is tested first, so a finished task lands last whatever `isDrawable` says of it.
    const placeOf = (task: SevenDayTaskRow) => {
      if (this._tasks.isDrawn(task)) {
        return 2;
      }
      return this._tasks.isDrawable(task) ? 0 : 1;
    };
    // The sort is stable and makes a new array: tasks of the same place keep the order of the
    // table, and the table itself is not touched.
    return tasks.toSorted((one, other) => placeOf(one) - placeOf(other));
  }

  // The chests

  private _showBoxes(done: number): void {
    this._boxList.destroyChildren();
    const { boxes } = this._tasks;
    for (const row of boxes) {
      const node = instantiate(this._boxPrefab);
      this._boxList.addChild(node);
      if (row.taskNum === this._wonBox) {
        pop(node, WON);
      }
      const item = node.getComponent(DrawSevenTaskItem);
      if (item && this._boxRecord) {
        item.initData(row.ident, row.taskNum, this._boxRecord, row, done);
        node.on('touch-start', () => this._onBox(item));
      }
    }
    // Cleared once used; otherwise the same chest would shine again on every later record.
    this._wonBox = 0;
    this._boxBar.progress = shareOf(
      done,
      boxes.map(({ taskNum }) => taskNum),
    );
  }

  private _onBox(item: DrawSevenTaskItem): void {
    const row = item.xmlData;
    if (!row) {
      return;
    }
    // The contents show on every touch, whether the chest can be opened or not.
    this._preview(item.node, row.Reward);
    if (this._tasks.isBoxDrawable(row)) {
      // Drawn as opened before the server has agreed. The state asked for below replaces this
      // picture when its record arrives, also after a refusal.
      item.setBoxStatus();
      ask(
        Protocol.C_2_S_DRAW_SEVEN_TASK_NUM_REWARD,
        { taskNum: row.taskNum },
        Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_REWARD,
        {
          refusal: Protocol.S_2_C_SEVEN_TASK_INFO,
          onRefusal: warnIfRefused('activity.refused'),
        },
      );
      this.watch(Protocol.C_2_S_SEVEN_TASK_INFO);
    }
  }

  private _preview(box: Node, rewards: readonly RewardRow[]): void {
    const tips = this._rewardTips;
    tips.destroyChildren();
    tips.width = LINE.width;
    // The list grows by a line for each reward: three rewards make it 90 high.
    tips.height = LINE.height * rewards.length;
    for (const reward of rewards) {
      const line = cloneNode(this._rewardItem);
      line.active = true;
      tips.addChild(line);
      const label = line.getComponent(Label);
      if (label) {
        label.text = describeWeekReward(reward).text;
      }
    }
    // The chest and the list have different parents, so the chest's place goes through world
    // coordinates into those of the list's parent. Only x is taken; the height on the screen
    // stays.
    tips.x = tips.parent?.toLocal(box.toWorld()).x ?? 0;
    tips.active = true;
    // Ends the timer of an earlier touch, which would otherwise hide the new list too soon.
    this.unschedule(this._hidePreview);
    this.scheduleOnce(this._hidePreview, PREVIEW_TIME);
  }

  private readonly _hidePreview = (): void => {
    this._rewardTips.active = false;
  };
}

/** Share of the bar under the chests, whose middles are equally far apart whatever their steps. */
function shareOf(done: number, steps: readonly number[]): number {
  // Finds the first step not yet reached, which presumes that the steps rise. With steps 5, 10, 20
  // and 7 done it is index 1.
  const next = steps.findIndex((step) => done < step);
  // All steps are reached, or there are none: the bar is full.
  if (next < 0) {
    return 1;
  }
  const from = steps[next - 1] ?? 0;
  const way = (done - from) / (steps[next] - from);
  // Chest n has its middle at (n + 0.5) / count, and the bar runs evenly from one middle to the
  // next. With steps 5, 10, 20 and 7 done, `way` is 2 / 5 = 0.4 and the share (1 - 0.5 + 0.4) / 3
  // = 0.3. Before the first chest there is just half a width: 2 done give 0.4 / 2 / 3, about 0.07.
  return (next === 0 ? way / 2 : next - 0.5 + way) / steps.length;
}
