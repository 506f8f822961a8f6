/*
 * Shows the current chapter with its tasks, and the doors to the main tasks, the daily missions
 * and the daily rewards. The window asks the server for three records. The chapter is redrawn from
 * `Account` when `NEW_TASK_UPDATE` fires, while each of the two red dots is set straight from its
 * own answer. A tap on a completed chapter's title draws its reward, with the opening of the next
 * chapter played first if there is one.
 */
import { Account } from '@/cache/account/Account';
import { firstDailyLevel } from '@/cache/daily/DailyConfig';
import { VexaPath } from '@/config/VexaPath';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite, WrapMode } from '@/engine';
import { hasVitalityReward } from '@/modules/vitality/hasVitalityReward';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { KitButton } from '@/theme/KitButton';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { rewardText } from '@/utils/rewardText';
import { Adviser } from './Adviser';
import { drawReward } from './drawReward';
import { NewTaskItem } from './NewTaskItem';
import { openChapter } from './openChapter';

const { COIN, GOLD } = REWARD_GOODS_TYPE;
/** Stands for the chapter itself in a request for a reward. */
const CHAPTER = -1;
/** The part of its circle that the full ring covers. */
const FULL = 0.8;
/** Position of the light for a waiting chapter reward, from the middle of the title. */
const LIGHT = { x: 363, y: 38 };
const OPENING_SPEED = 0.5;

/** The chapter of tasks that leads the player on, as his adviser lays it before him. */
export class NewTaskView extends View {
  /** The pictures of the chapters, from the first on. */
  _titleIconAry: readonly string[] = [];

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _taskList = ref(SuperScrollView, 'task_list');
  private _taskTitleNode = ref(Node, 'task_title');
  private _titleIcon = ref(Sprite, 'task_title/title_icon');
  private _taskProgress = ref(Sprite, 'task_title/task_progress');
  private _finishIcon = ref(Node, 'task_title/finish_icon');
  private _unfinishIcon = ref(Node, 'task_title/unfinish_icon');
  private _chapter = ref(Label, 'task_title/txt_layer/chapter');
  private _taskName = ref(Label, 'task_title/txt_layer/task_name');
  private _taskCount = ref(Label, 'task_title/txt_layer/task_count');
  private _rewards = [0, 1].map((column) =>
    ref(Label, `task_title/txt_layer/reward_value_${column}`),
  );
  private _adviser = ref(Adviser, 'adviser');
  private _dailyBtn = ref(KitButton, 'daily_btn');
  private _mainPoint = ref(Node, 'main_point');
  private _signPoint = ref(Node, 'sign_point');

  /**
   * Rows in the order of display. They are never removed, just hidden when a chapter has fewer
   * tasks, so an index here is also the place in the list.
   */
  private readonly _items: Node[] = [];
  private _readyEffect: SingleEffectNode | null = null;

  override start(): void {
    super.start();
    this._head.resTypeAry = [COIN, GOLD];
    this._head.closeBtn.on('click', this.disposeSelf, this);
    // The listeners are registered before `_request` runs, so that no answer can come before there
    // is someone to hear it.
    this.on(EventEnum.NEW_TASK_UPDATE, this._redraw);
    this.hear(Protocol.S_2_C_LOAD_MAIN_TASK, this._onMainTask);
    this.hear(Protocol.S_2_C_VITALITY_INFO, this._onVitality);
    // The door to the daily missions depends on the level alone, so it is set without waiting for
    // an answer.
    this._showDaily();
    this._request();
  }

  override onRestart(): void {
    // Tasks may have moved on while another window was in front, so all three records are asked
    // for again.
    this._request();
  }

  // Buttons

  /** Draws the chapter's reward; the next chapter opens over it. */
  onTitle(): void {
    const { newTask } = Account.get().role;
    const { taskInfo } = newTask;
    if (!taskInfo || !newTask.isChapterReady) {
      return;
    }
    const { chapter_id } = taskInfo;
    // The last chapter has no successor to open, so its reward is asked for at once. The light
    // goes out right away, without waiting for the answer.
    if (chapter_id >= StaticData.instance.taskSection.maxChapter) {
      draw(chapter_id);
      this._showReady(false);
      return;
    }
    // The ring stays up until `showScreenAnim` calls `begin`, where `draw` takes it down.
    UIManager.instance.showLoadingRing();
    const next = chapter_id + 1;
    const begin = () => {
      const name = StaticData.instance.taskSection.getSelectionById(next)?.name ?? '';
      // Chapters count from 1 and pictures from 0, so the finished chapter's number is the index
      // of the next one's picture: after chapter 4, index 4 holds the picture of chapter 5.
      openChapter(name, this._titleIconAry[chapter_id] ?? '');
      // The request goes out after the scene is up, so that the answer cannot redraw the window
      // before the scene covers it.
      draw(chapter_id);
    };
    const opening = `${VexaPath.EFFECT_UI}task/task_${next}`;
    UIManager.instance.showScreenAnim(opening, begin, OPENING_SPEED);
  }

  onMainTasks(): void {
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_MAIN_TASK);
  }

  onDaily(): void {
    UIManager.instance.open(ViewModule.DAILY_ACTIVITY_VIEW);
  }

  onVitality(): void {
    UIManager.instance.showMoudle(MOUDLE_TYPE.MODULE_VITALITY);
  }

  // Display

  private _request(): void {
    this.watch(Protocol.C_2_S_CHAPTER_TASK_LOAD_INFO);
    this.watch(Protocol.C_2_S_LOAD_MAIN_TASK);
    this.watch(Protocol.C_2_S_VITALITY_LOAD);
  }

  private _redraw(): void {
    // Stands before the early return, so that the door follows the level even while no chapter is
    // known.
    this._showDaily();
    const { taskInfo, section } = Account.get().role.newTask;
    if (!taskInfo || !section) {
      return;
    }
    const { taskSection } = StaticData.instance;
    // Counts the rows in use, not the tasks: a task without a static row is skipped and leaves no
    // gap. Seven tasks of which one has no row fill rows 0 to 5.
    let shown = 0;
    for (const task of taskInfo.task_ary) {
      const row = taskSection.getTaskInfo(section, task.task_id);
      if (row) {
        const item = this._items[shown] ?? this._addItem();
        item.active = true;
        item.getComponent(NewTaskItem)?.show(row, task, section.ident);
        shown++;
      }
    }
    // Rows left over from a longer chapter keep their old content and are merely hidden.
    for (const item of this._items.slice(shown)) {
      item.active = false;
    }
    this._showTitle();
  }

  /** Shows the red dot for finished main tasks, including those completed in advance. */
  private _onMainTask({ task_info_ary }: Answers['S_2_C_LOAD_MAIN_TASK']): void {
    this._mainPoint.active = task_info_ary.some(({ is_complete }) => is_complete === 1);
  }

  private _onVitality(info: Answers['S_2_C_VITALITY_INFO']): void {
    this._signPoint.active = hasVitalityReward(info, Account.get().role.level);
  }

  /** Grey, with the level that it takes, until the first mission opens. */
  private _showDaily(): void {
    const level = firstDailyLevel();
    const isOpen = Account.get().role.level >= level;
    this._dailyBtn.interactable = isOpen;
    // The level fills the text of the locked door: with missions from level 10 on, a player of
    // level 9 reads that number on the button.
    CCUtil.btnName(this._dailyBtn, getText(isOpen ? '5338' : 'task.daily.locked', level));
  }

  private _addItem(): Node {
    const item = this._taskList.newItemNode();
    this._taskList.content?.addChild(item);
    this._items.push(item);
    return item;
  }

  private _showTitle(): void {
    const { newTask } = Account.get().role;
    const { taskInfo, section, taskCount, isChapterReady } = newTask;
    if (!taskInfo || !section) {
      return;
    }
    const { chapter_status, finish_num } = taskInfo;
    this._chapter.text = newTask._getNumCn(section.ident);
    this._taskName.text = section.name;
    this._taskCount.text = `${finish_num}/${taskCount}`;
    // The ring fills in the negative direction and is complete at -0.8: 3 of 6 tasks give -(3 / 6)
    // * 0.8 = -0.4. A count of 0 gives an empty ring instead of a division by zero.
    this._taskProgress.fill = taskCount ? -(finish_num / taskCount) * FULL : 0;
    // `ident` counts from 1, the pictures from 0.
    showAsyncImage(this._titleIcon, this._titleIconAry[section.ident - 1] ?? '');
    this._finishIcon.active = chapter_status > NewTaskRewardEnum.UNFINISHED;
    this._unfinishIcon.active = !this._finishIcon.active;
    // Rewards are dealt out in turn: the first, third and fifth go to the left label, the second
    // and fourth to the right one, each on a line of its own.
    for (const [column, label] of this._rewards.entries()) {
      label.text = section.Reward.filter((_, index) => index % 2 === column)
        .map(lineOf)
        .join('');
    }
    this._showReady(isChapterReady);
    this._adviser.say(section.talk);
  }

  private _showReady(isReady: boolean): void {
    // The effect is made when a reward first waits. After that the same node is switched on and
    // off, so repeated redraws do not stack lights.
    if (isReady && !this._readyEffect) {
      this._readyEffect = new SingleEffectNode();
      this._readyEffect.setPosition(LIGHT.x, LIGHT.y);
      this._taskTitleNode.addChild(this._readyEffect);
      this._readyEffect.load(`${VexaPath.EFFECT_UI}QT267`, true, WrapMode.Loop, false);
    }
    if (this._readyEffect) {
      this._readyEffect.active = isReady;
    }
  }
}

/**
 * Shared by both ways of `onTitle`; the last chapter shows no ring, but passes through here as
 * well.
 */
function draw(chapter_id: number): void {
  UIManager.instance.hideLoadingRing();
  drawReward(chapter_id, CHAPTER);
}

/**
 * Takes the reward alone, so that the index which `map` also passes does not reach `rewardText`.
 */
const lineOf = (reward: RewardRow): string => `${rewardText(reward)}\n`;
