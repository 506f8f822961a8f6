import { ArenaCountry, countryOf } from '@/config/CountryConfig';
import { getText } from '@/utils/getText';

/** The letter on a country's seals; forces of nobody's land have one as well. */
export const letterOfCountry = (country: number): string =>
  getText(ArenaCountry.COUNTRY[country]?.lang ?? 'athletics.country.none');

/** A thing in the colours of a country. */
export const pictureOfCountry = (thing: 'standard' | 'backing', country: number): string =>
  `ui/scenes/command/${thing}/${countryOf(country, 'qun').name}`;
