import { Sprite } from '@/engine';
import { DropFlagItem } from '@/modules/crossbattle/drops/DropFlagItem';
import { Note, Part, Text } from '@/theme';

export default (
  <node name="drop_flag_item" size={[132, 164]}>
    <DropFlagItem />
    <Part name="cell" part="ui/kit/cells/5" size={[92, 92]} y={28} />
    <node name="flag_icon" size={[78, 78]} y={28}>
      <Sprite sizing="custom" />
    </node>
    <Text name="flag_name" size={18} outline={3} width={130} shrink />
    <Note name="server_name" size={18} width={130} shrink y={-57} />
    <Text name="member_name" size={18} width={130} shrink y={-77} />
  </node>
);
