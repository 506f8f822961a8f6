/*
 * Lays out an icon on a slightly larger background, both centred at a height of 14, with a count
 * below. Neither sprite names a picture here.
 */
import { Sprite } from '@/engine';
import { InsightMaterialProgressLogic } from '@/modules/general/older/InsightMaterialProgressLogic';
import { Text } from '@/theme';

export default (
  <node name="insight_progress" size={[64, 110]}>
    <InsightMaterialProgressLogic />
    <node name="bg" size={[64, 64]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <node name="icon" size={[52, 52]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" size={18} outline={4} width={68} shrink y={-32} />
  </node>
);
