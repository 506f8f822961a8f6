/*
 * Keeps a sorted list of main tasks beside the details of the selected one. A load answer replaces
 * the whole list and a reward answer exchanges the drawn task for new ones; both then sort,
 * rebuild the rows and select again, which redraws the details. Accepting and giving up are
 * applied locally as soon as they are sent, whereas a drawn reward changes the list only when its
 * answer arrives. Rows and the list share the same info objects.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { keepRows } from '@/core/common/keepRows';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { TaskState } from '@/core/enum/TaskEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Button, Label, Node, prefabRef, ref, ScrollView } from '@/engine';
import { Adviser } from '@/modules/new_task/Adviser';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { TaskInfo } from '@/network/protocol/ProtocolTask';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import type { TaskRow } from '@/static_data/Task';
import { ButtonText } from '@/theme/ButtonText';
import { KitButton } from '@/theme/KitButton';
import { KitSprite } from '@/theme/KitSprite';
import { CCUtil } from '@/utils/CCUtil';
import { Formula } from '@/utils/Formula';
import { forwardToUI, hasWay } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { rewardText } from '@/utils/rewardText';
import { TaskListItem } from './TaskListItem';

const STAR = 26;
/**
 * Positions of the button, usually and beside the one that leads to the task, so that a second tap
 * does not cancel it.
 */
const [PLACE, ASIDE] = [100, 290];

/** Texts of the button, and what the adviser says, by how far a task is. */
const OFFERED = ['dialog.maintask.label6', 'maintask.talk1'] as const;
/**
 * An offer whose goal is already met keeps the label of a usual offer; only the adviser speaks
 * differently.
 */
const OFFERED_DONE = ['dialog.maintask.label6', 'maintask.talk4'] as const;
const BEGUN = ['dialog.maintask.label7', 'maintask.talk2'] as const;
const DONE = ['dialog.maintask.label5', 'maintask.talk3'] as const;

/** The main tasks: the player takes them on, gives them up and fetches what they bring. */
export class TaskView extends UIItem {
  _rowPrefab = prefabRef();

  private _list = ref(ScrollView, 'task_list_ui');
  private _detail = ref(Node, 'task_detail_ui');
  private _name = ref(Label, 'task_detail_ui/task_name');
  private _difficulty = ref(Node, 'task_detail_ui/item_difficulty');
  private _description = ref(Label, 'task_detail_ui/task_desc');
  private _reward = ref(Label, 'task_detail_ui/task_reward');
  private _cells = [0, 1].map((place) => ref(CommonRewardItem, `task_detail_ui/cell_${place}`));
  private _btn = ref(KitButton, 'task_detail_ui/btn');
  private _goBtn = ref(Node, 'task_detail_ui/go_btn');
  private _empty = ref(Node, 'empty');
  private _adviser = ref(Adviser, 'adviser');

  private _taskInfoAry: TaskInfo[] = [];
  /**
   * Stars made so far, reused for later tasks and hidden when a task needs fewer.
   */
  private readonly _stars: Node[] = [];
  /**
   * May point to a row that has since been removed, so its validity is tested at each list update.
   */
  private _selected: TaskListItem | null = null;

  override start(): void {
    this._detail.active = false;
    this._empty.active = false;
    this.hear(Protocol.S_2_C_LOAD_MAIN_TASK, this._onMainTask);
    this.hear(Protocol.S_2_C_DRAW_MAIN_TASK_REWARD, this._onMainTaskReward);
    // Asked last, when both listeners are in place to take the answer.
    this._request();
  }

  /** The player may come back from a task that he has done. */
  override onRestart(): void {
    this._request();
  }

  private _request(): void {
    this.watch(Protocol.C_2_S_LOAD_MAIN_TASK);
  }

  // The list

  /** Offers come first, then what waits to be fetched. */
  private _sortTaskInfoAry(): void {
    // The lower state number goes first. Of two accepted tasks the complete one leads: with
    // is_complete 0 for one and 1 for other the result is 1, which puts other in front. Equal
    // tasks keep their order, as the sort is stable.
    this._taskInfoAry.sort(
      (one, other) =>
        one.state - other.state ||
        (one.state === TaskState.ACCEPT ? other.is_complete - one.is_complete : 0),
    );
  }

  /** The chosen task stays so as long as it is there. */
  private _updateTaskList(): void {
    const tasks = this._taskInfoAry;
    const { content } = this._list;
    // Rows are matched to tasks by task_id, not by position, so sorting does not hand a row to
    // another task.
    const rowOf = keepRows(content, this._rowPrefab, TaskListItem, tasks, (info) => info.task_id);
    const rows = tasks.map((info) => {
      const row = rowOf(info);
      row.taskInfo = info;
      row.node.on('click', this._onRow, this);
      return row;
    });
    this._detail.active = rows.length > 0;
    this._empty.active = rows.length === 0;
    // If the selected row is gone, for instance because its reward was drawn, the first row of the
    // sorted list takes over.
    this._selected = this._selected?.isValid ? this._selected : null;
    if (rows.length > 0) {
      // Runs even if the selection stays the same, because the details have to be drawn from the
      // new info.
      this._select(this._selected ?? rows[0]);
    }
  }

  private _onRow({ node }: Button): void {
    this._select(node.getComponent(TaskListItem)!);
  }

  private _select(row: TaskListItem): void {
    if (this._selected) {
      // The old row is reset before the new one is marked. Both can be the same row after a list
      // update, and the other order would leave it unmarked.
      this._selected.state = InteractionStateEnum.NORMAL;
    }
    this._selected = row;
    row.state = InteractionStateEnum.SELECT;
    this._updateTaskDetail();
  }

  // The selected task

  private get _row(): TaskRow | null {
    // No selection gives undefined, which is kept apart from an id so that the table is not
    // searched for it.
    const id = this._selected?.taskInfo?.task_id;
    return id === undefined ? null : StaticData.instance.task.getTaskById(id);
  }

  private _updateTaskDetail(): void {
    const info = this._selected?.taskInfo;
    const row = this._row;
    if (!info || !row) {
      return;
    }
    this._name.text = row.Title[0].content;
    this._description.text = StaticData.instance.taskText.getTaskTextById(row.Content[0].ident);
    this._reward.text = row.Reward.map(rewardText).join('  ');
    // There are two cells, so a third reward appears only in the text above; with a single reward
    // the second cell is hidden.
    for (const [place, cell] of this._cells.entries()) {
      const reward = row.Reward[place];
      cell.node.active = reward !== undefined;
      if (reward) {
        cell.loadData(getCostInfo(reward.costType, reward.value, reward.num));
      }
    }
    this._showStars(row.level);
    // Open means accepted but not yet complete. Such a task has a green button at 290 that gives
    // it up; an offer or a complete task has a gold one at 100.
    const isOpen = info.state === TaskState.ACCEPT && info.is_complete !== 1;
    const accepted = isOpen ? BEGUN : DONE;
    const offered = info.is_complete === 1 ? OFFERED_DONE : OFFERED;
    const [label, talk] = info.state === TaskState.NOT_ACCEPT ? offered : accepted;
    CCUtil.btnName(this._btn, getText(label));
    this._dressButton(isOpen ? 'green' : 'gold');
    this._adviser.say(getText(talk));
    // The way to the task is offered only while there is work left and the row leads somewhere.
    // The other button moves aside for an open task even if there is no such way.
    this._goBtn.active = isOpen && hasWay(row.forwardId);
    this._btn.node.x = isOpen ? ASIDE : PLACE;
  }

  private _dressButton(colour: 'gold' | 'green'): void {
    const { node } = this._btn;
    this._btn.dress = [colour, 'main'];
    const face = node.getComponent(KitSprite);
    const text = node.getComponentInChildren(ButtonText);
    // Picture and text change together or not at all, so the colours of the two cannot differ.
    if (face && text) {
      face.part = `ui/kit/buttons/${colour}/main/normal`;
      text.face = colour;
    }
  }

  private _showStars(count: number): void {
    // Only the missing stars are made. After a task of level 2, one of level 5 adds three; going
    // back to 2 hides the last three.
    while (this._stars.length < count) {
      const star = new Node('star');
      star.setSize(STAR, STAR);
      star.addComponent(KitSprite).part = 'ui/kit/star';
      this._difficulty.addChild(star);
      this._stars.push(star);
    }
    for (const [index, star] of this._stars.entries()) {
      star.active = index < count;
    }
  }

  // Buttons

  _onTaskBtn(): void {
    const info = this._selected?.taskInfo;
    if (!info) {
      return;
    }
    // An offer has to be accepted first, even if it is complete; only an accepted task can be
    // drawn or given up. These cases must match the labels chosen in _updateTaskDetail, or the
    // button would do something other than it says.
    if (info.state === TaskState.NOT_ACCEPT) {
      this._change(TaskState.ACCEPT, Protocol.C_2_S_ACCEPT_MAIN_TASK);
    } else if (info.is_complete === 1) {
      this._draw(info.task_id);
    } else {
      this._change(TaskState.NOT_ACCEPT, Protocol.C_2_S_CANCEL_MAIN_TASK);
    }
  }

  onGo(): void {
    // The empty object stands in when nothing is selected, so forwardId is undefined and the tap
    // does nothing.
    const { forwardId, of, at } = this._row ?? {};
    if (forwardId) {
      forwardToUI(forwardId, of, at);
    }
  }

  /** Sends a change, to which the server does not answer. */
  private _change(
    state: TaskState,
    request: typeof Protocol.C_2_S_ACCEPT_MAIN_TASK | typeof Protocol.C_2_S_CANCEL_MAIN_TASK,
  ): void {
    const row = this._selected;
    if (row?.taskInfo) {
      // The empty list names no answer to wait for, so the new state is set here. The row keeps
      // its place until the next answer sorts the list.
      ask(request, { task_id: row.taskInfo.task_id }, []);
      row.taskState = state;
      this._updateTaskDetail();
    }
  }

  private _draw(task_id: number): void {
    // Checked before the request goes out. Reaching the limit exactly is allowed: 900 coins and a
    // reward of 100 pass a limit of 1000, and 101 does not. Food is not checked here.
    const coins = this._row?.Reward.find(({ costType }) => costType === REWARD_GOODS_TYPE.COIN);
    if (coins && Account.get().role.money + coins.value > Formula.getMaxCoin()) {
      inform('dialog.maintask.error1');
      return;
    }
    ask(Protocol.C_2_S_DRAW_MAIN_TASK_REWARD, { task_id }, Protocol.S_2_C_DRAW_MAIN_TASK_REWARD);
  }

  // Answers

  private _onMainTask({ task_info_ary }: Answers['S_2_C_LOAD_MAIN_TASK']): void {
    // A copy of the array, since the list is later sorted, cut and extended in place; the infos
    // inside remain those of the answer.
    this._taskInfoAry = [...task_info_ary];
    this._sortTaskInfoAry();
    this._updateTaskList();
  }

  private _onMainTaskReward(answer: Answers['S_2_C_DRAW_MAIN_TASK_REWARD']): void {
    const { task_id, task_info_ary } = answer;
    const { Reward = [] } = StaticData.instance.task.getTaskById(task_id) ?? {};
    informOf(Reward.map(rewardText).join('  '));
    pop(this._reward.node);
    const drawn = this._taskInfoAry.findIndex((info) => info.task_id === task_id);
    // The test is needed because splice with -1 would remove the last task of the list instead of
    // none.
    if (drawn >= 0) {
      this._taskInfoAry.splice(drawn, 1);
    }
    // The answer brings tasks to add, not the whole list, so the remaining ones stay.
    this._taskInfoAry.push(...task_info_ary);
    this._sortTaskInfoAry();
    this._updateTaskList();
  }
}
