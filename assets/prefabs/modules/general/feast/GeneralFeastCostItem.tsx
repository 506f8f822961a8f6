/*
 * One cost entry: icon, name and count. The name shrinks to 76 units, ending at x 23, to leave
 * room for the right-aligned count.
 */
import { Sprite } from '@/engine';
import { GeneralFeastCostItem } from '@/modules/general/feast/GeneralFeastCostItem';
import { Text } from '@/theme';

export default (
  <node name="GeneralFeastCostItem" size={[180, 26]}>
    <GeneralFeastCostItem />
    <node name="spIcon" size={[26, 26]} x={-70}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" align="left" width={76} shrink x={-53} />
    <Text name="lbCount" size={22} align="right" x={78} />
  </node>
);
