import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { GeneralJsonData } from '@/static_data/GeneralJsonData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';

/** Rows of this type only ever stand against the player. */
const ENEMY = 9;

/**
 * The head of a player of whom no more than his name is known: that of a general of his country, and always the same
 * one.
 */
export function strangersHead(name: string, countryId: number): string {
  const country = countryId === COUNTRY_TYPE.NEUTRAL ? COUNTRY_TYPE.QUN : countryId;
  const heads = new Set<string>();
  for (const row of StaticData.instance.general.generalMap.values()) {
    if (row.type !== ENEMY && new GeneralJsonData(row).country === country) {
      heads.add(row.icon);
    }
  }
  const number = [...name].reduce((sum, sign) => sum * 31 + sign.charCodeAt(0), 7) >>> 0;
  return picturePath([...heads][number % heads.size]);
}
