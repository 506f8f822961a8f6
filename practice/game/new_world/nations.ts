import { rowsOf } from '../../tables';

const nations = rowsOf<{ name: string }>('Types', 'Country.0.Type');

/** Name of a country, such as "蜀". */
export const nameOf = (country: number): string => nations[country]?.name ?? '';
