import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Picture } from '@/engine';
import { WorldMapView } from '@/modules/world/WorldMapView';
import buildItem from './world_build_item';

export default (
  <node name="WorldMapView" size="full">
    <ScaleDrag map="map" maxScale={1.8} />
    <WorldMapView _buildItemPrefab={buildItem} />
    <node name="map" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/world/land" />
      <node name="places" />
    </node>
  </node>
);
