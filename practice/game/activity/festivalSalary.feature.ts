/*
 * Pays a lunch and a dinner salary, each once a day and within its hours. The parts taken are kept
 * as bits in the player's counts for the day, which serve both as the guard for claims and as the
 * value shown to the client.
 */
import { SalaryType } from '@/core/enum/ActivityEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { hasHad, isServed } from '@/rules/salary';
import { now } from '../time';
import { festival, type Gifts, giftTexts, rewardOf } from './festivals';

const { COIN, GOLD, FOOD, ORDERS, MILITARY } = Kind;

const MEALS: Gifts = {
  [SalaryType.LUNCH]: [
    [COIN, 0, 100_000],
    [FOOD, 0, 50_000],
    [ORDERS, 0, 10],
  ],
  [SalaryType.DINNER]: [
    [GOLD, 0, 50],
    [MILITARY, 0, 800],
    [ORDERS, 0, 15],
  ],
};

/** Salary in two parts, at fixed hours. */
export default festival(ACTIVITY_TYPE.TIMING_SALARY, '定时俸禄', (player, service) => {
  const { claim, gain, send } = service;
  /** Parts taken today, one bit for each. */
  const had = () => player.today.get('salary');

  claim(Protocol.C_2_S_TIMEING_SALARY, ({ dailyGift: meal }) => {
    const lastDailyGift = had();
    if (meal in MEALS && !hasHad(lastDailyGift, meal) && isServed(meal, now())) {
      // Adding works like setting a bit because hasHad has ruled out a second time: lunch 1 and
      // dinner 2 make 3.
      player.today.add('salary', meal);
      gain(...MEALS[meal].map(rewardOf));
    }
    // Sent after a refusal as well, with both values equal.
    send(Protocol.S_2_C_TIMEING_SALARY, { lastDailyGift, dailyGift: had() });
  });

  return { offer: () => giftTexts(MEALS), value: had };
});
