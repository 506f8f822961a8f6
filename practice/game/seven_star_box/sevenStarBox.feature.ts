import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ActivityRotaryDrawThirdLoad } from '@/network/protocol/ProtocolActivity';
import { feature } from '../feature';

/** The box and the wheel of the seven stars. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, ({ activityType }) =>
    send(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, {
      ...new Protocol_S2C_ActivityRotaryDrawThirdLoad(),
      activityType,
    }),
  );
});
