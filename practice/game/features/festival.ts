import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LoadFestivalInfo } from '@/network/protocol/ProtocolActivity';
import { feature } from '../feature';

/** Festivals, which raise yields and lower prices; there is none now. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_LOAD_FESTIVAL_INFO, () =>
    send(Protocol.S_2_C_LOAD_FESTIVAL_INFO, new Protocol_S2C_LoadFestivalInfo()),
  );
});
