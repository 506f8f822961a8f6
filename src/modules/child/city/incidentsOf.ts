import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';

/** What happens in a city in one of its quarters, counted from 1. */
export const incidentsOf = (city: ChildCityRow | null, quarter: number): number[] =>
  (city?.[`quarter${quarter}`] ?? '').split(',').filter(Boolean).map(Number);
