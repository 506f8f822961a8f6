import { VexaPath } from '@/config/VexaPath';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';

/** Players without a legion stand together under the sign of their country. */
const COUNTRY_SIGNS: Partial<Record<number, number>> = {
  [COUNTRY_TYPE.SHU]: 1,
  [COUNTRY_TYPE.WEI]: 2,
  [COUNTRY_TYPE.WU]: 3,
};

/** A legion as the windows of cities and areas show it. */
export class NewWorldLegionData {
  legionId = 0;
  name = '';
  /** The number of the emblem that the legion has chosen. */
  iconVal = 0;
  iconFile = '';
  /** The country that it fights for. */
  countryId = 0;
  integral = 0;
  /** The integral of all legions that are listed with it. */
  totalIntegral = 0;

  parseData(legionId: number, name: string, iconVal: number): void {
    this.legionId = legionId;
    this.name = name;
    this.iconVal = iconVal;
    this.iconFile = VexaPath.NEW_WORLD_LEGION_ICON + signOf(legionId, iconVal);
  }
}

/** The emblems of legions follow those of the countries. */
function signOf(legionId: number, iconVal: number): number {
  return legionId > COUNTRY_TYPE.WEI ? iconVal + COUNTRY_TYPE.WEI : (COUNTRY_SIGNS[legionId] ?? 0);
}
