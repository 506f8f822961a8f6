/*
 * Lays out an avatar cell with a border, a face, a name across the lower part and a selection
 * frame that starts hidden.
 */
import { Sprite } from '@/engine';
import { GeneralLogic } from '@/modules/general/older/GeneralLogic';
import { CellSelection, Text } from '@/theme';

/**
 * Side of the border and of the selection frame, so the two coincide. The cell is 4 taller.
 */
const EDGE = 96;

/** A general in the column at the left. */
export default (
  <node name="general_avatar" size={[EDGE, EDGE + 4]}>
    <GeneralLogic />
    <node name="border" size={[EDGE, EDGE]}>
      <Sprite sizing="custom" />
    </node>
    <node name="avatar" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={19} width={90} shrink outline={4} y={-34} />
    <CellSelection name="avatar_selected" size={EDGE} active={false} />
  </node>
);
