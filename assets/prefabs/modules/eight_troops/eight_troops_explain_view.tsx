import { BlockInput } from '@/engine';
import { EightTroopsExplainView } from '@/modules/eight_troops/EightTroopsExplainView';
import { DialogFrame, Dim, Text } from '@/theme';

const RULES = [1, 2, 3, 4, 5, 6, 7];

export default (
  <node name="eight_troops_explain_view" size="full">
    <EightTroopsExplainView />
    <BlockInput />
    <Dim />
    <DialogFrame name="panel" size={[800, 520]} title="#3947#" onClose="onClose">
      {RULES.map((rule, index) => (
        <Text
          name={`rule_${rule}`}
          text={`#${50131 + rule}#`}
          size={21}
          align="left"
          x={-350}
          y={186 - index * 62}
        />
      ))}
    </DialogFrame>
  </node>
);
