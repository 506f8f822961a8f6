import { WALLET_STATUS } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { now } from '../time';
import { ENVELOPE_TIMES } from './dailyCounts';

const { WALLET_ONE: SILVER, WALLET_TOW: GOLDEN } = WALLET_STATUS;
const EMPTY = 0;
/** Silver in the first envelope, and the increase for each further one. */
const SILVER_OF_PLACE = 500;
/** Name of the daily counter that says that the day's envelopes are there. */
const LAID_OUT = 'envelopes';

/** Red envelopes in the main city for the day's online time, with silver and sometimes gold. */
export default feature(({ today }, { on, send, atLogin, gain }) => {
  let since = 0;

  const kindOf = (place: number) => (place % 4 === 3 ? GOLDEN : SILVER);
  const isOpened = (time: number) => today.get(`envelope ${time}`) > 0;
  const sendWallets = () => {
    if (today.get(LAID_OUT) === 0) {
      today.add(LAID_OUT);
      since = now();
    }
    const wallet = ENVELOPE_TIMES.map((show_time, place) => {
      return { show_time, reward_status: isOpened(show_time) ? EMPTY : kindOf(place) };
    });
    send(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: now() - since, wallet });
  };

  const beginDay = () => {
    if (today.get(LAID_OUT) === 0) sendWallets();
  };

  atLogin(sendWallets);
  on(Protocol.C_2_S_KEEP_ALIVE, beginDay);

  on(Protocol.C_2_S_GET_WALLET_REWARD, ({ index }) => {
    beginDay();
    const place = ENVELOPE_TIMES.indexOf(index);
    if (place < 0 || isOpened(index) || now() - since < index) {
      send(Protocol.S_2_C_GET_WALLET_REWARD, { WalletReward: [] });
      return;
    }
    const reward =
      kindOf(place) === GOLDEN
        ? { costType: Kind.GOLD, value: 10 }
        : { costType: Kind.COIN, value: SILVER_OF_PLACE * (place + 1) };
    today.add(`envelope ${index}`);
    gain(reward);
    send(Protocol.S_2_C_GET_WALLET_REWARD, {
      WalletReward: [{ index, cost_type: reward.costType, value: reward.value, id: 0 }],
    });
    sendWallets();
  });
});
