import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { March } from '@/cache/new_world/March';
import { Listening } from '@/core/common/Listening';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { MarchFigures } from './MarchFigures';
import { PlayerPathItem } from './PlayerPathItem';

/** Milliseconds of a frame for new roads. */
const SHARE = 1;
/** Seconds between two checks for arrived armies. */
const LOOK = 0.25;

/** Roads on which armies march at present. */
export class MarchRoads extends Listening {
  _path = prefabRef();

  private _figures = ref(MarchFigures, 'figures');
  private _roads = ref(Node, 'roads');
  /** Drawing order of the next road, above the older ones. */
  private _mapLineZindex = 1000;
  private readonly _pathMap = new Map<string, PlayerPathItem>();
  /** Armies whose start or change is not shown yet. */
  private readonly _news = new Set<March>();

  override start(): void {
    this.on(EventEnum.NEW_WORLD_MARCHES, this._onMarches);
    this.on(EventEnum.NEW_WORLD_MOVE_STATUS, this._updateOwnMarch);
    this.on(EventEnum.NEW_WORLD_PATH_FINISH, this._onPathFinish);
    this._onMarches(Account.get().role.newWorld.marches.all);
    this.schedule(() => this._endArrived(), LOOK);
  }

  /** Road for a country's armies between two cities, created on its first use. */
  createPath(from: number, to: number, countryId: number): PlayerPathItem {
    const name = `${from}_${to}_${countryId}`;
    const known = this._pathMap.get(name);
    if (known) {
      known.node.active = true;
      return known;
    }
    const node = instantiate(this._path);
    const road = node.getComponent(PlayerPathItem)!;
    node.name = name;
    this._roads.addChild(node, ++this._mapLineZindex);
    road.pathName = name;
    road.countryId = countryId;
    road.init(StaticData.instance.redLandMap.getPath(from, to));
    this._pathMap.set(name, road);
    return road;
  }

  /** Shows a few new armies in each frame, since hundreds may start at once. */
  override update(): void {
    const start = performance.now();
    for (const march of this._news) {
      if (performance.now() - start > SHARE) {
        return;
      }
      this._news.delete(march);
      this._show(march);
    }
  }

  private _onMarches(marches: readonly March[]): void {
    for (const march of marches) {
      this._news.add(march);
    }
  }

  private _show(march: March): void {
    const { from_city_id, to_city_id, country_id } = march.info;
    if (!march.isOver) {
      const road = this.createPath(from_city_id, to_city_id, country_id);
      road.begin(march, march === Account.get().role.newWorld.marches.own);
      this._figures.show(road);
      return;
    }
    const road = this._pathMap.get(march.name);
    if (road?.moveInfo === march) {
      this._end(road);
    }
  }

  private _endArrived(): void {
    for (const road of this._pathMap.values()) {
      if (road.moveInfo?.isOver) {
        this._end(road);
      }
    }
  }

  private _end(road: PlayerPathItem): void {
    road.end();
    this._figures.hide(road);
  }

  /** Updates the player's army, which has its own colours. */
  private _updateOwnMarch(): void {
    const { own } = Account.get().role.newWorld.marches;
    for (const { moveInfo, isOwn } of this._pathMap.values()) {
      if (moveInfo && isOwn !== (moveInfo === own)) {
        this._news.add(moveInfo);
      }
    }
  }

  /** Ends a road after the player has called his army back, unless others march on it. */
  private _onPathFinish({ path_name }: Payload<EventEnum.NEW_WORLD_PATH_FINISH>): void {
    const march = this._pathMap.get(path_name)?.moveInfo;
    if (march) {
      this._news.add(march);
    }
  }
}
