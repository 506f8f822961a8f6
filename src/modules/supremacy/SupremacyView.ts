import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, prefabRef, ref, ScrollView, type Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { SupremacyTaskRow } from '@/static_data/SupremacyJson';
import { HistoryScroll } from './HistoryScroll';
import { SupremacyStageItem } from './SupremacyStageItem';

/** Visible width of the silk before the selected stage. */
const BEFORE = 180;

/** The stages through which the whole server rises; the panel beside them shows the chosen one. */
export class SupremacyView extends UIView {
  _stagePrefab = prefabRef();

  private _list = ref(ScrollView, 'list');
  private _scroll = ref(HistoryScroll, 'list/view/content');

  private _items: SupremacyStageItem[] = [];

  /** Begins with a stage that has a reward to be drawn, else with the present one. */
  override start(): void {
    super.start();
    const { curState } = Account.get().role.supremacy;
    const items = StaticData.instance.supremacy
      .getAllTasks()
      .flatMap((stage) => this._addStage(stage) ?? []);
    this._items = items;
    const first =
      items.find((item) => item.hasReward) ??
      items.find(({ stage }) => stage === curState) ??
      items[0];
    first?.choose();
    this.on(EventEnum.SUPREMACY_ON_LIST_INFO, this._onNews);
  }

  onTaskToggle(toggle: Toggle): void {
    const item = toggle.getComponent(SupremacyStageItem);
    if (item) {
      const stateId = item.stage;
      const begin = this._scroll.unroll(this._items, item);
      this._list.scrollToOffset({ x: begin - BEFORE }, 0.26);
      Account.get().role.supremacy.curChooseState = stateId;
      EventCenter.instance.emit(EventEnum.SUPREMACY_ON_TASK_CHOOSE);
      this.watch(Protocol.C_2_S_SUPREMACY_FIRST_INFO, { stateId });
    }
  }

  onRules(): void {
    UIManager.instance.open(ViewModule.SUPREMACY_RULE_VIEW);
  }

  /** A stage may have begun: the scroll goes as far as the server has come. */
  private _onNews(): void {
    const { curChooseState } = Account.get().role.supremacy;
    const chosen = this._items.find(({ stage }) => stage === curChooseState);
    if (chosen) {
      this._scroll.unroll(this._items, chosen);
    }
  }

  private _addStage(stage: SupremacyTaskRow): SupremacyStageItem | null {
    const node = instantiate(this._stagePrefab);
    const item = node.getComponent(SupremacyStageItem);
    item?.init(stage);
    this._list.content?.addChild(node);
    return item;
  }
}
