import { BuildEnum } from '@/core/enum/BuildEnum';
import { EQUIP_TYPE, EQUIPMENT_BIND_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_AddNewEquipment } from '@/network/protocol/ProtocolEquipment';
import { ROOM_FOR_SOLO_WEAPONS, roomForFlags } from '@/rules/items';
import { BattleFlagUpgrade } from '@/static_data/BattleFlagUpgradeJson';
import { type ChestRewardRow, EquipmentJson, type EquipmentRow } from '@/static_data/EquipmentJson';
import { IntensifyJson } from '@/static_data/IntensifyJson';
import type { PracticeLink } from '../../link/PracticeLink';
import { rowsOf } from '../../tables';
import { draw, roll } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';
import { endOf } from '../time';
import { Item } from './Item';

const { ITEM_HIDDEN_WEAPON, ITEM_FLAG, ITEM_BOX, ITEM_CAST_TOKEN, ITEM_INHERIT_TOKEN } = ITEM_TYPE;

/** Size of a veteran account's stacks. */
const STACK = 10;
/** Number of hidden weapons and tokens of each kind. */
const FEW = 3;
const BEST_FLAG = 10;
const BEST_RATES = { crit: 46, beatBack: 38, decInjure: 41 };
/** Seconds for which an item waits for free room. */
const WAITING_TIME = 7 * 86_400;

const equipment = table(EquipmentJson);
const flagLevels = table(BattleFlagUpgrade);
const { intensifyMap } = table(IntensifyJson);
const flagEffects = Object.keys(rowsOf('Types', 'BattleFlagEffect.0.Type')).map(Number);

/** Latest item id; all players share the numbering. */
let lastId = 0;

export const rowOf = ({ kind }: Item): EquipmentRow => equipment.json[kind];

export const findItem = ({ items }: Player, id: number): Item | undefined =>
  items.find((item) => item.id === id);

/** Bonuses of an item for the general who wears it, which grow with its level. */
export function effectOf(item: Item): { value: number; soldiers: number } {
  const { effectValue, qualityType, type, SubEffect } = rowOf(item);
  if (type === ITEM_FLAG) {
    const percent = flagLevels.getItemById(item.level)?.upgradeEffect ?? 100;
    return { value: (effectValue * percent) / 100, soldiers: 0 };
  }
  const increase = intensifyMap.get(qualityType)?.get(type) ?? 0;
  return {
    value: effectValue + increase * (item.level - 1),
    soldiers: (SubEffect?.[0]?.increase ?? 0) * (item.level - 1),
  };
}

/**
 * Whether items of a type are stored one by one: equipment, and tokens, since the client removes a
 * used one whole.
 */
const isSingle = (type: ITEM_TYPE): boolean =>
  type < ITEM_BOX || type === ITEM_CAST_TOKEN || type === ITEM_INHERIT_TOKEN;

/** Adds items, to an existing stack if possible. */
export function addItem(player: Player, kind: number, count = 1): Item[] {
  if (isSingle(equipment.json[kind].type)) {
    return Array.from({ length: count }, () => makeItem(player, kind, 1));
  }
  const stack = player.items.find((item) => item.kind === kind);
  if (!stack) return [makeItem(player, kind, count)];
  stack.count += count;
  return [stack];
}

function makeItem({ items }: Player, kind: number, count: number): Item {
  const item = new Item(++lastId, kind, count);
  const { type, qualityType } = rowOf(item);
  if (type === ITEM_FLAG) {
    item.level = 0;
    item.flagEffects = draw(flagEffects, qualityType - 3).map((effect_type) => {
      return { effect_type, effect_value: (1 + roll(qualityType)) / 100 };
    });
  }
  items.push(item);
  return item;
}

/** Gives the player an item; one without room waits for some. */
export function gainItem(
  player: Player,
  send: PracticeLink['send'],
  kind: number,
  count = 1,
): void {
  for (const item of addItem(player, kind, count)) {
    const { type } = rowOf(item);
    const room = roomFor(player, type);
    if (item.isTemporary && room > 0) item.expiresAt = 0;
    if (!item.isTemporary && room < 0) item.expiresAt = endOf(WAITING_TIME);
    item.isNew = type === ITEM_FLAG;
    tellNewItem(send, item);
  }
}

/** Sends an item that is new or has a larger count. */
export const tellNewItem = (send: PracticeLink['send'], item: Item): void =>
  send(Protocol.S_2_C_ADD_NEW_EQUIPMENT, {
    ...new Protocol_S2C_AddNewEquipment(),
    ep_db_id: item.id,
    ep_id: item.kind,
    ep_level: item.level,
    ep_fighter_id: item.generalId,
    ep_expire_time: item.secondsLeft,
    left_num: item.count,
  });

/** Whether one more item of a kind has room. */
export function hasRoomFor(player: Player, kind: number): boolean {
  const { type } = equipment.json[kind];
  const hasStack = !isSingle(type) && player.items.some((item) => item.kind === kind);
  return hasStack || roomFor(player, type) > 0;
}

/** Remaining room for a type; negative if there are too many items. */
export function roomFor(player: Player, type: ITEM_TYPE): number {
  const place = placeOf(type);
  const rooms = {
    [ITEM_FLAG]: roomForFlags(player.level),
    [ITEM_HIDDEN_WEAPON]: ROOM_FOR_SOLO_WEAPONS,
    [ITEM_BOX]: player.info.warehouse_num,
  };
  const kept = player.items.filter(
    (item) => !item.isTemporary && isLoose(player, item) && placeOf(rowOf(item).type) === place,
  );
  return rooms[place] - kept.length;
}

/** Whether an item is worn by nobody and in none of the lord's slots. */
export const isLoose = ({ info }: Player, { id, generalId }: Item): boolean =>
  generalId === 0 && !info.gf_item_id.includes(id) && !info.comp_item_id.includes(id);

/** Store for a type: flags and duel weapons have their own, everything else is in the bag. */
function placeOf(type: ITEM_TYPE) {
  if (type === ITEM_FLAG) return ITEM_FLAG;
  return type >= ITEM_HIDDEN_WEAPON && type < ITEM_FLAG ? ITEM_HIDDEN_WEAPON : ITEM_BOX;
}

/** Removes some of an item without a message; false if there are too few. */
export function takeItem({ items }: Player, item: Item, count = 1): boolean {
  if (count < 1 || item.count < count) return false;
  item.count -= count;
  if (item.count === 0) items.splice(items.indexOf(item), 1);
  return true;
}

/** Uses items and sends the new count; false if there are too few. */
export function useItem(
  player: Player,
  send: PracticeLink['send'],
  id: number,
  count = 1,
): boolean {
  const item = findItem(player, id);
  if (!item || item.isTemporary || !takeItem(player, item, count)) return false;
  send(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: id, left_num: item.count });
  return true;
}

/** Possible contents of a chest; empty without room, or below its level. */
export function rewardsIn(player: Player, id: number): readonly ChestRewardRow[] {
  const chest = findItem(player, id);
  if (!chest || chest.isTemporary || rowOf(chest).needLevel > player.level) return [];
  return rowOf(chest).Reward ?? [];
}

/** Gives a veteran account some of every item, and equips a few generals. */
export function furnish(player: Player, generalIds: readonly number[]): void {
  const rows = Object.values(equipment.json);
  const best = new Map(rows.map((row) => [row.type, row.ident]));
  for (const { ident, type } of rows) {
    const count = type >= ITEM_BOX || placeOf(type) === ITEM_HIDDEN_WEAPON ? FEW : 1;
    const [item] = addItem(player, ident, isSingle(type) ? count : STACK);
    // Varies the levels.
    if (type <= ITEM_TYPE.ITEM_JEWELRY && ident % 3 === 0) item.level += ident % 100;
  }
  for (const generalId of generalIds) {
    for (const type of EQUIP_TYPE) {
      const [item] = addItem(player, best.get(type)!);
      item.generalId = generalId;
      item.level = type === ITEM_FLAG ? BEST_FLAG : player.buildings.get(BuildEnum.SHOP)!;
      if (type !== ITEM_FLAG) Object.assign(item.rates, BEST_RATES);
      item.lock(EQUIPMENT_BIND_TYPE.NORMAL);
    }
  }
}
