/*
 * Answers for a player who is still in the old world: login reports that status, and requests for
 * status, legion and ranking get default records or an empty list.
 */
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_S2C_NewWorldLegionDetailInfo,
  Protocol_S2C_NewWorldStatus,
} from '@/network/protocol/ProtocolNewWorld';
import { feature } from '../feature';

/** The lands beyond the old world; the player has not set out yet, and belongs to no legion. */
export default feature((_player, { on, send, atLogin }) => {
  atLogin(() =>
    send(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, {
      cross_index: NEW_WORLD_PALYER_STATUS.OLD_WORLD,
      cd_time: 0,
    }),
  );
  on(Protocol.C_2_S_NEWWORLD_GETSTATUS, () =>
    send(Protocol.S_2_C_NEWWORLD_STATUS, new Protocol_S2C_NewWorldStatus()),
  );
  on(Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO, () =>
    send(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, new Protocol_S2C_NewWorldLegionDetailInfo()),
  );
  // Returns the requested pos, so that the empty page still matches its request.
  on(Protocol.C_2_S_NEWWORLD_LEGION_RANK, ({ pos }) =>
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK, { pos, self_rank: 0, cd_time: 0, legion_ary: [] }),
  );
});
