import type { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { GeneralJson } from '@/static_data/GeneralJson';
import { table } from '../table';

const generals = table(GeneralJson);

/**
 * Heroes whose looks a child of this sex can have. The row of a hero is this number plus the
 * quality.
 */
export const looksFor = (sex: CHILD_SEX_TYPE): number[] =>
  generals.getChildHeads(sex).map(({ ident }) => lookOf(ident));

export const lookOf = (generalId: number): number =>
  generalId - (generals.json[generalId]?.qualityType ?? 0);
