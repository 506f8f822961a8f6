import { type Group, type KeyedRows, rowOf, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import { StaticDataInfo } from './StaticDataInfo';

/** Someone who walks through the main city and asks a question. */
export interface PatrolWalkerRow {
  ident: number;
  name: string;
  icon: string;
  /** The set of his walking animations. */
  iconClass: number;
  Content: TextContent[];
  /** The answers to choose from, counted from 1. */
  Answer: TextContent[];
}

/** Someone whom the patrol has caught. */
export interface PatrolOffenderRow {
  ident: number;
  name: string;
  /** The highest layer for which he is met. */
  maxLevel: number;
  rewardGold: number;
  /** Rewards of each punishment. */
  Reward: RewardRow[];
}

interface Patrol {
  maxCount: number;
  refreshNum: number;
  refreshMoney: number;
  Mans: Group<'UtilityMan', KeyedRows<PatrolWalkerRow>>;
  Persons: Group<'Person', KeyedRows<PatrolOffenderRow>>;
}

/** People met on patrol in the main city. */
export class PatrolJson extends StaticDataInfo<Patrol> {
  static readonly FILE_NAME = 'Patrol';

  maxAtkCount(): number {
    return Number(this._data.maxCount);
  }

  maxRefreshCount(): number {
    return Number(this._data.refreshNum);
  }

  refreshMoney(): number {
    return Number(this._data.refreshMoney);
  }

  getNpcInfo(id: number): PatrolWalkerRow | null {
    return rowOf(this._data.Mans[0].UtilityMan, id);
  }

  /** The offender at a place, counted from 0, among those who are met on the layer. */
  getPersonByIndex(index: number, maxLayer: number): PatrolOffenderRow | undefined {
    const met = Object.values(this._data.Persons[0].Person).filter(
      (person) => Number(person.maxLevel) >= maxLayer,
    );
    return met[index];
  }
}
