import { KeepAlive } from '@/cache/connection/KeepAlive';
import { VexaPath } from '@/config/VexaPath';
import { HyperTextData } from '@/core/common/HyperTextData';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { BUILTIN_TASK_TYPE, HYPER_TEXT_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, instantiate, Label, Node, Picture, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { BuiltInExchangeRow, BuiltInRow, DoubledTaskRow } from '@/static_data/BuiltInJson';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { playPlistAsyncAni } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { ActivityRewardItem } from './ActivityRewardItem';

/** The event that runs on the server: the chores that bring more while it lasts, and what can be exchanged. */
export class ActivityUI extends View {
  _rewardItemPfb = prefabRef();
  /** The painting of each event and who tells of it, by its id. */
  _paintings: Readonly<Record<number, readonly [place: string, host: string]>> = {};

  private _header = ref(Picture, 'painting/header');
  private _host = ref(Picture, 'painting/host/figure');
  private _mainBg = ref(Node, 'mainBg');
  private _mainName = ref(Label, 'mainBg/leftBar/mainName');
  private _mainDesc = ref(Label, 'mainBg/leftBar/mainDesc');
  private _barBgArr = [1, 2, 3].map((place) => ref(Node, `mainBg/leftBar/barItem${place}`));
  private _rewardDesc = ref(Label, 'mainBg/leftBar/barItem1/rewardDesc');
  private _effNode = ref(Animator, 'mainBg/leftBar/boxIcon/effNode');
  private _list = ref(Node, 'mainBg/rightBar/scrollview/view/content');
  private _timeLb = ref(Label, 'mainBg/rightBar/timeLb');

  /** When the event ends, by the server's clock. */
  private _endTime = 0;
  /** Rows for an event with more exchanges than the one before. */
  private readonly _itemPool: Node[] = [];
  /** The row of the last exchange that has been asked for. */
  private _curItem: ActivityRewardItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this._mainBg.active = false;
    this._timeLb.text = '';
    this.on(EventEnum.PLAYER_ACTIVITY_INFO, this._playerActivityInfo);
    this.hear(Protocol.S_2_C_DRAW_ACTIVITY_REWARD, this._s2cDrawActivityReward);
    playPlistAsyncAni(this._effNode, `${VexaPath.EFFECT_UI}activity/QT008_3`);
  }

  override onEnable(): void {
    super.onEnable();
    this.watch(Protocol.C_2_S_LOAD_PLAYER_ACTIVITY_INFO);
  }

  override onDestroy(): void {
    for (const node of this._itemPool) {
      node.destroy();
    }
    super.onDestroy();
  }

  // The event

  private _playerActivityInfo(info: Answers['S_2_C_LOAD_PLAYER_ACTIVITY_INFO']): void {
    const row = StaticData.instance.builtIn.getItemById(info.activityType);
    this._endTime = KeepAlive.instance.serverUTCTime + info.remainTime;
    this._downTime();
    this.unschedule(this._downTime);
    this.schedule(this._downTime, 1);
    if (!row) {
      return;
    }
    this._mainBg.active = true;
    this._paint(row);
    this._mainName.text = row.name;
    this._mainDesc.text = row.Content[0]?.content ?? '';
    this._showDoubled(Object.values(row.Double ?? {}));
    this._showExchanges(Object.values(row.Rank ?? {}), info.times);
  }

  private _paint({ ident }: BuiltInRow): void {
    const [place, host] = this._paintings[ident] ?? [];
    if (place && host) {
      this._header.path = `ui/scenes/activity/place/${place}`;
      this._host.path = `ui/scenes/figure/${host}`;
    }
  }

  /** The lines of all stand in the first label, each on a bar of its own. */
  private _showDoubled(tasks: readonly DoubledTaskRow[]): void {
    for (const [index, bar] of this._barBgArr.entries()) {
      bar.active = index < tasks.length;
    }
    if (tasks.length > 0) {
      this._rewardDesc.text = tasks.map(describe).join('\n');
    }
  }

  private readonly _downTime = (): void => {
    const left = Math.max(0, Math.round(this._endTime - KeepAlive.instance.serverUTCTime));
    const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
    this._timeLb.text = `${getText('activity.ui.text2')}  ${time}`;
  };

  // Exchanges

  private _showExchanges(
    rows: readonly BuiltInExchangeRow[],
    times: Answers['S_2_C_LOAD_PLAYER_ACTIVITY_INFO']['times'],
  ): void {
    for (const node of this._list.children.toReversed()) {
      this._delItem(node);
    }
    for (const row of rows) {
      const { count = 0 } = times.findLast(({ ident }) => ident === row.ident) ?? {};
      const node = this._createItem();
      this._list.addChild(node);
      node.getComponent(ActivityRewardItem)?.loadData(count, row, this._touchItemCall);
    }
  }

  private _createItem(): Node {
    return this._itemPool.pop() ?? instantiate(this._rewardItemPfb);
  }

  private _delItem(node: Node): void {
    node.removeFromParent();
    this._itemPool.push(node);
  }

  private readonly _touchItemCall = (item: ActivityRewardItem): void => {
    this._curItem = item;
  };

  private _getItemById(ident: number): ActivityRewardItem | undefined {
    return this._list
      .getComponentsInChildren(ActivityRewardItem)
      .find(({ data }) => data?.ident === ident);
  }

  /** Handles the answer to an exchange; an id below 0 means a refusal. */
  private _s2cDrawActivityReward({ ident }: Answers['S_2_C_DRAW_ACTIVITY_REWARD']): void {
    if (ident < 0) {
      this._tellRefusal();
      return;
    }
    const item = this._getItemById(ident);
    if (item?.curCostInfo) {
      const { desc, color } = item.curCostInfo;
      item.loadItemNum(item.curNum + 1);
      item.celebrate();
      const line = [new HyperTextData(desc, color)];
      UIManager.instance.showHyperText(line, HYPER_TEXT_TYPE.GET_REWAED);
    }
  }

  private _tellRefusal(): void {
    const cost = this._curItem?.data;
    if (cost) {
      const { name } = getCostInfo(cost.costType, cost.value);
      warn('dialog.competition.error11', name);
    }
  }
}

/** Doubled gains of an event, as keys of texts. */
const DOUBLED: Readonly<Record<number, string>> = {
  [BUILTIN_TASK_TYPE.DOUBLE_GET]: 'activity.doubled.merit',
  [BUILTIN_TASK_TYPE.ATTACK_OTHER]: 'dialog.activity.activityright.reward.battle',
};

function describe({ taskType, double }: DoubledTaskRow): string {
  const key = DOUBLED[taskType];
  const name = key ? getText(key) : StaticData.instance.types.getTaskTypeNameById(taskType);
  return `${name}*${double}`;
}
