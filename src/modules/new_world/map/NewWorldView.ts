import { Account } from '@/cache/account/Account';
import { EventCenter, type Payload } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { fillInTurns } from '@/core/common/fillInTurns';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { UIView } from '@/core/common/UIView';
import { NewWorldCfg } from '@/core/config/NewWorldCfg';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import {
  type Box,
  clock,
  distance,
  hideUnseen,
  instantiate,
  Node,
  type Point,
  prefabRef,
  ref,
  SpriteAtlas,
  SpriteFrame,
  screen,
} from '@/engine';
import { MenuKeeper } from '@/modules/world/MenuKeeper';
import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import { StaticData } from '@/static_data/StaticData';
import { NewWorldCity } from './NewWorldCity';

const { MAP_WIDTH, MAP_HEIGHT, SMALL_MAP_WIDTH, SMALL_MAP_HEIGHT } = NewWorldCfg;

const MARCH_PICTURES = [
  ...['xsj_foot_ring', 'xjqb01', 'qun_l', 'qun_r', 'horse'],
  ...[1, 2, 3].flatMap((country) => [`country_${country}_l`, `country_${country}_r`]),
];

/** Milliseconds of a frame for changed cities. */
const SHARE = 1;
/** Number of groups of flags; one of them moves in each frame. */
const SWAYING = 3;
/** Seconds for which a spy is shown on his way into a city. */
const SNEAK = 4;
/** Seconds in which the map moves to a city. */
const SLIDE = 0.2;
/** Seconds, and pixels of a drag, after which the visible part of the map is checked again. */
const [LOOK, STEP] = [0.25, 50];

/** Map of the new world with its cities, armies and fights. */
export class NewWorldView extends UIView {
  _mapCityPrefab = prefabRef();
  _cityIconAry: readonly string[] = [];

  private _scaleDrag = ref(ScaleDrag, '');
  private _map = ref(Node, 'ground/map');
  private _roads = ref(Node, 'ground/map/roads');
  private _names = ref(Node, 'ground/map/names');

  private readonly _mapObjectZindex = 4000;
  private readonly _xAxisScale = MAP_WIDTH / SMALL_MAP_WIDTH;
  private readonly _yAxisScale = MAP_HEIGHT / SMALL_MAP_HEIGHT;

  /** Pictures of the cities, by name. */
  private readonly _cityIconMap = new Map<string, SpriteFrame>();
  private readonly _cityNodeMap = new Map<number, NewWorldCity>();
  /** Cities whose display is out of date. */
  private readonly _changed = new Set<number>();
  private _isBuilt = false;
  private _sinceLook = 0;
  private _lookedAt: Point = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    UIManager.instance.showLoading(true);
  }

  override start(): void {
    super.start();
    const pictures = MARCH_PICTURES.map((name) => `${VexaPath.EFFECT}new_world/${name}`);
    ResManager.instance.preLoadAsset(pictures, SpriteAtlas);
    this.on(EventEnum.NEW_WORLD_ALL_CITY_UPDATE, this._updateCityInfos);
    this.on(EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS, this._updateCityInfos);
    this.on(EventEnum.NEW_WORLD_SET_ASSEMBLE, this._updateCityInfos);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._updateCityInfos);
    this.on(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, this._cityDefenceRefresh);
    this.on(EventEnum.NEW_WORLD_ATTACK_SUC, this._s2cNewWorldAttackSuc);
    this.on(EventEnum.NEW_WORLD_MOVE_CITY_UPDATE, this._updateFightArrow);
    this.on(EventEnum.NEW_WORLD_CHANGE_CITY_MSG, this._newWorldChangeCityMsg);
    this.on(EventEnum.NEW_WORLD_SPY_SUCCESS, this._onSpySuccess);
    this.on(EventEnum.NEW_WORLD_SPY_SEEK_TIME, this._updateCitySpys);
    this.on(EventEnum.SMALL_MAP_DRAG_DELTA, this._onSmallMapDrag);
    this._scaleDrag.init();
    this._loadIcons();
  }

  override update(seconds: number): void {
    super.update(seconds);
    this._showChanged();
    this._swayFlags();
    this._sinceLook += seconds;
    if (this._sinceLook >= LOOK || distance(this._map.position, this._lookedAt) >= STEP) {
      this._look();
    }
  }

  override onDestroy(): void {
    super.onDestroy();
    if (!this._isBuilt) {
      UIManager.instance.showLoading(false);
    }
  }

  /** Restores what a link to this open screen may have closed. */
  override onRaised(): void {
    UIManager.instance.show(ViewModule.NEW_WORLD_MENU_VIEW);
  }

  // Visible part of the map

  /** Moves the map until a city is in the middle of the window. */
  moveToCity(cityId: number): void {
    const city = this._cityNodeMap.get(cityId);
    if (city) {
      const { width, height } = screen.visibleSize;
      const middle = { x: width / 2, y: height / 2 };
      this._scaleDrag.moveToTarget(middle, city.node.toWorld(), SLIDE);
    }
  }

  /** Visible part of the map, in its own units; `x` and `y` are the middle. */
  get window(): Box {
    const { x, y, scale } = this._map;
    const { width, height } = screen.visibleSize;
    return { x: -x / scale, y: -y / scale, width: width / scale, height: height / scale };
  }

  private _onSmallMapDrag({ x, y }: Point): void {
    const { scale } = this._map;
    this._scaleDrag.setMapPosi({
      x: -x * this._xAxisScale * scale,
      y: -y * this._yAxisScale * scale,
    });
  }

  /** Hides everything outside the window. */
  private _look(): void {
    this._sinceLook = 0;
    this._lookedAt = this._map.position;
    for (const sheet of [this._map, this._roads, this._names]) {
      hideUnseen(this._map, this.node, sheet);
    }
  }

  // The cities

  /** Builds the cities once their pictures have been loaded or have failed. */
  private _loadIcons(): void {
    let awaited = this._cityIconAry.length;
    const onAnswer = () => {
      if (--awaited === 0) {
        this._build();
      }
    };
    for (const path of this._cityIconAry) {
      const onLoaded = (frame: SpriteFrame) => {
        this._cityIconMap.set(nameOf(path), frame);
        onAnswer();
      };
      loadFor(this, path, SpriteFrame, onLoaded, onAnswer);
    }
  }

  private _build(): void {
    const cities = Object.values(StaticData.instance.redLandMap.getMapObjects());
    fillInTurns(
      this,
      cities,
      0,
      (row) => this._addCity(row),
      () => this._onBuilt(),
    );
  }

  private _addCity(row: RedLandCityRow): void {
    const node = instantiate(this._mapCityPrefab);
    const city = node.getComponent(NewWorldCity)!;
    const pictureName = nameOf(row.icon);
    node.name = String(row.ident);
    node.setPosition(row.x, row.y);
    this._map.addChild(node, this._mapObjectZindex + row.y);
    city.scaleDrag = this._scaleDrag;
    city.initData(row.ident, this._cityIconMap.get(pictureName) ?? null, pictureName);
    this._cityNodeMap.set(row.ident, city);
    this._refresh(row.ident);
  }

  private _onBuilt(): void {
    const { myCityId } = Account.get().role.newWorld;
    this._isBuilt = true;
    this.moveToCity(myCityId);
    this._updateCirclePos();
    this._updateFightArrow();
    this._updateCityInfos();
    this._updateCitySpys();
    MenuKeeper.watch(this.node, ViewModule.NEW_WORLD_MENU_VIEW);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_LOADED);
    UIManager.instance.showLoading(false);
    const cities = [...this._cityNodeMap.values()];
    const landmarks = cities.flatMap((city) => city.landmarks);
    fillInTurns(this, cities, 0, (city) => {
      city.placeWall(landmarks);
      city.moveNameToParent(this._names);
    });
  }

  private _updateCityInfos(): void {
    for (const id of this._cityNodeMap.keys()) {
      this._changed.add(id);
    }
  }

  private _cityDefenceRefresh({ city_def_ary }: Payload<EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH>) {
    for (const { city_id } of city_def_ary) {
      this._changed.add(city_id);
    }
  }

  private _s2cNewWorldAttackSuc(news: Payload<EventEnum.NEW_WORLD_ATTACK_SUC>): void {
    this._changed.add(news.cityId);
    this._cityNodeMap.get(news.cityId)?.tellFall(news.countryId);
  }

  /** Updates changed cities, as many as fit into a frame, each by its latest state. */
  private _showChanged(): void {
    const start = performance.now();
    for (const id of this._changed) {
      this._changed.delete(id);
      this._refresh(id);
      if (performance.now() - start > SHARE) {
        return;
      }
    }
  }

  /** Updates a city. Before its record has come, only the fire can change. */
  private _refresh(id: number): void {
    const { newWorld } = Account.get().role;
    const city = this._cityNodeMap.get(id);
    const record = newWorld.getCityInfo(id);
    if (city && record) {
      city.updateCityData(record);
      city.showMass(newWorld.isWarOpening && id === newWorld.assembleCityId);
    }
    city?.showAttack((newWorld.battleStatusMap.get(id)?.atk_num ?? 0) > 0);
  }

  /** Moves the visible flags, one group in each frame. */
  private _swayFlags(): void {
    let index = clock.frame;
    for (const city of this._cityNodeMap.values()) {
      if (++index % SWAYING === 0 && !city.node.view.culled) {
        city.sway();
      }
    }
  }

  /** Points the arrow at the player's troop; without one it stays. */
  private _updateFightArrow(): void {
    const { curCityId } = Account.get().role.newWorld;
    if (curCityId > 0) {
      for (const [id, city] of this._cityNodeMap) {
        city.showArrow(id === curCityId);
      }
    }
  }

  private _newWorldChangeCityMsg(): void {
    this._updateCirclePos();
  }

  /** Moves the ring of light to the legion's city. */
  private _updateCirclePos(): void {
    const { myCityId } = Account.get().role.newWorld;
    for (const [id, city] of this._cityNodeMap) {
      city.showCircle(id === myCityId);
    }
  }

  private _onSpySuccess({ city_id }: Payload<EventEnum.NEW_WORLD_SPY_SUCCESS>): void {
    const city = this._cityNodeMap.get(city_id);
    city?.showSpy(true);
    this.scheduleOnce(() => city?.showSpy(false), SNEAK);
  }

  private _updateCitySpys(): void {
    for (const city of this._cityNodeMap.values()) {
      city.endSpy();
    }
    for (const info of Account.get().role.newWorld.spy.data.cityInfos) {
      this._cityNodeMap.get(info.city_id)?.updateSpy(info);
    }
  }
}

/** Name of a picture without folder and ending. */
const nameOf = (path: string): string => path.replace(/.*\/|\.\w+$/g, '');
