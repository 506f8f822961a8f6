import { rowsOf } from '../../tables';

const nations = rowsOf<{ name: string }>('Types', 'Country.0.Type');

/** The name of a country: "蜀". */
export const nameOf = (country: number): string => nations[country]?.name ?? '';
