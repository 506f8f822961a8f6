import { UIView } from '@/core/common/UIView';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Node, prefabRef, ref } from '@/engine';
import { addPanel } from './com/addPanel';

/** The first tab of the generals' window: the strip of heads, who the chosen one is, and whom he leads. */
export class GeneralGeneralUI extends UIView {
  _prefabGeneralList = prefabRef();
  /** The strip of heads for somebody who chooses a general for a raid. */
  _prefabRaidList = prefabRef();
  _prefabGeneralInfo = prefabRef();
  _prefabGeneralSoldierInfo = prefabRef();

  private _nodeGeneralList = ref(Node, 'nodeGeneralList');
  private _nodeGeneralInfo = ref(Node, 'nodeGeneralInfo');
  private _nodeSoldierInfo = ref(Node, 'nodeSoldierInfo');

  private _isForRaid = false;

  override init(isForRaid = false): void {
    this._isForRaid = isForRaid;
  }

  override start(): void {
    super.start();
    // Panels are created one a frame. The list comes last, since it selects a general for the
    // others.
    const panels = [
      [this._prefabGeneralInfo, this._nodeGeneralInfo],
      [this._prefabGeneralSoldierInfo, this._nodeSoldierInfo],
      [this._isForRaid ? this._prefabRaidList : this._prefabGeneralList, this._nodeGeneralList],
    ] as const;
    for (const [index, [prefab, place]] of panels.entries()) {
      this.inFrame(index + 1, () => addPanel(prefab, place, HEAD_MODULE_TYPE.GENERAL_GENERAL));
    }
  }
}
