import { EQUIP_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { EquipmentJson } from '@/static_data/EquipmentJson';
import { IntensifyJson } from '@/static_data/IntensifyJson';
import type { RewardRow } from '@/static_data/RewardRow';
import type { PracticeLink } from '../link/PracticeLink';
import type { Item, Player } from './Player';
import { table } from './table';

const STACK = 10;

const equipment = table(EquipmentJson);
const { intensifyMap } = table(IntensifyJson);

/** Items of all players are numbered together. */
let lastId = 0;

/** What an item does for the general who wears it: both grow with its level. */
export function effectOf({ kind, level }: Item): { value: number; soldiers: number } {
  const { effectValue, qualityType, type, SubEffect } = equipment.json[kind];
  const increase = intensifyMap.get(qualityType)?.get(type) ?? 0;
  return {
    value: effectValue + increase * (level - 1),
    soldiers: (SubEffect?.[0]?.increase ?? 0) * (level - 1),
  };
}

/** What generals wear is kept piece by piece; everything else lies with its like. */
export function addItem(player: Player, kind: number, count = 1): Item {
  const isWearable = equipment.json[kind].type < ITEM_TYPE.ITEM_BOX;
  const stack = isWearable ? undefined : player.items.find((item) => item.kind === kind);
  if (stack) {
    stack.count += count;
    return stack;
  }
  const item = { id: ++lastId, kind, level: 1, count: isWearable ? 1 : count, generalId: 0 };
  player.items.push(item);
  return item;
}

/** Uses up some of what lies under an id; false when there is less of it. */
export function useItem(
  player: Player,
  send: PracticeLink['send'],
  id: number,
  count = 1,
): boolean {
  const item = player.items.find((one) => one.id === id);
  if (!item || count < 1 || item.count < count) return false;
  item.count -= count;
  if (item.count === 0) player.items.splice(player.items.indexOf(item), 1);
  send(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: id, left_num: item.count });
  return true;
}

/** What a chest of the bag offers. */
export function rewardsIn({ items }: Player, id: number): readonly RewardRow[] {
  const chest = items.find((item) => item.id === id);
  return chest ? (equipment.json[chest.kind].Reward ?? []) : [];
}

/** Gives a player some of everything, and the best of it to a few generals. */
export function furnish(player: Player, generalIds: readonly number[]): void {
  const rows = Object.values(equipment.json);
  const best = new Map(rows.map((row) => [row.type, row.ident]));
  for (const { ident } of rows) addItem(player, ident, STACK);
  for (const generalId of generalIds) {
    for (const type of EQUIP_TYPE) {
      const item = addItem(player, best.get(type)!);
      Object.assign(item, { generalId, level: player.level });
    }
  }
}
