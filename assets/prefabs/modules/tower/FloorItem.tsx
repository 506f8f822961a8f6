/*
 * Small list row with a centred name; its Button names no handler in the layout.
 */
import { Button } from '@/engine';
import { FloorItem } from '@/modules/tower/FloorItem';
import { Part, Text } from '@/theme';

export default (
  <Part part="ui/kit/listRow" name="FloorItem" size={[190, 50]}>
    <FloorItem />
    <Button />
    <Text name="name" size={21} />
  </Part>
);
