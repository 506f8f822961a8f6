import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { DropListJson, type DropRow } from '@/static_data/DropListJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { draw, roll } from './dice';
import { table } from './table';

/** In how many of a hundred battles an enemy leaves an item. */
const CHANCE = 30;

const rows = Object.values(table(DropListJson).json);

/** Whether only the table of drops says how an enemy gives things of a kind. */
export const isDropped = ({ costType }: RewardRow): boolean =>
  costType === Kind.EQUIPMENT || costType === Kind.SKILL_CARD;

/** What a beaten enemy leaves this time: of his skill cards always one, of his items sometimes. */
export function dropsFrom(
  campaignType: DropRow['campaignType'],
  mapId: number,
  npcId: number,
): RewardRow[] {
  const things = rows.filter(
    (row) => row.campaignType === campaignType && row.mapId === mapId && row.objId === npcId,
  );
  const cards = things.filter(({ costType }) => costType === Kind.SKILL_CARD);
  const items = things.filter(({ costType }) => costType !== Kind.SKILL_CARD);
  return [...draw(cards, 1), ...draw(items, roll(100) < CHANCE ? 1 : 0)].map(
    ({ costType, valueId }) => ({ costType, value: valueId, num: 1 }),
  );
}
