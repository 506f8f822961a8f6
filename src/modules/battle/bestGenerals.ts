import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';
import type { BattleSide } from '@/utils/BattleReport';

/** The generals of a side, the best first: he stands for all of it. */
export function bestGenerals({ battleUnits }: BattleSide): GeneralRow[] {
  const { general } = StaticData.instance;
  return [...battleUnits.values()]
    .flatMap(({ generalId }) => general.getGeneralById(generalId) ?? [])
    .sort((one, other) => other.qualityType - one.qualityType);
}
