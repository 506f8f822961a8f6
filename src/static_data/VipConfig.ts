import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface VipPrivilegeRow {
  /** Name and description, joined by "：". */
  content: string;
  icon: string;
  /** "1" marks what the level adds. */
  new?: string;
}

export interface VipRow {
  ident: number;
  level: number;
  /** The total recharge, in gold, that reaches the level. */
  pay: number;
  /** Number of generals who can drill at once. */
  trainingQueue: number;
  Item: VipPrivilegeRow[];
}

/** The VIP levels and their privileges. */
export class VipConfig extends BaseStaticDataJson<VipRow> {
  static readonly FILE_NAME = 'VipCfg';
  protected readonly topKey = 'Vip';

  getVipConfigByLvl(level: number): VipRow | undefined {
    return Object.values(this.json).find((row) => row.level === level);
  }
}
