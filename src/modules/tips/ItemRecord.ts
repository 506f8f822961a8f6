import { StaticData } from '@/static_data/StaticData';

/** What the tips show of an item: the record of one that somebody has, or what its table says of any. */
export interface ItemRecord {
  /** In the table of equipment. */
  readonly id: number;
  readonly type: number;
  readonly level: number;
  readonly needLvl: number;
  /** The main attribute. */
  readonly effectName: string;
  readonly effectCurVal: number;
  readonly epSoldierNum: number;
  readonly critRateVal: number;
  readonly beatBackRateVal: number;
  readonly decInjureRateVal: number;
  /** The ids of its stamps, for attack, defence and soldiers; 0 for none. */
  readonly stampsData: readonly number[];
  /** What refining has added. */
  readonly attrId1: number;
  readonly attrId2: number;
  readonly flagEffects: readonly FlagEffect[];
}

export interface FlagEffect {
  readonly effectName: string;
  readonly effectRegulation: string;
  /** A fraction. */
  readonly effectVal: number;
}

/** An item fresh from the table. */
export function newItem(id: number): ItemRecord {
  const { equipment, types } = StaticData.instance;
  const row = equipment.getItemById(id);
  return {
    id,
    type: row?.type ?? 0,
    level: 0,
    needLvl: row?.needLevel ?? 0,
    effectName: row ? types.getEffectTypeName(row.effectType) : '',
    effectCurVal: row?.effectValue ?? 0,
    epSoldierNum: 0,
    critRateVal: 0,
    beatBackRateVal: 0,
    decInjureRateVal: 0,
    stampsData: [0, 0, 0],
    attrId1: 0,
    attrId2: 0,
    flagEffects: [],
  };
}
