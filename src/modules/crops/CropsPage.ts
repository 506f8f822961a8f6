import { CropsList } from '@/cache/crops/CropsList';
import { type ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { instantiate, type Node, prefabRef, ScrollView } from '@/engine';
import { type CropsEntry, idOf } from './CropsEntry';
import { CropsRow } from './CropsRow';

/** Default distance of two rows. */
export const STEP = 57;

/**
 * Page with a list of corps or players. The ids come at once, the details page by page as rows
 * scroll into view.
 */
export abstract class CropsPage<Entry extends CropsEntry> extends UIView {
  _row = prefabRef();
  _step = STEP;

  protected abstract readonly _menuId: MOUDLE_TYPE;
  protected abstract readonly _list: ReuseScrollCtl;
  /** Number of entries in one request for details. */
  protected readonly _pageSize: number = CropsList.CROPS_ID_NAME_PAGE_COUNT;

  /** All entries; null until the server has sent their ids. */
  protected _entries: Entry[] | null = null;
  protected _selected: Entry | null = null;
  /** Ids of the entries in each list. */
  private readonly _listed = new Map<ReuseScrollCtl, string>();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.LEGION_SCROLL_ITEM_ACTIVE, this._onItemToLoad, this._menuId);
  }

  /** Entries that the list shows, possibly filtered. */
  protected get _shown(): readonly Entry[] {
    return this._entries ?? [];
  }

  protected _find(id: number): Entry | undefined {
    return this._entries?.find((entry) => idOf(entry) === id);
  }

  /** Updates what depends on the selected entry, which may be missing. */
  protected abstract _updateState(): void;

  // Details

  protected abstract _askFor(ids: number[]): void;

  /** Called by a visible row that lacks its details. */
  private _onItemToLoad(id: number): void {
    const place = this._entries?.findIndex((entry) => idOf(entry) === id) ?? -1;
    if (place >= 0) {
      this._reqPageInfo(place);
    }
  }

  /** Requests the details of a page from an index on, each of them once. */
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

  /**
   * Redraws the list. It keeps its place while it holds the same entries, and its selection if
   * possible.
   */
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
