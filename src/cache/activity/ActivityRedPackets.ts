import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { RED_BAG_STATUS_TYPE } from '@/core/enum/TypeEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { RED_BAG_GET_TIME } from '@/rules/redPackets';

const { NOT_OPEN, OPEN_CANT_GET, OPEN_CAN_GET } = RED_BAG_STATUS_TYPE;
const KEY = 'ActivityRedPackets';

/** Tells when red packets can be grabbed. */
export class ActivityRedPackets {
  redBagStatus = NOT_OPEN;

  /**
   * Looks which packet is due, and again when the next one starts. No timer of the browser waits for that: they end
   * at once after a month, and stand still while the device sleeps.
   */
  check(packets: readonly number[], start: number, end: number): void {
    const now = Math.floor(KeepAlive.instance.serverUTCTime);
    const isRunning = start <= now && now <= end;
    this._tell(isRunning ? OPEN_CANT_GET : NOT_OPEN);
    if (isRunning && packets.some((packet) => Math.abs(packet - now) < RED_BAG_GET_TIME)) {
      this._tell(OPEN_CAN_GET);
    }
    const next = Math.min(...packets.filter((packet) => isRunning && packet > now));
    UpdateManager.instance.registerUpdate(KEY, () => {
      if (KeepAlive.instance.serverUTCTime >= next) {
        this.check(packets, start, end);
      }
    });
  }

  /** No more of them will come. */
  end(): void {
    this.check([], 0, 0);
  }

  /** The player goes to another server. */
  stop(): void {
    UpdateManager.instance.unRegisterUpdate(KEY);
  }

  private _tell(status: RED_BAG_STATUS_TYPE): void {
    this.redBagStatus = status;
    EventCenter.instance.emit(EventEnum.RED_BAG_STATUS_EVENT, { status });
  }
}
