/*
 * Lays out a 70-pixel reward cell, a larger sister of the one on the enter screen, with a 60-pixel
 * icon and the count at the lower right.
 */
import { Sprite } from '@/engine';
import { EightTroopsRewardItem } from '@/modules/eight_troops/EightTroopsRewardItem';
import { Part, Text } from '@/theme';

export default (
  <node name="eight_troops_reward_item" size={[70, 70]}>
    <EightTroopsRewardItem />
    <Part part="ui/kit/cells/4" name="bg" size={[70, 70]} />
    <node name="icon" size={[60, 60]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" size={16} align="right" outline={4} x={30} y={-22} />
  </node>
);
