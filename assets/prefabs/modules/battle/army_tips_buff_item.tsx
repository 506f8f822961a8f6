import { Sprite } from '@/engine';
import { ArmyTipsBuffItem } from '@/modules/battle/ArmyTipsBuffItem';
import { INK, Text } from '@/theme';

/** Buff, positioned by its upper left corner. */
export default (
  <node name="army_tips_buff_item">
    <ArmyTipsBuffItem />
    <node name="buff_icon" size={[48, 48]} y={8}>
      <Sprite sizing="custom" />
    </node>
    <Text name="buff_num" size={16} outline={4} align="right" x={24} y={-8} />
    <Text name="overlay" size={16} outline={4} color={INK.gold} align="left" x={-24} y={26} />
    <Text name="buff_name" size={16} width={66} shrink y={-28} />
  </node>
);
