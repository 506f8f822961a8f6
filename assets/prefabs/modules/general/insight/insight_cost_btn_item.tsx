/*
 * Lays out an icon with a name over its upper part. The icon is 96 wide in a cell of 60, so it
 * reaches 18 past both sides.
 */
import { Sprite } from '@/engine';
import { GeneralInsightCostBtnItem } from '@/modules/general/insight/GeneralInsightCostBtnItem';
import { Text } from '@/theme';

export default (
  <node name="insight_cost_btn_item" size={[60, 100]}>
    <GeneralInsightCostBtnItem />
    <node name="icon" size={[96, 96]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={17} outline={4} y={40} />
  </node>
);
