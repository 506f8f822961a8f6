/*
 * A reward frame of quality 4, used by open_gift_box.
 */
import { GiftRewardView } from '@/modules/store/GiftRewardView';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="gift_reward" size={92} quality={4}>
    <GiftRewardView />
  </ItemFrame>
);
