/*
 * Opens up to three gifts, one more for each day of the run on which the player comes.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Gifts } from './festivals';
import { stepFestival } from './stepFestival';

const { COIN, GOLD, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD } = Kind;

/**
 * Keys are numbers of days. After one login on the first day and none noted yet on the third, the
 * count is 1 + 1 - 0 = 2, which opens the second gift.
 */
const GIFTS: Gifts = {
  1: [
    [COIN, 0, 10_000],
    [FOOD, 0, 20_000],
    [ORDERS, 0, 10],
  ],
  2: [
    [GOLD, 0, 288],
    [EQUIPMENT, 1231, 5],
    [ATTSTONE, 3, 2],
    [SKILL_CARD, 1, 8],
  ],
  3: [
    [GOLD, 0, 388],
    [EQUIPMENT, 1232, 1],
    [ATTSTONE, 14, 2],
    [SKILL_CARD, 17, 1],
  ],
};

/** Gift for each day with a login. */
export default stepFestival({
  type: ACTIVITY_TYPE.LOGIN_REWARD,
  name: '上元贺礼',
  gifts: GIFTS,
  request: Protocol.C_2_S_ACTIVITY_LOGIN_DAY_REWARD,
  // Today counts from the first moment on.
  reached: ({ deeds }, { today }) => 1 + deeds.lately('login', today()) - deeds.today('login'),
});
