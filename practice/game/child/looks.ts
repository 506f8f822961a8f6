import type { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { GeneralJson } from '@/static_data/GeneralJson';
import { table } from '../table';

const generals = table(GeneralJson);

/** Whom children of a sex can resemble. The rows of one hero are this number and their quality. */
export const looksFor = (sex: CHILD_SEX_TYPE): number[] =>
  generals.getChildHeads(sex).map(({ ident }) => lookOf(ident));

export const lookOf = (generalId: number): number =>
  generalId - (generals.json[generalId]?.qualityType ?? 0);
