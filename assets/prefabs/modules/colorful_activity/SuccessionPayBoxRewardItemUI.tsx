/*
 * Small reward cell in which the icon of 63 leaves a rim of the quality ground visible, and the
 * count shrinks to stay within 62.
 */
import { Sprite } from '@/engine';
import { SuccessionPayBoxRewardView } from '@/modules/colorful_activity/SuccessionPayBoxRewardView';
import { Part, Text } from '@/theme';

export default (
  <node name="SuccessionPayBoxRewardItemUI" size={[72, 72]}>
    <SuccessionPayBoxRewardView />
    <Part part="ui/kit/cells/0" name="quality" size={[72, 72]} />
    <node name="icon" size={[63, 63]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" size={18} align="right" outline={4} width={62} shrink x={30} y={-21} />
  </node>
);
