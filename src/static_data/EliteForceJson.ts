import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';
import { toInt } from './toInt';

export interface EliteForceRates {
  strengthAtkRate: number;
  strengthDefRate: number;
  leaderAtkRate: number;
  leaderDefRate: number;
  intellectAtkRate: number;
  intellectDefRate: number;
}

export interface EliteForceRow extends EliteForceRates {
  ident: number;
  name: string;
  Content: TextContent[];
  /** The level at which a force of the player's own country opens. */
  openLv: number;
  /** The ordinary soldier as which it fights. */
  connectSoldier: number;
  /** A `COUNTRY_TYPE`. */
  campId: number;
  /** Items reserved for it, joined by ",". */
  exclusiveItems: string;
  /** For each slot the skills of its levels, joined by "|", and its icon. */
  skillId1: string;
  skillId2: string;
  skillId3: string;
  skillIcon1: string;
  skillIcon2: string;
  skillIcon3: string;
}

/** The elite forces of the military mansion. */
export class EliteForceJson extends BaseStaticDataJson<EliteForceRow> {
  static readonly FILE_NAME = 'EliteForce';
  protected readonly topKey = 'EliteForce';

  readonly eliteForceMap: ReadonlyMap<number, EliteForceRow>;

  constructor(file: JsonFile) {
    super(file);
    this.eliteForceMap = new Map(Object.values(this.json).map((row) => [toInt(row.ident), row]));
  }
}
