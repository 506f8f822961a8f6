/*
 * Answers two requests with fixed data: an empty list of positions, and the default soldier list
 * with canUnclokPos and allUnclokPos set to 1. Nothing is kept between requests.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ExtraEliteForceSoldierList } from '@/network/protocol/ProtocolCommand';
import { feature } from '../feature';

/** Elite soldiers under the player's command; he has none yet. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST, () =>
    send(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST, { posList: [] }),
  );
  on(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, () =>
    send(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
      ...new Protocol_S2C_ExtraEliteForceSoldierList(),
      canUnclokPos: 1,
      allUnclokPos: 1,
    }),
  );
});
