import { Picture } from '@/engine';
import { AreaResourceView } from '@/modules/area/AreaResourceView';
import { PageTurn } from '@/modules/area/PageTurn';
import item from './area_resource_item';

export default (
  <node name="area_resource_view" size="full">
    <AreaResourceView _itemPrefab={item} />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/area/fields" />
    </node>
    <node name="points" x={-405} y={-197} scale={0.78} />
    <PageTurn />
  </node>
);
