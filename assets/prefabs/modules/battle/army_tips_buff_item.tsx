import { Sprite } from '@/engine';
import { ArmyTipsBuffItem } from '@/modules/battle/ArmyTipsBuffItem';
import { INK, Text } from '@/theme';

/** Buff, positioned by its upper left corner. */
export default (
  <node name="army_tips_buff_item">
    <ArmyTipsBuffItem />
    <node name="buff_icon" size={[48, 48]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="buff_num" size={16} outline={4} align="right" x={24} y={-16} />
    <Text name="overlay" size={16} outline={4} color={INK.gold} align="left" x={-24} y={18} />
    <Text name="buff_name" size={16} width={66} shrink y={-36} />
  </node>
);
