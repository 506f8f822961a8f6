/*
 * Turns a general's soldiers into the next form from the table of steps, in exchange for
 * materials. The result is remembered in the general's troops, as a pair of the first soldier and
 * its present form, and another request reads these pairs out as text.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { replaceSoldiers } from '@/rules/soldiers';
import type { ReinforcedRow } from '@/static_data/ReinforcedSoldierJson';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { tellPower } from '../power';
import { plainOf, soldierOf, troopsOf } from './troops';

const steps = Object.values(rowsOf<ReinforcedRow>('ReinforcedSoldier', 'Reinforced'));

/** Reinforcement of soldiers at the highest level, in two steps. */
export default feature((player, { on, send, pay }) => {
  const find = (id: number) => player.generals.find((general) => general.id === id);

  on(Protocol.C_2_S_REINFORCED_SOLDIER_INFO, ({ general_id }) => {
    const { reinforced } = troopsOf(player, general_id);
    // Soldiers that began as 104 and are now 106 appear as 104,106; a bar separates several pairs.
    const reinforced_soldiers = [...reinforced].map((pair) => pair.join(',')).join('|');
    send(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, { general_id, reinforced_soldiers });
  });
  on(Protocol.C_2_S_REINFORCED_SOLDIER, ({ general_id, soldier_id }) => {
    const general = find(general_id);
    const step = steps.find(({ oriId }) => oriId === soldier_id);
    if (!general || !step) return;
    const troops = troopsOf(player, general_id);
    const first = troops.originOf(soldier_id);
    // Arms are compared instead of ids, so soldiers that wear a skin can be reinforced under their
    // plain id.
    const arms = [general.soldier_id_1, general.soldier_id_2].map((id) => soldierOf(id)?.type);
    if (!first || !arms.includes(soldierOf(soldier_id)?.type)) return;
    // For materials, value names which one and num tells how many.
    const costs = step.Item.map(({ ident: value, num }) => {
      return { costType: Kind.MATERIAL, value, num };
    });
    if (!pay(...costs)) return;
    // The old soldiers' skins do not fit the new ones.
    const before = troops.formOf(first);
    troops.undress(plainOf(before));
    // The key stays the first soldier, so the second step overwrites the first: 104 leads to 105,
    // then to 106.
    troops.reinforced.set(first, step.toId);
    troops.undress(step.toId);
    replaceSoldiers(general, before, step.toId);
    tellPower(player, send);
    send(Protocol.S_2_C_REINFORCED_SOLDIER, {
      general_id,
      origin_soldier_id: before,
      current_soldier_id: step.toId,
      skin_id: 0,
    });
  });
});
