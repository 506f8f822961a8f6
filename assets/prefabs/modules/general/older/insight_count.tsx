/*
 * Lays out a small icon with a count beside it. The icon ends at -26 and the text starts at -20.
 */
import { Sprite } from '@/engine';
import { InsightMaterialCountLogic } from '@/modules/general/older/InsightMaterialCountLogic';
import { Text } from '@/theme';

export default (
  <node name="insight_count" size={[130, 40]}>
    <InsightMaterialCountLogic />
    <node name="icon" size={[36, 36]} x={-44}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" align="left" width={84} shrink x={-20} />
  </node>
);
