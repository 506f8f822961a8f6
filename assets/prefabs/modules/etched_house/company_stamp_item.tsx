/*
 * Builds a stamp cell with its count in the corner and its name below. The long press sits on the
 * icon's node, not on the root.
 */
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { Sprite } from '@/engine';
import { CompanyStampItem } from '@/modules/etched_house/CompanyStampItem';
import { CellSelection, Part, Text } from '@/theme';

/**
 * Raised by 13, the cell's top meets the root's top at 55, leaving 26 below for the name.
 */
const SIZE = 84;

export default (
  <node name="company_stamp_item" size={[SIZE, 110]}>
    <CompanyStampItem />
    <Part part="ui/kit/cells/0" name="spQuality" size={[SIZE, SIZE]} y={13} />
    <node name="spIcon" size={[74, 74]} y={13}>
      <Sprite sizing="custom" />
      <CommonLongPress />
    </node>
    <Text name="lbCount" size={18} align="right" outline={4} x={35} y={-15} />
    <node name="nameBg" y={-44}>
      <Text name="lbName" size={17} width={SIZE} shrink outline={3} />
    </node>
    <CellSelection name="spSelected" size={SIZE} y={13} active={false} />
  </node>
);
