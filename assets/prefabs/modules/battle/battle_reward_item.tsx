import { BattleRewardItem } from '@/modules/battle/BattleRewardItem';
import { ItemCell, Text } from '@/theme';

export default (
  <ItemCell name="reward_item" size={104}>
    <BattleRewardItem />
    <Text name="name" size={20} y={-72} />
  </ItemCell>
);
