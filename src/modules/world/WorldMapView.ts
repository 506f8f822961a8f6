import { Account } from '@/cache/account/Account';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { MenuStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref, screen } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { MenuKeeper } from './MenuKeeper';
import { PANELS, WorldBuildItem } from './WorldBuildItem';

/** Width of a panel at the right, with half a town. */
const PANEL_ROOM = 460;
/** Height of the bars at the upper and the lower edge, with half a town. */
const ABOVE = 100;
const BELOW = 100;
/** Seconds. */
const SLIDE = 0.3;

/** The empire on silk, which the player drags and zooms: cities, resource points, and armies on the roads. */
export class WorldMapView extends View {
  _buildItemPrefab = prefabRef();

  private _scaleDrag = ref(ScaleDrag, '');
  private _map = ref(Node, 'map');
  private _places = ref(Node, 'map/places');
  /** Over and under the place whose panel is open. */
  private _mark = ref(Node, 'map/mark');
  private _light = ref(Node, 'map/light');

  override start(): void {
    super.start();
    this.on(EventEnum.ON_WORLD_AREAS, this._build);
    this.on(EventEnum.ON_WORLD_MOVE_IN, this._onMoved);
    this.onStale(this._load);
    this.hear(Protocol.S_2_C_MUTI_BATTLE_APPLY_RES, this._onDeclared);
    this._scaleDrag.init();
    this._showHome();
    this._build();
    this._load();
    MenuKeeper.watch(this.node, ViewModule.MENU_VIEW, MenuStateEnum.WORLD);
  }

  override update(seconds: number): void {
    super.update(seconds);
    const isOpen = PANELS.some((panel) => UIManager.instance.getView(panel));
    this._mark.active = isOpen;
    this._light.active = isOpen;
  }

  private _onMoved({ res }: Answers['S_2_C_MOVEIN_RES']): void {
    if (res !== 0) {
      const { isLocked } = Account.get().role.mainCity;
      warn(isLocked ? 'setting.lock.locked' : 'world.moveRefused');
    }
  }

  private _onDeclared({ failed_type }: Answers['S_2_C_MUTI_BATTLE_APPLY_RES']): void {
    if (failed_type === 0) {
      inform('corp.battle.text2');
    } else {
      warn('world.attackRefused');
    }
  }

  private _load(): void {
    Account.get().role.world.load();
  }

  /** A small window begins with the player's own city in its middle, as far as the northern ones still lie below the bar. */
  private _showHome(): void {
    const { scale } = this._map;
    const { worldMap } = StaticData.instance;
    const home = worldMap.getItemById(Account.get().role.worldAreaId);
    if (home) {
      const edge = screen.visibleSize.height / 2;
      const north = Math.max(...Object.values(worldMap.json).map(({ y }) => y));
      const highest = edge - ABOVE - north * scale;
      const lowest = BELOW - edge - home.y * scale;
      const y = Math.max(lowest, Math.min(highest, -home.y * scale));
      this._scaleDrag.setMapPosi({ x: -home.x * scale, y });
    }
  }

  /** Makes all buildings anew: an area may have opened, or changed hands. */
  private _build(): void {
    this._places.destroyChildren();
    for (const row of Object.values(StaticData.instance.worldMap.json)) {
      this._addBuilding(row);
    }
  }

  private _addBuilding(row: WorldObjectRow): void {
    const node = instantiate(this._buildItemPrefab);
    const item = node.getComponent(WorldBuildItem);
    if (item) {
      item.init(row);
      item.scaleDrag = this._scaleDrag;
      item.onChosen = () => this._markPlace(row);
      node.name = String(row.ident);
      node.setPosition(row.x, row.y);
      this._places.addChild(node, -row.y);
      item.refresh();
    }
  }

  /** Brings a place out from under its panel. */
  private _markPlace({ x, y }: WorldObjectRow): void {
    const { _map: map } = this;
    this._mark.setPosition(x, y);
    this._light.setPosition(x, y - 3);
    const hidden = map.x + x * map.scale - (screen.visibleSize.width / 2 - PANEL_ROOM);
    if (hidden > 0) {
      this._scaleDrag.moveToTarget({ x: 0, y: 0 }, { x: hidden, y: 0 }, SLIDE);
    }
  }
}
