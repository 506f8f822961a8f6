/*
 * Trades goods for a battle flag once the player's level allows it. Refused requests get no
 * answer.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { Protocol } from '@/network/protocol/Protocol';
import { BattleFlagComposeJson } from '@/static_data/BattleFlagComposeJson';
import { feature } from '../feature';
import { table } from '../table';
import { gainItem } from './items';

const flags = table(BattleFlagComposeJson);

/** Composition of battle flags with random effects. */
export default feature((player, { on, send, pay }) => {
  on(Protocol.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, ({ ident }) => {
    const row = flags.getItemById(ident);
    const isOpen = player.level >= CommonConfig.BATTLE_FLAG_OPEN_LEVEL;
    if (!row || !isOpen || !pay({ costType: row.costType, value: row.cost })) return;
    gainItem(player, send, row.itemId);
    // Flags are stored singly and appended, so the new one is last even when it has no room and
    // must wait.
    const eqId = player.items[player.items.length - 1].id;
    send(Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE, { ident, eqId, eqNum: 1 });
  });
});
