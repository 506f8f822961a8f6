import { Account } from '@/cache/account/Account';
import type { ActivityDay } from '@/cache/activity/ActivityRecords';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { type ACTIVITY_TYPE, HYPER_TEXT_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, type PrefabElement, RichText, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import type { CommonActivityView } from './CommonActivityView';
import { checkIsOn } from './com/checkIsOn';
import { createLabel } from './com/createLabel';
import { hasEnded } from './com/PanelStage';
import { parseDayRewards, type RewardGroup } from './com/rewardTexts';

const INK = 0x1a0b07;
const COLUMN = 0xffcc66;
const COLUMN_SIZE = 18;
/** Between two rows. */
const GAP = 8;

/**
 * A panel of the activity window, made of the nodes of `ActivityPanel`. Its `init` fills it: a frame after it has been
 * shown first, and again when what the activity offers has come late or changed, as it does at midnight.
 */
export abstract class CommonActivityPartBase extends UIView {
  // The window already keeps the mouse from the screens below.
  override isStopEvent = false;

  protected _activityType!: ACTIVITY_TYPE;
  /** The window, which lends it the prefabs of rows. */
  protected view!: CommonActivityView;
  protected _desc = ref(Node, 'desc');
  protected _reward = ref(Node, 'reward');
  protected _rewardList: readonly RewardGroup[] = [];

  private _title = ref(Label, 'title');
  private _time = ref(Label, 'desc/left/time');
  private _content = ref(RichText, 'desc/content');
  private _columns = ref(Node, 'reward/header');
  private _body = ref(ReuseScrollCtl, 'reward/body');
  private _missing = ref(Label, 'reward/missing');

  private _inited = false;
  /** Offer with which the panel was last filled. */
  private _info: object | undefined;
  private _endTime = 0;
  private _list: ScrollReuseData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_DAY, this._refresh);
    this.hear(Protocol.S_2_C_ACTIVITY_DAY, this._onDay);
  }

  /** Runs each time the window shows the panel. */
  initData(activityType: ACTIVITY_TYPE, view: CommonActivityView): void {
    this._activityType = activityType;
    this.view = view;
    this._title.text = this._day?.activityName ?? '';
    if (this._inited) {
      this._refresh();
    } else {
      this.inFrame(1, () => this._fill());
    }
  }

  protected get _day(): ActivityDay | undefined {
    return Account.get().role.activity.getActivityDayInfo(this._activityType);
  }

  /** The day record; without one the panel asks for the activity, and has nothing to show yet. */
  protected _askDay(): ActivityDay | undefined {
    if (!this._day) {
      const { _activityType: activityType } = this;
      this.watch(Protocol.C_2_S_ACTIVITY_INFO, { activityType });
    }
    return this._day;
  }

  /** Whether there is still time to take something; if not the player reads so. */
  protected _isOn(): boolean {
    return checkIsOn(this._day);
  }

  // The parts of a panel

  /** Shows the time and the text of the activity, and ends the panel's other timers. */
  protected _showTimeAndContent(_start: number, end: number, text: string): void {
    this._desc.active = true;
    this._content.text = StringUtil.richOutLine(text, INK, 4);
    this._endTime = end;
    this.scheTimeCallBack();
    this.unscheduleAll();
    this.schedule(this.scheTimeCallBack, 1);
  }

  /** Updates the remaining time by the server's clock, even after the device has slept. */
  readonly scheTimeCallBack = (): void => {
    const left = this._endTime - KeepAlive.instance.serverUTCTime;
    const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
    this._time.text = getText('common.activity.label0') + time;
  };

  protected _showRewardHeader(): void {
    this._showColumns(
      [getText('allactivity.getcondition'), -232],
      [getText('allactivity.bonuscontent'), 0],
      [getText('allactivity.operation'), 282],
    );
  }

  /** The titles of the columns, and how far from the middle of the rows they stand. */
  protected _showColumns(...titles: [title: string, x: number][]): void {
    this._columns.destroyChildren();
    for (const [title, x] of titles) {
      const label = createLabel(title, COLUMN, COLUMN_SIZE);
      label.x = x;
      this._columns.addChild(label);
    }
  }

  /** Reads the steps of the activity, with their rewards. */
  protected parseActivityDayRewards(): void {
    const info = Account.get().role.activity.getActivityInfo(this._activityType);
    this._rewardList = parseDayRewards(Object(info));
  }

  /** Fills the list, however long it is. It stays where it is as long as it has as many rows. */
  protected _reflashList<Row>(
    prefab: PrefabElement,
    fill: (node: Node, row: Row) => void,
    rows: readonly Row[],
  ): void {
    const isOver = hasEnded(this._activityType);
    this._missing.text = getText(isOver ? 'activity.over' : 'activity.missing');
    this._missing.node.active = rows.length === 0;
    const before = this._list?.totalDataList?.length;
    const list = this._list ?? this._makeList(prefab);
    list.setDataFunc = fill;
    list.totalDataList = rows;
    if (rows.length !== before) {
      this._body.createScroll(list);
      return;
    }
    for (const node of this._rows) {
      fill(node, rows[node.data.itemIndex ?? 0]);
    }
  }

  /** The row that shows a step, unless it is out of view. */
  protected _rowOf(index: number): Node | undefined {
    return this._rows.find((node) => node.data.itemIndex === index);
  }

  protected _tellRewards(index: number): void {
    const rewards = this._rewardList[index]?.reward_list ?? [];
    if (rewards.length > 0) {
      const texts = rewards.map(({ desc }) => desc);
      UIManager.instance.showHyperText(texts, HYPER_TEXT_TYPE.GET_REWAED);
    }
  }

  private get _rows(): readonly Node[] {
    return this._body.getComponent(ScrollView)?.content?.children ?? [];
  }

  private _makeList(prefab: PrefabElement): ScrollReuseData {
    const row = instantiate(prefab);
    this.atEnd(() => row.destroy());
    this._list = new ScrollReuseData(null, null, row.height + GAP);
    this._list.subItem = row;
    return this._list;
  }

  // Messages of the server

  private _fill(): void {
    this._inited = true;
    this._info = Account.get().role.activity.getActivityInfo(this._activityType);
    this.init();
  }

  private _refresh(): void {
    const info = Account.get().role.activity.getActivityInfo(this._activityType);
    if (this._inited && this.isRunning && info !== this._info) {
      this._fill();
    }
  }

  private _onDay({ activityType, value }: Answers['S_2_C_ACTIVITY_DAY']): void {
    if (activityType === this._activityType && value < 0 && this.isRunning) {
      warn('activity.over');
    }
  }
}
