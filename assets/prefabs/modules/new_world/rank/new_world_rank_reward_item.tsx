/*
 * Builds a row of the rank rewards, with the rank on the left, the rewards in the middle and a
 * mark on the right. The tag and the ahead text share x 274, so they are alternatives, and the tag
 * starts hidden.
 */
import { RankRewardItem } from '@/modules/new_world/rank/RankRewardItem';
import { Rewards } from '@/modules/new_world/rank/Rewards';
import { INK, ListRow, Part, Text, Title } from '@/theme';
import cell from './reward_cell';

/**
 * Also the size of cur_bg, which has to cover the row's own ground.
 */
const SIZE = [726, 84] as const;

/**
 * The number stands exactly between its two words, as (-312 - 184) / 2 is -248.
 */
export default (
  <ListRow name="new_world_rank_reward_item" size={SIZE}>
    <RankRewardItem _cell={cell} />
    <Part part="ui/kit/listRowOwn" name="cur_bg" size={SIZE} active={false} />
    <node name="words">
      <Text text="第" x={-312} />
      <Text text="名" x={-184} />
    </node>
    <Title name="lb_num" size={36} width={130} x={-248} y={1} />
    <Rewards x={-132} />
    <Part part="ui/kit/goldTag" name="a1410" size={[72, 30]} x={274} active={false}>
      <Text text="#17224#" size={19} color={0x5a2d10} />
    </Part>
    <Text name="ahead" size={20} color={INK.sand} x={274} />
  </ListRow>
);
