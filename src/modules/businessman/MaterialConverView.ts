/*
 * Lists the exchanges of goods and of stones as MaterialItems and carries out the one selected.
 * onExchange works out how often the player can afford it, lets him pick a number in AdjustNum and
 * sends the request through exchange. Answers are not awaited there: the listeners set up in
 * onLoad bring three kinds of message into _onExchanged, which finds the item again by its kind
 * and id. The amounts on the items follow separate update events.
 */
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, Node, type PointerInput, prefabRef, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getCostInfo, getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { AdjustNum } from '@/utils/AdjustNum';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { allBarters, type Barter, mostOf } from './barter';
import { MaterialItem } from './MaterialItem';

/** Exchange of the secret businessman: goods for generals, and stones for divine weapons. */
export class MaterialConverView extends UIView {
  _itemPrefab = prefabRef();

  private _list = ref(Node, 'svlist/view/content');
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _desc = ref(Label, 'desc');

  private _items: MaterialItem[] = [];
  private _selected: MaterialItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this._items = allBarters().map((barter) => this._addItem(barter));
    // With no exchanges at all this passes undefined, which _select ignores.
    this._select(this._items[0]);
    this.on(EventEnum.MATERIAL_UPDATE, () => this.soon(this._refresh));
    this.on(EventEnum.REWARD_UPDATE, () => this.soon(this._refresh));
    this.hear(Protocol.S_2_C_EPIPHANY_MATERIAL_EXCHANGE, ({ id, num }) =>
      this._onExchanged(false, id, num),
    );
    this.hear(Protocol.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES, ({ id, num }) =>
      this._onExchanged(true, id, num),
    );
    // Another form of the answer for stones, which carries the id as ident.
    this.hear(Protocol.S_2_C_DEITY_STONE_EXCHANGE, ({ ident, num }) =>
      this._onExchanged(true, ident, num),
    );
  }

  private _addItem(barter: Barter): MaterialItem {
    const node = instantiate(this._itemPrefab);
    this._list.addChild(node);
    node.on('touch-end', this._onItemTouch, this);
    const item = node.getComponent(MaterialItem)!;
    item.init(barter);
    return item;
  }

  private _onItemTouch({ currentTarget }: PointerInput): void {
    this._select(currentTarget.getComponent(MaterialItem) ?? undefined);
  }

  private _select(item: MaterialItem | undefined): void {
    if (!item) {
      return;
    }
    // The old mark goes before the new one is set, so tapping the selected item again leaves it
    // marked.
    if (this._selected) {
      this._selected.isSelected = false;
    }
    this._selected = item;
    item.isSelected = true;
    const { toType, toValue } = item.barter.row;
    const [icon, name, , desc] = getRewardIconPathAndNameAndCount(toType, toValue, false, true);
    showAsyncImage(this._icon, icon);
    this._name.text = name;
    this._desc.text = desc;
  }

  private _refresh(): void {
    for (const item of this._items) {
      item.refresh();
    }
  }

  onExchange(): void {
    const barter = this._selected?.barter;
    if (!barter) {
      return;
    }
    // Whole exchanges: 35 pieces held at a costNum of 10 allow 3.
    const most = mostOf(barter);
    if (most < 1) {
      warn('superbusiness.lack', nameOf(barter, 'cost'));
      return;
    }
    // num counts exchanges, not goods, so both sides are multiplied: a row of 10 for 5, taken 3
    // times, reads as 30 for 15.
    const tell = (num: number) => {
      const { costNum, toNum } = barter.row;
      const [given, taken] = [nameOf(barter, 'cost'), nameOf(barter, 'to')];
      return getText('superbusiness.barter', costNum * num, given, toNum * num, taken);
    };
    AdjustNum.Show(
      most,
      (num) => exchange(barter, num),
      tell,
      (picker) => {
        // The picker starts at one exchange, so confirming at once asks for 1 and not for 0.
        picker.min = 1;
        picker.onMin();
      },
    );
  }

  /** None exchanged: the businessman has refused. */
  private _onExchanged(isStone: boolean, id: number, num: number): void {
    // Goods and stones come from separate groups of rows, so an id by itself may fit the wrong
    // kind; isStone has to match as well.
    const item = this._items.find(
      ({ barter }) => barter.isStone === isStone && barter.row.ident === id,
    );
    if (!item || num < 1) {
      warn('superbusiness.refused');
      return;
    }
    // The answer counts exchanges too, so it is turned into pieces received.
    const count = item.barter.row.toNum * num;
    inform('superbusiness.bartered', nameOf(item.barter, 'to'), count);
    pop(item.node.find('right/icon') ?? item.node);
  }
}

function exchange({ isStone, row }: Barter, num: number): void {
  // Zero exchanges send no request.
  if (num < 1) {
    return;
  }
  const wanted = { id: row.ident, num };
  if (isStone) {
    // Servers have one or the other answer.
    ask(Protocol.C_2_S_EXCHANGES_DEITYSTONES, wanted, [
      Protocol.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES,
      Protocol.S_2_C_DEITY_STONE_EXCHANGE,
    ]);
  } else {
    ask(
      Protocol.C_2_S_EPIPHANY_MATERIAL_EXCHANGE,
      wanted,
      Protocol.S_2_C_EPIPHANY_MATERIAL_EXCHANGE,
    );
  }
}

/**
 * The side completes the field names: "cost" reads costType and costValue, "to" reads toType and
 * toValue.
 */
const nameOf = ({ row }: Barter, side: 'cost' | 'to'): string =>
  getCostInfo(row[`${side}Type`], row[`${side}Value`]).name;
