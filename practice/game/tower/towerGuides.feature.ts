import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { findWinners, type Victory } from '../campaign/winners';
import { feature } from '../feature';
import { armyOfGuard, guardsOf } from './towerFloors';

/** Victories of other lords over the last guard of a floor, simulated at the first request. */
export default feature((_player, { on, send, lords, battlefield }) => {
  const known = new Map<string, readonly Victory[]>();

  /** Winners from one country who have completed the floor, the lowest first. */
  const winners = (floor: number, country: number): readonly Victory[] => {
    const key = `${floor} ${country}`;
    const found = known.get(key);
    if (found || floor < 1 || floor > VexaCostEnum.TOWER_MAX_LAYER) return found ?? [];
    const climbers = lords()
      .filter(({ info, towerFloor }) => info.country_id === country && towerFloor >= floor)
      .sort((one, other) => one.towerFloor - other.towerFloor);
    const guard = armyOfGuard(floor, guardsOf(floor).length - 1);
    const victories = findWinners(climbers, guard, battlefield);
    known.set(key, victories);
    return victories;
  };

  on(Protocol.C_2_S_TOWER_NPC_GUIDE, ({ layerId, country_id }) =>
    send(Protocol.S_2_C_TOWER_NPC_GUIDE, {
      layer_id: layerId,
      InstanceNpcGuide: winners(layerId, country_id).map(({ lord, report_id }) => {
        return { attacker_name: lord.name, lvl: lord.level, battler_report_id: report_id };
      }),
    }),
  );
});
