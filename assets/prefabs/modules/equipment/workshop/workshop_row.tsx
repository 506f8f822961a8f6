/*
 * Builds a list row with an equipment entry at the left and two lines of text. The button covers
 * only the body.
 */
import { Button } from '@/engine';
import { WorkshopRow } from '@/modules/equipment/com/WorkshopRow';
import { ListRow, Note, Part, Text } from '@/theme';
import entry from '../../general/equipment/GeneralEquipItem';

const SIZE = [252, 92] as const;

/**
 * The body spans -34 to 126, so the left 92 units, where the entry sits, stay outside onTap.
 */
export default (
  <ListRow name="workshop_row" size={[...SIZE]}>
    <WorkshopRow />
    <Part part="ui/kit/listRowSelected" name="selected" size={[...SIZE]} active={false} />
    <node name="body" size={[160, SIZE[1]]} x={46}>
      <Button click="onTap" />
    </node>
    <node name="entry" x={-80}>
      {entry}
    </node>
    <Text name="name" align="left" width={150} shrink x={-30} y={16} />
    <Note name="note" size={18} align="left" width={150} shrink x={-30} y={-16} />
  </ListRow>
);
