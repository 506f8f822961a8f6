import { toInt } from './toInt';

export interface SettingRow {
  /** A `ConsumeTipEnum`. */
  ident: number;
  name: string;
  /** The lord's level from which the setting is offered. */
  level: number;
  campaignID: number;
}

/** A question before spending that the player may switch off. */
export class SettingData {
  readonly ident: number;
  readonly name: string;
  readonly levelLimit: number;
  readonly campaignId: number;
  isChecked = false;

  constructor(row: SettingRow) {
    this.ident = toInt(row.ident);
    this.name = row.name;
    this.levelLimit = toInt(row.level);
    this.campaignId = row.campaignID;
  }
}
