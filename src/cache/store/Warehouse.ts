import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { LAST_FREE_CELL } from '@/rules/items';
import { StaticData } from '@/static_data/StaticData';

const NOBODY = 0;

/**
 * The cells of the bag, what is sold from it, and what waits outside for a free cell. The answers count whether or not
 * the player still looks at his bag.
 */
export class Warehouse extends Model {
  /** When `onlineSecond` was last told or began anew, in milliseconds. */
  private _countedAt = Date.now();

  constructor() {
    super('Warehouse');
    this.hear(Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO, this._onCellInfo);
    this.hear(Protocol.S_2_C_ADD_WAREHOUSE_NUM, this._buyStoreResult);
    this.hear(Protocol.S_2_C_ACCELERATE_WAREHOUSE_CELL, this._onAccelerateWarehouseCell);
    this.hear(Protocol.S_2_C_UNBIND_WAREHOUSE_CELL, this._onUnbindWarehouseCell);
    this.hear(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, this._onSold);
    this.hear(Protocol.S_2_C_DRAW_EQUIPMENT, this._onDrawn);
  }

  /** Whether the player has been online for long enough to get the next cell for nothing. */
  get isCellFree(): boolean {
    const { warehouseNum, onlineSecond } = Account.get().role;
    const seconds = onlineSecond + (Date.now() - this._countedAt) / 1000;
    return warehouseNum <= LAST_FREE_CELL && seconds > this._getMaxAccelerateTime();
  }

  /** The seconds online that the next cell takes. */
  private _getMaxAccelerateTime(): number {
    const cell = Account.get().role.warehouseCellInfo?.id ?? 0;
    const row = StaticData.instance.types.getTypesByKeyAndIdent('WarehouseCell', cell);
    return row?.second ?? Number.POSITIVE_INFINITY;
  }

  /** The role keeps what it tells. */
  private _onCellInfo(_info: Answers['S_2_C_LOAD_WAREHOUSE_CELL_INFO']): void {
    this._countedAt = Date.now();
  }

  private _buyStoreResult({ ret }: Answers['S_2_C_ADD_WAREHOUSE_NUM']): void {
    const { role } = Account.get();
    if (ret !== ServerRetEnum.SUCCESS) {
      return;
    }
    role.warehouseNum++;
    if (role.warehouseNum < LAST_FREE_CELL) {
      this._countAnew();
    }
  }

  /** The time has been bought: what is left is to take the cell. */
  private _onAccelerateWarehouseCell(_answer: Answers['S_2_C_ACCELERATE_WAREHOUSE_CELL']): void {
    const { role } = Account.get();
    const seconds = this._getMaxAccelerateTime();
    if (role.warehouseCellInfo) {
      role.warehouseCellInfo.online_second = seconds;
      role.onlineSecond = KeepAlive.instance.serverUTCTime - seconds;
    }
  }

  private _onUnbindWarehouseCell({ next_id }: Answers['S_2_C_UNBIND_WAREHOUSE_CELL']): void {
    const { role } = Account.get();
    role.warehouseNum++;
    role.warehouseCellInfo = { id: next_id, online_second: 0, cost: 0 };
    this._countAnew();
  }

  private _countAnew(): void {
    Account.get().role.onlineSecond = 0;
    this._countedAt = Date.now();
  }

  private _onSold(answer: Answers['S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE']): void {
    const { equipment } = Account.get().role;
    const item = equipment.storeItemsList.get(answer.ep_db_id);
    const count = (item?.leftNum ?? 0) - answer.left_num || 1;
    equipment.onSellEquipment(answer);
    if (item && answer.ret === ServerRetEnum.SUCCESS) {
      EventCenter.instance.emit(EventEnum.EQUIP_SOLD, { item, count });
    }
  }

  /** Unpacks an item, which keeps its changes from now on. */
  private _onDrawn({ ret, ep_db_id }: Answers['S_2_C_DRAW_EQUIPMENT']): void {
    const { equipment } = Account.get().role;
    const item = equipment.allEquipList.get(ep_db_id);
    if (!item || ret !== ServerRetEnum.SUCCESS) {
      return;
    }
    equipment.addItem({
      ep_id: item.id,
      ep_db_id,
      ep_fighter_id: NOBODY,
      ep_expire_time: -1,
      ep_level: item.level,
      left_num: item.leftNum,
    });
  }
}
