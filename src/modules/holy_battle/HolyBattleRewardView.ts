/*
 * Shows two lists of goals, tasks and achievements, one tab at a time, and marks the tabs on which
 * a reward waits. Opening a tab builds its rows anew, scrolls to the first reward that can be
 * taken and then refreshes; later news refreshes the rows already there without moving the list.
 * Lists and red points are matched by tab index, so both need the same order.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Layout, Node, prefabRef, ref, refs, ScrollView, type Toggle } from '@/engine';
import type { HolyBattleGoal } from '@/static_data/HolyBattleTaskJson';
import { StaticData } from '@/static_data/StaticData';
import { HolyBattleTaskItem } from './HolyBattleTaskItem';

/** Margin above the first row. */
const PADDING = 8;
/** Rows that are seen above the first one whose reward waits. */
const ABOVE = 1;

/** Rewards for beaten guards: the tasks of the day and the week, and achievements. */
export class HolyBattleRewardView extends UIView {
  _rowPrefab = prefabRef();
  _redPoints = refs(Node);

  private _list = ref(ScrollView);

  private _tab = 0;
  private readonly _rows = new Map<HolyBattleGoal, HolyBattleTaskItem>();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.HOLY_BATTLE_GET_REWARD, this._onReward);
    this.on(EventEnum.HOLY_BATTLE_TASK_INFO, this._refresh);
    this.on(EventEnum.HOLY_BATTLE_ACHIEVEMENT_INFO, this._refresh);
  }

  override start(): void {
    super.start();
    this._showTab(0);
  }

  onTab({ node }: Toggle): void {
    // The node's name carries the index: btn_1 gives 1, the achievements.
    this._showTab(Number(node.name.slice('btn_'.length)));
  }

  private get _lists(): readonly (readonly HolyBattleGoal[])[] {
    const { arrTasks, arrAchievements } = StaticData.instance.holyBattleTask;
    return [arrTasks, arrAchievements];
  }

  private _showTab(tab: number): void {
    this._tab = tab;
    this._rows.clear();
    const { content } = this._list;
    content?.destroyChildren();
    for (const goal of this._lists[tab]) {
      const item = addCopy(content, this._rowPrefab, HolyBattleTaskItem);
      item.show(goal);
      this._rows.set(goal, item);
    }
    // The rows need their final places first, because the scroll below reads them.
    content?.getComponent(Layout)?.settle();
    this._scrollToReady();
    this._refresh();
  }

  /** Scrolls to the first reward that can be taken. */
  private _scrollToReady(): void {
    const { holyBattle } = Account.get().role;
    const goals = this._lists[this._tab];
    const ready = goals.findIndex((goal) => holyBattle.canTake(goal));
    // If goal 4 is the first one ready, row 3 comes to the top. With none ready, -1 - 1 is raised
    // to 0, the first row; an empty list finds no row and does not scroll.
    const row = this._rows.get(goals[Math.max(0, ready - ABOVE)]);
    if (row) {
      const { node } = row;
      // A row at y -150 with height 100 gives 150 - 50 - 8 = 92.
      this._list.scrollToOffset({ x: 0, y: -node.y - node.height / 2 - PADDING });
    }
  }

  private _refresh(): void {
    const { holyBattle } = Account.get().role;
    for (const row of this._rows.values()) {
      row.refresh();
    }
    this._redPoints.forEach((redPoint, index) => {
      redPoint.active = this._lists[index].some((goal) => holyBattle.canTake(goal));
    });
  }

  private _onReward({ isTask, ident }: Payload<EventEnum.HOLY_BATTLE_GET_REWARD>): void {
    this._refresh();
    for (const [goal, row] of this._rows) {
      if (goal.isTask === isTask && goal.ident === ident) {
        pop(row.node);
      }
    }
  }
}
