import { Protocol } from '@/network/protocol/Protocol';
import { findEnemy } from '../chapters';
import { fightsLeft } from '../enemyFights';
import { feature } from '../feature';

/** What the player can learn of an enemy from afar: whether he has beaten him, and how often he can do so today. */
export default feature((player, { on, send }) => {
  on(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, ({ instance_id, npc_id }) => {
    const enemy = findEnemy(instance_id, npc_id);
    if (!enemy) return;
    const isBeaten = player.beaten.get(instance_id)?.has(npc_id) ?? false;
    send(Protocol.S_2_C_INSTANCE_NPCINFO, {
      instance_id,
      npc_id,
      counts: fightsLeft(player, instance_id, enemy),
      force_couts: 0,
      is_can_atk: 1,
      is_pass: isBeaten ? 1 : 0,
      evaluate: isBeaten ? 1 : 0,
    });
  });
});
