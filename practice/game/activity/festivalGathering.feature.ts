/*
 * Gives a fixed gift at the first claim of a day and remembers it in the player's counters for
 * that day.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { festival } from './festivals';

const KEY = 'gathering';
const GIFT = [
  { costType: Kind.COIN, value: 20_000 },
  { costType: Kind.ORDERS, value: 5 },
];

/** Gift for everybody on each day. */
export default festival(ACTIVITY_TYPE.COLLECT_REWARD, '普天同庆', (player, service) => {
  const { claim, gain, send, tellDay } = service;

  claim(Protocol.C_2_S_COLLECT_REWARD_GET_REWARD, () => {
    const isFirst = player.today.get(KEY) === 0;
    if (isFirst) {
      // Counted before `tellDay`, since the value of the activity is this counter.
      player.today.add(KEY);
      gain(...GIFT);
    }
    // 0 reports success and 1 a repeated claim.
    send(Protocol.S_2_C_COLLECT_REWARD_GET_REWARD, { ret: Number(!isFirst) });
    tellDay();
  });

  return { offer: () => ({}), value: () => player.today.get(KEY) };
});
