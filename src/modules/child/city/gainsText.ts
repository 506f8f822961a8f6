import type { RequirementIncidentRow } from '@/static_data/RequirementIncidentJson';
import { StaticData } from '@/static_data/StaticData';

/** Text for the gains of an incident. */
export const gainsText = (
  { ResultIncident }: RequirementIncidentRow,
  write = (value: number): string => `+${value}`,
): string =>
  ResultIncident.map(
    ({ valueType, value }) =>
      StaticData.instance.requirementTypeJson.getTypeName(valueType) + write(value),
  ).join('，');
