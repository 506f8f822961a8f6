import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';

/** Incidents of a city in a quarter, counted from 1. */
export const incidentsOf = (city: ChildCityRow | null, quarter: number): number[] =>
  (city?.[`quarter${quarter}`] ?? '').split(',').filter(Boolean).map(Number);
