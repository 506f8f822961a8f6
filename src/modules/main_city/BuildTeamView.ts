/*
 * Keeps a list of queue rows in step with the account by refreshing it once a second and whenever
 * the queue times change. Each refresh first adds rows for new queues, then updates all rows, and
 * last decides what the purchase row offers. Buying only sends a request; the new queue shows up
 * once the account counts it.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { GOLD_PAY_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { BuildTeamItem } from './BuildTeamItem';

/** The building queues beside the main menu, and the way to one more. */
export class BuildTeamView extends View {
  _itemPrefab = prefabRef();

  private _panel = ref(Node, 'panel');
  private _buyRow = ref(Node, 'panel/buy_row');
  private _buyLabel = ref(Label, 'panel/buy_row/name');
  private _buyBtn = ref(Node, 'panel/buy_row/buy_btn');

  private readonly _items: BuildTeamItem[] = [];

  override start(): void {
    super.start();
    this._refresh();
    this.schedule(() => this._refresh(), 1);
    this.hear(Protocol.S_2_C_BUY_BUILD_LIST_RES, this._onBought);
    this.on(EventEnum.UPDATE_BUILD_TEAM_TIME, this._refresh);
  }

  /** The main menu closes the list, since its button has to come back. */
  onClose(): void {
    EventCenter.instance.emit(EventEnum.BUILD_TEAM_VIEW_CHANGE);
  }

  onBuy(): void {
    // The price is read at the tap, and the same number goes into the question and its cost.
    const cost = StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.BULID_LIST);
    const question = new MessageBoxOption(getText('maincity.team.buy', cost));
    question.cost = cost;
    // Nothing is sent until the player agrees to the question.
    question.success = () => {
      ask(Protocol.C_2_S_BUY_BUILD_LIST, {}, Protocol.S_2_C_BUY_BUILD_LIST_RES);
    };
    MessageBox.Show(question);
  }

  private _refresh(): void {
    const count = Account.get().role.mainCity.getBuildQueueCount();
    // Rows are only added, never removed, and their number is the next index: with two rows and a
    // count of three, one row with index 2 is added.
    while (this._items.length < count) {
      this._addItem(this._items.length);
    }
    for (const item of this._items) {
      item.refresh();
    }
    this._showPurchase(count + 1);
  }

  private _addItem(index: number): void {
    const node = instantiate(this._itemPrefab);
    this._panel.addChild(node, index);
    const item = node.getComponent(BuildTeamItem);
    if (item) {
      item.init(index);
      this._items.push(item);
    }
  }

  /** The next queue can be bought, or waits for a VIP level; after the last one nothing is offered. */
  private _showPurchase(next: number): void {
    // With two queues the next is number 3, which can be bought if the player's VIP level allows
    // at least three.
    const isAllowed = next <= CCUtil.getVipBuildTeamNum(Account.get().role.vipLevel);
    const neededVip = CCUtil.getBuildTeamNumNeedVip(next);
    // When the queue is not allowed and no positive VIP level would unlock it, the row disappears.
    this._buyRow.active = isAllowed || neededVip > 0;
    this._buyLabel.text = isAllowed
      ? getText('maincity.team.name', next)
      : getText('maincity.team.vip', neededVip);
    this._buyBtn.active = isAllowed;
  }

  /**
   * Only a refusal needs an answer here, as a bought queue appears through the regular refresh.
   */
  private _onBought({ result }: Answers['S_2_C_BUY_BUILD_LIST_RES']): void {
    if (result !== 0) {
      warn('maincity.team.error');
    }
  }
}
