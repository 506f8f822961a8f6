import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { spoilsOf } from '@/rules/campaignFights';
import { DropListJson } from '@/static_data/DropListJson';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import type { RewardRow } from '@/static_data/RewardRow';
import { draw, roll } from '../dice';
import { table } from '../table';

/** In how many of a hundred battles an enemy leaves an item. */
const CHANCE = 30;

const rows = Object.values(table(DropListJson).json);

/**
 * What a beaten enemy leaves this time: all that the player was promised, but items only now and then. The table of
 * drops knows further things that may lie with an enemy of a chapter.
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
