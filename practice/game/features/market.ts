/*
 * Answers the request for market information with the same fixed price and counters each time.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The food market. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_LOAD_MARKET_INFO, () =>
    send(Protocol.S_2_C_LOAD_MARKET_INFO, {
      current_food_price: 1.2,
      cumulate_trade_num: 0,
      grade_flag: 1,
    }),
  );
});
