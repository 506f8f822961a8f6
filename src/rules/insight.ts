import { InsightStyleEnum as Style } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from '@/core/enum/TypeEnum';

/**
 * Foods for insight: the column in the table of generals, the number in messages, and the player's
 * goods.
 */
export const INSIGHT_FOODS = [
  { name: 'bun', style: Style.BUN, kind: Kind.BUN },
  { name: 'meat', style: Style.MEAT, kind: Kind.MEAT },
  { name: 'wine', style: Style.WINE, kind: Kind.WINE },
  { name: 'pearl', style: Style.PEARL, kind: Kind.PEARL },
  { name: 'jade', style: Style.JADE, kind: Kind.JADE },
  { name: 'censer', style: Style.CENSER, kind: Kind.CENSER },
  { name: 'amber', style: Style.AMBER, kind: Kind.AMBER },
  { name: 'sapphire', style: Style.SAPPHIRE, kind: Kind.SAPPHIRE },
  { name: 'langyaJade', style: Style.LANGYA_JADE, kind: Kind.LANGYA_JADE },
  { name: 'snowLotus', style: Style.SNOWLOTUS, kind: Kind.SNOW_LOTUS },
  { name: 'ganoderma', style: Style.GANODERMA, kind: Kind.GANODERMA },
  {
    name: 'polygonumMultiflorum',
    style: Style.POLYGONUMMULTIFLORUM,
    kind: Kind.POLYGONUM_MULTIFLORUM,
  },
] as const;

export type InsightFoodName = (typeof INSIGHT_FOODS)[number]['name'];

/** The quality to which insight leads; no step leads to 4. */
export const qualityAfter = (quality: number): number =>
  quality + 1 === QUALITY_TYPE.QUALITY_4 ? QUALITY_TYPE.QUALITY_5 : quality + 1;
