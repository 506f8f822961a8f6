import { StaticData } from '@/static_data/StaticData';

/** The name of a post, and the colour of those who hold it. */
export function postOfMember(position: number): { name: string; color: number } {
  const row = StaticData.instance.types.getPositionTypeById(position);
  return { name: row?.name ?? '', color: Number(row?.color ?? 0xffffff) };
}
