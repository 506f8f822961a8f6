import { COUNTRY_TYPE, WORLD_OBJECT_TYPE } from '@/core/enum/TypeEnum';
import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import { handedIn } from './handedIn';

export interface WorldTroopRow {
  ident: number;
  name: string;
  /** The background of its battles. */
  battleBg: string;
}

export interface WorldObjectRow {
  ident: number;
  name: string;
  /** A `WorldObjectType`. */
  type: number;
  /** Position on the world's picture, from its centre. */
  x: number;
  y: number;
  initCountryType: number;
  /** The level band: 10, 20, 40 and so on. */
  maxLevel: number;
  attackable: number;
  /** The campaign that must be passed before a player moves in. */
  premiseCampaignId: number;
  moveCondition: string;
  /** Yield of a resource point. */
  resourceRate: number;
  /** The number of the area's "DQ" file. */
  areaMapId: number;
  /** Number of copies of the premise campaign's garrison. */
  npcCount: number;
  defObjectId: number;
  Troop: KeyedRows<WorldTroopRow>;
}

/** The cities, resource points and gates of the older world. */
export class WorldMapJson extends BaseStaticDataJson<WorldObjectRow> {
  static readonly FILE_NAME = 'WorldMap';
  protected readonly topKey = 'Object';

  getWorldName(ident: number): string {
    return this.getItemById(ident)?.name ?? '';
  }

  getAreaBattlebg(ident: number): string {
    const troops = Object.values(this.getItemById(ident)?.Troop ?? {});
    return troops[0]?.battleBg ?? '';
  }

  /** The nearest city in which lords of other countries live whom the player may attack from his home. */
  getRaidTarget(homeId: number): number {
    const home = this.getItemById(homeId);
    if (!home || home.initCountryType === COUNTRY_TYPE.NEUTRAL) {
      return homeId;
    }
    const distance = ({ x, y }: WorldObjectRow) => Math.hypot(x - home.x, y - home.y);
    const [nearest = home] = Object.values(this.json)
      .filter(
        ({ type, maxLevel, initCountryType }) =>
          type === WORLD_OBJECT_TYPE.CITY &&
          maxLevel === home.maxLevel &&
          initCountryType !== home.initCountryType,
      )
      .sort((one, other) => distance(one) - distance(other));
    return nearest.ident;
  }

  /** The cities of the next level band that the player may move to. */
  getNextCityInfosByMaxLevel(maxLevel: number): WorldObjectRow[] {
    return this.getHomes(maxLevel === 10 ? 20 : maxLevel + 20);
  }

  /** The cities of a level band that the player may move to. */
  getHomes(band: number): WorldObjectRow[] {
    const ownCountry = handedIn.player().countryId;
    return Object.values(this.json).filter(
      (row) =>
        row.maxLevel === band &&
        row.attackable === 0 &&
        (row.initCountryType === COUNTRY_TYPE.NEUTRAL || row.initCountryType === ownCountry),
    );
  }
}
