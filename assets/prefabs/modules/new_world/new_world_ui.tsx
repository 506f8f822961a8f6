/*
 * Builds the world map, a ground that can be dragged and scaled, with layers for roads,
 * travellers, names and marching figures. ScaleDrag finds the map by the path ground/map, so these
 * two nodes must keep their names and nesting. Whatever lies inside the map moves and scales with
 * it, while the dusk picture is a sibling of the ground and stays fixed to the screen.
 */
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Picture, Sheet } from '@/engine';
import { Glide } from '@/modules/new_world/map/Glide';
import { MarchFigures } from '@/modules/new_world/map/MarchFigures';
import { MarchRoads } from '@/modules/new_world/map/MarchRoads';
import { NewWorldView } from '@/modules/new_world/map/NewWorldView';
import { Sky } from '@/modules/new_world/map/Sky';
import { Travellers } from '@/modules/new_world/map/Travellers';
import { Pic } from '@/theme/Pic';
import city from './new_world_city';
import path from './new_world_path';
import walkAni from './new_world_walk_ani';

/**
 * Icons reach the view as a list without names, so their order is part of the meaning.
 */
const CITIES = ['ducheng', 'yiji', 'erji', 'guan2', 'lingtian', 'wukui', 'shanyue'];

/**
 * Every third cart carries a chest, from index 0 on, which gives 6 chests and 12 loads of sacks.
 */
const CARTS = Array.from({ length: 18 }, (_, index) => (index % 3 ? 'sacks' : 'chest'));
/**
 * One boat for each number, which is its scale.
 */
const BOATS = [0.42, 0.36, 0.4, 0.38, 0.42];

/**
 * The z values order the layers: roads at 1000, travellers at 1500, names at 5900 and figures at
 * 6000. At the smallest scale of 0.43 the map still measures 1290 by 774.
 */
export default (
  <node name="new_world_ui" size="full">
    <ScaleDrag map="ground/map" defaultScale={0.64} minScale={0.43} maxScale={1} />
    <Glide />
    <NewWorldView
      _mapCityPrefab={city}
      _cityIconAry={CITIES.map((name) => `ui/scenes/new_world/city/${name}`)}
    />
    <node name="ground">
      <node name="map" size={[3000, 1800]}>
        <Picture sizing="custom" path="ui/scenes/new_world/land" />
        <Sheet />
        <MarchRoads _path={path} />
        <node name="roads" z={1000}>
          <Sheet />
        </node>
        <node name="travellers" z={1500}>
          <Travellers />
          {CARTS.map((load) => (
            <Pic path={`ui/scenes/new_world/cart/${load}`} size={[90, 48]} anchor={[0.5, 0.2]} />
          ))}
          {BOATS.map((scale) => (
            <node name="boat" scale={scale} anchor={[0.5, 0.2]}>
              <Picture path="ui/world/boat" />
            </node>
          ))}
        </node>
        <node name="names" z={5900}>
          <Sheet />
        </node>
        <node name="figures" z={6000}>
          <Sheet />
          <MarchFigures _walkAnimPrefab={walkAni} />
        </node>
        <Sky />
      </node>
    </node>
    <node name="dusk" size="full">
      <Picture sizing="custom" path="ui/scenes/marks/dusk" />
    </node>
  </node>
);
