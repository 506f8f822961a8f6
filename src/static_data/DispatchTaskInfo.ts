import { DISPATCH_STATUS_TYPE } from '@/core/enum/TypeEnum';
import type { GeneralTaskData, SingleDispatchTask } from '@/network/protocol/ProtocolCommand';
import { handedIn } from './handedIn';
import { StaticData } from './StaticData';

/** A general's place in a task. */
export class DispatchGeneralInfo {
  /** 0 for nobody. */
  gernalId: number;
  /** The arm that is asked for, 0 for none. */
  readonly needType: number;
  /** Whether somebody brings that arm. */
  isFit: boolean;

  constructor({ soldier_type, general_id, isFitGeneral }: GeneralTaskData) {
    this.needType = soldier_type;
    this.gernalId = general_id;
    this.isFit = isFitGeneral !== 0;
  }
}

/** A task for which generals leave the army for hours, and come home with materials. */
export class DispatchTaskInfo {
  readonly id: number;
  /** Grade from 1 to 4, which is also the number of generals. */
  readonly ident: number;
  readonly name: string;
  /** Order for the generals, and the report of the first one after his return. */
  readonly order: string;
  readonly tale: string;
  /** The picture behind it, 1 to 12. */
  readonly scene: number;
  /** Number of required kinds of soldiers among the sent generals. */
  fitNum: number;
  readonly generals: readonly DispatchGeneralInfo[];
  /** The sure prize, and the chance of the other one in percent. */
  readonly rewardNums: readonly number[];
  readonly rewardRate: number;
  /** When the generals are back, in seconds of the server; 0 while they are not away. */
  cdTime: number;

  private _status: DISPATCH_STATUS_TYPE;

  constructor(entry: SingleDispatchTask) {
    const row = StaticData.instance.dispatchTaskName.getItemById(entry.name_id);
    const prizes = StaticData.instance.disptachInfo.getItemById(entry.ident)?.Reward ?? [];
    this.id = entry.id;
    this.ident = entry.ident;
    this.name = row?.name ?? '';
    this.order = row?.Content[0]?.content ?? '';
    this.tale = row?.Content[1]?.content ?? '';
    this.scene = row?.scene ?? 1;
    this.fitNum = entry.fitNum;
    this.generals = entry.generals.map((general) => new DispatchGeneralInfo(general));
    this.rewardNums = prizes.map(({ num = 0 }) => num);
    this.rewardRate = 100 * (prizes[1]?.rate ?? 0);
    this.cdTime = entry.cd_time;
    this._status = entry.state;
  }

  /** The generals come back on time, also when the server has not told anything since. */
  get status(): DISPATCH_STATUS_TYPE {
    if (this._status === DISPATCH_STATUS_TYPE.ING && this.cdTime <= handedIn.time()) {
      this._status = DISPATCH_STATUS_TYPE.GET;
      this.cdTime = 0;
    }
    return this._status;
  }

  /** The generals have left, and will be back at that time. */
  start(end: number): void {
    this._status = DISPATCH_STATUS_TYPE.ING;
    this.cdTime = end;
  }

  /** The task has been called off: it waits for generals again. */
  initGenerals(): void {
    this._status = DISPATCH_STATUS_TYPE.WILL;
    this.cdTime = 0;
    this.fitNum = 0;
    for (const general of this.generals) {
      general.gernalId = 0;
      general.isFit = false;
    }
  }
}
