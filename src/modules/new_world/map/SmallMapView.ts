/*
 * Draws all cities at reduced scale in the colour of their holder and marks the part that the
 * large map shows. The city nodes are made first; each loaded picture, city update and conquest
 * then leads to a refresh that reads the holders from the role. A finger does not move the frame
 * itself: it emits an event, and the frame follows once the large map's window has changed.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { NewWorldCfg } from '@/core/config/NewWorldCfg';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, type PointerInput, prefabRef, ref, SpriteFrame } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { SmallMapCityItem } from './SmallMapCityItem';

const { MAP_WIDTH, SMALL_MAP_WIDTH, SMALL_DRAG_RECT: ROOM } = NewWorldCfg;
const SCALE = SMALL_MAP_WIDTH / MAP_WIDTH;

/** Small map of all cities with a frame for the visible part, which can be dragged. */
export class SmallMapView extends UIItem {
  _cityPrefab = prefabRef();
  /** Pictures of cities by country id; 0 for none. */
  _icons: readonly string[] = [];

  private _frame = ref(Node, 'frame');
  /**
   * Indexed by country id and filled in the order in which loading ends, so it can have gaps.
   */
  private readonly _iconFrames: SpriteFrame[] = [];
  private readonly _cities = new Map<number, SmallMapCityItem>();

  override start(): void {
    this._addCities();
    this._icons.forEach((path, country) => {
      loadFor(this, path, SpriteFrame, (frame) => {
        this._iconFrames[country] = frame;
        this.soon(this._refresh);
      });
    });
    this.on(EventEnum.NEW_WORLD_ALL_CITY_UPDATE, this._refresh);
    this.on(EventEnum.NEW_WORLD_ATTACK_SUC, () => this.soon(this._refresh));
    this.node.on('touch-start', this._drag, this);
    this.node.on('touch-move', this._drag, this);
  }

  /** Moves the frame with the map, whatever has moved that. */
  override update(): void {
    // Asked for anew in each frame, because the large map can be closed while this view lives; the
    // frame is then hidden.
    const map = UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW);
    this._frame.active = map !== null;
    if (map) {
      const { x, y, width, height } = map.window;
      this._frame.setPosition(x * SCALE, y * SCALE);
      this._frame.setSize(width * SCALE, height * SCALE);
    }
  }

  private _drag({ location }: PointerInput): void {
    const { x, y } = this.node.toLocal(location);
    // The event carries the finger's place on the small map, held within ROOM, and not the
    // distance since the last touch.
    EventCenter.instance.emit(EventEnum.SMALL_MAP_DRAG_DELTA, {
      x: within(x, ROOM.x, ROOM.width),
      y: within(y, ROOM.y, ROOM.height),
    });
  }

  private _addCities(): void {
    for (const { ident, x, y } of Object.values(StaticData.instance.redLandMap.getMapObjects())) {
      const node = instantiate(this._cityPrefab);
      node.setPosition(x * SCALE, y * SCALE);
      this.node.addChild(node, -1);
      this._cities.set(ident, node.getComponent(SmallMapCityItem)!);
    }
  }

  private _refresh(): void {
    const { newWorld } = Account.get().role;
    for (const [id, city] of this._cities) {
      const icon =
        this._iconFrames[newWorld.getCityInfo(id)?.countryId ?? 0] ?? this._iconFrames[0];
      // A city without a known holder, or whose country has no picture yet, takes picture 0. While
      // that is not loaded either, the city keeps what it has until a later refresh.
      if (icon) {
        city.setCityIcon(icon);
      }
    }
  }
}

/**
 * Holds a value between least and least + room: with -50 and 100, 70 becomes 50 and -80 becomes
 * -50.
 */
const within = (value: number, least: number, room: number) =>
  Math.min(least + room, Math.max(least, value));
