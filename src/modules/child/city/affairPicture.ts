import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';

const NAMES: Partial<Record<number, string>> = {
  [Value.SECURITY]: 'security',
  [Value.BUSINESS]: 'business',
  [Value.FARM]: 'farm',
  [Value.CITY_DEFENSE]: 'defence',
  [Value.MILITARY]: 'military',
  [Value.NEWS]: 'news',
};

/** Picture of an affair's place in the town; undefined for other values. */
export const affairPicture = (affair: number): string | undefined =>
  NAMES[affair] && `ui/scenes/child_city/affair/${NAMES[affair]}`;
