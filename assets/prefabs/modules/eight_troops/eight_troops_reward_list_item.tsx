/*
 * Lays out one reward row: a damage title at the left, a sideways scroll area for the rewards, and
 * the button that takes them. EightTroopsRewardListItem receives the cell prefab as its template.
 */
import { EightTroopsRewardListItem } from '@/modules/eight_troops/EightTroopsRewardListItem';
import { GoldButton, ListRow, ScrollArea, Title } from '@/theme';
import reward from './eight_troops_reward_item';

export default (
  <ListRow name="eight_troops_reward_list_item" size={[740, 92]}>
    <EightTroopsRewardListItem _rewardItem={reward} />
    <Title name="damage" size={27} align="left" x={-346} />
    <ScrollArea name="scroll" horizontal size={[380, 74]} spacing={10} x={26} />
    <GoldButton small name="take_reward" text="领取" click="onTakeReward" x={298} />
  </ListRow>
);
