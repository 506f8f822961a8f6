/*
 * Draws the cities of one area on a map that can be dragged, and opens a city when it is touched.
 * The layout of the area decides where the slots stand, and the server's page decides which of
 * them hold a city. Opening the view asks for the owner of the area and the number of its pages,
 * and the page itself is requested once that number is known. Slots and cities may be ready in
 * either order, because both paths end in a redraw. Messages about cities on another area or page
 * leave the shown list alone.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum, MenuStateEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Prefab, ref, Sprite } from '@/engine';
import { MenuKeeper } from '@/modules/world/MenuKeeper';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AreaInfo } from '@/network/protocol/ProtocolArea';
import type { KeyedRows } from '@/static_data/BaseStaticDataJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { isSameArea } from '@/utils/isSameArea';
import { warn } from '@/utils/warn';
import { AreaBuildItem } from './AreaBuildItem';
import { startProtection } from './cityProtection';

/** The plane on which the layouts place their cities, from its upper left corner. */
const PLANE = { width: 1000, height: 600 };

/** The map begins a little lower, where the bars at the head cover no city. */
const HUD_HEIGHT = 40;

/** Seconds after which a fight is known of. */
const FIGHT_DELAY = 0.5;

/** Positions of the cities on an area's picture. */
export interface AreaLayout {
  background: string;
  /**
   * Coordinates are measured on PLANE. The order of the rows matters: the first row is the place
   * of the city with seq_no 0, the second of seq_no 1.
   */
  City: KeyedRows<{ x: number; y: number }>;
}

/** An area of the world with the cities of its lords, page by page. */
export class AreaView extends View {
  private _scaleDrag = ref(ScaleDrag, '');
  private _mapNode = ref(Node, 'map');
  private _mapPicture = ref(Sprite, 'map');
  private _areaName = ref(Label, 'title/name');
  private _pageNum = ref(Label, 'title/page_num');
  private _frontPage = ref(Node, 'front_page');
  private _nextPage = ref(Node, 'next_page');
  private _resourceLabel = ref(Label, 'to_res/label');

  private _areaId = 0;
  private _pageId = 1;
  private _maxPage = 1;
  /**
   * Set by init, which therefore has to run before onLoad draws the picture.
   */
  private _jsonData!: AreaLayout;
  private _areaInfos: AreaInfo[] = [];
  private _cityData: Answers['S_2_C_WORLD_AREA_INFO'] | null = null;
  private _buildItems: AreaBuildItem[] = [];
  /**
   * Null until the prefab has loaded; _makeSlots then makes no slots at all.
   */
  private _buildItemAsset: Prefab | null = null;
  /** Horizontal scale from the layout to the map. */
  private _scaleX = 1;
  private _scaleY = 1;

  get areaId(): number {
    return this._areaId;
  }

  /** Owner of the area; null until it is known. */
  get cityData(): Answers['S_2_C_WORLD_AREA_INFO'] | null {
    return this._cityData;
  }

  override init(areaId: number, page: number): void {
    const { worldMap } = StaticData.instance;
    this._areaId = areaId;
    this._pageId = page;
    // The layout is found by the map of the area, not by the area itself: an areaMapId of 3 leads
    // to DQ3.
    const layout = `DQ${worldMap.getItemById(areaId)?.areaMapId}`;
    this._jsonData = StaticData.instance.getByName(layout)?.json as AreaLayout;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_WORLD_AREA_INFO, this._onAreaInfo);
    this.hear(Protocol.S_2_C_AREA_MAXSEQNO, this._onPageCount);
    this.hear(Protocol.S_2_C_AREA_REQUEST_PARTLOAD, this._onPage);
    this.hear(Protocol.S_2_C_AREA_PLAYER_DEL, this._onCityLeft);
    this.hear(Protocol.S_2_C_CONQUER_RES, this._onConquered);
    this.on(EventEnum.ON_CITY_INFO_CHANGE, this._onCityChange);
    this.on(EventEnum.ON_CITY_SKIN_CHANGE, this._onSkinChange);
    this._showFace();
  }

  override start(): void {
    this._scaleDrag.init();
    // The y axis points up, so a negative value moves the map down.
    this._scaleDrag.setMapPosi({ x: 0, y: -HUD_HEIGHT });
    // Both scales must be set before the slots are made, as _makeSlots places them by these.
    this._scaleX = this._mapNode.width / PLANE.width;
    this._scaleY = this._mapNode.height / PLANE.height;
    loadFor(this, `${VexaPath.PREFAB_UI}area/AreaBuildingItem`, Prefab, (prefab) => {
      this._buildItemAsset = prefab;
      // A page that arrived before the prefab is waiting in _areaInfos and is drawn at the end of
      // this call.
      this._makeSlots();
    });
    MenuKeeper.watch(this.node, ViewModule.MENU_VIEW, MenuStateEnum.AREA);
    this._askForArea();
  }

  /** Shows another area or page on the open map. */
  override updateView(areaId: number, page: number): void {
    this.init(areaId, page);
    // The old cities have to go before _makeSlots, which redraws at once and would set them on the
    // new area's map.
    this._areaInfos = [];
    this._cityData = null;
    // Blocks turning forward until the new area has told its page count.
    this._maxPage = 1;
    this._showFace();
    this._makeSlots();
    this._askForArea();
  }

  // Buttons

  onFrontPage(): void {
    this._turnTo(this._pageId - 1);
  }

  onNextPage(): void {
    this._turnTo(this._pageId + 1);
  }

  onResources(): void {
    const { AREA_RESOURCE_VIEW } = ViewModule;
    // Passes on the area but not the page, which the other view chooses for itself.
    UIManager.instance.show(AREA_RESOURCE_VIEW, ViewShowType.REPLACE_ALL, undefined, this._areaId);
  }

  private _turnTo(page: number): void {
    if (page >= 1 && page <= this._maxPage) {
      // Changed before the answer comes, so that _onPage accepts the new page and drops a late
      // answer for the old one.
      this._pageId = page;
      this._askForPage();
    }
  }

  // Asking the server

  private _askForArea(): void {
    this.watch(Protocol.C_2_S_WORLD_AREA_INFO, { world_area_id: this._areaId });
    // The page is not requested here; _onPageCount does that when it hears that there are cities.
    this._askForPages();
  }

  private _askForPages(): void {
    this.watch(Protocol.C_2_S_AREA_GETMAXSEQNO, { area_id: this._areaId });
  }

  private _askForPage(): void {
    const page = { area_id: this._areaId, part_id: this._pageId };
    this.watch(Protocol.C_2_S_AREA_PARTLOAD, page);
  }

  // Messages of the server

  private _onAreaInfo(info: Answers['S_2_C_WORLD_AREA_INFO']): void {
    if (isSameArea(info.world_area_id, this._areaId)) {
      this._cityData = info;
    }
  }

  private _onPageCount({ area_id, city_seq_no }: Answers['S_2_C_AREA_MAXSEQNO']): void {
    if (!isSameArea(area_id, this._areaId)) {
      return;
    }
    this._maxPage = Math.max(1, city_seq_no);
    // A count of 0 means that there is no page to load, so the view goes back to page 1 and clears
    // the map by itself. With a count of 4 it asks for the page that init or a turn has chosen.
    if (city_seq_no > 0) {
      this._askForPage();
    } else {
      this._pageId = 1;
      this._areaInfos = [];
      this._redraw();
    }
  }

  private _onPage({ area_id, part_id, areaInfos }: Answers['S_2_C_AREA_REQUEST_PARTLOAD']): void {
    if (this._isShown(area_id, part_id)) {
      this._areaInfos = areaInfos;
      for (const city of areaInfos) {
        startProtection(city);
      }
      this._redraw();
    }
  }

  /** Updates a shown city; a new one appears when its page is loaded again. */
  private _onCityChange(change: Answers['S_2_C_AREA_ZONE_ADD']): void {
    const { area_id, area_page, area_info } = change;
    if (!this._isShown(area_id, area_page)) {
      return;
    }
    // Cities are found by seq_no, since their order in the list says nothing about their place on
    // the map.
    const place = this._areaInfos.findIndex(({ seq_no }) => seq_no === area_info.seq_no);
    if (place >= 0) {
      startProtection(area_info);
      this._areaInfos[place] = area_info;
    }
    this._redraw();
  }

  private _onCityLeft({ area_id, page_id, seq_no }: Answers['S_2_C_AREA_PLAYER_DEL']): void {
    const place = this._areaInfos.findIndex((city) => city.seq_no === seq_no);
    // The test of place is needed: for an unknown city it is -1, and splice would then remove the
    // last city in the list.
    if (this._isShown(area_id, page_id) && place >= 0) {
      this._areaInfos.splice(place, 1);
      this._redraw();
    }
  }

  private _onSkinChange(change: Answers['S_2_C_CITY_SKIN_SELECT']): void {
    const { ident, area_id, area_page, seq_no } = change;
    // Goes through the slots and compares the area and page that each was last drawn for, not
    // those of the view. A slot without a city has no matching data and is passed over.
    for (const slot of this._buildItems) {
      const { data, areaId, pageId } = slot;
      if (isSameArea(areaId, area_id) && pageId === area_page && data?.seq_no === seq_no) {
        data.city_skin = ident;
        slot.refresh(data, areaId, pageId);
      }
    }
  }

  /** The panel has closed by then. Some servers send the fight after its outcome, and refuse whoever has lost it. */
  private _onConquered({ ret }: Answers['S_2_C_CONQUER_RES']): void {
    const { battle } = Account.get().role;
    this.scheduleOnce(() => {
      if (ret === ServerRetEnum.SUCCESS) {
        // The good news is handed to the battle, which tells it in its own time, while a refusal
        // is told only if no fight is awaited.
        battle.tellAfter(() => inform('area.conquer.done'));
      } else if (!battle.isAwaited) {
        warn('area.conquer.refused');
      }
    }, FIGHT_DELAY);
  }

  private _isShown(areaId: number, page: number): boolean {
    return isSameArea(areaId, this._areaId) && page === this._pageId;
  }

  // Drawing

  private _showFace(): void {
    const picture = picturePath(this._jsonData.background);
    showAsyncImage(this._mapPicture, picture);
    this._areaName.text = StaticData.instance.worldMap.getWorldName(this._areaId);
    this._resourceLabel.text = getText('area.resource');
  }

  /**
   * Makes the slots anew for the current layout, as another area can have other places and another
   * number of them.
   */
  private _makeSlots(): void {
    const { width, height } = this._mapNode;
    for (const { node } of this._buildItems) {
      node.destroy();
    }
    this._buildItems = Object.values(this._jsonData.City).flatMap(({ x, y }) => {
      const node = this._buildItemAsset?.instantiate();
      const slot = node?.getComponent(AreaBuildItem);
      if (!node || !slot) {
        return [];
      }
      // Turns layout positions, counted from the upper left with y downwards, into positions from
      // the map's centre with y upwards. On a map of 2000 by 1200 both scales are 2, so the place
      // 100, 150 comes to -800, 300.
      node.setPosition(x * this._scaleX - width / 2, height / 2 - y * this._scaleY);
      // The slot is passed whole, so _openCity reads the city it holds at the time of the touch,
      // not the one it had when it was made.
      node.on('touch-end', () => this._openCity(slot));
      this._mapNode.addChild(node);
      return [slot];
    });
    this._redraw();
  }

  private _redraw(): void {
    this._pageNum.text = this._pageId;
    this._frontPage.active = this._pageId > 1;
    this._nextPage.active = this._pageId < this._maxPage;
    this._buildItems.forEach((slot, index) => {
      // The index of a slot is the seq_no of its city. Slots for which the page has no city are
      // hidden, not removed, and can be filled by a later page.
      const city = this._areaInfos.find(({ seq_no }) => seq_no === index);
      slot.node.active = city !== undefined;
      if (city) {
        slot.refresh(city, this._areaId, this._pageId);
      }
    });
  }

  /** Unless the finger has moved the map. */
  private _openCity({ data, areaId, pageId }: AreaBuildItem): void {
    if (data && this._scaleDrag.state === InteractionStateEnum.NORMAL) {
      UIManager.instance.open(ViewModule.AREA_CITY_VIEW, data, areaId, pageId);
    }
  }
}
