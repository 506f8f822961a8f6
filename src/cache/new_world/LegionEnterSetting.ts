import type { Protocol_S2C_NewWorldDeclararionInfoLimit } from '@/network/protocol/ProtocolNewWorldLegion';

/** Conditions for joining a legion, and its public text. */
export class LegionEnterSetting {
  legionId = -1;
  levelLimit = 0;
  powerLimit = 0;
  /** 1 if everybody who meets the limits is admitted at once. */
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
