/*
 * Answers a request for progress with totals over the generals in the player's default formation
 * and the items they wear.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { sum } from '@/utils/sum';
import { feature } from '../feature';
import { soldierOf } from '../general/troops';

/** Progress in the ways to more fight power, shown after battles. */
export default feature((player, { on, send }) => {
  on(Protocol.C_2_S_RANK_POWER_PROGRESS, () => {
    const { formations, defaultFormation } = player;
    // A missing formation gives an empty list, so that all totals become 0 instead of failing.
    const fighters = [...(formations.get(defaultFormation)?.generals.values() ?? [])];
    const best = player.generals.filter(({ id }) => fighters.includes(id));
    const worn = player.items.filter(({ generalId }) => best.some(({ id }) => id === generalId));
    // The stored progress is spread first, so the totals worked out here win where names coincide.
    send(Protocol.S_2_C_RANK_POWER_PROGRESS, {
      ...player.progress,
      general_num_total: best.length,
      general_level_total: sum(best.map(({ level }) => level)),
      general_navy_level_total: sum(best.map(({ navy_level }) => navy_level)),
      control_soldier_total: sum(best.map(({ countrol_level }) => countrol_level)),
      skill_level_total: sum(best.map(({ skill_level }) => skill_level)),
      trans_soldier_total: sum(best.map((one) => soldierOf(one.soldier_id_1)?.level ?? 0)),
      equip_level_total: sum(worn.map(({ level }) => level)),
    });
  });
});
