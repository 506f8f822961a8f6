/*
 * Lists the weapon drawings won by lords, first those already stored in the role's data and then
 * those that arrive by event.
 */
import { Account } from '@/cache/account/Account';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { AppointExWeaponInfo } from '@/network/protocol/ProtocolAppoint';
import { getCostInfo } from '@/static_data/costInfo';
import { AppointLog } from './AppointLog';

/** The drawings of exclusive weapons that lords of this server have drawn. */
export class AppointRightLogItem extends AppointLog {
  /**
   * Positive, so close slides this log to the right.
   */
  protected readonly place = 356;

  override start(): void {
    // Stored records go in without lighting the dot, which is kept for lines that arrive later.
    this._add(Account.get().role.appoint.weaponLogs);
    this.on(EventEnum.ON_APPIONT_EXWEAPON, this._onWeapons);
  }

  private _onWeapons({ appointExWeapons }: Answers['S_2_C_APPOINT_EXWEAPON']): void {
    this._add(appointExWeapons);
    this.showRedPoint();
  }

  private _add(records: readonly AppointExWeaponInfo[]): void {
    // Renamed to lord because the goods looked up below have a name too.
    for (const { name: lord, exclusiveWeaponID, value } of records) {
      const { EX_DRAWING } = REWARD_GOODS_TYPE;
      const { name, color } = getCostInfo(EX_DRAWING, exclusiveWeaponID);
      this.log.addLog(`${name}*${value}`, color, lord);
    }
  }
}
