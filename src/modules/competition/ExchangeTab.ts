import { Account } from '@/cache/account/Account';
import { Competition } from '@/cache/competition/Competition';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, prefabRef } from '@/engine';
import { getActivityCostData } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CompetitionExchange } from './CompetitionExchange';
import type { ExchangeRow } from './ExchangeGood';

/** A tab of the module window with one of the competition's exchanges. */
export abstract class ExchangeTab extends View {
  _exchangePfb = prefabRef();

  protected abstract readonly _type: ACTIVITY_TYPE;
  private _item: CompetitionExchange | null = null;
  private _hasAsked = false;

  override onLoad(): void {
    super.onLoad();
    Competition.instance.curActivityType = this._type;
    const node = instantiate(this._exchangePfb);
    this.node.addChild(node);
    this._item = node.getComponent(CompetitionExchange);
    const goods = Account.get().role.activity.getActivityInfo(this._type);
    this._item?.init(Object(goods ?? {}));
    if (this._item) {
      this._item.exchangeBack = (row) => this._exchange(row);
    }
    this.on(EventEnum.COMPETITION_ON_EXCHANGE_HISTROY, this._onHistory);
    this.onStale(this._request);
  }

  override onEnable(): void {
    super.onEnable();
    Competition.instance.curActivityType = this._type;
    // Meanwhile it may have heard what was meant for the other exchange. A new tab waits for the
    // answer, since the player's rank may have risen.
    if (this._hasAsked) {
      this._item?.refresh();
    }
  }

  override start(): void {
    this._request();
  }

  private _request(): void {
    this._hasAsked = true;
    Competition.instance.msg.pointsReq();
    this._askHistory();
  }

  /** The other exchange may stand in the same window: its ranks are none of this one's business. */
  private _onHistory(): void {
    if (Competition.instance.curActivityType === this._type) {
      this._item?.refresh();
    }
  }

  private _exchange(row: ExchangeRow): void {
    if (this._owned < row.price) {
      warn(this._poor);
      return;
    }
    const { name, num } = getActivityCostData(row.reward);
    const pay = getText(this._pay);
    const question = getText('competition.exchange.question', row.price, pay, name, num);
    MessageBox.Show(question, '', () => this._ask(Number(row.levelKey), Number(row.index)));
  }

  protected abstract get _owned(): number;
  /** The keys of what it takes, and of what is said to those who have too little. */
  protected abstract readonly _pay: string;
  protected abstract readonly _poor: string;
  protected abstract _askHistory(): void;
  protected abstract _ask(ident: number, index: number): void;
}
