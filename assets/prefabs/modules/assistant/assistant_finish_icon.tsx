/*
 * Small icon for a finished chore, with an outlined number across its lower edge that shrinks to
 * fit a width of 90.
 */
import { Sprite } from '@/engine';
import { AssistantIcon } from '@/modules/assistant/AssistantIcon';
import { Text } from '@/theme';

export default (
  <node name="assistant_finish_icon" size={[92, 64]}>
    <AssistantIcon />
    <node name="icon" size={[50, 50]} y={6}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lbNum" size={18} outline={4} width={90} shrink y={-20} />
  </node>
);
