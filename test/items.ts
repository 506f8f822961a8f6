import type { Role } from '@/cache/role/Role';
import { Protocol } from '@/network/protocol/Protocol';
import type { GameServer } from './gameServer';

export interface Owned {
  /** Id of the item; by default the next free one. */
  readonly id?: number;
  readonly level?: number;
  readonly count?: number;
  /** The general who wears it. */
  readonly wearer?: number;
  /** Seconds for which it stays; for ever, if nothing is said. */
  readonly seconds?: number;
}

let lastId = 10_000;

/** The player gets an item, by its row in the table. Gives its number. */
export function giveItem(
  server: GameServer,
  ep_id: number,
  { id = ++lastId, level = 1, count = 1, wearer = 0, seconds = -1 }: Owned = {},
): number {
  server.answer(Protocol.S_2_C_ADD_NEW_EQUIPMENT, {
    ep_db_id: id,
    ep_id,
    ep_level: level,
    left_num: count,
    ep_fighter_id: wearer,
    ep_expire_time: seconds,
  });
  return id;
}

/** Leaves the player without any. */
export function takeItems(server: GameServer, { equipment }: Role): void {
  for (const ep_db_id of [...equipment.allEquipList.keys()]) {
    server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id, left_num: 0 });
  }
}
