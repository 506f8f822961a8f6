/** Common fields of the rows in the "Types" file. */
export interface NamedRow {
  ident: number;
  name: string;
}

interface ColoredRow extends NamedRow {
  /** "0x" and six hexadecimal digits. */
  color: string;
}

/** A kind of cost or reward; its `ident` is a `REWARD_GOODS_TYPE`. */
export interface CostTypeRow extends ColoredRow {
  desc?: string;
  /** Pictures under "images/", in growing size. */
  icon?: string;
  icon1?: string;
  icon72?: string;
  icon96?: string;
  /** Ways to obtain it: ids of "Forward" rows, separated by ",". */
  forward?: string;
}

/** A grade of values from `min` up to, not including, `max`. */
export interface QuotietyRow extends ColoredRow {
  min: number;
  max: number;
}

/** A grade of base or growth values, both bounds included. */
export interface ThreeValueRow extends NamedRow {
  minValue: number;
  maxValue: number;
}

/** Range of attacks on a place, including both bounds. */
export interface AttackCountRow extends ColoredRow {
  minAttackCount: number;
  maxAttackCount: number;
}

export interface BuffTypeRow extends NamedRow {
  buffIcon: string;
  /** 1 a gain, 0 a loss. */
  isBuff: number;
  /** The effect that plays while the buff lasts. */
  iconClass: string;
  tooltip: string;
}

/** A post in the corps; the rights are `CropsRightEnum` numbers, separated by ",". */
export interface PositionTypeRow extends ColoredRow {
  lowRank: number;
  harvestCount: number;
  rights: string;
}

export interface AssistantTypeRow extends NamedRow {
  level: number;
  showIndex: number;
  icon: string;
}

export interface OccupationRow extends NamedRow {
  soldierId1: number;
  soldierId2: number;
  soldierNumIncrease: number;
}

interface ValueRow {
  ident: number;
  value: number;
}

interface LevelRow extends NamedRow {
  level: number;
}

/** Rank of a confidant, from its friendship level up to that of the next row. */
export interface DearRankRow extends NamedRow {
  rank: number;
}

interface IconRow extends NamedRow {
  icon: string;
}

/** The row form of each section of the "Types" file. */
export interface TypeSections {
  Assistant: AssistantTypeRow;
  AttackCount: AttackCountRow;
  AttackQuotiety: QuotietyRow;
  AttackType: NamedRow;
  BattleFlag: ValueRow;
  BattleFlagEffect: NamedRow & { regulation: string };
  BattleRank: NamedRow;
  BoostBuff: NamedRow;
  Buff: BuffTypeRow;
  BuffEffect: NamedRow;
  Building: NamedRow;
  /** Minutes of a countdown that one gold ends. */
  CDGold: ValueRow;
  ChildTrain: NamedRow;
  ConfidantScene: IconRow;
  ConfidantType: DearRankRow;
  Cost: CostTypeRow;
  Country: IconRow;
  Damage: NamedRow & { type: number };
  Effect: NamedRow & { display: string };
  EventReward: NamedRow;
  EventType: NamedRow;
  ExclusiveWeaponAttackType: NamedRow;
  Face: NamedRow;
  FillSoldier: NamedRow;
  /** Missed income that can be claimed later. */
  Find: LevelRow;
  Formation: NamedRow & { desc: string };
  Forward: IconRow;
  Function: LevelRow;
  GeneralLinkType: NamedRow;
  /** Gold prices by `GOLD_PAY_TYPE`. */
  GoldPay: ValueRow;
  Hobby: NamedRow;
  Invest: NamedRow & ValueRow;
  ItemQuality: ColoredRow & { coef: number };
  ItemType: NamedRow & { costCoefficient: number };
  /** Limits and rates by `MAX_LIMIT`. */
  MaxLimit: ValueRow;
  MilitaryBook: ValueRow;
  MilitaryBookFrags: ValueRow;
  NewWorldCity: NamedRow & { hasWall: number };
  Npc: NamedRow;
  Occupation: OccupationRow;
  Position: PositionTypeRow;
  /** Classes of drop rates, by the rate up to which they reach. */
  Rate: NamedRow & { max: number };
  RecoveryQuotiety: QuotietyRow;
  RedLandAttackCount: AttackCountRow;
  RedLandYield: NamedRow;
  Season: NamedRow;
  Series: NamedRow;
  SkillTarget: NamedRow;
  SkillTargetType: NamedRow;
  SkillType: NamedRow;
  Soldier: NamedRow & { shortName: string };
  SupremacyCondition: NamedRow;
  TaskType: NamedRow;
  TavernCity: NamedRow;
  TavernNpc: ColoredRow;
  Team: NamedRow;
  ThreeGrowUp: ThreeValueRow;
  ThreeValue: ThreeValueRow;
  TrainingIntensity: NamedRow & { effect: number };
  /** Seconds until a bag cell opens by itself. */
  WarehouseCell: { ident: number; second: number };
  WomanTempera: NamedRow;
  WorldObject: IconRow;
}
