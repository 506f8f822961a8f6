/*
 * Stepper for a number of times: the field reaches from -55 to 55, with a minus and a plus button
 * 84 to either side of its middle.
 */
import { Button } from '@/engine';
import { AssistantAddItem } from '@/modules/assistant/AssistantAddItem';
import { Part, Text } from '@/theme';

export default (
  <node name="assistant_add_item" size={[210, 44]}>
    <AssistantAddItem />
    <Part part="ui/kit/stepMinus" name="btnSub" x={-84}>
      <Button />
    </Part>
    <Part part="ui/kit/field" size={[110, 44]} />
    <Text name="lbTimes" size={22} />
    <Part part="ui/kit/stepPlus" name="btnAdd" x={84}>
      <Button />
    </Part>
  </node>
);
