import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_NewWorldLegionDetailInfo } from '@/network/protocol/ProtocolNewWorld';
import { feature } from '../feature';

/** The legions of the new world. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO, () =>
    send(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, new Protocol_S2C_NewWorldLegionDetailInfo()),
  );
  on(Protocol.C_2_S_NEWWORLD_LEGION_RANK, ({ pos }) =>
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK, { pos, self_rank: 0, cd_time: 0, legion_ary: [] }),
  );
});
