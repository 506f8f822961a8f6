import { Picture, Sprite } from '@/engine';
import { GeneralInsightCostCountItem } from '@/modules/general/insight/GeneralInsightCostCountItem';
import { Bar, Plate, Text } from '@/theme';

/** Measured from the middle of the stair's front edge. */
export default (
  <node name="insight_cost_count_item">
    <GeneralInsightCostCountItem />
    <node name="stair" size={[95, 256]} anchor={[46 / 94.6, 1 - 32 / 256]}>
      <Sprite sizing="custom" />
    </node>
    <node name="rim" size={[80, 8]} y={-3}>
      <Picture sizing="custom" path="ui/scenes/insight/rim" />
    </node>
    <node name="offering" x={3} y={42} />
    <node name="icon" size={[60, 60]} x={3} y={38}>
      <Sprite sizing="custom" />
    </node>
    <Plate name="plate" size={[90, 62]} y={-40}>
      <Text name="count" size={19} lineHeight={21} y={7} />
      <Bar name="pb" colour="green" width={80} height={9} y={-22} />
    </Plate>
  </node>
);
