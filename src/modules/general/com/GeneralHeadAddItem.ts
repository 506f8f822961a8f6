import { SuperListItem } from '@/core/common/SuperListItem';
import { buyGeneralSlots } from './buyGeneralSlots';

/** The last entry of a list of generals, which makes room for more. */
export class GeneralHeadAddItem extends SuperListItem {
  override start(): void {
    this.node.on('click', buyGeneralSlots, this);
  }

  override setData(): void {}
}
