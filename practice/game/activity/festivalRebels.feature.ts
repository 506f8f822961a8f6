import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { roll } from '../dice';
import { festival, type Gift, rewardOf } from './festivals';

const { COIN, GOLD, FOOD, ORDERS, EQUIPMENT, ATTSTONE, SKILL_CARD, PURPLE_JADE, ORANGE_JADE } =
  Kind;

/** Price of an attack in gold; the smallest payment suffices for one. */
const PRICE = 60;
const VIP_LEVEL = 1;

/** Spoils of each camp. */
const LOOT: readonly Gift[] = [
  [COIN, 0, 500_000],
  [FOOD, 0, 300_000],
  [ORDERS, 0, 20],
  [GOLD, 0, 100],
  [EQUIPMENT, 1222, 1],
  [SKILL_CARD, 2, 5],
  [ATTSTONE, 13, 3],
  [PURPLE_JADE, 0, 80],
  [EQUIPMENT, 1231, 3],
  [ORANGE_JADE, 0, 40],
  [EQUIPMENT, 1223, 1],
  [GOLD, 0, 388],
];

/** Spoils in the client's format, whose order differs for items, other goods and resources. */
const tupleOf = ([kind, id, num]: Gift): number[] => {
  if (kind === EQUIPMENT) return [kind, id, 1, 0, 0, 0, num];
  return id ? [kind, num, id, 1] : [kind, num];
};

/** Camps of rebels; each attack wins the spoils of one. */
export default festival(ACTIVITY_TYPE.SUPPRESS, '讨伐叛军', (player, service) => {
  const { claim, send, pay, gain } = service;
  let won = 0;

  claim(Protocol.C_2_S_ACTIVITY_DRAW_REWARD, () => {
    const left = LOOT.flatMap((_, index) => ((won >> index) & 1 ? [] : index));
    const mayFight = player.info.vip_level >= VIP_LEVEL && left.length > 0;
    if (!mayFight || !pay({ costType: GOLD, value: PRICE })) return;
    const index = left[roll(left.length)];
    won |= 1 << index;
    gain(rewardOf(LOOT[index]));
    send(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, { index });
  });

  return {
    offer: () => ({ reward: LOOT.map(tupleOf), cost_golden: PRICE, vip_limit: VIP_LEVEL }),
    value: () => won,
    begin() {
      won = 0;
    },
  };
});
