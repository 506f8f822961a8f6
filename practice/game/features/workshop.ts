import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The workshop, which makes goods to be sold. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_LOAD_WORKSHOP, () =>
    send(Protocol.S_2_C_LOAD_WORKSHOP, {
      produceNums: 10,
      forceProduceCost: 2,
      selCrit: 0,
      items: [],
    }),
  );
});
