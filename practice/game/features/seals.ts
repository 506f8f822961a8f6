import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The seals that the player's generals fight under. */
export default feature((player, { on, send }) => {
  on(Protocol.C_2_S_MEDAL_INFO, () =>
    send(Protocol.S_2_C_MEDAL_INFO, {
      num: player.isVeteran ? 8 : 1,
      cd_time: 0,
      medalInfo: [],
      new_medal_info: [],
    }),
  );
});
