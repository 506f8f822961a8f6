import { BaseStaticDataJson, type KeyedRows, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

/** A chore that brings more while the event runs. */
export interface DoubledTaskRow {
  taskType: number;
  /** Multiple of the usual reward. */
  double: number;
}

/** A thing that the event's exchange offers. */
export interface BuiltInExchangeRow {
  ident: number;
  /** Price of an exchange: the kind, the id for kinds that name a thing, and the amount. */
  costType: number;
  value: number;
  rank: number;
  /** Largest number of exchanges. */
  total: number;
  Reward: RewardRow[];
}

export interface BuiltInRow {
  ident: number;
  name: string;
  Content: TextContent[];
  Double?: KeyedRows<DoubledTaskRow>;
  Rank?: KeyedRows<BuiltInExchangeRow>;
}

/** The events that every server has of its own. */
export class BuiltInJson extends BaseStaticDataJson<BuiltInRow> {
  static readonly FILE_NAME = 'BuiltIn';
  protected readonly topKey = 'BuiltIn';
}
