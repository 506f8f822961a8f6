/*
 * Builds the world map, which can be dragged and scaled up to 1.8. Land, marches, places and marks
 * are all children of "map", the node ScaleDrag works on, so they move and grow together. "places"
 * is empty here, and WorldMapView gets the prefab of a building.
 */
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Picture } from '@/engine';
import { Marches } from '@/modules/world/Marches';
import { WorldMapView } from '@/modules/world/WorldMapView';
import { Part, Wave } from '@/theme';
import buildItem from './world_build_item';

/** Marches of the countries, each from one of its towns to another. */
const MARCHES = [
  ['shu', 41, 37],
  ['wei', 33, 34],
  ['wei', 31, 13],
  ['wu', 30, 12],
] as const;

/**
 * Figures and roads are both made from MARCHES in the same order, so child 0 (shu) pairs with road
 * [41, 37]. Another child put among the figures would break that pairing.
 */
export default (
  <node name="WorldMapView" size="full">
    <ScaleDrag map="map" maxScale={1.8} />
    <WorldMapView _buildItemPrefab={buildItem} />
    <node name="map" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/world/land" />
      <node name="marches">
        {MARCHES.map(([side]) => (
          <node size={[70, 64]} anchor={[0.5, 0.3]}>
            <Picture sizing="custom" path={`ui/scenes/marks/march/${side}`} />
          </node>
        ))}
        <Marches roads={MARCHES.map(([, from, to]) => [from, to] as const)} />
      </node>
      <node name="light" size={[180, 92]} active={false}>
        <Picture sizing="custom" path="ui/scenes/marks/ring/gold" />
      </node>
      <node name="places" />
      <node name="mark" active={false}>
        <Part part="ui/kit/triangle" scale={1.9} y={58}>
          <Wave of="y" every={1} />
        </Part>
      </node>
    </node>
  </node>
);
