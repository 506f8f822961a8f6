import { BlockInput, Layout } from '@/engine';
import { DemotionGeneralExplainView } from '@/modules/general/demotion/DemotionGeneralExplainView';
import { DialogFrame, Dim, Rich } from '@/theme';

const row = <Rich name="row" size={21} width={600} lineHeight={32} align="left" />;

export default (
  <node name="demotion_explain_view" size="full">
    <DemotionGeneralExplainView _preExplainRow={row} />
    <BlockInput />
    <Dim />
    <DialogFrame name="container" size={[700, 460]} title="#6153#" onClose="disposeSelf">
      <node name="rows" size={[600, 0]} anchor={[0.5, 1]} x={-300} y={170}>
        <Layout fits spacing={16} />
      </node>
    </DialogFrame>
  </node>
);
