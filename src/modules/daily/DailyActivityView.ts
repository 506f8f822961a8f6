/*
 * Builds the window of daily missions from two server answers. The daily record comes first, is
 * given empty tournament fields and fills the list at once; its arrival also sends the request for
 * the tournament. That second answer completes the same record, and the list is built anew.
 */
import { DAILY_CONFIG } from '@/cache/daily/DailyConfig';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { UIView } from '@/core/common/UIView';
import { DailyTypeEnum } from '@/core/enum/TaskEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { Adviser } from '@/modules/new_task/Adviser';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { DailyActivityItemView } from './DailyActivityItemView';

const { COIN, GOLD } = REWARD_GOODS_TYPE;

/** The daily record, to which the window adds how the tournament stands. */
export type DailyData = Answers['S_2_C_SHOW_DAILY_INFO'] & {
  /**
   * Both fields are 0 from the arrival of the daily record until the tournament's answer.
   */
  tournament_start_time: number;
  cur_integral: number;
};

/** Daily tasks with links to their screens. */
export class DailyActivityView extends UIView {
  _dailyItem = prefabRef();
  _itemListBody = ref(Node, 'item_list');

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _adviser = ref(Adviser, 'adviser');

  private _data: DailyData | null = null;

  override onLoad(): void {
    super.onLoad();
    this._head.initData(
      () => UIManager.instance.hide(ViewModule.DAILY_ACTIVITY_VIEW),
      [COIN, GOLD],
    );
    // The handlers are in place before the daily request is named, so its answer finds them.
    this.hear(Protocol.S_2_C_SHOW_DAILY_INFO, this._onDailyInfo);
    this.hear(Protocol.S_2_C_TOURNAMENT_LOAD, this._onTournament);
    this.watch(Protocol.C_2_S_SHOW_DAILY_INFO);
  }

  override start(): void {
    super.start();
    this._adviser.say(getText('dailyMission.talk'));
  }

  private _onDailyInfo(info: Answers['S_2_C_SHOW_DAILY_INFO']): void {
    // Object.assign writes into the message and returns that same object. Each new daily record
    // thus starts again from a tournament time of 0.
    this._data = Object.assign(info, { tournament_start_time: 0, cur_integral: 0 });
    Connection.get().send(Protocol.C_2_S_TOURNAMENT_LOAD);
    this._buildList();
  }

  private _onTournament({ start_time, cur_integral }: Answers['S_2_C_TOURNAMENT_LOAD']): void {
    // Without a daily record there is nothing to complete, so a tournament answer that comes too
    // early is dropped.
    if (this._data) {
      this._data.tournament_start_time = start_time;
      this._data.cur_integral = cur_integral;
      this._buildList();
    }
  }

  private _buildList(): void {
    const data = this._data;
    this._itemListBody.destroyChildren();
    if (!data) {
      return;
    }
    for (const config of DAILY_CONFIG) {
      const item = instantiate(this._dailyItem);
      item.name = DailyTypeEnum[config.ident];
      // The row gets its data before it joins the list, since its onLoad already reads the config.
      // The rows share one record.
      item.getComponent(DailyActivityItemView)?.init(this, config, data);
      this._itemListBody.addChild(item);
    }
  }
}
