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

/** Of everything that lies in stacks a veteran has so many. */
const STACK = 10;
/** Hidden weapons and tokens of a kind. */
const FEW = 3;
const BEST_FLAG = 10;
const BEST_RATES = { crit: 46, beatBack: 38, decInjure: 41 };
/** Seconds that a gain without room waits for some. */
const PATIENCE = 7 * 86_400;

const equipment = table(EquipmentJson);
const flagLevels = table(BattleFlagUpgrade);
const { intensifyMap } = table(IntensifyJson);
const flagEffects = Object.keys(rowsOf('Types', 'BattleFlagEffect.0.Type')).map(Number);

/** Items of all players are numbered together. */
let lastId = 0;

export const rowOf = ({ kind }: Item): EquipmentRow => equipment.json[kind];

export const findItem = ({ items }: Player, id: number): Item | undefined =>
  items.find((item) => item.id === id);

/** What an item does for the general who wears it: both grow with its level. */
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

/** What can be worn is kept piece by piece, and so are tokens, since the client drops a used one whole. */
const isSingle = (type: ITEM_TYPE): boolean =>
  type < ITEM_BOX || type === ITEM_CAST_TOKEN || type === ITEM_INHERIT_TOKEN;

/** Everything else lies with its like. */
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

/** Gives the player what he has won or bought. What has no room waits for some. */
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
    if (!item.isTemporary && room < 0) item.expiresAt = endOf(PATIENCE);
    item.isNew = type === ITEM_FLAG;
    tellNewItem(send, item);
  }
}

/** Tells the player of an item that he has not seen, or of which he has more now. */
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

/** Whether one more item of a kind finds a place. */
export function hasRoomFor(player: Player, kind: number): boolean {
  const { type } = equipment.json[kind];
  const hasStack = !isSingle(type) && player.items.some((item) => item.kind === kind);
  return hasStack || roomFor(player, type) > 0;
}

/** How many more items can lie where those of a type belong; less than 0 when there are too many. */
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

/** Whether an item is neither worn by a general nor in one of the lord's own slots. */
export const isLoose = ({ info }: Player, { id, generalId }: Item): boolean =>
  generalId === 0 && !info.gf_item_id.includes(id) && !info.comp_item_id.includes(id);

/** Flags and the weapons for duels have places of their own; everything else lies in the bag. */
function placeOf(type: ITEM_TYPE) {
  if (type === ITEM_FLAG) return ITEM_FLAG;
  return type >= ITEM_HIDDEN_WEAPON && type < ITEM_FLAG ? ITEM_HIDDEN_WEAPON : ITEM_BOX;
}

/** Takes some of an item without a word; false when there is less of it. */
export function takeItem({ items }: Player, item: Item, count = 1): boolean {
  if (count < 1 || item.count < count) return false;
  item.count -= count;
  if (item.count === 0) items.splice(items.indexOf(item), 1);
  return true;
}

/** Uses up some of what lies under an id, and tells what is left; false when there is less of it. */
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

/** What a chest of the bag offers; nothing while it waits for room, or the player for his level. */
export function rewardsIn(player: Player, id: number): readonly ChestRewardRow[] {
  const chest = findItem(player, id);
  if (!chest || chest.isTemporary || rowOf(chest).needLevel > player.level) return [];
  return rowOf(chest).Reward ?? [];
}

/** Gives a player some of everything, and the best of it to a few generals. */
export function furnish(player: Player, generalIds: readonly number[]): void {
  const rows = Object.values(equipment.json);
  const best = new Map(rows.map((row) => [row.type, row.ident]));
  for (const { ident, type } of rows) {
    const count = type >= ITEM_BOX || placeOf(type) === ITEM_HIDDEN_WEAPON ? FEW : 1;
    const [item] = addItem(player, ident, isSingle(type) ? count : STACK);
    // Not everything is as it came.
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
