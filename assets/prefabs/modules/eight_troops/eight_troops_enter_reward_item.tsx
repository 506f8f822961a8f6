/*
 * Lays out a small square reward cell: a frame, a 54-pixel icon inset in its 64, and a count at
 * the lower right. Icon and count start blank.
 */
import { Sprite } from '@/engine';
import { EightTroopsEnterRewardItem } from '@/modules/eight_troops/EightTroopsEnterRewardItem';
import { Part, Text } from '@/theme';

export default (
  <node name="eight_troops_enter_reward_item" size={[64, 64]}>
    <EightTroopsEnterRewardItem />
    <Part part="ui/kit/cells/5" name="bg" size={[64, 64]} />
    <node name="icon" size={[54, 54]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" size={16} align="right" outline={4} x={28} y={-20} />
  </node>
);
