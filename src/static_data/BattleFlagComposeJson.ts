import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface BattleFlagComposeRow {
  ident: number;
  /** The page of the composing window, from 1. */
  page: number;
  /** The flag that is composed, and what it costs. */
  itemId: number;
  costType: number;
  cost: number;
}

/** The battle flags that can be composed. */
export class BattleFlagComposeJson extends BaseStaticDataJson<BattleFlagComposeRow> {
  static readonly FILE_NAME = 'BattleFlagCompose';
  protected readonly topKey = 'BattleFlag';
}
