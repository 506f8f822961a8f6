/*
 * Shows the player's city and keeps it in step with the server. Helpers for the ground, the
 * envelopes and the walkers are made in onLoad, and start then subscribes to the news and draws
 * what the account already holds. Buildings from the cache, from city messages and from finished
 * upgrades go through `_showBuilding`, which either updates an existing item or adds a new one.
 * Once the first filling is done, the main menu is opened, and after it the welcome or the guide.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { fillInTurns } from '@/core/common/fillInTurns';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { UIView } from '@/core/common/UIView';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref, Sprite, storage } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Building } from '@/network/protocol/ProtocolMainCity';
import type { CastleBuildingRow } from '@/static_data/CastleMap';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { BuildItem } from './BuildItem';
import { buildingPictures } from './buildingPictures';
import { CityWalkers } from './CityWalkers';
import { SeasonTiles } from './SeasonTiles';
import { showVipButler } from './showVipButler';
import { WalletSpots } from './WalletSpots';

/** Seconds for which a role counts as just made. */
const NEWCOMER_TIME = 600;
/** Id of the first enemy, who is beaten before the city opens for the first time. */
const FIRST_ENEMY = 71;
/**
 * Layers of the map from bottom to top: shadows, buildings, walkers together with the envelopes,
 * and names. The wide gap above the buildings leaves them room to be sorted among themselves.
 */
const SHADOW_Z = 100;
const BUILDING_Z = 1000;
const WALKER_Z = 10_000;
const NAME_Z = 15_000;

/** The home screen: the player's city, which can be moved and zoomed, with its buildings and people. */
export class MainCityView extends UIView {
  /** No main menu has been there yet since the client was started. */
  private static _firstLoad = true;

  _buildItemPrefab = prefabRef();
  _walkerPrefab = prefabRef();

  private _scaleDrag = ref(ScaleDrag, '');
  private _map = ref(Node, 'map');

  /**
   * Keyed by building id. An entry decides whether news of a building changes its level or creates
   * it.
   */
  private readonly _buildItems = new Map<number, BuildItem>();
  /** Whether the common picture of the small houses has loaded. */
  private _hasHouse = false;
  private _isFitted = false;
  /**
   * Set after the first complete filling, so that later city updates do not open the menu again.
   */
  private _isStanding = false;
  private _tiles!: SeasonTiles;
  private _wallets!: WalletSpots;
  private _walkers!: CityWalkers;

  override onLoad(): void {
    super.onLoad();
    const { _map: map, _walkerPrefab: prefab } = this;
    this._tiles = new SeasonTiles(this, map);
    this._wallets = new WalletSpots(map, WALKER_Z);
    this._walkers = new CityWalkers(map, WALKER_Z, prefab, this._scaleDrag);
  }

  override start(): void {
    super.start();
    this._listen();
    // The callback fits the map when the tiles are ready, which may be after the rest of this
    // method has run.
    this._tiles.show(GameData.instance.season, () => this._fitMap());
    this._walkers.addMerchants();
    const { walletInfo } = Account.get().role;
    // The wallet info may have arrived before this view existed. If not, the listener for
    // S_2_C_LOAD_WALLET_INFO loads it later.
    if (walletInfo) {
      this._wallets.load(walletInfo);
    }
    this.schedule(() => this._wallets.showDue(), 1);
    this._onCity();
    Account.get().role.confidant.checkShowWelcome();
  }

  private _listen(): void {
    this.hear(Protocol.S_2_C_CITY_INFO, this._onCityInfo);
    this.hear(Protocol.S_2_C_GET_WALLET_REWARD, (answer) => this._wallets.open(answer));
    this.hear(Protocol.S_2_C_LOAD_WALLET_INFO, (info) => this._wallets.load(info));
    this.on(EventEnum.BUILD_LEVEL_UP, this._onBuildLevelUp);
    this.on(EventEnum.UPDATE_GAMETIME, this._onGameTime);
    this.on(EventEnum.UPDATE_CITY, this._onCity);
    this.on(EventEnum.ON_PATROL_NPC_ADD, this._onPatrolNpcs);
    this.on(EventEnum.ON_PATROL_NPC_REMOVE, ({ npcId }) => this._walkers.removePatrol(npcId));
    this.on(EventEnum.VIP_MANAGER, () => showVipButler());
    this.on(EventEnum.SUPREMACY_ON_LIST_INFO, this._onSupremacyList);
  }

  /** Once, by the first season that is complete: after that the place and zoom are the player's. */
  private _fitMap(): void {
    // Both the first showing and a change of game time call this, and whichever finishes first
    // does the fitting.
    if (!this._isFitted) {
      this._isFitted = true;
      this._scaleDrag.init();
      this._scaleDrag.setMapPosi(this._map.position);
    }
  }

  private _openMenu(): void {
    // A menu that already exists will not load again, so its follow-up has to be run directly
    // here.
    if (UIManager.instance.getView(ViewModule.MENU_VIEW)) {
      this._onMenuShown();
      return;
    }
    const info = new LoadingInfo(ViewModule.MENU_VIEW);
    info.loadCall = () => this._onMenuShown();
    UIManager.instance.showByLoadingInfo(info);
  }

  private _onMenuShown(): void {
    // The check also records the welcome in storage when it returns true, so a second call for the
    // same role would return false.
    if (isToBeWelcomed()) {
      NewGuideMgr.instance.showNewEnter();
    } else {
      NewGuideMgr.instance.canDoForceGuide();
    }
    // The flag is sent before it is cleared, so listeners get true the first time and false
    // afterwards. Being static, it outlives this view.
    EventCenter.instance.emit(EventEnum.MAINCITY_LOAD, MainCityView._firstLoad);
    MainCityView._firstLoad = false;
    Account.get().role.patFace.checkShowPatface();
  }

  // Buildings

  /** Shows the city as the server told it last, also after the link was lost. */
  private _onCity(): void {
    this._onPatrolNpcs();
    // The values are copied into an array, so changes to the map while the buildings are being
    // added in turns do not disturb the run.
    const buildings = [...Account.get().role.mainCity.buildMap.values()];
    const show = (building: Building) => this._showBuilding(building);
    fillInTurns(this, buildings, buildings.length, show, () => this._onCityStands());
  }

  /** The menu, and with it the guide, comes once there are buildings to point at. */
  private _onCityStands(): void {
    if (!this._isStanding) {
      this._isStanding = true;
      this.inFrame(1, () => this._openMenu());
    }
  }

  private _onCityInfo({ build_info }: Answers['S_2_C_CITY_INFO']): void {
    for (const building of build_info) {
      this._showBuilding(building);
    }
  }

  private _onBuildLevelUp(): void {
    const { cityLvlUpInfo, buildMap } = Account.get().role.mainCity;
    // Result 0 stands for a successful upgrade. Without info, with another result or with an
    // unknown id the value is false or undefined, and nothing is redrawn.
    const building = cityLvlUpInfo?.result === 0 && buildMap.get(cityLvlUpInfo.build_id);
    if (building) {
      this._showBuilding(building);
    }
  }

  private _showBuilding(building: Building): void {
    const item = this._buildItems.get(building.id);
    if (item) {
      item.updateLevel(building.cur_level);
      return;
    }
    const row = StaticData.instance.castleMap.getBuildById(building.id);
    const isHouse = row?.type === BuildEnum.HOUSE;
    // Houses are drawn once for all of them: if buildings 5 and 6 are both houses, 5 sets the flag
    // and gets an item, while 6 is skipped now and at each later update. A building without a row
    // in the castle map is skipped too.
    if (row && !(isHouse && this._hasHouse)) {
      this._hasHouse ||= isHouse;
      this._addShadow(row);
      this._addBuilding(building, row);
    }
  }

  private _addBuilding(building: Building, row: CastleBuildingRow): void {
    const node = instantiate(this._buildItemPrefab);
    node.name = `Build_${building.id}`;
    // A place in `h5Cfg` takes precedence over the one in the castle map row.
    const { x, y } = StaticData.instance.h5Cfg.getBuildById(building.id) ?? row;
    node.setPosition(x, y);
    const item = node.getComponent(BuildItem);
    if (!item) {
      return;
    }
    item.scaleDrag = this._scaleDrag;
    // This has to come before addChild, which reads the node's zIndex, and the name is lifted
    // after the node has joined the map.
    item.setBuilding(building, row, BUILDING_Z);
    this._buildItems.set(building.id, item);
    this._map.addChild(node, node.zIndex);
    item.liftName(NAME_Z);
  }

  private _addShadow(row: CastleBuildingRow): void {
    // Without a layout entry the building still stands at the place from its row, but has no
    // shadow.
    const layout = StaticData.instance.h5Cfg.getBuildById(row.ident);
    if (!layout) {
      return;
    }
    const node = new Node(`Shadow_${row.ident}`);
    node.setPosition(layout.shadow_x, layout.shadow_y);
    showAsyncImage(node.addComponent(Sprite), buildingPictures(row).shadow);
    this._map.addChild(node, SHADOW_Z);
  }

  private _onGameTime(): void {
    // The buildings change in the callback, so they follow the new ground instead of running ahead
    // of it.
    this._tiles.show(GameData.instance.season, () => {
      this._fitMap();
      for (const item of this._buildItems.values()) {
        item.changeSeason();
      }
    });
  }

  // People and envelopes

  private _onPatrolNpcs(): void {
    this._walkers.showPatrol(Account.get().role.patrol.npcInfos ?? []);
  }

  // Automatic windows

  private _onSupremacyList(stages: Answers['S_2_C_SUPREMACY_LIST_INFO']): void {
    const isWindowOpen = UIManager.instance.getView(
      ViewModule.COMMON_VIEW,
      MOUDLE_TYPE.MODULE_SUPREMACY,
    );
    // This tests that the two states differ, so 2 to 3 counts and 3 to 3 does not.
    const hasRisen = stages.lastCurStateId !== stages.curStateId;
    if (!isWindowOpen && hasRisen && Account.get().role.supremacy.isOpen()) {
      UIManager.instance.open(ViewModule.SUPREMACY_READY_VIEW);
    }
  }
}

/** Whether the country still has to welcome a new player after his first victory. */
function isToBeWelcomed(): boolean {
  const { accId, account, campaign, countryId } = Account.get().role;
  if (!campaign.isNpcPass(FIRST_ENEMY)) {
    return false;
  }
  // Without an account the creation time is 0, which makes the age the whole server time, far
  // beyond the limit, so there is no welcome.
  const created = account?.create_time ?? 0;
  const age = KeepAlive.instance.serverUTCTime - created;
  const key = `${accId}welcomed`;
  // An age of 599 seconds still qualifies and 600 no longer does. Storage keeps the creation time,
  // not a mere flag, so a role made anew under the same `accId` can be welcomed again.
  if (countryId <= 0 || age >= NEWCOMER_TIME || storage.getItem(key) === String(created)) {
    return false;
  }
  storage.setItem(key, String(created));
  return true;
}
