import { Button, Picture } from '@/engine';
import { Part, Text, Value } from '@/theme';

/** Player who has completed the floor. */
export default (
  <Part part="ui/kit/listRow" name="tower_guide_item" size={[420, 48]}>
    <Text name="name" size={21} align="left" width={230} shrink x={-190} />
    <Value name="lvl" align="right" x={130} />
    <node size={[34, 34]} x={178}>
      <Picture sizing="custom" path="ui/sign/战报" />
    </node>
    <Button />
  </Part>
);
