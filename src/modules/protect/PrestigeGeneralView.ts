/*
 * Keeps a scrolling list of generals and the details of the selected one. prestigeGenerals
 * supplies the entries at the start and on each office update, and they are written into the items
 * in order. An item reports its selection through onGeneralSelected, which fills the details;
 * turning pages scrolls the list and leaves the selection alone.
 */
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, prefabRef, ref, ScrollView } from '@/engine';
import { TowerGeneralRightInfo } from '@/modules/tower/recruit/TowerGeneralRightInfo';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { PrestigeGeneralItemView } from './PrestigeGeneralItemView';
import { type PrestigeGeneral, prestigeGenerals } from './prestigeGenerals';

/** Two generals are seen at once. */
const PAGE = 2;
const PAGE_SECONDS = 0.4;

/** The generals whom offices bring, and what the chosen one is worth. */
export class PrestigeGeneralView extends UIView {
  _itemPrefab = prefabRef();

  private _list = ref(ScrollView, 'list');
  private _info = ref(TowerGeneralRightInfo, 'right_info');

  override start(): void {
    super.start();
    this.on(EventEnum.OFFICER_UPDATE, this._showGenerals);
    this.hear(Protocol.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL, this._onRecruited);
    this._showGenerals();
    this._chooseFirst();
  }

  onGeneralSelected({ generalInfo }: PrestigeGeneral): void {
    this._info.initInfo({ generalId: generalInfo.ident, eqId: 0 });
  }

  onPrevious(): void {
    this._turn(-1);
  }

  onNext(): void {
    this._turn(1);
  }

  private get _items(): PrestigeGeneralItemView[] {
    return this._list.content?.getComponentsInChildren(PrestigeGeneralItemView) ?? [];
  }

  /** Updates the entries, and keeps the selection. */
  private _showGenerals(): void {
    const known = this._items;
    for (const [place, entry] of prestigeGenerals().entries()) {
      // Reusing the item at the same place keeps its border and adds no second copy on later
      // updates.
      const item = known[place] ?? this._addItem();
      item.init(this, entry);
    }
  }

  private _addItem(): PrestigeGeneralItemView {
    return addCopy(this._list.content, this._itemPrefab, PrestigeGeneralItemView);
  }

  /** Selects the first general who can be called, or else the next possible one. */
  private _chooseFirst(): void {
    const items = this._items;
    const free = items.findIndex(({ entry }) => !entry?.serves);
    // When everyone serves, the last item is taken. An empty list gives -1: nothing is selected,
    // and the page is held at 0.
    const place = free < 0 ? items.length - 1 : free;
    items[place]?.select();
    this._scrollTo(Math.max(0, Math.floor(place / PAGE)));
  }

  /** Turns to other generals, from the last ones to the first. */
  private _turn(way: number): void {
    const pages = Math.ceil(this._items.length / PAGE);
    // The offset's sign is dropped, and rounding picks the nearest page if a scroll stopped
    // halfway.
    const page = Math.round(Math.abs(this._list.offset.x) / this._list.node.width);
    // Adding pages keeps the remainder from going negative: with 4 pages, back from page 0 is (0 -
    // 1 + 4) % 4 = 3, and on from page 3 is 0.
    this._scrollTo((page + way + pages) % pages, PAGE_SECONDS);
  }

  private _scrollTo(page: number, seconds = 0): void {
    this._list.scrollToOffset({ x: page * this._list.node.width }, seconds);
  }

  private _onRecruited({ general_id }: Answers['S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL']): void {
    this._items.find(({ entry }) => entry?.generalInfo.ident === general_id)?.welcome();
  }
}
