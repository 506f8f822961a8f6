/*
 * Builds one cell of the list of exclusive weapons: a frame, the picture, an optional count, a
 * name on a shaded strip and the selection mark. The page of exclusive weapons passes it to its
 * scroll view as the item template.
 */
import { Button, Sprite } from '@/engine';
import { EquipmentWeaponIconItem } from '@/modules/equipment/exclusive/EquipmentWeaponIconItem';
import { CellSelection, Part, Text } from '@/theme';

/**
 * The root, the frame and the selection mark share this size. With the list's spacing of 6 and
 * padding of 4, three cells need 3 * 96 + 12 + 8 = 308 of its 310, so a larger cell would break
 * the row of three.
 */
const SIZE = 96;

export default (
  <node name="EquipmentWeaponIconItem" size={[SIZE, SIZE]}>
    <EquipmentWeaponIconItem />
    <Button click="onSelect" pressScale={1} />
    <Part part="ui/kit/cells/6" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lbCount" size={18} align="right" outline={4} x={40} y={34} active={false} />
    <node name="lbSp" y={-33}>
      <Part part="ui/kit/shade" size={[88, 40]} y={9} scale={[1, -1]} />
      <Text name="lbName" size={19} width={90} shrink outline={4} />
    </node>
    <CellSelection name="spSelected" size={SIZE} active={false} />
  </node>
);
