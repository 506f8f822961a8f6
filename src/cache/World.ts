import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { WorldData } from '@/network/protocol/ProtocolWorld';
import { isSameArea } from '@/utils/isSameArea';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The areas of the world: who holds them, and how far the player's own one is developed. */
export class World extends Model {
  /** Levels of the player's area by direction of development; empty until they are known. */
  devValues: readonly number[] = [];

  private readonly _areas = new Map<number, WorldData>();

  constructor() {
    super('World');
    this.hear(Protocol.S_2_C_WORLD_AREA_OPENED, this._onAreas);
    this.hear(Protocol.S_2_C_WORLD_AREA_INFO, this._onAreaInfo);
    this.hear(Protocol.S_2_C_INVEST_RES, this._onInvested);
    this.hear(Protocol.S_2_C_MOVEIN_RES, this._onMoved);
  }

  /** Data of an area; undefined while it is locked. */
  getDataByID(worldAreaId: number): WorldData | undefined {
    return this._areas.get(worldAreaId);
  }

  /** Asks how the areas stand; `ON_WORLD_AREAS` tells when the answer is there. */
  load(): void {
    Connection.get().send(Protocol.C_2_S_WORLD_DATA);
  }

  /** Takes all areas, or those that have changed or opened since: none is ever locked again. */
  private _onAreas({ world_data }: Answers['S_2_C_WORLD_AREA_OPENED']): void {
    for (const area of world_data) {
      this._areas.set(area.world_area_id, area);
    }
    EventCenter.instance.emit(EventEnum.ON_WORLD_AREAS);
  }

  private _onAreaInfo({ world_area_id, dev_val }: Answers['S_2_C_WORLD_AREA_INFO']): void {
    if (isSameArea(world_area_id, Account.get().role.worldAreaId)) {
      this.devValues = dev_val;
    }
  }

  private _onInvested(answer: Answers['S_2_C_INVEST_RES']): void {
    if (answer.world_area_id === Account.get().role.worldAreaId) {
      this.devValues = answer.cur_invest_val;
    }
    CDManager.instance.updateCD(CDTimeEnum.DEVELOP, answer.cool_time);
    EventCenter.instance.emit(EventEnum.ON_WORLD_DEV_SUCESS);
  }

  /** Updates the area, also after a refusal, since its state has changed then. */
  private _onMoved(answer: Answers['S_2_C_MOVEIN_RES']): void {
    EventCenter.instance.emit(EventEnum.ON_WORLD_MOVE_IN, answer);
    if (answer.res === 0) {
      const { role } = Account.get();
      role.worldAreaId = answer.area_id;
      role.areaPage = answer.area_page;
      this.devValues = [];
    }
    this.load();
  }
}
