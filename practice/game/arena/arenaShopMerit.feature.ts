/*
 * Trades merit for resources, rare items and stamps. Both requests look up a row and leave the
 * rest to trade, which rounds down to whole pieces, takes the payment and only then hands over the
 * goods. A missing row becomes price 0, which trade refuses, so unknown wishes end in the same
 * failure reply as unaffordable ones.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { ExchangeEtchedRow, ExchangeResourceRow } from '@/static_data/CityFightExchangeJson';
import { FamousJson } from '@/static_data/FamousJson';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { table } from '../table';

const { SUCCESS, FAILED } = ServerRetEnum;
const resources = Object.values(
  rowsOf<ExchangeResourceRow>('CityFightExchange', 'Resource.2.Item'),
);
const stamps = Object.values(rowsOf<ExchangeEtchedRow>('CityFightExchange', 'Etched.3.Item'));
const famous = table(FamousJson);

/** Shop for merit. Its equipment is sold by the general shop. */
export default feature((_player, { on, send, pay, gain }) => {
  /** Sells as many pieces as the merit pays for. */
  const trade = (merit: number, price: number, kind: Kind, id: number, num = 1): boolean => {
    // At a price of 20, 25 merit gives one piece. Without the check, a price of 0 would give
    // infinitely many.
    const pieces = price > 0 ? Math.floor(merit / price) : 0;
    // Negative amounts give fewer than one piece as well and never reach the payment.
    if (pieces < 1 || !pay({ costType: Kind.EXPLOIT, value: pieces * price })) return false;
    gain({ costType: kind, value: id, num: pieces * num });
    return true;
  };

  on(Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE, (request) => {
    const { credit_num, resource_type, ident } = request;
    const resource = resources.find((row) => row.refId === resource_type);
    const gift = resource_type === Kind.RARE ? famous.getItemById(ident) : null;
    // A kind that is neither a listed resource nor rare arrives here with price 0 and fails.
    const isDone = resource
      ? trade(credit_num, resource.price, resource_type, 0, resource.value)
      : trade(credit_num, gift?.needScore ?? 0, Kind.RARE, ident);
    const res = isDone ? SUCCESS : FAILED;
    // Repeats the merit that was offered, which can be more than was paid.
    send(Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE_RES, {
      res,
      resource_type,
      credit_num,
    });
  });

  on(Protocol.C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED, (request) => {
    const { credit_num, etched_type, quality } = request;
    const stamp = stamps.find((row) => row.refId === etched_type && row.quality === quality);
    // The quality serves as the id under which the stamp is stored.
    const isDone = trade(credit_num, stamp?.price ?? 0, etched_type, quality);
    const res = isDone ? SUCCESS : FAILED;
    send(Protocol.S_2_C_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED_RES, { ...request, res });
  });
});
