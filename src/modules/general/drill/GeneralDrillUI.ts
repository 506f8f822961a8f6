import { UIView } from '@/core/common/UIView';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Node, prefabRef, ref } from '@/engine';
import { addPanel } from '../com/addPanel';

/** The tab of the drill field: the strip of heads, the field with its board, and on that who the chosen one is. */
export class GeneralDrillUI extends UIView {
  _prefabGeneralList = prefabRef();
  _prefabGeneralInfo = prefabRef();
  _prefabDrillInfo = prefabRef();

  private _nodeGeneralList = ref(Node, 'nodeGeneralList');
  private _nodeGeneralInfo = ref(Node, 'nodeGeneralInfo');
  private _nodeGeneralDrillInfo = ref(Node, 'nodeGeneralDrillInfo');

  override start(): void {
    super.start();
    // The strip comes last: it chooses a general, and the others must hear it.
    const panels = [
      [this._prefabDrillInfo, this._nodeGeneralDrillInfo],
      [this._prefabGeneralInfo, this._nodeGeneralInfo],
      [this._prefabGeneralList, this._nodeGeneralList],
    ] as const;
    for (const [index, [prefab, place]] of panels.entries()) {
      this.inFrame(index + 1, () => addPanel(prefab, place, HEAD_MODULE_TYPE.GENERAL_DRILL));
    }
  }
}
