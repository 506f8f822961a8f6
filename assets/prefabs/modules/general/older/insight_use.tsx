/*
 * Wraps a green button that calls onUse in a cell 6 wider than the button.
 */
import { InsightUseMaterialItemLogic } from '@/modules/general/older/InsightUseMaterialItemLogic';
import { GreenButton } from '@/theme';

export default (
  <node name="insight_use" size={[136, 56]}>
    <InsightUseMaterialItemLogic />
    <GreenButton name="use" size={[130, 52]} click="onUse" />
  </node>
);
