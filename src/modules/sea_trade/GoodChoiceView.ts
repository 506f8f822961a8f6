/*
 * Lists all goods of the static table and lets the player pick one for the hold given to init.
 * Rows are built in batches, and each gets a callback that leads a tap back to _select, which
 * moves the highlight and rewrites the summary. The choice is emitted only by onSure.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Node, prefabRef, RichText, ref } from '@/engine';
import { choicesOf, findGoods, piecesOf } from '@/rules/seaTrade';
import { getCostInfo } from '@/static_data/costInfo';
import type { SeaTradeGoodsRow } from '@/static_data/SeaTradeGoodsJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { GoodItem } from './GoodItem';

/**
 * Rows built at once; the rest follow in turns, so that a long table does not hold up the opening.
 */
const IN_VIEW = 8;

/** The goods at the wharf: one of them goes into a hold. */
export class GoodChoiceView extends UIView {
  _goodItem = prefabRef();

  private _list = ref(Node, 'panel/good_list/view/content');
  private _selectNum = ref(RichText, 'panel/select_num');

  private _index = 0;
  /**
   * Steps, not pieces. A first hold with 0 steps counts as 1, since costs are multiplied by this.
   */
  private _steps = 1;
  private _selected: GoodItem | null = null;

  override init(index: number): void {
    this._index = index;
  }

  override onLoad(): void {
    super.onLoad();
    const { assistant, seaTradeInfo } = Account.get().role;
    const { s1 = null } = assistant.getSettingInfoById(ASSISTANT_TYPE.SEATRADE) ?? {};
    const choices = choicesOf(s1);
    const open = seaTradeInfo.goods;
    // New goods come in the amount that the first hold has.
    this._steps = choices[0].steps || 1;
    // A hold without a choice looks for goods 0. Only open goods are searched, so a locked row is
    // not preselected from the settings.
    const chosen = findGoods(open, choices[this._index]?.goods ?? 0);
    const rows = Object.values(StaticData.instance.seaTradeGoods.json);
    fillInTurns(this, rows, IN_VIEW, (row) => {
      const item = this._add(row, open.includes(row));
      // Rows can arrive after the player has tapped one; the saved choice must not replace that.
      if (row === chosen && !this._selected) {
        this._select(item);
      }
    });
  }

  onSure(): void {
    if (this._selected) {
      const { ident } = this._selected.row;
      EventCenter.instance.emit(EventEnum.SEA_CHOOSE_GOOD_ITEM, [{ index: this._index, ident }]);
    }
    // Closes without an event if nothing was selected.
    this.disposeSelf();
  }

  private _add(row: SeaTradeGoodsRow, isOpen: boolean): GoodItem {
    const node = instantiate(this._goodItem);
    this._list.addChild(node);
    const item = node.getComponent(GoodItem) ?? node.addComponent(GoodItem);
    item.initData(row, this._steps, isOpen, (chosen) => this._select(chosen));
    return item;
  }

  private _select(item: GoodItem): void {
    // The former row is cleared before the new one is marked, so tapping the same row again leaves
    // it marked.
    this._selected?.select(false);
    this._selected = item;
    item.select(true);
    const { name, costType, costValue, toType, toValue } = item.row;
    const pieces = piecesOf(this._steps);
    // The cost is priced per step, the gain per piece: at 2 steps a costValue of 30 makes 60,
    // while toValue is multiplied by piecesOf(2).
    const cost = getCostInfo(costType, costValue * this._steps);
    const gain = getCostInfo(toType, toValue * pieces);
    this._selectNum.text = getText(
      'seatrade.goods.sum',
      this._index + 1,
      name,
      pieces,
      cost.name,
      cost.num,
      gain.name,
      gain.num,
    );
  }
}
