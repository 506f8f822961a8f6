import { StaticData } from '@/static_data/StaticData';

/** Name and colour of a post. */
export function postOfMember(position: number): { name: string; color: number } {
  const row = StaticData.instance.types.getPositionTypeById(position);
  return { name: row?.name ?? '', color: Number(row?.color ?? 0xffffff) };
}
