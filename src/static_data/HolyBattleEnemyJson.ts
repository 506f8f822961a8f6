/*
 * Lifts the guard rows out of their nested group once, at construction, and answers lookups by day
 * or by guard from that list. Both lookups compare strictly, so a number stored as text would
 * match nothing.
 */
import type { EHolyBattleDayWeek, EHolyBattleGuardType } from '@/core/enum/EventBattleEnum';
import type { Group, KeyedRows } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

/** Multiple of the rewards with its price in gold. */
export interface HolyBattleMultiple {
  double: number;
  price: number;
}

export interface HolyBattleEnemyRow {
  ident: EHolyBattleGuardType;
  type: EHolyBattleDayWeek;
  name: string;
  desc: string;
  icon: string;
  Reward: (RewardRow & { rewardType: number })[];
  Multiple: HolyBattleMultiple[];
  /** Words to visitors. */
  Talk: { content: string }[];
}

interface HolyBattleEnemies {
  Enemies: Group<'Enemy', KeyedRows<HolyBattleEnemyRow>>;
}

/** The guards of the holy battle. */
export class HolyBattleEnemyJson extends StaticDataInfo<HolyBattleEnemies> {
  static readonly FILE_NAME = 'HolyBattleEnemy';

  private readonly _enemies: readonly HolyBattleEnemyRow[];

  constructor(file: JsonFile) {
    super(file);
    // Must follow super, which provides _data; only the first Enemies group is read.
    this._enemies = Object.values(this._data.Enemies[0].Enemy);
  }

  /**
   * Returns a new array on each call, empty when no guard has that day.
   */
  getEnemysByDayWeek(dayWeek: EHolyBattleDayWeek): HolyBattleEnemyRow[] {
    return this._enemies.filter((row) => row.type === dayWeek);
  }

  getEnemyByIdent(guardType: EHolyBattleGuardType): HolyBattleEnemyRow | undefined {
    return this._enemies.find((row) => row.ident === guardType);
  }
}
