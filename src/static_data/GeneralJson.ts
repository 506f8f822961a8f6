import { VexaPath } from '@/config/VexaPath';
import { CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { GeneralTypeEnum } from '@/core/enum/GeneralEnum';
import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import { picturePath } from './picturePath';

export interface GeneralRow {
  ident: number;
  name: string;
  /** The name in letters, by which lists are searched. */
  nameSpell: string;
  icon: string;
  qualityType: number;
  /**
   * A `GeneralTypeEnum` for children of the player, 9 for those who only ever stand against him, 1 for
   * all others.
   */
  type: number;
  /** 1 Wei, 2 Shu, 3 Wu, 4 every country. */
  camp: number;
  /** An "Occupation" of the types table. */
  occupationType: number;
  /** The posts of the appointment stage that he may take: 1 general, 2 adviser. */
  pointType: number;
  /** His own skill, 0 for none. */
  skillId: number;
  /** Whom insight turns him into, 0 for the last of a line. */
  nextId: number;
  /** The merit that recruiting him costs. */
  cost: number;
  soldierNum: number;
  leader: number;
  strength: number;
  intellect: number;
  leaderIncrease: number;
  strengthIncrease: number;
  intellectIncrease: number;
  /** Arena points given back when he is given up. */
  arenaPoint: number;
  /** What the insight into the next general eats; a food that it does not need has no column. */
  bun?: number;
  meat?: number;
  wine?: number;
  pearl?: number;
  jade?: number;
  censer?: number;
  amber?: number;
  sapphire?: number;
  langyaJade?: number;
  snowLotus?: number;
  ganoderma?: number;
  polygonumMultiflorum?: number;
  /** His life in a few words. */
  Content?: TextContent[];
}

/** All generals of the game, a row for each quality that a person can have. */
export class GeneralJson extends BaseStaticDataJson<GeneralRow> {
  static readonly FILE_NAME = 'General';
  protected readonly topKey = 'General';

  readonly generalMap = new Map(Object.values(this.json).map((row) => [row.ident, row]));
  private readonly _preMap = new Map(
    Object.values(this.json).map((row) => [row.nextId, row] as const),
  );

  getGeneralById(id: number | string): GeneralRow | null {
    return this.getItemById(id);
  }

  getGeneralQualityById(id: number): number {
    return this.getItemById(id)?.qualityType ?? 0;
  }

  /** The picture of the frame that goes with his quality. */
  getGeneralQualitySpriteById(id: number): string {
    return VexaPath.GENERAL_QUALITY_COMMON + this.getGeneralQualityById(id);
  }

  getGeneralHeadIconById(id: number): string {
    return picturePath(this.getItemById(id)?.icon);
  }

  /** The general one step of insight back. */
  getPreGeneralByIdent(id: number): GeneralRow | undefined {
    return id ? this._preMap.get(id) : undefined;
  }

  /** Whom the player's sons or daughters can resemble, each in the least of the qualities that they reach. */
  getChildHeads(sex: CHILD_SEX_TYPE): GeneralRow[] {
    const { BOY_GENERAL, GIRL_GENERAL } = GeneralTypeEnum;
    const wanted = sex === CHILD_SEX_TYPE.FEMALE ? GIRL_GENERAL : BOY_GENERAL;
    const rows = Object.values(this.json).filter(({ type }) => type === wanted);
    const least = Math.min(...rows.map(({ qualityType }) => qualityType));
    return rows.filter(({ qualityType }) => qualityType === least);
  }

  /** Those of the given generals who may take a post of that type. */
  getGeneralByPointType(pointType: number, ids: readonly number[]): GeneralRow[] {
    const rows = ids.map((id) => this.getItemById(id));
    return rows.filter((row): row is GeneralRow => row?.pointType === pointType);
  }
}
