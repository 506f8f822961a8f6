/*
 * Answers the tower request with the player's own floor and a ranking of the lords, highest floor
 * first.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The trials tower. */
export default feature((player, { on, send, everyone }) => {
  on(Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO, () => {
    // Mapping makes a new array, so the sorting below leaves the seats in their order. Lords on
    // floor 0 are not ranked.
    const climbers = everyone().map((seat) => seat.player);
    send(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, {
      curMaxLayerNo: player.towerFloor,
      leftfreeRushNum: 1,
      rankInfo: climbers
        .filter(({ towerFloor }) => towerFloor > 0)
        .sort((one, other) => other.towerFloor - one.towerFloor)
        .map(({ towerFloor, name, info }) => {
          return { curPassNo: towerFloor, playerName: name, countryId: info.country_id };
        }),
    });
  });
});
