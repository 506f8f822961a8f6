import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_ShowDailyInfo } from '@/network/protocol/ProtocolDaily';
import { Model } from './Model';

/** The daily missions. */
export class DailyActivity extends Model {
  info: Protocol_S2C_ShowDailyInfo | null = null;

  constructor() {
    super('DailyActivity');
    this.hear(Protocol.S_2_C_SHOW_DAILY_INFO, this._onDailyInfo);
  }

  private _onDailyInfo(info: Protocol_S2C_ShowDailyInfo): void {
    this.info = info;
  }
}
