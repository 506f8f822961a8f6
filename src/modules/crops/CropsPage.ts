import { CropsList } from '@/cache/crops/CropsList';
import { type ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { instantiate, type Node, prefabRef, ScrollView } from '@/engine';
import { type CropsEntry, idOf } from './CropsEntry';
import { CropsRow } from './CropsRow';

/** From one row to the next, if the page says nothing else. */
export const STEP = 57;

/**
 * A page with a list of corps or players. The server names all of them first; what else there is to know comes by pages,
 * as the rows come into view.
 */
export abstract class CropsPage<Entry extends CropsEntry> extends UIView {
  _row = prefabRef();
  _step = STEP;

  protected abstract readonly _menuId: MOUDLE_TYPE;
  protected abstract readonly _list: ReuseScrollCtl;
  /** So many entries are asked for at a time. */
  protected readonly _pageSize: number = CropsList.CROPS_ID_NAME_PAGE_COUNT;

  /** None before the server has named them. */
  protected _entries: Entry[] | null = null;
  protected _selected: Entry | null = null;
  /** The ids of the entries that a list shows. */
  private readonly _listed = new Map<ReuseScrollCtl, string>();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.LEGION_SCROLL_ITEM_ACTIVE, this._onItemToLoad, this._menuId);
  }

  /** The entries of the list, which may be fewer than there are. */
  protected get _shown(): readonly Entry[] {
    return this._entries ?? [];
  }

  protected _find(id: number): Entry | undefined {
    return this._entries?.find((entry) => idOf(entry) === id);
  }

  /** Says what has become of the selected entry, or that there is none. */
  protected abstract _updateState(): void;

  // Details

  protected abstract _askFor(ids: number[]): void;

  /** A row has come into view without its details. */
  private _onItemToLoad(id: number): void {
    const place = this._entries?.findIndex((entry) => idOf(entry) === id) ?? -1;
    if (place >= 0) {
      this._reqPageInfo(place);
    }
  }

  /** Asks for the details of a page from a place on, and for none of them twice. */
  protected _reqPageInfo(start = 0): void {
    const missing = (this._entries ?? [])
      .slice(start)
      .filter(({ isLoaded, isStartLoad }) => !isLoaded && !isStartLoad)
      .slice(0, this._pageSize);
    for (const entry of missing) {
      entry.isStartLoad = true;
    }
    this._askFor(missing.map(idOf));
  }

  // The list

  /** Draws the list anew, from its top only if it holds others than before. What was selected stays so if it can. */
  protected _reflashList(): void {
    const entries = this._shown;
    const { _list: list, _selected: selected } = this;
    const id = selected && idOf(selected);
    this._selected = entries.find((entry) => idOf(entry) === id) ?? entries[0] ?? null;
    const ids = entries.map(idOf).join();
    const listed = this._listed.get(list);
    this._listed.set(list, ids);
    if (listed === undefined) {
      const data = new ScrollReuseData(entries, this._fillRow, this._step);
      data.subItem = instantiate(this._row);
      list.createScroll(data);
    } else if (listed === ids) {
      list.refill(entries);
    } else {
      list.refreshScroll(entries);
    }
    this._updateState();
  }

  private readonly _fillRow = (node: Node, entry: Entry): void => {
    const row = node.getComponent(CropsRow);
    row?.initData(entry, this._selItemCallBack, this._menuId);
    row?.selById(this._selected ? idOf(this._selected) : -1);
  };

  protected readonly _selItemCallBack = (entry: Entry): void => {
    this._selected = entry;
    for (const node of this._list.getComponent(ScrollView)?.content?.children ?? []) {
      node.getComponent(CropsRow)?.selById(idOf(entry));
    }
    this._updateState();
  };
}
