import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, SEVEN_LOGIN_REWARD } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gift, makeRun, rewardOf } from '../activity/festivals';
import { daysPassed } from '../date';
import { secondsSince } from '../time';

const DAY = 86_400;
const WEEK = 7;
const { WAITING, READY, GOT } = SEVEN_LOGIN_REWARD;

/** Gifts by day of the week. */
const GIFTS: readonly Gift[] = [
  [Kind.COIN, 0, 100_000],
  [Kind.ORDERS, 0, 20],
  [Kind.EQUIPMENT, 1222, 2],
  [Kind.SKILL_CARD, 17, 1],
  [Kind.PURPLE_JADE, 0, 80],
  [Kind.ATTSTONE, 4, 1],
  [Kind.EQUIPMENT, 1223, 2],
];

/** Gifts for the login days of each week after a player's first. */
export default festival(
  ACTIVITY_TYPE.SEVENSTAR_LOGIN,
  '七星连珠',
  (player, { claim, send, gain, today }) => {
    const came = new Set<number>();
    const drawn = new Set<number>();

    const statOf = (day: number) => {
      if (drawn.has(day)) return GOT;
      return came.has(day) ? READY : WAITING;
    };
    claim(Protocol.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, ({ day }) => {
      if (statOf(day) !== READY) return;
      drawn.add(day);
      gain(rewardOf(GIFTS[day - 1]));
      send(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, { day });
    });

    return {
      offer: () => GIFTS,
      tell() {
        came.add(today());
        const dayData = GIFTS.map((_, index) => ({ day: index + 1, stat: statOf(index + 1) }));
        send(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
      },
      begin() {
        came.clear();
        drawn.clear();
        // A veteran account has come every day, and has not taken the last gift.
        for (let day = 1; player.isVeteran && day < today(); day++) {
          came.add(day);
          if (day < today() - 1) drawn.add(day);
        }
      },
    };
  },
  ({ createdAt }) => {
    // Its days are those of the calendar, like the ones on which he comes.
    const days = daysPassed() - Math.floor(secondsSince(0, createdAt * 1000) / DAY);
    return days < WEEK ? undefined : makeRun(Math.floor(days / WEEK), days % WEEK, WEEK);
  },
);
