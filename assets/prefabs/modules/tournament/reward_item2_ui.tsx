/*
 * Reward cell with a frame, an icon, a count in the lower right corner and a name. The name sits
 * at y -50, below the 76 by 76 square, so the surroundings must leave room for it.
 */
import { Sprite } from '@/engine';
import { TournamentRewardItemView } from '@/modules/tournament/TournamentRewardItemView';
import { Part, Text } from '@/theme';

export default (
  <node name="reward_item2_ui" size={[76, 76]}>
    <TournamentRewardItemView />
    <Part part="ui/kit/cellEmpty" size={[72, 72]} />
    <node name="icon" size={[62, 62]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="count" size={18} outline={4} align="right" x={32} y={-23} />
    <Text name="name" size={18} width={84} shrink y={-50} />
  </node>
);
