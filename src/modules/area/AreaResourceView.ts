/*
 * Shows the resource points of one area and lets the player turn its pages. The items are made
 * once, when the view loads, and turning a page gives the same items new holders and yields.
 * Requests go out through the role's areaResouce, and the points come back with an event; the
 * number of pages arrives in a message of its own. An answer for another area or page is dropped,
 * so a late one cannot overwrite the page now chosen.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { MenuStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { instantiate, Label, Layer, Node, prefabRef, ref } from '@/engine';
import { MenuKeeper } from '@/modules/world/MenuKeeper';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ResourceMapFile } from '@/static_data/AreaResJson';
import { rowOf } from '@/static_data/BaseStaticDataJson';
import { StaticData } from '@/static_data/StaticData';
import { isSameArea } from '@/utils/isSameArea';
import { AreaResourceItem } from './AreaResourceItem';

/** The resource points of an area. There is a page of them for each page of its cities. */
export class AreaResourceView extends View {
  _itemPrefab = prefabRef();

  private _points = ref(Node, 'points');
  private _signs = ref(Layer, 'signs');
  private _cart = ref(Node, 'cart');
  private _areaName = ref(Label, 'title/name');
  private _pageNum = ref(Label, 'title/page_num');
  private _frontPage = ref(Node, 'front_page');
  private _nextPage = ref(Node, 'next_page');

  private _areaId = 0;
  private _pageId = 1;
  private _maxPage = 1;
  private _items: AreaResourceItem[] = [];

  get areaId(): number {
    return this._areaId;
  }

  /** Begins where the player's own city stands. */
  override init(areaId: number): void {
    const { worldAreaId, areaPage } = Account.get().role;
    this._areaId = areaId;
    // The role's page may be 0, while pages here count from 1.
    this._pageId = areaId === worldAreaId ? Math.max(1, areaPage) : 1;
  }

  /**
   * Needs init to have run, as the items are made for the area and page set there.
   */
  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_AREA_MAXSEQNO, this._onPageCount);
    // The player has won or lost a point, maybe long after he sent his army.
    this.hear(Protocol.S_2_C_UPDATE_RES_NUMS, this._askForPage);
    this.on(EventEnum.ON_RESOURCE_UPDATE, this._onPoints);
    this.onStale(this._askForPage);
    this.onComeBack(this._askForPage);
    this._makeItems();
    this._showPage();
  }

  override start(): void {
    MenuKeeper.watch(this.node, ViewModule.MENU_VIEW, MenuStateEnum.RES);
    this.watch(Protocol.C_2_S_AREA_GETMAXSEQNO, { area_id: this._areaId });
    this._askForPage();
  }

  onFrontPage(): void {
    this._turnTo(this._pageId - 1);
  }

  onNextPage(): void {
    this._turnTo(this._pageId + 1);
  }

  /**
   * Until the page count arrives _maxPage is 1, so no turn forward is possible. On page 3 of 3 a
   * call with 4 changes nothing. The title keeps the old number until _onPoints draws the new
   * page.
   */
  private _turnTo(page: number): void {
    if (page >= 1 && page <= this._maxPage) {
      this._pageId = page;
      this._askForPage();
    }
  }

  private _askForPage(): void {
    Account.get().role.areaResouce.areaResInfoReq(this._areaId, this._pageId);
  }

  private _onPageCount({ area_id, city_seq_no }: Answers['S_2_C_AREA_MAXSEQNO']): void {
    if (isSameArea(area_id, this._areaId)) {
      this._maxPage = Math.max(1, city_seq_no);
      this._showPage();
    }
  }

  private _onPoints({ area_id, page_id, res_infos }: Answers['S_2_C_AREA_RES_INFO']): void {
    if (area_id !== this._areaId || page_id !== this._pageId) {
      return;
    }
    const { areaResouce } = Account.get().role;
    for (const item of this._items) {
      // The yield of a point can differ from page to page, so it is looked up again for the page
      // of the answer.
      const yields = yieldOf(areaResouce.getYieldId(item.id, page_id));
      // A point that the answer does not list gets undefined here and is still refreshed, since
      // the same item may have had a holder on the page before.
      const holder = res_infos.find(({ id }) => areaResouce.listedIdent(id) === item.id);
      if (yields) {
        item.refresh(yields, holder, area_id, page_id);
      }
    }
    // Has to follow the loop, which has just given the items their holders.
    this._cart.active = this._items.some(({ isOwn }) => isOwn);
    this._showPage();
  }

  private _makeItems(): void {
    // Points further down stand nearer.
    const rows = Object.values(resourceMap().Object).sort(
      (one, other) => (other.ny ?? 0) - (one.ny ?? 0),
    );
    this._items = rows.flatMap((row) => {
      const node = instantiate(this._itemPrefab);
      const item = node.getComponent(AreaResourceItem);
      const yields = yieldOf(row.yieldType);
      // A row without a known yield is left out rather than shown half filled.
      if (!item || !yields) {
        return [];
      }
      node.setPosition(row.nx ?? 0, row.ny ?? 0);
      item.init(row);
      this._points.addChild(node);
      item.raiseSigns(this._signs);
      // No holder is known before the first answer, and the yield is the one in the row itself.
      item.refresh(yields, undefined, this._areaId, this._pageId);
      return [item];
    });
  }

  private _showPage(): void {
    this._areaName.text = StaticData.instance.worldMap.getWorldName(this._areaId);
    this._pageNum.text = this._pageId;
    this._frontPage.active = this._pageId > 1;
    this._nextPage.active = this._pageId < this._maxPage;
  }
}

const resourceMap = (): ResourceMapFile =>
  StaticData.instance.getByName('ResourceMap')?.json as ResourceMapFile;

/**
 * A row without a type is looked up as type 0; callers must expect that no row is found.
 */
const yieldOf = (type = 0) => rowOf(resourceMap().Yield, type);
