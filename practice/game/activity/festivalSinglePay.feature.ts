/*
 * Rewards single payments by size, with one gift per step and run. A purchase turns its step from
 * ING to BTN, and a claim turns it from BTN to GOT, so a step moves in one direction until begin
 * resets them all. The states array runs parallel to STEPS, and its indexes are those the client
 * sends.
 */
import { BtnTypeEnum } from '@/core/enum/ActivityEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gift, rewardOf, runOf } from './festivals';

const { COIN, GOLD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, ORANGE_JADE } = Kind;
const { BTN, ING, GOT } = BtnTypeEnum;

/** Gifts by the gold of a single payment, which counts for the highest step that it reaches. */
const STEPS: readonly (readonly [gold: number, gifts: readonly Gift[]])[] = [
  [
    60,
    [
      [COIN, 0, 200_000],
      [ORDERS, 0, 10],
    ],
  ],
  [
    300,
    [
      [GOLD, 0, 60],
      [ATTSTONE, 2, 3],
      [EQUIPMENT, 1222, 1],
    ],
  ],
  [
    680,
    [
      [GOLD, 0, 168],
      [SKILL_CARD, 3, 3],
      [EQUIPMENT, 1222, 3],
    ],
  ],
  [
    1280,
    [
      [GOLD, 0, 588],
      [SKILL_CARD, 17, 2],
      [EQUIPMENT, 1223, 2],
    ],
  ],
  [
    3280,
    [
      [GOLD, 0, 988],
      [ORANGE_JADE, 0, 80],
      [EQUIPMENT, 1461, 2],
    ],
  ],
  [
    6480,
    [
      [GOLD, 0, 2188],
      [SKILL_CARD, 17, 6],
      [EQUIPMENT, 1462, 1],
      [EQUIPMENT, 1493, 1],
    ],
  ],
];

/** Gifts for single large payments. */
export default festival(ACTIVITY_TYPE.SINGLE_PAY, '单笔充值', (_player, service) => {
  const { claim, gain, send, today, onPurchase } = service;
  const states = STEPS.map(() => ING);
  const tell = () => {
    const { startTime = 0, endTime = 0 } = runOf(ACTIVITY_TYPE.SINGLE_PAY) ?? {};
    // Steps are joined with semicolons and gifts with commas, as in
    // 60:kindxidxnumber,kindxidxnumber;300:and so on.
    const steps = STEPS.map(([gold, gifts]) => {
      return `${gold}:${gifts.map((gift) => gift.join('x')).join(',')}`;
    });
    send(Protocol.S_2_C_ACTIVITY_PAY_REWARD, {
      start_time: startTime,
      end_time: endTime,
      reward_info: steps.join(';'),
      receive_info: states.join(','),
    });
  };

  onPurchase((purchase) => {
    // Relies on STEPS being in ascending order. A payment of 1000 gold reaches index 2, the step
    // of 680, and leaves the lower steps alone; one of 50 gives -1.
    const step = STEPS.findLastIndex(([gold]) => gold <= purchase.gold);
    // Index -1 has no state, so this also drops payments below the first step. A second payment
    // for the same step changes nothing.
    if (today() === 0 || states[step] !== ING) return;
    states[step] = BTN;
    tell();
  });
  claim(Protocol.C_2_S_ACTIVITY_PAY_REWARD, tell);
  claim(Protocol.C_2_S_ACTIVITY_PAY_REWARD_RECEIVE, ({ gold_index }) => {
    // An index outside the table has no state and ends here, before STEPS is read with it.
    if (states[gold_index] !== BTN) return;
    const [, gifts] = STEPS[gold_index];
    states[gold_index] = GOT;
    gain(...gifts.map(rewardOf));
    send(Protocol.S_2_C_ACTIVITY_PAY_REWARD_RECEIVE, { gold_index });
  });

  return {
    offer: () => ({}),
    begin: () => states.fill(ING),
  };
});
