/*
 * Draws one cell of 70 units with a picture raised by 6, a name across its lower part and a
 * selection frame that starts hidden.
 */
import { Sprite } from '@/engine';
import { GeneralFormationItem } from '@/modules/formation/GeneralFormationItem';
import { CellSelection, Part, Text } from '@/theme';

const SIZE = 70;

export default (
  <Part part="ui/kit/cellEmpty" name="general_formation_item" size={[SIZE, SIZE]}>
    <GeneralFormationItem />
    <node name="sp" size={[SIZE, SIZE]} y={6}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lbName" size={18} outline={4} y={-22} />
    <CellSelection name="spSelected" size={SIZE} active={false} />
  </Part>
);
