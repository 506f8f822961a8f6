import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { foundIncome, priceOfFind } from '@/rules/incomeFind';
import { feature } from '../feature';

/** Name of the daily counter: a bit for each kind that has come back. */
const FOUND = 'found income';

/** Recovery of income missed on the day before: half of it for silver, all of it for gold. */
export default feature((player, { on, send, atLogin, pay, gain }) => {
  const { info, today } = player;
  /** The first bit says that there is something to get back. */
  const note = () => {
    info.income_find_state = 1 | today.get(FOUND);
  };
  atLogin(note);

  on(Protocol.C_2_S_INCOME_FIND, ({ incomeStatus: type, type: costType }) => {
    const isUsed = (today.get(FOUND) & (1 << type)) !== 0;
    const kind = costType === Kind.GOLD ? Kind.GOLD : Kind.COIN;
    const price = { costType: kind, value: priceOfFind(kind, player.level) };
    if (type > 0 && !isUsed && pay(price)) {
      today.add(FOUND, 1 << type);
      gain(foundIncome(type, kind, player.level));
    }
    note();
    send(Protocol.S_2_C_INCOME_FIND, { incomeStatus: info.income_find_state, costType });
  });
});
