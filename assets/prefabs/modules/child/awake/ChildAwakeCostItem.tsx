import { Sprite } from '@/engine';
import { ChildAwakeCostItem } from '@/modules/child/awake/ChildAwakeCostItem';
import { Text } from '@/theme';

/** Part of an event's price. */
export default (
  <node name="ChildAwakeCostItem" size={[72, 34]}>
    <ChildAwakeCostItem />
    <node name="spBG" size={[32, 32]} x={-18}>
      <node name="icon" size="full">
        <Sprite sizing="custom" />
      </node>
    </node>
    <Text name="val" size={19} align="left" x={2} />
  </node>
);
