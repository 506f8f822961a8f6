import { WALLET_STATUS } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { now } from '../time';

/** Seconds of online time until each of the eight envelopes. */
const TIMES = [10, 60, 180, 300, 600, 1200, 1800, 3600];
const SILVER: number = WALLET_STATUS.WALLET_ONE;
const GOLDEN: number = WALLET_STATUS.WALLET_TOW;
const EMPTY = 0;
/** Silver in the first envelope, and the increase for each further one. */
const SILVER_OF_PLACE = 500;

/** Red envelopes in the main city for online time, with silver and sometimes gold. */
export default feature((_player, { on, send, atLogin, gain }) => {
  const wallet = TIMES.map((show_time, place) => {
    return { show_time, reward_status: place % 4 === 3 ? GOLDEN : SILVER };
  });
  let since = 0;

  const sendWallets = () =>
    send(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: now() - since, wallet });

  atLogin(() => {
    since ||= now();
    sendWallets();
  });

  on(Protocol.C_2_S_GET_WALLET_REWARD, ({ index }) => {
    const found = wallet.find(({ show_time }) => show_time === index);
    if (!found || found.reward_status === EMPTY || now() - since < found.show_time) return;
    const reward =
      found.reward_status === GOLDEN
        ? { costType: Kind.GOLD, value: 10 }
        : { costType: Kind.COIN, value: SILVER_OF_PLACE * (wallet.indexOf(found) + 1) };
    found.reward_status = EMPTY;
    gain(reward);
    send(Protocol.S_2_C_GET_WALLET_REWARD, {
      WalletReward: [{ index, cost_type: reward.costType, value: reward.value, id: 0 }],
    });
    sendWallets();
  });
});
