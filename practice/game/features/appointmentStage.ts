import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_GeneralAppointmentStage } from '@/network/protocol/ProtocolGeneralAppoint';
import { feature } from '../feature';

/** The stage on which generals take over posts; all are free. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, () =>
    send(
      Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY,
      new Protocol_S2C_GeneralAppointmentStage(),
    ),
  );
});
