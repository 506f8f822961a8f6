import { CHILD_CITY_ID as City, CHILD_CITY_QUALITY as Quality } from '@/core/enum/ChildEnum';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';

interface CityLook {
  /** The picture of the whole city. */
  readonly icon: string;
  /** That of its governor's hall. */
  readonly hall: string;
}

const GREAT: Partial<Record<number, CityLook>> = {
  [City.YE_CHENG]: { icon: 'yecheng', hall: 'cityYe' },
  [City.CHANG_AN]: { icon: 'changan', hall: 'cityChangAn' },
  [City.LUO_YANG]: { icon: 'luoyang', hall: 'cityLuoYang' },
};

/** What a city looks like: like others of its quality, unless it is one of the three great ones. */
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
