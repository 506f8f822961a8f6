/*
 * Lists the investments on offer and lets the player buy them. The offers come from the activity
 * info of the role, while the server tells which are bought as a bit mask in _status; _showItems
 * joins the two by index. A purchase goes from the row through a question to the server, and the
 * screen changes when the answer arrives, not at the tap.
 */
import { Account } from '@/cache/account/Account';
import type { InvestmentInfo } from '@/cache/activity/ActivityInfos';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { ColorfulPanel } from '@/modules/colorful_activity/ColorfulPanel';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { InvestMoneyItem } from './InvestMoneyItem';

/** The only kind of investment that there is so far. */
const TRADE = 1;

/** Gold that is put into houses of trade comes back with interest, day by day. */
export class InvestMoneyView extends ColorfulPanel {
  _itemPrefab = prefabRef();

  private _money = ref(Label, 'invested/money');
  private _rows = ref(Node, 'scroll/view/content');
  private _descPop = ref(Node, 'desc_pop');

  /** Bit n is set once the player has bought item n. */
  private _status = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_INVESTMENT_INFO, this._s2cInvestmentInfo);
    this.hear(Protocol.S_2_C_BUY_INVESTMENT, this._s2cBuyInvestment);
  }

  onDesc(): void {
    this._descPop.active = true;
  }

  onCloseDesc(): void {
    this._descPop.active = false;
  }

  protected override _show(): void {
    this._descPop.active = false;
    // Draws with the status known so far, so the rows are there before the server's answer redraws
    // them.
    this._showItems();
    this.watch(Protocol.C_2_S_INVESTMENT_INFO, { invest_type: TRADE });
  }

  private get _items(): readonly InvestmentInfo[] {
    return Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.INVEST_MONEY) ?? [];
  }

  private _isBought(index: number): boolean {
    // With a status of 5, binary 101, items 0 and 2 are bought and item 1 is not.
    return ((this._status >> index) & 1) === 1;
  }

  private _showItems(): void {
    const bought = this._items.filter((_, index) => this._isBought(index));
    // The sum is worked out from the prices of the bought items, so it needs both the offers and
    // the status.
    countTo(
      this._money,
      bought.reduce((sum, { price }) => sum + price, 0),
    );
    for (const [index, info] of this._items.entries()) {
      // Rows are made when first needed and then reused. Row n always belongs to item n, which the
      // buy answer relies on to find its row.
      if (!this._rows.children[index]) {
        this._rows.addChild(instantiate(this._itemPrefab));
      }
      const item = this._rows.children[index].getComponent(InvestMoneyItem);
      item?.init(info, this._isBought(index), () => this._ask(index, info));
    }
  }

  private _ask(item_type: number, { name, price }: InvestmentInfo): void {
    // Once the activity is no longer on, a tap does not even raise the question.
    if (!this._isOn()) {
      return;
    }
    const option = new MessageBoxOption(getText('invest.question', price, name));
    option.cost = price;
    // Runs when the player confirms. Nothing is marked as bought here, so a refusal needs no
    // undoing.
    option.success = () => {
      ask(
        Protocol.C_2_S_BUY_INVESTMENT,
        { invest_type: TRADE, item_type },
        Protocol.S_2_C_BUY_INVESTMENT,
        whenRefused(this._activityType),
      );
    };
    MessageBox.Show(option);
  }

  private _s2cInvestmentInfo({ invest_type, status }: Answers['S_2_C_INVESTMENT_INFO']): void {
    if (invest_type === TRADE) {
      this._status = status;
      this._showItems();
    }
  }

  private _s2cBuyInvestment({ invest_type, item_type }: Answers['S_2_C_BUY_INVESTMENT']): void {
    const info = this._items[item_type];
    // Answers about another kind or an item that is not on the list are dropped before they can
    // set a bit.
    if (invest_type !== TRADE || !info) {
      return;
    }
    // Adds the one bit and keeps the others: buying item 2 with a status of 1 gives 1 | 4 = 5. A
    // repeated answer leaves the status as it is.
    this._status |= 1 << item_type;
    // Redrawn first, so the row that pops already shows itself as bought.
    this._showItems();
    pop(this._rows.children[item_type]);
    inform('invest.done', info.name);
  }
}
