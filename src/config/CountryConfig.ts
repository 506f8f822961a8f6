import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** The pictures count the countries in an order of their own. */
const FLAGS: Partial<Record<number, number>> = {
  [COUNTRY_TYPE.WEI]: 1,
  [COUNTRY_TYPE.SHU]: 2,
  [COUNTRY_TYPE.WU]: 3,
  [COUNTRY_TYPE.QUN]: 4,
};

interface CountryLook {
  /** The frame round somebody of that country, below "ui/". */
  border: string;
  /** The id of its name among the texts. */
  lang: string;
}

/** What the countries are called in the paths of pictures, and the letters on their seals. */
const SIGNS: Partial<Record<number, { name: string; seal: string }>> = {
  [COUNTRY_TYPE.SHU]: { name: 'shu', seal: '蜀' },
  [COUNTRY_TYPE.WU]: { name: 'wu', seal: '吴' },
  [COUNTRY_TYPE.WEI]: { name: 'wei', seal: '魏' },
};

/** @param other The picture for all who belong to none of the three countries. */
export const countryOf = (id: number, other = 'none') => SIGNS[id] ?? { name: other, seal: '' };

/** Names and pictures of the countries. */
export class ArenaCountry {
  /** Countries by their ids in the arena's records. */
  static readonly COUNTRY: Partial<Record<number, CountryLook>> = {
    1: { border: 'arena/ui_d_957', lang: '7513' },
    2: { border: 'arena/ui_d_959', lang: '7514' },
    3: { border: 'arena/ui_d_958', lang: '7515' },
  };

  static getCountryFlag(countryId: number): string {
    return `images/common/countrySmallFlag/ui_country${FLAGS[countryId] ?? 1}.png`;
  }
}
