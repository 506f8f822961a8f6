/*
 * Exchanges purple jade for orange jade, and materials for other materials by the rows of a table.
 * The scale for jade is sent at login. Each exchange takes the payment first and gives the goods
 * only if it succeeded.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { goodsOf, PURPLE_FOR_ORANGE } from '@/rules/businessman';
import { BusinessExchange } from '@/static_data/BusinessExchange';
import { feature } from '../feature';
import { table } from '../table';

const exchanges = table(BusinessExchange);

/** Exchange of jade and goods. Equipment is sold by the general shop. */
export default feature((_player, { on, send, atLogin, pay, gain }) => {
  atLogin(() =>
    send(Protocol.S_2_C_EXCHANGE_JADE_INFO, { goldcost: 0, exchangeScale: PURPLE_FOR_ORANGE }),
  );

  /** Answers with the exchanged amount; 0 for a refusal. */
  on(Protocol.C_2_S_EXCHANGE_JADE_ORANGE, ({ exchangeNum }) => {
    const purple = { costType: Kind.PURPLE_JADE, value: PURPLE_FOR_ORANGE * exchangeNum };
    // The amount is checked before `pay`, so zero or a negative number never reaches the payment.
    const isPaid = exchangeNum > 0 && pay(purple);
    if (isPaid) gain({ costType: Kind.ORANGE_JADE, value: exchangeNum });
    send(Protocol.S_2_C_EXCHANGE_JADE_ORANGE, { exchangeNum: isPaid ? exchangeNum : 0 });
  });

  /** Makes an exchange, and returns how often it succeeded. */
  const barter = (kind: string, id: number, num: number): number => {
    // An unknown table key or id gives no row, and the exchange is refused with 0.
    const row = exchanges.getItemByKey(kind)?.[id];
    if (!row || num < 1) return 0;
    const { costType, costValue, costNum, toType, toValue, toNum } = row;
    // Cost and yield are multiplied by the same `num`, so the exchange succeeds as a whole or not
    // at all.
    if (!pay(goodsOf(costType, costValue, costNum * num))) return 0;
    gain(goodsOf(toType, toValue, toNum * num));
    return num;
  };

  on(Protocol.C_2_S_EPIPHANY_MATERIAL_EXCHANGE, ({ id, num }) =>
    send(Protocol.S_2_C_EPIPHANY_MATERIAL_EXCHANGE, { id, num: barter('Epiphany', id, num) }),
  );
  on(Protocol.C_2_S_EXCHANGES_DEITYSTONES, ({ id, num }) =>
    send(Protocol.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES, {
      id,
      num: barter('DeityStone', id, num),
    }),
  );
});
