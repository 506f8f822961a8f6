import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { EventCenter } from '@/cache/EventCenter';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, prefabRef, ref, Sprite, screen } from '@/engine';
import { MenuKeeper } from '@/modules/world/MenuKeeper';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';
import { NewWorldLegionData } from '@/static_data/NewWorldLegionData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { NewWorldBuildingItem } from './NewWorldBuildingItem';

type Area = Answers['S_2_C_NEWWORLD_CITY_LEGION_INFO_END'];

/** Size of the plane on which the table places the houses, from its upper left corner. */
const PLANE = { width: 1000, height: 600 };

/** Excess of a map's height over the window's from which it counts as long. */
const LONG = 100;

/** Texts for an area that cannot be shown, by the server's answer. */
const REFUSALS: Readonly<Record<number, string>> = {
  1: 'newWorld.city.text4',
  2: 'newWorld.city.text5',
};

/** Quarter of a city with the houses of the legion that lives there. */
export class NewWorldAreaUI extends View {
  _buildItemPfb = prefabRef();

  private _scaleDrag = ref(ScaleDrag, '');
  private _map = ref(Node, 'map');
  private _mapPicture = ref(Sprite, 'map');
  private _btnLeft = ref(Node, 'btnLeft');
  private _btnRight = ref(Node, 'btnRight');
  private _bottomBar = ref(Node, 'bottomBar');
  private _legionIcon = ref(Sprite, 'bottomBar/legionIcon');
  private _legionName = ref(Label, 'bottomBar/legionName');
  private _areaName = ref(Label, 'bottomBar/areaName');
  private _nobody = ref(Node, 'nobody');

  private _cityId = -1;
  private readonly _areaPosObjs = Object.values(StaticData.instance.RedLandAreaMapJson.json);
  private _curAreaData: Area | null = null;
  private _memberList: readonly NationalWarCityMember[] = [];
  /** Parts of a list of members whose end has not come yet. */
  private _tempMemberList: NationalWarCityMember[] = [];
  /** Whether the last request was for a neighbour of the shown quarter. */
  private _isTurning = false;
  /** Shown page of the members, from 1, and the number of pages. */
  private _sameLegionPage = 0;
  private _sameLegionMaxPage = 0;
  /** Houses by place, created on their first use. */
  private readonly _buildItems: NewWorldBuildingItem[] = [];

  override init(cityId: number): void {
    this._cityId = cityId;
    const { background } = StaticData.instance.RedLandAreaMapJson.data;
    showAsyncImage(this._mapPicture, picturePath(background));
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN, this._s2cNewWorldCityLegionBegin);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_END, this._s2cNewWorldCityLegionEnd);
    this.on(EventEnum.ON_CITY_SKIN_CHANGE, this._updateCitySkin);
    this.on(EventEnum.ON_CITY_INFO_CHANGE, this._cityInfoChange);
    this.on(EventEnum.BATTLE_SINGLE_EXIT, this._battleSingleExit);
    // A lost link has taken the rest of a list.
    this.on(EventEnum.ROLE_LOAD, () => {
      this._tempMemberList = [];
    });
    UIManager.instance.hide(ViewModule.NEW_WORLD_CITY_INFO_VIEW);
    MenuKeeper.watch(this.node, ViewModule.NEW_WORLD_MENU_VIEW);
    this._scaleDrag.init();
    this._showFirstHouses();
    this._requestLegionList(0, 0);
  }

  /**
   * Scrolls a long map to its upper houses, and a short one up, so that the menu covers no lower
   * ones.
   */
  private _showFirstHouses(): void {
    const hidden = this._map.box.height - screen.visibleSize.height;
    this._scaleDrag.setMapPosi({ x: 0, y: hidden > LONG ? -hidden : hidden });
  }

  /** Restores what a link to this open screen may have closed. */
  override onRaised(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_MENU_VIEW);
  }

  // Areas

  onLeftArea(): void {
    this._requestLegionList(this._curAreaPage, -1);
  }

  onRightArea(): void {
    this._requestLegionList(this._curAreaPage, 1);
  }

  private get _curAreaPage(): number {
    return this._curAreaData?.area_index ?? 0;
  }

  /** Requests the quarter itself, or the one before or behind it. */
  private _requestLegionList(area_index: number, move: -1 | 0 | 1): void {
    const request = { city_id: this._cityId, area_index, move };
    this._tempMemberList = [];
    this._isTurning = move !== 0;
    this.watch(Protocol.C_2_S_NEWWORLD_CITY_LEGION_INFO, request);
  }

  private _s2cNewWorldCityLegionBegin(
    part: Answers['S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN'],
  ): void {
    this._tempMemberList.push(...part.city_legion_ary);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_CITY_INFO_BEGIN, part);
  }

  private _s2cNewWorldCityLegionEnd(area: Area): void {
    const members = this._tempMemberList;
    this._tempMemberList = [];
    if (area.result !== 0) {
      const refusal = REFUSALS[area.result];
      if (refusal) {
        warn(refusal);
      }
      if (this._isTurning) {
        // Else a lost link would repeat the refused request, and the warning.
        this._requestLegionList(this._curAreaPage, 0);
      }
      return;
    }
    const isSame = area.area_index === this._curAreaData?.area_index;
    this._curAreaData = area;
    this._memberList = members;
    this._sameLegionMaxPage = Math.ceil(members.length / this._areaPosObjs.length);
    this._loadAreaInfo(area);
    this._showPageInfo(isSame ? this._sameLegionPage : 1);
  }

  private _loadAreaInfo({ legion_id, legion_name, flag, area_index, country_id }: Area): void {
    const legion = new NewWorldLegionData();
    legion.parseData(legion_id, legion_name, flag);
    const country = StaticData.instance.types.getCountryTypeById(country_id)?.name ?? '';
    this._bottomBar.active = true;
    showAsyncImage(this._legionIcon, legion.iconFile);
    this._legionName.text = legion_name || getText('newWorld.area.free', country);
    this._areaName.text = markedText('area.feudatory.locate', area_index);
  }

  // Members

  onLeft(): void {
    this._showPageInfo(this._sameLegionPage - 1);
  }

  onRight(): void {
    this._showPageInfo(this._sameLegionPage + 1);
  }

  private _showPageInfo(requested: number): void {
    const page = Math.min(Math.max(1, requested), this._sameLegionMaxPage);
    const count = this._areaPosObjs.length;
    this._sameLegionPage = page;
    this._btnLeft.active = page > 1;
    this._btnRight.active = page < this._sameLegionMaxPage;
    this._nobody.active = page === 0;
    this._updateMembers(this._memberList.slice(Math.max(0, page - 1) * count, page * count));
  }

  private _updateMembers(members: readonly NationalWarCityMember[]): void {
    const { area_index = 0, country_id = 0 } = this._curAreaData ?? {};
    members.forEach((member, place) => {
      this._itemAt(place).updateData(member, area_index, country_id);
    });
    this._buildItems.forEach(({ node }, place) => {
      node.active = place < members.length;
    });
  }

  private _itemAt(place: number): NewWorldBuildingItem {
    const made = this._buildItems[place];
    if (made) {
      return made;
    }
    const { width, height } = this._map;
    const { x, y } = this._areaPosObjs[place];
    const node = instantiate(this._buildItemPfb);
    const item = node.getComponent(NewWorldBuildingItem)!;
    this._buildItems[place] = item;
    node.setPosition((x / PLANE.width - 0.5) * width, (0.5 - y / PLANE.height) * height);
    node.on('touch-end', () => this._open(item));
    this._map.addChild(node);
    return item;
  }

  /** Opens a house, unless the touch has dragged the map. */
  private _open(item: NewWorldBuildingItem): void {
    if (this._scaleDrag.state === InteractionStateEnum.NORMAL) {
      item.open();
    }
  }

  // Later changes

  private get _shownItems(): NewWorldBuildingItem[] {
    return this._buildItems.filter(({ node }) => node.active);
  }

  private _updateCitySkin(change: Answers['S_2_C_CITY_SKIN_SELECT']): void {
    if (change.area_id !== this._cityId || change.area_page !== this._curAreaPage) {
      return;
    }
    const item = this._shownItems.find(({ memberData }) => memberData.acc_id === change.accid);
    if (item) {
      item.memberData.city_skin = change.ident;
      item.updateCitySkin(item.memberData);
    }
  }

  private _cityInfoChange({ area_info }: Answers['S_2_C_AREA_ZONE_ADD']): void {
    if (area_info.playerName === Account.get().role.accName) {
      const own = this._shownItems.find(({ memberData: { name, server_id } }) =>
        isPlayer(name, server_id),
      );
      own?.changeFlagName(area_info.flagName);
    }
  }

  /** Updates the house after a fight, since its lord is protected now. */
  private _battleSingleExit(): void {
    this._requestLegionList(this._curAreaPage, 0);
  }
}
