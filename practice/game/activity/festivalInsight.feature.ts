/*
 * Counts the insights of generals during the activity and gives a gift for each step reached, once
 * per run. The keys of `GIFTS` serve both as the required number and as the id in messages, so
 * changing a step also changes its id. Claims and the list of steps share the set of drawn ids,
 * which `begin` resets along with the tally.
 */
import { OperationTypeNum } from '@/core/enum/ActivityEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival, type Gifts, giftTexts, rewardOf } from './festivals';
import { Tally } from './Tally';

const { GOLD, BUN, MEAT, WINE, EQUIPMENT, SKILL_CARD, TOKEN } = Kind;

/** Gifts by the number of insights of the player's generals. */
const GIFTS: Gifts = {
  1: [
    [BUN, 0, 100],
    [MEAT, 0, 100],
    [WINE, 0, 100],
  ],
  2: [
    [GOLD, 0, 88],
    [SKILL_CARD, 2, 3],
    [EQUIPMENT, 1431, 3],
  ],
  3: [
    [GOLD, 0, 168],
    [WINE, 0, 300],
    [SKILL_CARD, 3, 3],
  ],
  5: [
    [GOLD, 0, 288],
    [SKILL_CARD, 17, 2],
    [EQUIPMENT, 1432, 3],
  ],
  8: [
    [GOLD, 0, 588],
    [TOKEN, 11, 3],
    [EQUIPMENT, 1491, 1],
  ],
  12: [
    [GOLD, 0, 988],
    [TOKEN, 11, 6],
    [SKILL_CARD, 17, 6],
    [EQUIPMENT, 1493, 1],
  ],
};

/** Gifts for insights of generals. */
export default festival(ACTIVITY_TYPE.EPIPHANY, '顿悟之礼', (player, { claim, gain, send }) => {
  const insights = new Tally(() => player.deeds.ever('insight'));
  const drawn = new Set<number>();

  claim(Protocol.C_2_S_LOAD_EPIPHANY_INFO, () => {
    const { GOT, DRAW } = OperationTypeNum;
    // Converted to numbers, because `drawn` would not find the string keys.
    const steps = Object.keys(GIFTS).map(Number);
    send(Protocol.S_2_C_LOAD_EPIPHANY_INFO, {
      epiphany_reward_info: steps.map((ident) => ({ ident, ret: drawn.has(ident) ? GOT : DRAW })),
    });
  });
  claim(Protocol.C_2_S_GET_EPIPHANY_REWARD, ({ id }) => {
    const gifts = GIFTS[id];
    // An unknown, drawn or unreached step gets no answer. Insights are not used up: five of them
    // open the steps 1, 2, 3 and 5.
    if (!gifts || drawn.has(id) || insights.count < id) return;
    drawn.add(id);
    gain(...gifts.map(rewardOf));
    send(Protocol.S_2_C_GET_EPIPHANY_REWARD, { id });
  });

  return {
    offer: () => giftTexts(GIFTS),
    // The list of steps does not contain the progress, which goes out as the activity's value.
    value: () => insights.count,
    begin() {
      insights.begin();
      drawn.clear();
    },
  };
});
