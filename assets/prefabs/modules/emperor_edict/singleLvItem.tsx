/*
 * Lays out one level's column in the edict: its name on top, one common reward below it, and two
 * advanced rewards side by side at the bottom. SingleLvItem gets two background strips, and the
 * ground picture starts without a path.
 */
import { Picture } from '@/engine';
import { RewardCell } from '@/modules/emperor_edict/RewardCell';
import { SingleLvItem } from '@/modules/emperor_edict/SingleLvItem';
import { Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Prefix of the two strip pictures, even and odd.
 */
const STRIPS = 'ui/scenes/edict/strips/';

/**
 * The shade starts inactive and comes last, so it covers the rewards when shown. It spans y -115
 * to 77, which leaves the name at 97 clear.
 */
export default (
  <node name="singleLvItem" size={[152, 230]}>
    <SingleLvItem _frame_bg1={`${STRIPS}even`} _frame_bg2={`${STRIPS}odd`} />
    <node name="ground" size="full">
      <Picture sizing="custom" />
    </node>
    <Text
      name="label_name"
      size={21}
      width={140}
      shrink
      outline={3}
      outlineColor={0x4a0f0b}
      y={97}
    />
    <RewardCell name="o_reward" size={82} y={29} />
    <RewardCell name="s_reward1" size={71} x={-37} y={-65} />
    <RewardCell name="s_reward2" size={71} x={37} y={-65} />
    <Pic name="mask" path="ui/scenes/edict/shade" size={[152, 192]} y={-19} active={false} />
  </node>
);
