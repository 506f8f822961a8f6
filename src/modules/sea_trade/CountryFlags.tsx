import { Seal } from '@/theme';
import type { Place, Size } from '@/theme/place';

/** By `COUNTRY_TYPE`. */
const COUNTRIES = { 1: '#7513#', 2: '#7514#', 3: '#7515#' } as const;

/** The seals of all countries in one place, each named by its country: one of them is shown. */
export const CountryFlags = ({ size, ...place }: Place & { size: Size }) => (
  <>
    {Object.entries(COUNTRIES).map(([country, text]) => (
      <Seal name={country} text={text} size={size} active={false} {...place} />
    ))}
  </>
);
