import { VexaPath } from '@/config/VexaPath';
import { handedIn } from './handedIn';
import type { NewWorldLegionData } from './NewWorldLegionData';
import type { RedLandCityRow } from './RedLandMapJson';

/** A city of the new world as it is now. */
export class NewWorldCityData {
  ident = 0;
  /** The country that holds it, 0 for none. */
  countryId = 0;
  /** Remaining strength of the wall. */
  curDefend = 0;
  /** End of its protection, in server seconds. */
  protectTime = 0;

  // Data from the city's own window
  legionNum = 0;
  /** The leading legion. */
  legionName = '';
  /** Highest integral first. */
  legionsList: NewWorldLegionData[] = [];

  private _row: RedLandCityRow | null = null;

  get isProtected(): boolean {
    return this.protectTime > handedIn.time();
  }

  get name(): string {
    return this._row?.name ?? '';
  }

  get iconFile(): string {
    return this._row ? VexaPath.IMAGES_UI + this._row.icon : '';
  }

  /** Whether countries may fight over it. */
  get canAttack(): boolean {
    return this._row ? Boolean(this._row.canAttack) : true;
  }

  /** A `NEW_WORLD_CITY_TYPE`. */
  get cityType(): number {
    return this._row?.cityType ?? 0;
  }

  get maxDefend(): number {
    return this._row?.defend ?? 0;
  }

  /** Takes what the map's table says. A city that it does not know stays as it is. */
  parseByCityId(cityId: number): this {
    const row = handedIn.tables().redLandMap.getMapObjectById(cityId);
    if (row) {
      this._row = row;
      this.ident = row.ident;
      this.countryId = row.country;
    }
    return this;
  }
}
