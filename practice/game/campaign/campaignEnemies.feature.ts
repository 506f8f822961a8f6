/*
 * Tells the player how often he can still fight an enemy and sells him a new set of fights for
 * gold. Requests look the enemy up first and then read the counters in `enemyFights`, which the
 * attacks change as well. A reset answers with the same details as a lookup, so the client sees
 * the new counts at once.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { mayReset, PRICE_OF_RESET } from '@/rules/campaignFights';
import { feature } from '../feature';
import { type Enemy, findEnemy } from './chapters';
import { fightsLeft, notePaid, renewFights, timesPaid } from './enemyFights';
import { victoriesOver } from './victories';

/** Details of campaign enemies, and additional fights for gold. */
export default feature((player, { on, send, pay }) => {
  const isBeaten = (chapter: number, npcId: number) => player.beaten.get(chapter)?.has(npcId);

  const tell = (instance_id: number, npc_id: number, enemy: Enemy) => {
    // Also stands in for the grade below: a beaten enemy without a noted victory gets 1, an
    // unbeaten one 0.
    const is_pass = isBeaten(instance_id, npc_id) ? 1 : 0;
    send(Protocol.S_2_C_INSTANCE_NPCINFO, {
      instance_id,
      npc_id,
      counts: fightsLeft(player, instance_id, enemy),
      force_couts: timesPaid(player, instance_id, enemy),
      is_can_atk: 1,
      is_pass,
      evaluate: victoriesOver(player, instance_id, npc_id)?.grade ?? is_pass,
    });
  };
  on(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, ({ instance_id, npc_id }) => {
    const enemy = findEnemy(instance_id, npc_id);
    if (enemy) tell(instance_id, npc_id, enemy);
  });
  on(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, ({ instance_id, npc_id }) => {
    const enemy = findEnemy(instance_id, npc_id);
    if (!enemy) return;
    const isOver = fightsLeft(player, instance_id, enemy) === 0;
    const times = timesPaid(player, instance_id, enemy);
    const price = { costType: Kind.GOLD, value: PRICE_OF_RESET };
    // `pay` comes last because it takes the gold; the checks before it stop a reset that is not
    // needed or not allowed from costing anything.
    if (isOver && mayReset(times, player.info.vip_level) && pay(price)) {
      notePaid(player, instance_id, enemy);
      renewFights(player, instance_id, enemy);
    }
    // Sent after a refused reset too, then with unchanged counts.
    tell(instance_id, npc_id, enemy);
  });
  on(Protocol.C_2_S_MOPPING_UP_INSTANCE_INFO, ({ instances }) =>
    send(Protocol.S_2_C_MOPPING_UP_INSTANCE_INFO, {
      items: instances.map(({ instanceId, npcId }) => {
        // An enemy who is not beaten is treated like an unknown one, yet keeps his place in the
        // list, so answers stay in the order of the requests.
        const enemy = isBeaten(instanceId, npcId) ? findEnemy(instanceId, npcId) : undefined;
        return enemy
          ? {
              passNum: fightsLeft(player, instanceId, enemy),
              forceNum: timesPaid(player, instanceId, enemy),
            }
          : { passNum: 0, forceNum: NOT_BEATEN };
      }),
    }),
  );
});

/**
 * Sent as `forceNum`; a real count starts at 0, so -1 cannot be mistaken for one.
 */
const NOT_BEATEN = -1;
