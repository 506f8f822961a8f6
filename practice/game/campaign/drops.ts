import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { spoilsOf } from '@/rules/campaignFights';
import { DropListJson } from '@/static_data/DropListJson';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import type { RewardRow } from '@/static_data/RewardRow';
import { draw, roll } from '../dice';
import { table } from '../table';

/** Probability in percent that an enemy leaves an item. */
const CHANCE = 30;

const rows = Object.values(table(DropListJson).json);

/**
 * Spoils of one victory: the announced goods, of which items are occasional, and further ones from
 * the table of drops.
 */
export function dropsOf(npc: MapObjectRow, chapter = 0): RewardRow[] {
  const promised = spoilsOf(npc);
  const sure = promised.filter(({ costType }) => costType !== Kind.EQUIPMENT);
  const further = rows
    .filter(({ campaignType, mapId, objId }) => {
      return campaignType === 'Campaign' && mapId === chapter && objId === Number(npc.ident);
    })
    .map(({ costType, valueId }) => ({ costType, value: valueId, num: 1 }))
    .filter(
      (drop) => !promised.some((one) => one.costType === drop.costType && one.value === drop.value),
    );
  const rare = [...promised.filter((reward) => !sure.includes(reward)), ...further];
  return [...sure, ...draw(rare, roll(100) < CHANCE ? 1 : 0)];
}
