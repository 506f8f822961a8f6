/*
 * Lays out a list row with two backgrounds of the same size, of which the selected one starts
 * hidden, and a name over them.
 */
import { ArmReinforcedItemLogic } from '@/modules/general/older/ArmReinforcedItemLogic';
import { ListRow, Text } from '@/theme';

const SIZE = [196, 60] as const;

export default (
  <node name="arm_reinforced_item" size={SIZE}>
    <ArmReinforcedItemLogic />
    <ListRow name="normal" size={SIZE} />
    <ListRow name="selected" kind="selected" size={SIZE} active={false} />
    <Text name="arm_name" size={22} width={180} shrink />
  </node>
);
