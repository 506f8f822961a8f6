import { BlockInput } from '@/engine';
import { SoulRules } from '@/modules/tower/soul/SoulRules';
import { TowerSoulRulePopView } from '@/modules/tower/soul/TowerSoulRulePopView';
import { DialogFrame, Dim } from '@/theme';

export default (
  <node name="TowerSoulRulePopUI" size="full">
    <TowerSoulRulePopView />
    <BlockInput />
    <Dim />
    <DialogFrame name="bg" size={[700, 420]} title="#40012#" close="closeBtn" onClose="disposeSelf">
      <SoulRules width={630} height={330} y={-20} />
    </DialogFrame>
  </node>
);
