/*
 * Tells a player who is grown enough how long the compensation is available, and pays it out once.
 * `deadline`, in seconds, is the only state: a successful draw sets it to 0, so that each later
 * request finds it expired and is just told the deadline.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S_2_C_GlobalCompensationDraw } from '@/network/protocol/ProtocolChat';
import { feature } from '../feature';
import { endOf } from '../time';
import { whenGrown } from '../whenGrown';

/** Lowest level that gets the compensation. */
const LEVEL = 15;
const WEEK = 7 * 86_400;
const GOODS = { silver: 30_000, gold: 50, order: 10 };

/** Compensation for the server's maintenance, available for a week. */
export default feature((player, service) => {
  const { on, send, gain } = service;
  let deadline = Math.floor(endOf(WEEK) / 1000);

  const tell = () => send(Protocol.S_2_C_GlOBAL_COMPENSATION_INFO, { deadline });

  whenGrown(player, service, LEVEL, tell);
  on(Protocol.C_2_S_GlOBAL_COMPENSATION_DRAW, () => {
    if (deadline * 1000 <= Date.now()) {
      tell();
      return;
    }
    deadline = 0;
    gain(
      { costType: Kind.COIN, value: GOODS.silver },
      { costType: Kind.GOLD, value: GOODS.gold },
      { costType: Kind.ORDERS, value: GOODS.order },
    );
    // The message's other fields keep their defaults; the names in GOODS must therefore match
    // those of the message.
    const goods = Object.assign(new Protocol_S_2_C_GlobalCompensationDraw(), GOODS);
    send(Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW, goods);
  });
});
