import type { RequirementIncidentRow } from '@/static_data/RequirementIncidentJson';
import { StaticData } from '@/static_data/StaticData';

/** What an incident gives. */
export const gainsText = (
  { ResultIncident }: RequirementIncidentRow,
  write = (value: number): string => `+${value}`,
): string =>
  ResultIncident.map(
    ({ valueType, value }) =>
      StaticData.instance.requirementTypeJson.getTypeName(valueType) + write(value),
  ).join('，');
