import type { Group } from './BaseStaticDataJson';
import type { InstanceMapFile } from './InstanceMap';
import type { RewardRow } from './RewardRow';

interface BuffRow {
  tooltip: string;
  buffType?: number;
  effectCondition?: number;
  /** An `EFFECT_TYPE`, and its value as a fraction. */
  effectType?: number;
  effectValue?: number;
}

/** A chapter of the campaign. */
export interface CampaignRow {
  ident: number;
  /** "-" parts the name in two labels. */
  name: string;
  /** A `CampaignTypeEnum`. */
  type: number;
  /** The chapter that leads to this one; of a hard chapter, its normal one. */
  parentId: number;
  /** The hidden map object that leads here, 0 for a chapter on the main line. */
  bindObjectId: number;
  mapId: number;
  /** The map file under "instance/". */
  map: { file: string };
  /** Painting in the selection of chapters; a hard chapter has that of its normal one. */
  view?: string;
  /**
   * Battleground, such as "pass"; undefined for open land. Hard chapters share that of the normal
   * ones.
   */
  land?: string;
  isSea?: string;
  /** A `COUNTRY_TYPE` when only that country may enter. */
  countryType?: number;
  Challenge?: { objectId: number; score: number; times: number }[];
  Record?: { objectId: number; rankType: number }[];
  Reward?: (RewardRow & { needScore: number })[];
  Soldier?: { valueId: number }[];
  Skill?: { valueId: number }[];
  /**
   * Bonuses of the enemy, by "Buff" of the types table. In the eight troops they are bonuses of the
   * player, each from a number of passed fronts on.
   */
  Buffs?: Group<'Buff', BuffRow[]>;
  /** The map screen keeps the map here once it is loaded. */
  campaign_data?: InstanceMapFile;
}
