import { Sprite } from '@/engine';
import { DropFlagItem } from '@/modules/crossbattle/drops/DropFlagItem';
import { Note, Part, Text } from '@/theme';

export default (
  <node name="drop_flag_item" size={[204, 76]}>
    <DropFlagItem />
    <Part name="cell" part="ui/kit/cells/5" size={[66, 66]} x={-66} />
    <node name="flag_icon" size={[56, 56]} x={-66}>
      <Sprite sizing="custom" />
    </node>
    <Text name="flag_name" size={20} align="left" width={132} shrink x={-28} />
    <Note name="server_name" size={19} align="left" width={132} shrink x={-28} y={-24} />
    <Text name="member_name" size={19} align="left" width={132} shrink x={-28} />
  </node>
);
