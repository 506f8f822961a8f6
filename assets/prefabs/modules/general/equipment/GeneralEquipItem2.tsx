/*
 * A smaller equipment cell, with two badges in the lower corners and a padlock in the upper right.
 * Badges, padlock and selection start inactive, so a plain cell shows just background, icon and
 * level.
 */
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { Sprite } from '@/engine';
import { GeneralEquipItem2 } from '@/modules/general/equipment/GeneralEquipItem2';
import { CellSelection, Part, Text } from '@/theme';

/**
 * Must stay below the pitch of 96 used by GeneralEquipRowItem.
 */
const SIZE = 76;
/**
 * Centred at 22 either way, a badge reaches 35, inside the cell's edge at 38.
 */
const BADGE = 26;

export default (
  <node name="GeneralEquipItem2" size={[SIZE, SIZE]}>
    <GeneralEquipItem2 />
    <Part part="ui/kit/cells/0" name="spQuality" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[68, 68]}>
      <Sprite sizing="custom" />
      <CommonLongPress />
    </node>
    <Text name="lbLvl" size={16} align="left" outline={4} x={-32} y={25} />
    <node name="flagSoldier" size={[BADGE, BADGE]} x={-22} y={-22} active={false}>
      <Sprite sizing="custom" />
    </node>
    <node name="flagAttr" size={[BADGE, BADGE]} x={22} y={-22} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/padlock" name="spLock" size={[20, 24]} x={24} y={24} active={false} />
    <CellSelection name="spSelected" size={SIZE} active={false} />
  </node>
);
