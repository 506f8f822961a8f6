/*
 * Runs the page of daily vitality: it asks the server for the record and hands it to the chests,
 * the check-in and the task list. All of them hold the same record object, so a credit or
 * selectDouble changed here is seen there too. Between records, answers to single claims are
 * worked into that object. A new record is requested on start, on return, after the one-key claim,
 * on a reminder and when the day ends.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { List } from '@/core/common/List';
import { View } from '@/core/common/View';
import { clock, Label, Node, type PointerInput, ref, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { VitalityItem as Progress } from '@/network/protocol/ProtocolVitality';
import { DOUBLE_PRICE, isClaimable, isTaken } from '@/rules/vitality';
import type { LivenessTaskRow } from '@/static_data/LivenessJson';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { claimTask } from './claimTask';
import { SignBox } from './SignBox';
import { VitalityChests } from './VitalityChests';
import { VitalityItem } from './VitalityItem';

/** Types of tasks that count only in peace, or only during the national war. */
const PEACE_TASK = 1;
const WAR_TASK = 2;
/** Milliseconds after a question in which a reminder belongs to the answer. */
const ASKING = 2000;

/** The daily vitality: its tasks, the chests that it opens, and the check-in. */
export class VitalityView extends View {
  private _chests = ref(VitalityChests, 'uiRoot/chests');
  private _sign = ref(SignBox, 'uiRoot/sign');
  private _contentList = ref(List, 'uiRoot/content');
  private _taskBox = ref(Node, 'uiRoot/content/ScrollView/view/content');
  private _checkBox = ref(Toggle, 'uiRoot/checkBox');
  private _conTitle = ref(Node, 'uiRoot/conTitle');
  private _reftTime = ref(Label, 'uiRoot/reftTime');
  private _vitalityTips = ref(Node, 'vitalityTips');
  private _tipsText = ref(Label, 'vitalityTips/text');

  private _info: Answers['S_2_C_VITALITY_INFO'] | null = null;
  /**
   * Records by task id; a task the player has not begun may have none.
   */
  private _vitalityOnDo = new Map<number, Progress>();
  private _taskList: LivenessTaskRow[] = [];
  private _askedAt = 0;
  /** End of the day by the server's clock. */
  private _resetAt = 0;
  /** Whether the day of the last record is still going on. */
  private _isDay = false;

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_VITALITY_INFO, this._vitalityInfo);
    this.hear(Protocol.S_2_C_VITALITY_REWARD_REMIND, this._vitalityRewardRemind);
    this.hear(Protocol.S_2_C_VITALITY_TASK_REWARD, this._vitalityTaskReward);
    this.hear(Protocol.S_2_C_TASK_SELECT_DOUBLE_REWARD, this._taskSelectDoubleReward);
    // The text holds a backslash and an n as two characters, which become real line breaks here.
    this._tipsText.text = getText('dailyactive.text13').replaceAll('\\n', '\n');
    this._vitalityTips.active = false;
    this._conTitle.on('touch-start', this._showTips, this);
    // A touch anywhere on the page closes the tips.
    this.node.on('touch-start', () => {
      this._vitalityTips.active = false;
    });
    this._contentList.setRenderHandler(this._renderHandler, this);
    this._request();
  }

  /** The player may come back from one of the tasks. */
  override onRestart(): void {
    this._request();
  }

  // Buttons

  /** The tick follows the server: each claim costs gold while it is set there. */
  checkBoxClick(): void {
    // Read before the tick is set back, since it is the wish to be sent. The box then shows the
    // old state until _taskSelectDoubleReward hears the answer.
    const ident = Number(this._checkBox.isChecked);
    this._checkBox.setSilently(this._info?.selectDouble === 1);
    Connection.get().send(Protocol.C_2_S_TASK_SELECT_DOUBLE_REWARD, { ident });
  }

  /** Checks in and fetches all that waits. */
  _onClickOneKey(): void {
    if (!this._info) {
      return;
    }
    // Tested before anything is sent, so with too little gold even the check-in does not happen.
    if (this._info.selectDouble === 1 && Account.get().role.gold < DOUBLE_PRICE) {
      warn('goldNotEnough');
      return;
    }
    this._sign.checkIn();
    const tasks = this._getTaskItem(true);
    // The warning comes only when all claims were refused: of three tasks, two refusals stay
    // silent and the third one warns.
    let refused = 0;
    for (const { ident } of tasks) {
      claimTask(ident, (isCertain) => {
        refused += Number(isCertain);
        if (refused === tasks.length) {
          warn('activity.refused');
        }
      });
    }
    // Works with the credit held at this moment, which rises only when _vitalityTaskReward hears
    // an answer.
    this._chests.claimAll();
    // Not every server tells by itself what has come of it.
    this._request();
  }

  private _showTips(event: PointerInput): void {
    // Otherwise the touch would go on to the page's own listener, which hides the tips again.
    event.stopPropagation();
    this._vitalityTips.active = true;
  }

  // Answers

  private _request(): void {
    this._askedAt = clock.now;
    this.watch(Protocol.C_2_S_VITALITY_LOAD);
  }

  private _vitalityRewardRemind(): void {
    // A reminder that comes along with an answer would otherwise start a new question, and so on
    // without end. Asked at 10000, one at 11500 is dropped and one at 12500 asks again.
    if (clock.now - this._askedAt > ASKING) {
      this._request();
    }
  }

  private _vitalityInfo(info: Answers['S_2_C_VITALITY_INFO']): void {
    this._info = info;
    this._resetAt = KeepAlive.instance.momentOf(info.resetTime);
    // Must be filled before _loadTaskItems, which sorts the tasks by these counts.
    this._vitalityOnDo = new Map(info.VitalityItem.map((record) => [record.id, record]));
    this._checkBox.setSilently(info.selectDouble === 1);
    // Records come repeatedly, so the running timer is taken off before a new one is set.
    this.unschedule(this._scheTimeCallBack);
    this.schedule(this._scheTimeCallBack, 1);
    // The timer first fires after a second; this call fills the countdown at once.
    this._scheTimeCallBack();
    this._chests.show(info);
    this._sign.show(info);
    this._loadTaskItems();
  }

  private _vitalityTaskReward({ ident }: Answers['S_2_C_VITALITY_TASK_REWARD']): void {
    const record = this._vitalityOnDo.get(ident);
    if (record) {
      // Marks the task as taken, so that rows filled later show it as finished and the one-key
      // claim leaves it out.
      record.num = -1;
    }
    // The row may not be in the list at the moment; the record and the credit are brought up to
    // date all the same.
    this._taskBox.find(String(ident))?.getComponent(VitalityItem)?.showBtnGet();
    const task = this._getTaskConfig()[ident];
    if (this._info && task) {
      // Raised here without waiting for a new record: 40 with a task worth 10 becomes 50, and a
      // chest at 50 lights up at once.
      this._info.credit += task.credit;
      this._chests._updateVitalityUi();
    }
  }

  private _taskSelectDoubleReward(answer: Answers['S_2_C_TASK_SELECT_DOUBLE_REWARD']): void {
    if (this._info) {
      // Written into the shared record, where the rows read it for the price and the doubled
      // reward.
      this._info.selectDouble = answer.select_double;
      this._checkBox.setSilently(answer.select_double === 1);
    }
  }

  /** Counts down to the end of the day, which brings new tasks. */
  private readonly _scheTimeCallBack = (): void => {
    const left = this._resetAt - KeepAlive.instance.serverUTCTime;
    this._reftTime.text = DateTimeUtil.downTime(left);
    // Asks only on the step from a running day to an ended one. Afterwards _isDay is false, so
    // neither the next ticks nor a record whose end has already passed ask again.
    if (left <= 0 && this._isDay) {
      this._request();
    }
    this._isDay = left > 0;
  };

  // The tasks

  private _getTaskConfig() {
    return StaticData.instance.livenessJson.getItemByKey('Task');
  }

  /** Tasks in their order: claimable ones first, finished ones last. */
  private _getTaskItem(isClaimableOnly = false): LivenessTaskRow[] {
    const tasks = Object.values(this._getTaskConfig());
    // A task without a record counts as 0, so it falls among the others unless isClaimable accepts
    // that count.
    const countOf = ({ ident }: LivenessTaskRow) => this._vitalityOnDo.get(ident)?.num ?? 0;
    const claimable = tasks.filter((task) => isClaimable(task, countOf(task)));
    if (isClaimableOnly) {
      return claimable;
    }
    const taken = tasks.filter((task) => isTaken(countOf(task)));
    // Whatever is in neither group; together the three hold each task once, and each keeps the
    // order of the table.
    const others = tasks.filter((task) => !claimable.includes(task) && !taken.includes(task));
    return [...claimable, ...others, ...taken];
  }

  private _loadTaskItems(): void {
    // During the war type 1 is left out, in peace type 2; tasks of any other type stay in both.
    const skipped = this._info?.inNationalWar === 1 ? PEACE_TASK : WAR_TASK;
    this._taskList = this._getTaskItem().filter(({ type }) => type !== skipped);
    this._contentList.array = this._taskList;
  }

  private _renderHandler(_index: number, item: Node, row: LivenessTaskRow | undefined): void {
    // The list may hand over a place without a row, which is left as it is.
    if (row && this._info) {
      const { level } = Account.get().role;
      item.getComponent(VitalityItem)?.initItem(row, this._vitalityOnDo, level, this._info);
    }
  }
}
