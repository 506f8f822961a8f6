import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_LoadWorkShop } from '@/network/protocol/ProtocolWorkShop';
import { Model } from './Model';

/** The workshop and what it can still make today. */
export class WorkShop extends Model {
  leftCount = 0;

  constructor() {
    super('WorkShop');
    this.hear(Protocol.S_2_C_LOAD_WORKSHOP, this._onLoadWorkShop);
  }

  private _onLoadWorkShop({ produceNums }: Protocol_S2C_LoadWorkShop): void {
    this.leftCount = produceNums;
  }
}
