import type { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { SupremacyJson } from '@/static_data/SupremacyJson';
import type { Player } from '../Player';
import { table } from '../table';

const supremacy = table(SupremacyJson);

/** Whether a function is open, by the server's stage and the lord's level. */
export function isFunctionOpen(
  { level, supremacyStage, isVeteran }: Player,
  type: SUPREMACY_FUNTION_TYPE,
): boolean {
  const row = supremacy.getFunctionInfoByType(type);
  const stage = row && supremacy.getTaskByFuntion(row);
  const isReached = isVeteran || !stage || stage.ident < supremacyStage;
  return row !== null && level >= row.limitLevel && isReached;
}
