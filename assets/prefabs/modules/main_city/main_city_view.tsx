/*
 * Lays out the city as a map of six tiles that can be dragged and zoomed. CityLife and PlatesAside
 * are children of the map and so move and scale with it.
 */
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Sprite } from '@/engine';
import { CityLife } from '@/modules/main_city/CityLife';
import { MainCityView } from '@/modules/main_city/MainCityView';
import { PlatesAside } from '@/modules/main_city/PlatesAside';
import buildItem from './build_item';
import npcItem from './npc_item';

/**
 * Three tiles across and two down make a map of 1920 by 1360.
 */
const TILE = { width: 640, height: 680 };

/**
 * Tiles run row by row from the upper left. Tile index 4 is map5, at x (1 - 1) * 640 = 0 and y
 * (0.5 - 1) * 680 = -340, the middle of the lower row.
 */
export default (
  <node name="main_city_ui" size="full">
    <ScaleDrag map="map" defaultScale={0.88} minScale={0.8} maxScale={1.6} />
    <MainCityView _buildItemPrefab={buildItem} _walkerPrefab={npcItem} />
    <node name="map" size={[3 * TILE.width, 2 * TILE.height]} y={-215}>
      {[0, 1, 2, 3, 4, 5].map((tile) => (
        <node
          name={`map${tile + 1}`}
          x={((tile % 3) - 1) * TILE.width}
          y={(0.5 - Math.floor(tile / 3)) * TILE.height}
        >
          <Sprite />
        </node>
      ))}
      <CityLife />
      <PlatesAside />
    </node>
  </node>
);
