/*
 * Builds one entry of the technology list, with an icon, a name above a level, and a highlight
 * that starts hidden.
 */
import { Button, Picture } from '@/engine';
import { TechItemLogic } from '@/modules/technology/TechItemLogic';
import { INK, ListRow, Part, Text } from '@/theme';

/**
 * Shared by root, row and highlight so that they coincide. The width of 168 must stay within the
 * 172 of the list in TechUI.
 */
const SIZE = [168, 74] as const;

export default (
  <node name="TechItem" size={SIZE}>
    <TechItemLogic />
    <Button />
    <ListRow size={SIZE} />
    <Part part="ui/kit/listRowSelected" name="selected" size={SIZE} active={false} />
    <node name="tech" size={[58, 58]} x={-50}>
      <Picture sizing="custom" />
    </node>
    <Text name="name" size={21} align="left" width={94} shrink x={-14} y={13} />
    <Text name="level" size={20} color={INK.gold} align="left" x={-14} y={-15} />
  </node>
);
