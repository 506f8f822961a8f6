import type { CostInfoData } from './CostInfoData';
import { toInt } from './toInt';

export interface WorldBossAchieveRow {
  ident: number;
  achieveValue: number;
  coinBasic: number;
  generalSoulBasic: number;
  exploitBasic: number;
  isDouble?: number;
}

/** Damage achievement against the world boss. */
export class WorldBossAchieveRewardItem {
  ident: number;
  /** The damage that it needs, in per cent of the boss's blood. */
  value: number;
  coin: number;
  soul: number;
  exploit: number;
  readonly rate: number;

  /** Progress of the player, set by the panel. */
  isFinish = false;
  isGot = false;
  rewards: CostInfoData[] = [];

  constructor(row: WorldBossAchieveRow) {
    this.ident = toInt(row.ident);
    this.value = toInt(row.achieveValue);
    this.coin = toInt(row.coinBasic);
    this.soul = toInt(row.generalSoulBasic);
    this.exploit = toInt(row.exploitBasic);
    this.rate = toInt(row.isDouble);
  }
}
