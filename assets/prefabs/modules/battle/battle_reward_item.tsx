/*
 * A framed reward, its name centred 20 below the frame's edge.
 */
import { BattleRewardItem } from '@/modules/battle/BattleRewardItem';
import { ItemFrame, Text } from '@/theme';

export default (
  <ItemFrame name="reward_item" size={104}>
    <BattleRewardItem />
    <Text name="name" size={20} y={-72} />
  </ItemFrame>
);
