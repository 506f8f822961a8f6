/*
 * The first draw pool: the shared layout paid with res_1, with wish 3 and no luck, count or lock.
 */
import { AppiontSilver } from '@/modules/appoint/AppointSilver';
import { PoolPlace, REWARDS } from '@/modules/appoint/PoolPlace';
import card from './appoint_ten_item';

export default (
  <PoolPlace
    name="appoint_silver"
    title="#appoint.pool.1#"
    keeper="mizhu"
    card={card}
    money="images/common/icon/res_1"
    wish={3}
  >
    <AppiontSilver _preRewards={REWARDS} />
  </PoolPlace>
);
