import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The workshop and what it can still make for nothing today. */
export class WorkShop extends Model {
  /** Unknown until the workshop has been asked. */
  leftCount: number | null = null;

  constructor() {
    super('WorkShop');
    this.hear(Protocol.S_2_C_LOAD_WORKSHOP, this._s2cLoadWorkShop);
    this.hear(Protocol.S_2_C_PRODUCT, this._onProduct);
  }

  private _onProduct(): void {
    if (this.leftCount) {
      this.leftCount--;
      EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
    }
  }

  private _s2cLoadWorkShop({ produceNums }: Answers['S_2_C_LOAD_WORKSHOP']): void {
    this.leftCount = produceNums;
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }
}
