/*
 * Runs the assistant's office: it fills the board, keeps it in step with the limits, and starts
 * and stops the finish run. start chooses the rows, and a frame later the items are created in
 * portions. Limits are requested through _loadLimits and come back as an event to
 * _onExecutableInfo, which refreshes the items and may let the secretary report. During a run,
 * each finished chore arrives in _onFinish and is added to the account's record; _onEnd then asks
 * for fresh limits and may open that record.
 */
import { Account } from '@/cache/account/Account';
import { ALWAYS_CHECK_ITEMS } from '@/cache/assistant/Assistant';
import type { AssistantFinishData } from '@/cache/assistant/AssistantFinishData';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ELITE_IDENT, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { AssistantTypeRow } from '@/static_data/TypeSections';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { MathUtil } from '@/utils/MathUtil';
import { AssistantItem } from './AssistantItem';
import { FinishRun, type RunEnd } from './FinishRun';
import { refusalText } from './refusalText';
import { Secretary } from './Secretary';

const { COIN, GOLD, ORDERS } = REWARD_GOODS_TYPE;
/** Number of chores created at once, and the seconds between further ones. */
const AT_ONCE = 6;
const GAP = 0.06;
/** Seconds until the player has read what the last chore has brought. */
const READING = 1.2;
/** Greater codes are no news for the player. */
const LAST_REFUSAL = 100;

/** The office of the player's assistant: which chores she does, how, and what she has brought home. */
export class AssistantUI extends UIView {
  private _head = ref(CommonHeadView, 'head_ui/common_head_ui');
  private _list = ref(SuperScrollView, 'scrollItems');
  private _secretary = ref(Secretary, 'secretary');
  private _auto = ref(Button, 'btnAuto');
  private _run = ref(FinishRun, 'btnAuto');

  /**
   * Holds the idents of chores that cannot be done now; only the keys are looked at.
   */
  private _limits: ReadonlyMap<number, 1> = new Map();
  /** The chores at the player's level, in the order of the board. */
  private _rows: readonly AssistantTypeRow[] = [];
  /**
   * Items by chore ident, so that limits and finished chores find their tally.
   */
  private readonly _items = new Map<number, AssistantItem>();
  /** Whether the assistant still has to report the number of waiting chores. */
  private _isReportDue = true;

  override onLoad(): void {
    super.onLoad();
    // Registered before start sends the first request, so its answer finds a listener.
    this.on(EventEnum.ASSISTANT_EXECUTABLE_INFO, this._onExecutableInfo);
    this.on(EventEnum.ASSISTANT_FINISH, this._onFinish);
    this.on(EventEnum.ASSISTANT_LOAD_LIMIT, this._onLoadLimit);
    this.onStale(this._loadLimits);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = [COIN, GOLD, ORDERS];
    this._head.closeBtn.on('click', this.disposeSelf, this);
    const { level } = Account.get().role;
    // Chosen once: a level gained while the view is open adds no row.
    this._rows = Object.values(StaticData.instance.types.getAssistantTypes())
      .filter((row) => row.level <= level)
      .sort((one, other) => one.showIndex - other.showIndex);
    this._secretary.say(getText('assistant.say.hello'));
    // The limits are loaded again when the list is complete; this early call avoids later changes.
    this._loadLimits();
    this.inFrame(1, () => {
      this._fill();
      this._request();
    });
  }

  // The board

  private _fill(): void {
    this._list.releaseAllItem();
    for (const row of this._rows.slice(0, AT_ONCE)) {
      this._add(row);
    }
    // A copy, so shift leaves _rows whole. With 9 rows, 6 appear at once and 3 follow at intervals
    // of 0.06 seconds.
    const others = this._rows.slice(AT_ONCE);
    const addNext = () => {
      const row = others.shift();
      if (row) {
        this._add(row);
      }
      // Reached in the same call that adds the last row. unschedule needs the very function that
      // was scheduled, hence the constant.
      if (others.length === 0) {
        this.unschedule(addNext);
        this._list.improveDC();
        this._loadLimits();
      }
    };
    if (others.length > 0) {
      this.schedule(addNext, GAP);
    } else {
      // With six rows or fewer nothing is left to add, and this call only does the closing steps.
      addNext();
    }
  }

  private _add(row: AssistantTypeRow): void {
    const node = this._list.newItemNode();
    this._list.content?.addChild(node);
    const item = node.getComponent(AssistantItem);
    if (item) {
      // Limits may have arrived before this item existed, so it starts with the latest ones.
      item.initData(row, this._limits);
      // During a run the secretary talks about the run, so a changed toggle brings no report.
      item.onOrder = () => this._run.isBusy || this._report();
      this._items.set(row.ident, item);
    }
  }

  private _request(): void {
    const connection = Connection.get();
    connection.send(Protocol.C_2_S_SHOW_DAILY_INFO);
    connection.send(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO);
    for (const ident of Object.keys(ELITE_IDENT).map(Number)) {
      connection.send(Protocol.C_2_S_ELITE_INSTANCE_INFO, { ident });
    }
  }

  private _loadLimits(): void {
    Account.get().role.assistant.c2sAssistantExeInfo(this._rows);
  }

  private _onLoadLimit(): void {
    // Saving a panel or confirming the record leads here. The report waits for the answer, since
    // the old limits could give a wrong count.
    this._isReportDue = true;
    this._loadLimits();
  }

  private _onExecutableInfo(limits: ReadonlyMap<number, 1>): void {
    this._limits = limits;
    for (const [ident, item] of this._items) {
      item.showFinish(limits.has(ident));
    }
    // If a run is going on, the flag stays set, and the first answer that finds no run brings the
    // report.
    if (this._isReportDue && !this._run.isBusy) {
      this._isReportDue = false;
      this._report();
    }
  }

  // The finish run

  onAuto(): void {
    if (this._run.isBusy) {
      this._run.stop();
    } else {
      this._onClickAutoFinish();
    }
  }

  private _onClickAutoFinish(): void {
    const chores = this._waitingChores();
    if (chores.length === 0) {
      this._report();
      return;
    }
    // A new array for each run, set before begin so that the first result already lands in it.
    Account.get().role.assistant.finishDataArr = [];
    this._secretary.say(getText('assistant.say.begin'));
    CCUtil.btnName(this._auto, getText('assistant.stop'));
    this._run.begin(chores, (end) => this._onEnd(end));
  }

  /** Selected chores that can still be done, without the automatic ones. */
  private _waitingChores(): number[] {
    const { assistant } = Account.get().role;
    return this._rows
      .map(({ ident }) => ident)
      .filter((ident) => assistant.getSettingInfoById(ident)?.isOpen)
      .filter((ident) => !this._limits.has(ident) && !ALWAYS_CHECK_ITEMS.includes(ident));
  }

  private _onFinish(entry: AssistantFinishData): void {
    // Code 100 is still recorded and spoken; 101 is only logged.
    if (entry.errorCode > LAST_REFUSAL) {
      console.log('assistant:', entry.type, entry.errorCode);
      return;
    }
    const { assistant } = Account.get().role;
    // A result can arrive before a run has created the array.
    assistant.finishDataArr ??= [];
    assistant.finishDataArr.push(entry);
    // An open record view gets the whole array and goes on from its own position; if it is closed,
    // nothing happens.
    UIManager.instance
      .getView(ViewModule.ASSISTANT_FINISH_VIEW)
      ?.loadExecutableInfo(assistant.finishDataArr);
    const name = StaticData.instance.types.getAssistantInfoById(entry.type)?.name ?? '';
    const refusal = refusalText(entry.errorCode);
    this._secretary.say(getText(refusal ? 'assistant.say.failed' : anyOf('done'), name, refusal));
    if (!refusal) {
      this._items.get(entry.type)?.celebrate();
    }
  }

  private _onEnd(end: RunEnd): void {
    CCUtil.btnName(this._auto, getText('assistant.start'));
    this._secretary.say(getText(`assistant.end.${end}`));
    // Without a connection the limits stay as they are.
    if (Connection.get().connected) {
      this._loadLimits();
    }
    // Other ends do not open the record. The check inside runs 1.2 seconds later, so a run begun
    // in the meantime keeps it closed.
    if (end === 'done') {
      // Toast lines that he has read give way to the record.
      this.scheduleOnce(() => this._run.isBusy || this.onRecord(), READING);
    }
  }

  onRecord(): void {
    const { finishDataArr } = Account.get().role.assistant;
    UIManager.instance.open(ViewModule.ASSISTANT_FINISH_VIEW, finishDataArr);
  }

  /** Reports the number of chores that the player can start. */
  private _report(): void {
    const { assistant } = Account.get().role;
    // Tells apart two cases with a count of 0: no chore switched on gives the idle text, while
    // three switched on and all in the limits give one of the 'nothing' texts. With two left, a
    // 'waiting' text receives the 2.
    const isIdle = !this._rows.some(({ ident }) => assistant.getSettingInfoById(ident)?.isOpen);
    const { length } = this._waitingChores();
    const news = length > 0 ? anyOf('waiting') : anyOf('nothing');
    this._secretary.say(getText(isIdle ? 'assistant.say.idle' : news, length));
  }
}

/** The key of one of the three ways in which she says a thing. */
function anyOf(news: 'waiting' | 'nothing' | 'done'): string {
  const way = MathUtil.randomRangeInt(1, 3);
  // The first way has no number in its key: 1 gives assistant.say.done, 2 gives
  // assistant.say.done2.
  return `assistant.say.${news}${way === 1 ? '' : way}`;
}
