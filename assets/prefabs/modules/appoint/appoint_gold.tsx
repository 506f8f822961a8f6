/*
 * The second draw pool: the shared layout with luck and wish 6, but without count or lock.
 */
import { AppiontGold } from '@/modules/appoint/AppointGold';
import { PoolPlace, REWARDS } from '@/modules/appoint/PoolPlace';
import card from './appoint_ten_item';

export default (
  <PoolPlace
    name="appoint_gold"
    title="#appoint.pool.2#"
    keeper="zhenji"
    card={card}
    money="images/common/icon/res_2"
    wish={6}
    hasLuck
  >
    <AppiontGold _preRewards={REWARDS} />
  </PoolPlace>
);
