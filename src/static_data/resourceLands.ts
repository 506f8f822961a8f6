import { LANDS_ON_PAGE } from '@/rules/lands';
import { type ResourceLandRow, RLRes1Json } from './RLRes1Json';
import { RLRes2Json } from './RLRes2Json';
import { StaticData } from './StaticData';

/** The lands of a page of the new world, from 1 on; the small ones lie behind all others. */
export function landsOnPage(page: number): ResourceLandRow[] {
  const rows = [RLRes1Json, RLRes2Json].flatMap((clazz) => {
    const file = StaticData.instance.getByName(clazz.FILE_NAME);
    return file ? Object.values(new clazz(file).json) : [];
  });
  return rows.slice(LANDS_ON_PAGE * (page - 1), LANDS_ON_PAGE * page);
}
