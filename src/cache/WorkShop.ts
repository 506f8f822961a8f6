import { Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

/** The workshop and what it can still make today. */
export class WorkShop extends Model {
  leftCount = 0;

  constructor() {
    super('WorkShop');
    this.hear(Protocol.S_2_C_LOAD_WORKSHOP, ({ produceNums }) => {
      this.leftCount = produceNums;
    });
  }
}
