import { prizesOf } from '@/cache/command/prizesOf';
import { ask } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISPATCH_STATUS_TYPE as Status } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, Picture, ProgressBar, ref, tween } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { chanceOfSuccess } from '@/rules/dispatch';
import type { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { refusedByTasks } from './refusedByTasks';
import { showArms } from './showArms';
import { TaskRiders } from './TaskRiders';

const ROAD = 'ui/scenes/dispatch/road/';
/** Seconds in which the bar fills. */
const BAR_TIME = 2 * CommonConfig.HOUR;
/** A strip rolls open, and a chest falls from so far above. */
const OPEN_TIME = 0.2;
const FALL = 40;

/** A task for which generals can leave: its own road, with who is on it. */
export class CommandDispatchTaskItem extends UIItem {
  private _strip = ref(Node, 'strip');
  private _road = ref(Picture, 'strip/road');
  private _nameLb = ref(Label, 'strip/nameLb');
  private _rewards = ref(Node, 'strip/rewardsLayout');
  private _rate = ref(Label, 'strip/rewardsLayout/node1/lb0');
  private _types = ref(Node, 'strip/typeLayout');
  private _riders = ref(TaskRiders, 'strip/riders');
  private _chest = ref(Node, 'strip/chest');
  private _preNode = ref(Node, 'strip/preNode');
  private _doNode = ref(Node, 'strip/doNode');
  private _getBtn = ref(Node, 'strip/doNode/getBtn');
  private _recallBtn = ref(Node, 'strip/doNode/recallBtn');
  private _chance = ref(Label, 'strip/doNode/chance');
  private _bar = ref(ProgressBar, 'strip/doNode/pb');
  private _barLb = ref(Label, 'strip/doNode/lb');

  private _task: DispatchTaskInfo | null = null;
  private readonly _countDown = new CountDown(
    this,
    (left) => this._showWay(left),
    () => this._updateStatus(),
  );

  get itemData(): DispatchTaskInfo | null {
    return this._task;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT, this._onDispatched);
  }

  initItem(task: DispatchTaskInfo): void {
    this._task = task;
    this.node.name = String(task.id);
    this._road.path = ROAD + task.scene;
    this._nameLb.text = task.name;
    this._nameLb.node.color = ColorConfig.COMMAND_DISPATCH_TASK[task.ident - 1];
    for (const [index, { count, more }] of prizesOf(task).entries()) {
      writeText(this._rewards, `node${index}/lb`, `×${count + more}`);
    }
    this._rate.text = `${task.rewardRate.toFixed(1)}%${getText('command.dispatch.4')}`;
    showArms(
      this._types,
      task.generals.map(({ needType }) => needType),
      task.generals.map(({ isFit }) => isFit),
    );
    this._updateStatus();
  }

  /** Replaces an exchanged task with an animation. */
  rollOpen(): void {
    this._strip.scaleX = 0;
    tween(this._strip).to(OPEN_TIME, { scaleX: 1 }, ease.sineOut).start();
  }

  // State

  private _updateStatus(): void {
    const { _task: task } = this;
    if (!task) {
      return;
    }
    const isAway = this._countDown.run(task.status === Status.ING ? task.cdTime : 0);
    const isDone = !isAway && task.status === Status.GET;
    this._preNode.active = task.status === Status.WILL;
    this._doNode.active = task.status !== Status.WILL;
    this._recallBtn.active = isAway;
    this._chance.node.active = isAway;
    this._getBtn.active = isDone;
    if (isAway) {
      const chance = chanceOfSuccess(task.ident, task.fitNum);
      this._chance.text = `${chance}%${getText('gameshared.text12')}`;
    } else if (isDone) {
      this._bar.progress = 1;
      this._barLb.text = getText('command.dispatch.13');
      this._barLb.node.color = INK.gain;
    } else {
      this._riders.wait(task.ident);
    }
    this._showChest(isDone);
  }

  /** Every second that the generals are away. */
  private _showWay(left: number): void {
    const share = Math.max(0, 1 - left / BAR_TIME);
    this._bar.progress = share;
    this._barLb.text = DateTimeUtil.downTime(left);
    this._barLb.node.color = INK.cream;
    this._riders.ride(this._heads, share);
  }

  private get _heads(): string[] {
    const { general } = StaticData.instance;
    const ids = (this._task?.generals ?? []).map(({ gernalId }) => gernalId);
    return [...new Set(ids)]
      .filter((id) => id > 0)
      .map((id) => picturePath(general.getGeneralById(id)?.icon));
  }

  /** Shows the chest with the prizes on the road. */
  private _showChest(isThere: boolean): void {
    const { _chest: chest, _riders: riders } = this;
    riders.node.active = !isThere;
    if (isThere && !chest.active) {
      const { y } = chest;
      chest.y += FALL;
      tween(chest).to(OPEN_TIME, { y }, ease.sineIn).start();
    }
    chest.active = isThere;
  }

  // Actions of the player

  onDispatch(): void {
    if (this._task) {
      UIManager.instance.open(ViewModule.COMMAND_DISPATCH_HERO_VIEW, this);
    }
  }

  onReward(): void {
    if (this._task) {
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH,
        { id: this._task.id, rate: 1 },
        Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH,
        refusedByTasks,
      );
    }
  }

  onRecall(): void {
    const { _task: task } = this;
    if (task) {
      MessageBox.Show(getText('command.dispatch.tip.3'), '', () =>
        ask(
          Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
          { id: task.id },
          Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
          refusedByTasks,
        ),
      );
    }
  }

  private _onDispatched(id: number): void {
    if (id === this._task?.id) {
      UIManager.instance.hide(ViewModule.COMMAND_DISPATCH_HERO_VIEW);
      inform('command.dispatch.12');
      this._updateStatus();
    }
  }
}
