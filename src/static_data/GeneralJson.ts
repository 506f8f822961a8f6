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
  /** Id of his skill; 0 for none. */
  skillId: number;
  /** Id of the general after his insight; 0 at the highest quality. */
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
  /** Amounts of food for the next insight; a food that it does not need has no column. */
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
  /** Short biography. */
  Content?: TextContent[];
}

/** Generals of the game, with a row for each quality of a person. */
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

  /** Heroes whose looks sons or daughters can have, each in the lowest possible quality. */
  getChildHeads(sex: CHILD_SEX_TYPE): GeneralRow[] {
    const { BOY_GENERAL, GIRL_GENERAL } = GeneralTypeEnum;
    const wanted = sex === CHILD_SEX_TYPE.FEMALE ? GIRL_GENERAL : BOY_GENERAL;
    const rows = Object.values(this.json).filter(({ type }) => type === wanted);
    const least = Math.min(...rows.map(({ qualityType }) => qualityType));
    return rows.filter(({ qualityType }) => qualityType === least);
  }

  /** Generals who can fill a post of a type, among the given ones. */
  getGeneralByPointType(pointType: number, ids: readonly number[]): GeneralRow[] {
    const rows = ids.map((id) => this.getItemById(id));
    return rows.filter((row): row is GeneralRow => row?.pointType === pointType);
  }
}
