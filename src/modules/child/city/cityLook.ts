import { CHILD_CITY_ID as City, CHILD_CITY_QUALITY as Quality } from '@/core/enum/ChildEnum';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';

interface CityLook {
  /** Picture of the whole city. */
  readonly icon: string;
  /** Picture of its governor's hall. */
  readonly hall: string;
}

const GREAT: Partial<Record<number, CityLook>> = {
  [City.YE_CHENG]: { icon: 'yecheng', hall: 'cityYe' },
  [City.CHANG_AN]: { icon: 'changan', hall: 'cityChangAn' },
  [City.LUO_YANG]: { icon: 'luoyang', hall: 'cityLuoYang' },
};

/** Pictures of a city by its quality; the three great ones have their own. */
export function cityLook({ ident, quality }: ChildCityRow): CityLook {
  if (quality >= Quality.THREE) {
    return GREAT[ident] ?? { icon: 'changan', hall: 'cityChangAn' };
  }
  return quality === Quality.TWO
    ? { icon: 'lancheng', hall: 'cityBlue' }
    : { icon: 'baicheng', hall: 'cityWhite' };
}

/** The names of the seasons' pictures, by quarter. */
export const SEASONS = ['spring', 'summer', 'autumn', 'winter'] as const;
export const seasonOf = (quarter: number): string => SEASONS[quarter % SEASONS.length];
