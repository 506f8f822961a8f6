import { StaticData } from '@/static_data/StaticData';

const FIRST = 10;
const COUNT = 20;

/** The faces of the chat: their pictures are named by the number, players write the name. */
export function faces(): { id: number; name: string }[] {
  const { types } = StaticData.instance;
  return Array.from({ length: COUNT }, (_, index) => {
    const id = FIRST + index;
    return { id, name: types.geFaceTypeData(id)?.name ?? '' };
  }).filter(({ name }) => name !== '');
}
