/*
 * Writes a line for each drawn item whenever a draw is answered, whatever its pool, and lights the
 * dot.
 */
import { Account } from '@/cache/account/Account';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointLog } from './AppointLog';
import { goodsOf } from './prizes';

/** Log of the player's draws since the window was opened. */
export class AppointLeftLogItem extends AppointLog {
  /**
   * The sign matters as well: close takes it as the direction, here -1, to the left.
   */
  protected readonly place = -356;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_APPIONT_ITEM, this._onItems);
  }

  private _onItems(): void {
    for (const record of Account.get().role.appoint.items) {
      const { name, color } = goodsOf(record);
      this.log.addLog(`${name}*${record.value}`, color);
    }
    this.showRedPoint();
  }
}
