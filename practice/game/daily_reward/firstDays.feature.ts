/*
 * Gives a player one gift for each of the first login days, in order. `days` counts the days on
 * which the player came and `drawn` the gifts taken, so a gift is waiting while `drawn` is below
 * both `days` and COUNT. Several requests can be the first of a day, and each of them calls
 * arrive, which counts the day just once.
 */
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { OnlineRewardJson } from '@/static_data/OnlineRewardJson';
import { DailyCounts } from '../DailyCounts';
import { feature } from '../feature';
import { table } from '../table';
import { isGrown, whenGrown } from '../whenGrown';

const { ONCE: rewardType } = REWARD_DIALOG_TYPE;
const gifts = table(OnlineRewardJson).getAllSevenDayData();
const COUNT = Object.keys(gifts).length;
/** Day and taken gifts of a veteran account. */
const VETERAN = { days: 4, drawn: 3 };

const FROM_LEVEL = 4;

/** Gifts for a player's first login days. */
export default feature((player, service) => {
  const { on, send, gain } = service;
  const today = new DailyCounts();
  // One day less than VETERAN says, because the first arrive adds it. Then 4 days stand against 3
  // taken gifts, and one can be claimed.
  let days = player.isVeteran ? VETERAN.days - 1 : 0;
  let drawn = player.isVeteran ? VETERAN.drawn : 0;

  const tellDays = () =>
    send(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, {
      loginDay: days,
      days: Array.from({ length: drawn }, (_, index) => index + 1),
    });
  const tellNext = () => {
    if (!isGrown(player, FROM_LEVEL)) return;
    // When no gift is left to announce, the list of taken days is sent instead.
    if (drawn === COUNT) tellDays();
    else send(Protocol.S_2_C_ONLINE_REWARD_INDEX, { rewardType, ident: drawn + 1, leaveTime: 0 });
  };
  /** Counts a new login day, and returns whether it has begun. */
  const arrive = () => {
    if (today.get('came') > 0) return false;
    today.add('came');
    days++;
    return true;
  };

  whenGrown(player, service, FROM_LEVEL, () => {
    arrive();
    if (drawn < COUNT) tellNext();
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (arrive() && drawn < COUNT) tellNext();
  });
  on(Protocol.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO, () => {
    arrive();
    tellDays();
  });
  on(Protocol.C_2_S_ONLINE_REWARD_BETA_INDEX, tellNext);
  on(Protocol.C_2_S_ONLINE_REWARD, (request) => {
    // `days` goes on growing after the last gift, so COUNT limits it too.
    if (request.rewardType !== rewardType || drawn >= Math.min(days, COUNT)) return;
    drawn++;
    // The gifts are numbered from 1, so `drawn` must be raised before the lookup.
    gain(...gifts[drawn].Reward);
    send(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType, ident: drawn });
  });
});
