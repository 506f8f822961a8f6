import { IntensifyView } from '../IntensifyView';
import { RebuildItemList } from './RebuildItemList';

/** A tab of the smithy that works on the item in the rebuilding slot. */
export class IntensifyRebuildView extends IntensifyView {
  get equipmentList(): RebuildItemList | null {
    return this.node.getComponentInChildren(RebuildItemList);
  }
}
