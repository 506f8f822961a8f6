/*
 * An equipment cell with quality background, icon, level and an optional name strip. The long
 * press sits on the icon node, not on the root; name strip and selection start inactive.
 */
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { Sprite } from '@/engine';
import { GeneralEquipItem } from '@/modules/general/equipment/GeneralEquipItem';
import { CellSelection, Part, Text } from '@/theme';

/**
 * The icon is 74, which leaves 5 units of the quality background visible on each side.
 */
const SIZE = 84;

export default (
  <node name="GeneralEquipItem" size={[SIZE, SIZE]}>
    <GeneralEquipItem />
    <Part part="ui/kit/cells/0" name="spQuality" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[74, 74]}>
      <Sprite sizing="custom" />
      <CommonLongPress />
    </node>
    <Text name="lbLvl" size={17} align="left" outline={4} x={-36} y={28} />
    <node name="nameNode" y={-28} active={false}>
      <Part part="ui/kit/shade" size={[76, 34]} y={4} scale={[1, -1]} />
      <Text name="lbName" size={17} width={76} shrink outline={4} />
    </node>
    <CellSelection name="spSelected" size={SIZE} active={false} />
  </node>
);
