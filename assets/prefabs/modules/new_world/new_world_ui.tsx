import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Picture, Sheet } from '@/engine';
import { Glide } from '@/modules/new_world/map/Glide';
import { MarchFigures } from '@/modules/new_world/map/MarchFigures';
import { MarchRoads } from '@/modules/new_world/map/MarchRoads';
import { NewWorldView } from '@/modules/new_world/map/NewWorldView';
import { Sky } from '@/modules/new_world/map/Sky';
import city from './new_world_city';
import path from './new_world_path';
import walkAni from './new_world_walk_ani';

const CITIES = ['ducheng', 'yiji', 'erji', 'guan2', 'lingtian', 'wukui', 'shanyue'];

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
