import { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

const SILVER_PRICE = 10_000;
const GOLD_PRICE = 20;
const INCOME_PER_LEVEL = 1000;

/** Recovery of income missed on the day before: half of it for silver, all of it for gold. */
export default feature((player, { on, send, pay, gain }) => {
  const { info } = player;

  on(Protocol.C_2_S_INCOME_FIND, ({ incomeStatus: type, type: costType }) => {
    const isOffered = (info.income_find_state & 1) !== 0;
    const isUsed = (info.income_find_state & (1 << type)) !== 0;
    const isAll = costType === Kind.GOLD;
    const price = isAll
      ? { costType: Kind.GOLD, value: GOLD_PRICE }
      : { costType: Kind.COIN, value: SILVER_PRICE };
    if (isOffered && !isUsed && pay(price)) {
      info.income_find_state |= 1 << type;
      const kind = type === INCOME_FIND_TYPE.FARM ? Kind.FOOD : Kind.COIN;
      const value = isAll ? INCOME_PER_LEVEL : INCOME_PER_LEVEL / 2;
      gain({ costType: kind, value, multiplyLv: 1 });
    }
    send(Protocol.S_2_C_INCOME_FIND, { incomeStatus: info.income_find_state, costType });
  });
});
