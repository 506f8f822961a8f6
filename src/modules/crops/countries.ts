/*
 * Gives the picture name and seal for a country id; an unlisted id yields `NONE`, so callers need
 * no check for undefined.
 */
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** Pictures and seal of a corps' country. */
interface Country {
  name: string;
  seal: string;
}

const COUNTRIES: Partial<Record<number, Country>> = {
  [COUNTRY_TYPE.SHU]: { name: 'shu', seal: '蜀' },
  [COUNTRY_TYPE.WU]: { name: 'wu', seal: '吴' },
  [COUNTRY_TYPE.WEI]: { name: 'wei', seal: '魏' },
};
const NONE: Country = { name: 'none', seal: '' };

export const countryOf = (id: number): Country => COUNTRIES[id] ?? NONE;
