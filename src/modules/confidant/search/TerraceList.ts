/*
 * Fills a sideways scrolling row with one scroll for each lady of the terrace and counts those
 * already met. The first fill creates the items and later ones only hand them new records, while
 * renew updates a single lady in place. Two arrows follow the scroll position.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref, ScrollView } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { isOfTerrace } from '../ladyPictures';
import { ConfidantTongQueItem } from './ConfidantTongQueItem';

/** Offset of every second scroll. */
const LOWER = -24;

/** Scrolls of the famous ladies of the terrace. */
export class TerraceList extends UIItem {
  _scrollPrefab = prefabRef();

  private _scroll = ref(ScrollView, 'scroll');
  private _left = ref(Node, 'spArrowLeft');
  private _right = ref(Node, 'spArrowRight');
  private _known = ref(Label, 'known');

  private _items: ConfidantTongQueItem[] = [];

  override onLoad(): void {
    super.onLoad();
    this._scroll.node.on('scrolling', this._onScrollViewScrolling, this);
    this._onScrollViewScrolling();
  }

  fill(): void {
    const { confidant } = Account.get().role;
    const ids = StaticData.instance.womenJson.getTongQueIds();
    // Items are kept by index, so the ids must keep their number and order from one call to the
    // next.
    if (this._items.length === 0) {
      this._items = ids.map((_, index) => this._addItem(index));
      this._onScrollViewScrolling();
    }
    for (const [index, item] of this._items.entries()) {
      item.initData(confidant.getTongQueData(ids[index]));
    }
    // A look at her scroll alone does not make her an acquaintance.
    const met = ids.filter((id) => confidant.getTongQueData(id).dearLv > 0).length;
    this._known.text = getText('confidant.terrace.known', ids.length, met);
  }

  renew(record: ConfidantData): void {
    // Before the first fill there are no items, and the record is passed over.
    if (isOfTerrace(record)) {
      this._items.find(({ ident }) => ident === record.id)?.initData(record);
    }
  }

  private _addItem(index: number): ConfidantTongQueItem {
    const item = addCopy(this._scroll.content, this._scrollPrefab, ConfidantTongQueItem);
    const hung = item.node.find('hung');
    // Indexes 1, 3 and so on hang 24 lower. The shift is relative, so it must be applied just once
    // to an item.
    if (hung && index % 2 === 1) {
      hung.y += LOWER;
    }
    return item;
  }

  /** Shows an arrow on each side with further scrolls. */
  private _onScrollViewScrolling(): void {
    const { x } = this._scroll.offset;
    const most = this._scroll.maxOffset.x;
    // The offset turns negative on the way right. With a maximum of 500, 0 shows the right arrow,
    // -200 both and -500 the left one.
    this._left.active = x < 0;
    this._right.active = x >= 0 || x > -most;
  }
}
