/*
 * Lays out a material cell: a framed icon with a count across its lower part and a name beneath.
 * The widths of the texts, 130 and 146, keep them inside the cell of 150.
 */
import { Sprite } from '@/engine';
import { ArmUpMaterialItemLogic } from '@/modules/general/older/ArmUpMaterialItemLogic';
import { Part, Text } from '@/theme';

export default (
  <node name="arm_up_material_item" size={[150, 128]}>
    <ArmUpMaterialItemLogic />
    <node name="material_icon" y={20}>
      <Part part="ui/kit/cells/5" size={[84, 84]} />
      <node name="icon" size={[74, 74]}>
        <Sprite sizing="custom" />
      </node>
      <Text name="count" size={18} outline={4} width={130} shrink y={-32} />
    </node>
    <Text name="material_name" width={146} shrink y={-46} />
  </node>
);
