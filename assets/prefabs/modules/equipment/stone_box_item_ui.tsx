/*
 * Builds one stone cell with its name below. The glow pulses on a node of its own, so the icon and
 * border stay still.
 */
import { Picture } from '@/engine';
import { StoneBoxItemView } from '@/modules/equipment/stones/StoneBoxItemView';
import { CellSelection, Part, Text } from '@/theme';
import { Pulse } from '@/theme/Pulse';

/**
 * Shared by the cell, glow and selection so that their edges coincide; the icon's 108 leaves 11 on
 * each side.
 */
const SIZE = 130;

export default (
  <node name="stone_box_item_ui" size={[180, 190]}>
    <StoneBoxItemView />
    <node name="border" size={[SIZE, SIZE]} y={22}>
      <Part part="ui/kit/cellEmpty" size={[SIZE, SIZE]} />
      <node size={[SIZE, SIZE]} opacity={150}>
        <Picture sizing="custom" path="ui/scenes/smithy/glow" />
        <Pulse />
      </node>
      <node name="icon" size={[108, 108]}>
        <Picture sizing="custom" />
      </node>
      <CellSelection size={SIZE} active={false} />
    </node>
    <Text name="name" size={22} width={170} shrink y={-66} />
  </node>
);
