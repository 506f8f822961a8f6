import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CountDown, firstOf } from '@/core/common/CountDown';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { UIView } from '@/core/common/UIView';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISPATCH_STATUS_TYPE as Status } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { EACH_TASK_REFRESH_COST } from '@/rules/dispatch';
import type { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CommandDispatchTaskItem } from './CommandDispatchTaskItem';
import { refusedByTasks } from './refusedByTasks';

const IN_VIEW = 4;
const BEST_GRADE = 4;

/** The tasks for which generals can leave. What they bring home besides, the player may wish for. */
export class CommandDispatchUI extends UIView {
  _taskPrefab = prefabRef();

  private _tasks = ref(Node, 'content/taskNode/list/view/content');
  private _onekeyBtn = ref(KitButton, 'content/taskNode/onekeyBtn');

  /** Countdown to the next finished task, which opens the common chest. */
  private readonly _nextEnd = new CountDown(
    this,
    () => {},
    () => this._updateOnekey(),
  );

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMMAND_DISPATCH_INFO_EVENT, this._updateTaskList);
    this._updateTaskList();
  }

  override onTabShown(): void {
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST);
  }

  private _updateTaskList(): void {
    const { tasksList } = Account.get().role.command;
    const itemOf = keepRows(
      this._tasks,
      this._taskPrefab,
      CommandDispatchTaskItem,
      tasksList,
      ({ id }) => id,
    );
    const show = (task: DispatchTaskInfo) => this._showTask(itemOf(task), task);
    fillInTurns(this, tasksList, IN_VIEW, show, () => this._updateOnekey());
  }

  private _showTask(item: CommandDispatchTaskItem, task: DispatchTaskInfo): void {
    if (!item.itemData) {
      item.rollOpen();
    }
    item.initItem(task);
  }

  private _updateOnekey(): void {
    const { tasksList } = Account.get().role.command;
    this._onekeyBtn.interactable = tasksList.some(({ status }) => status === Status.GET);
    this._nextEnd.run(firstOf(tasksList.map(({ cdTime }) => cdTime)));
  }

  _onekeyClickEvent(): void {
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD,
      { rate: 1 },
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST,
      refusedByTasks,
    );
  }

  // Other tasks

  /** Replaces the tasks that have not been started. */
  _refreshBtnClickEvent(): void {
    const { command, gold } = Account.get().role;
    const waiting = command.tasksList.filter(({ status }) => status === Status.WILL);
    const price = waiting.length * EACH_TASK_REFRESH_COST;
    if (gold < price) {
      warn('wifeandson.city.treature17');
    } else if (waiting.some(({ ident }) => ident === BEST_GRADE)) {
      MessageBox.Show(getText('command.dispath.tip.1'), '', () => this._askForPrice(price));
    } else {
      this._askForPrice(price);
    }
  }

  private _askForPrice(price: number): void {
    const option = new MessageBoxOption(getText('command.dispatch.6', price));
    option.consumeTip = ConsumeTipEnum.DISPATCH_REFRESH_TIPS;
    option.success = () => {
      const before = describeWaiting();
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK,
        {},
        Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END,
        { onAnswer: () => describeWaiting() === before && warn('activity.refused') },
      );
      // The request has no answer of its own, so the new tasks are asked for.
      Account.get().role.command.loadTasks();
    };
    MessageBox.Show(option);
  }

  _helpBtnClickEvent(): void {
    UIManager.instance.open(ViewModule.COMMAND_HELP_VIEW);
  }
}

/** The tasks that have not been started, in words that differ from those of others. */
const describeWaiting = (): string =>
  Account.get()
    .role.command.tasksList.filter(({ status }) => status === Status.WILL)
    .map(({ id, ident, name }) => `${id} ${ident} ${name}`)
    .join();
