import { type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

export interface KnightArmyRow {
  /** Total number of the boss's soldiers. */
  soldierNum: number;
  level: number;
}

export interface KnightTroopRow {
  ident: number;
  /** The difficulty that the troop belongs to. */
  level: number;
  Army?: KnightArmyRow[];
  Reward: RewardRow[];
}

export interface KnightBossRow {
  /** Counted from 1. */
  ident: number;
  name: string;
  icon: string;
  /** The name of its battle animation. */
  mcName: string;
  /** The lowest level that may fight it. */
  lvLimit: number;
  /** The fewest members of a team. */
  minCount: number;
  Troop: KnightTroopRow[];
}

/** The bosses of the knight tower. */
export class KnightTowerJson extends StaticDataInfo<{ Boss: KeyedRows<KnightBossRow> }> {
  static readonly FILE_NAME = 'KnightTower';

  /** The boss whose strength follows the team's limit level instead of a troop. */
  static readonly MAX_ID = 2;

  /** Open bosses at the index `ident` - 1; undefined for closed ones. */
  getBossListByLevel(level: number): (KnightBossRow | undefined)[] {
    const bosses: (KnightBossRow | undefined)[] = [];
    for (const boss of Object.values(this._data.Boss)) {
      if (boss.lvLimit <= level) {
        bosses[boss.ident - 1] = boss;
      }
    }
    return bosses;
  }

  getBossById(bossId: number | string): KnightBossRow | null {
    return rowOf(this._data.Boss, bossId);
  }

  getBossArmyById(bossId: number | string, difficulty: number): KnightArmyRow | null {
    const troops = this.getBossById(bossId)?.Troop ?? [];
    return troops.find((troop) => troop.level === difficulty && troop.Army)?.Army?.[0] ?? null;
  }

  getTroopByIdLevel(bossId: number | string, difficulty: number): KnightTroopRow | null {
    const troops = this.getBossById(bossId)?.Troop ?? [];
    return troops.find((troop) => troop.level === difficulty) ?? null;
  }

  getBossTroopList(boss: KnightBossRow): KnightTroopRow[] {
    return boss.Troop.toSorted((a, b) => a.ident - b.ident);
  }
}
