/*
 * Fills a row of cells from the server's list of gifts, tracks which one is selected and sends one
 * piece of it on request. A tap on a cell arrives as an event and goes through _selFamousItem, as
 * does the selection restored after a new list. The selection is a cell, while its identity across
 * lists is the gift's ident.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { ConfidantFamousItem } from './ConfidantFamousItem';

/** Gifts that a famous lady accepts from a stranger; the player selects one and sends it. */
export class GiftBar extends UIItem {
  _itemPrefab = prefabRef();

  private _content = ref(Node, 'giftScroll/view/content');
  private _chosen = ref(Label, 'chosen');

  private _famousItemArr: ConfidantFamousItem[] = [];
  private _curSelFamousItem: ConfidantFamousItem | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CONFIDANT_FAMOUS_ITEM_SEL, this._selFamousItem);
    this.hear(Protocol.S_2_C_CONFIDANT_RED_FAMOUS_INFO, this._s2cConfidantRedFamousInfo);
  }

  /** Sends the selected gift, or shows why that is impossible. */
  send(npcId: number): void {
    const gift = this._curSelFamousItem;
    if (!gift) {
      warn('confidant.hint.text13');
    } else if (gift.num <= 0) {
      informOf(markedText('wifeandson.redfamous.lack', gift.getName()));
    } else {
      Account.get().role.confidant.sendConfidantTalk(npcId, gift.ident, 1);
    }
  }

  private _selFamousItem(item: ConfidantFamousItem | null): void {
    this._curSelFamousItem = item;
    this._chosen.text = item?.getName() ?? '';
    // Every cell is updated, so the mark leaves the former cell; null clears them all.
    for (const one of this._famousItemArr) {
      one.showSel(one === item);
    }
  }

  private _s2cConfidantRedFamousInfo({
    count,
    famous,
  }: Answers['S_2_C_CONFIDANT_RED_FAMOUS_INFO']): void {
    // Read before the cells are refilled, since the same cell may show another gift afterwards.
    const chosen = this._curSelFamousItem?.ident;
    // Cells are rebuilt when their number changes and otherwise reused with new data.
    if (this._famousItemArr.length !== count) {
      this._content.destroyChildren();
      this._famousItemArr = famous.map(() => this._addItem());
    }
    for (const [index, { ident, count: num }] of famous.entries()) {
      this._famousItemArr[index]?.initData(ident, num);
    }
    // If the chosen gift moved from the second cell to the first, it is found again by its ident;
    // if it is gone, the selection and the label are cleared.
    this._selFamousItem(this._famousItemArr.find(({ ident }) => ident === chosen) ?? null);
    this._keepCounts(famous);
  }

  private _addItem(): ConfidantFamousItem {
    return addCopy(this._content, this._itemPrefab, ConfidantFamousItem);
  }

  /** Copies the latest amounts into the player's store of rare goods. */
  private _keepCounts(famous: readonly { ident: number; count: number }[]): void {
    const { material } = Account.get().role;
    // Amounts are replaced just for goods already in the store: a kind missing from the message
    // keeps its amount, and a kind missing from the store is not added.
    const rare = material.getItemById(REWARD_GOODS_TYPE.RARE);
    if (Array.isArray(rare)) {
      const counts = new Map(famous.map(({ ident, count }) => [ident, count]));
      material.updateResourceById(
        REWARD_GOODS_TYPE.RARE,
        rare.map(([ident, count]) => [ident, counts.get(ident) ?? count]),
      );
    }
  }
}
