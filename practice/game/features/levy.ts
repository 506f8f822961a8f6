/*
 * Answers the one request for levy information from the player's level and veteran standing, and
 * keeps no state.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

const LEVIES = 10;

/** Levies on the city's people. */
export default feature((player, { on, send }) => {
  // The message is built anew at each request and so follows the present level: at level 30 the
  // prosperity is 300.
  on(Protocol.C_2_S_LOAD_COLLECTION_INFO, () =>
    send(Protocol.S_2_C_LOAD_COLLECTION_INFO, {
      popularity: 100,
      accountLevel: player.level,
      collectionTechLevel: player.isVeteran ? 100 : 1,
      coinageLevel: player.level,
      perDayCollectionTotalNum: LEVIES,
      perDayCollectionNum: 0,
      prosperity: 10 * player.level,
      forceCollectionNeedCoin: 2,
      residentLevelNum: player.level,
      development: player.level,
      collectionAdd: 0,
      investmentAdd: 0,
      collectMasterAdd: 0,
      smeltMasterAdd: 0,
      eventId: [],
    }),
  );
});
