import { Button, Label } from '@/engine';
import { AppraiseListItem } from '@/modules/campaign/achievement/AppraiseListItem';
import { INK, ListRow, Note, Seal, Text } from '@/theme';

/** Row, positioned by the middle of its left edge. */
export default (
  <node name="appraise_list_item" size={[244, 46]} anchor={[0, 0.5]}>
    <AppraiseListItem />
    <ListRow name="bg" size={[244, 46]} x={122} />
    <node name="name_txt" anchor={[0, 0.5]} x={14} color={INK.cream}>
      <Label fontSize={20} align="left" maxWidth={116} shrink />
      <Button />
    </node>
    <Note text="#18113#" size={18} x={140} />
    <Text name="evaluate_txt" size={24} outline={4} x={188} />
    <Seal name="finish_icon" text="达" size={[28, 28]} x={222} />
  </node>
);
