import type { Protocol_S2C_NewWorldDeclararionInfoLimit } from '@/network/protocol/ProtocolNewWorldLegion';

/** Whom a legion takes, and what it tells strangers of itself. */
export class LegionEnterSetting {
  legionId = -1;
  levelLimit = 0;
  powerLimit = 0;
  /** 1: whoever meets the limits is taken without a question. */
  autoApply = 1;
  flag = 1;
  declareContent = '';

  static from(record: Protocol_S2C_NewWorldDeclararionInfoLimit): LegionEnterSetting {
    const setting = new LegionEnterSetting();
    setting.parse(record);
    return setting;
  }

  parse(record: Protocol_S2C_NewWorldDeclararionInfoLimit): void {
    this.legionId = record.legion_id;
    this.levelLimit = record.level_limit;
    this.powerLimit = record.power_limit;
    this.autoApply = record.auto_apply;
    this.flag = record.flag;
    this.declareContent = record.declare_content;
  }
}
