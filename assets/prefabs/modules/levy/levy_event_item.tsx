/*
 * Label of an event on the land; `bg` starts hidden and, when shown, covers the plain plate but
 * stays under the name.
 */
import { Button } from '@/engine';
import { Part, Plate, Text } from '@/theme';

export default (
  <node name="levy_event_item" size={[150, 40]}>
    <Button />
    <Plate size={[132, 34]} />
    <node name="bg" active={false}>
      <Part part="ui/kit/arrow" size={[26, 32]} angle={-90} y={-32} />
      <Part part="ui/kit/listRowSelected" size={[150, 44]} />
    </node>
    <Text name="name" outline={3} />
  </node>
);
