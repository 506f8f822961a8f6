/*
 * Pays a daily gift for the player's rank among all lords by tower floor. The function due does
 * the work for both sides: it gives the client the number of the range, and a claim uses the same
 * number to find the gifts. The day of the last claim is the sole state, and it closes the offer
 * until the next day.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gift, rewardOf } from './festivals';

const { COIN, GOLD, MILITARY, ORDERS, TRIEDTO, EQUIPMENT, SOULWILL, SKILL_CARD } = Kind;

/** Gifts by range of ranks, each with its last rank. */
const BRACKETS: readonly (readonly [ranks: string, last: number, gifts: readonly Gift[]])[] = [
  [
    '1',
    1,
    [
      [GOLD, 0, 300],
      [SOULWILL, 0, 3000],
      [SKILL_CARD, 17, 2],
      [EQUIPMENT, 1223, 2],
    ],
  ],
  [
    '2-3',
    3,
    [
      [GOLD, 0, 200],
      [SOULWILL, 0, 2000],
      [SKILL_CARD, 17, 1],
      [EQUIPMENT, 1223, 1],
    ],
  ],
  [
    '4-10',
    10,
    [
      [GOLD, 0, 120],
      [SOULWILL, 0, 1500],
      [SKILL_CARD, 4, 2],
      [EQUIPMENT, 1222, 3],
    ],
  ],
  [
    '11-20',
    20,
    [
      [GOLD, 0, 80],
      [SOULWILL, 0, 1000],
      [EQUIPMENT, 1222, 2],
    ],
  ],
  [
    '21-50',
    50,
    [
      [GOLD, 0, 50],
      [SOULWILL, 0, 500],
      [EQUIPMENT, 1222, 1],
    ],
  ],
  [
    '51-100',
    100,
    [
      [GOLD, 0, 30],
      [TRIEDTO, 0, 5],
      [MILITARY, 0, 1000],
    ],
  ],
  [
    '101-250',
    250,
    [
      [COIN, 0, 80_000],
      [ORDERS, 0, 10],
      [TRIEDTO, 0, 3],
    ],
  ],
];

/** Daily gifts for ranks in the trials tower. */
export default festival(ACTIVITY_TYPE.TOWER_RANK, '千里闯塔', (player, service) => {
  const { claim, gain, send, lords, today } = service;
  // Day of the run on which the last gift was taken, or 0 before the first.
  let paidOn = 0;

  /** Index of the player's range, from 1; 0 without a rank, or after his gift. */
  const due = (): number => {
    if (paidOn === today() || player.towerFloor === 0) return 0;
    // Ranks follow from the lords who stand strictly higher, so equals share one: floors 50, 50
    // and 40 give ranks 1, 1 and 3.
    const rank = 1 + lords().filter(({ towerFloor }) => towerFloor > player.towerFloor).length;
    // The first range whose last rank is high enough fits, which needs BRACKETS in ascending
    // order. Rank 30 finds index 4 and gives 5; beyond rank 250 the index is -1 and the result 0.
    return 1 + BRACKETS.findIndex(([, last]) => rank <= last);
  };

  claim(Protocol.C_2_S_ACTIVITY_TOWER_RANK_REWARD, () => {
    const ident = due() - 1;
    if (ident < 0) return;
    const [, , gifts] = BRACKETS[ident];
    // Set after due has been read, since from here on it returns 0 for today.
    paidOn = today();
    gain(...gifts.map(rewardOf));
    const activity_type = ACTIVITY_TYPE.TOWER_RANK;
    send(Protocol.S_2_C_ACTIVITY_REWAERD_INFO, { ident, activity_type });
  });

  return {
    offer: () =>
      Object.fromEntries(
        BRACKETS.map(([ranks, , gifts]) => [ranks, gifts.map((gift) => gift.join('x'))]),
      ),
    value: due,
    begin() {
      // Days are numbered afresh in each run, so a claim on day 1 of the last run would otherwise
      // block day 1 of this one.
      paidOn = 0;
    },
  };
});
