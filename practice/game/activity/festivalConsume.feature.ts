/*
 * Adds up the gold that the player spends during the activity and hands out a gift for each step
 * reached, once per run. Spending arrives as a deed, which updates the tally and sends the list of
 * steps again. A claim checks the same tally and the set of drawn steps, and `begin` resets both
 * for the next run.
 */
import { OperationTypeNum } from '@/core/enum/ActivityEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gifts, giftTexts, rewardOf } from './festivals';
import { Tally } from './Tally';

const { COIN, GOLD, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE } =
  Kind;

/** Gifts by the amount of spent gold. */
const GIFTS: Gifts = {
  50: [
    [COIN, 0, 50_000],
    [ORDERS, 0, 5],
  ],
  100: [
    [COIN, 0, 100_000],
    [FOOD, 0, 80_000],
    [EQUIPMENT, 1231, 1],
  ],
  300: [
    [GOLD, 0, 30],
    [ORDERS, 0, 15],
    [EQUIPMENT, 1222, 1],
  ],
  500: [
    [GOLD, 0, 50],
    [ATTSTONE, 2, 3],
    [SKILL_CARD, 1, 3],
  ],
  1000: [
    [GOLD, 0, 100],
    [PURPLE_JADE, 0, 60],
    [EQUIPMENT, 1222, 3],
  ],
  2000: [
    [GOLD, 0, 200],
    [ATTSTONE, 13, 4],
    [SKILL_CARD, 17, 1],
    [EQUIPMENT, 1232, 1],
  ],
  5000: [
    [GOLD, 0, 500],
    [ORANGE_JADE, 0, 50],
    [EQUIPMENT, 1223, 3],
    [EQUIPMENT, 1461, 1],
  ],
  10000: [
    [GOLD, 0, 1000],
    [SKILL_CARD, 17, 5],
    [EQUIPMENT, 1462, 1],
    [EQUIPMENT, 1491, 1],
  ],
  20000: [
    [GOLD, 0, 2000],
    [ORANGE_JADE, 0, 200],
    [EQUIPMENT, 1462, 2],
    [EQUIPMENT, 1493, 1],
  ],
};

/** Gifts for spending gold. */
export default festival(ACTIVITY_TYPE.CONSUME_NEW, '消费返利', (player, service) => {
  const { claim, gain, send, today } = service;
  const spent = new Tally(() => player.deeds.ever('spend'));
  const drawn = new Set<number>();
  let told = 0;
  const tell = () => {
    told = spent.count;
    // Object keys are strings, but `drawn` holds numbers, hence the conversion. Steps not yet
    // reached are also listed as `DRAW`; the client can tell them by `cost`.
    const consumes = Object.keys(GIFTS).map((step) => {
      const gold = Number(step);
      return { gold, ret: drawn.has(gold) ? OperationTypeNum.GOT : OperationTypeNum.DRAW };
    });
    send(Protocol.S_2_C_LOAD_CONSUME_REWARD, { index: 0, cost: told, consumes });
  };
  // Deeds other than spending do not change the tally, so they send nothing.
  player.deeds.onAdd(() => {
    if (today() > 0 && spent.count !== told) tell();
  });

  claim(Protocol.C_2_S_GET_CONSUME_REWARD, ({ gold }) => {
    const gifts = GIFTS[gold];
    // Steps do not use up the spent gold: after 300 gold the gifts for 50, 100 and 300 can all be
    // claimed, in any order. A step that is not in the table has no gifts and fails.
    const isDue = gifts !== undefined && spent.count >= gold && !drawn.has(gold);
    if (isDue) {
      drawn.add(gold);
      gain(...gifts.map(rewardOf));
    }
    const ret = isDue ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_GET_CONSUME_REWARD_REPLY, { gold, ret });
  });

  return {
    offer: () => giftTexts(GIFTS),
    tell,
    begin() {
      spent.begin();
      drawn.clear();
    },
  };
});
