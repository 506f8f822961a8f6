import { ArenaCountry } from '@/config/CountryConfig';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { getText } from '@/utils/getText';

const FILES: Readonly<Record<number, string>> = {
  [COUNTRY_TYPE.SHU]: 'shu',
  [COUNTRY_TYPE.WU]: 'wu',
  [COUNTRY_TYPE.WEI]: 'wei',
  [COUNTRY_TYPE.QUN]: 'qun',
};

/** The letter on a country's seals; forces of nobody's land have one as well. */
export const letterOfCountry = (country: number): string =>
  getText(ArenaCountry.COUNTRY[country]?.lang ?? 'athletics.country.none');

/** A thing in the colours of a country. */
export const pictureOfCountry = (thing: 'standard' | 'backing', country: number): string =>
  `ui/scenes/command/${thing}/${FILES[country]}`;
