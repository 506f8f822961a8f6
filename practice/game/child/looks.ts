import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { GeneralTypeEnum } from '@/core/enum/GeneralEnum';
import { GeneralJson } from '@/static_data/GeneralJson';
import { table } from '../table';

const { BOY_GENERAL, GIRL_GENERAL } = GeneralTypeEnum;
const generals = table(GeneralJson);

/** Whom children of a sex can resemble. The rows of one hero are this number and their quality. */
export function looksFor(sex: CHILD_SEX_TYPE): number[] {
  const wanted = sex === CHILD_SEX_TYPE.FEMALE ? GIRL_GENERAL : BOY_GENERAL;
  const rows = Object.values(generals.json).filter(({ type }) => type === wanted);
  return [...new Set(rows.map(({ ident }) => lookOf(ident)))];
}

export const lookOf = (generalId: number): number =>
  generalId - (generals.json[generalId]?.qualityType ?? 0);
