/*
 * Lays out one dropped flag: its icon in a cell, with the texts beside it.
 */
import { Sprite } from '@/engine';
import { DropFlagItem } from '@/modules/crossbattle/drops/DropFlagItem';
import { Note, Part, Text } from '@/theme';

/**
 * Texts start at -52 and may be 178 wide, ending at 126, the item's right edge. flag_name and
 * member_name start at the same place, so both cannot stay there when shown together.
 */
export default (
  <node name="drop_flag_item" size={[252, 76]}>
    <DropFlagItem />
    <Part name="cell" part="ui/kit/cells/5" size={[66, 66]} x={-90} />
    <node name="flag_icon" size={[56, 56]} x={-90}>
      <Sprite sizing="custom" />
    </node>
    <Text name="flag_name" size={20} align="left" width={178} shrink x={-52} />
    <Note name="server_name" size={19} align="left" width={178} shrink x={-52} y={-24} />
    <Text name="member_name" size={19} align="left" width={178} shrink x={-52} />
  </node>
);
