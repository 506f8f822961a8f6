import { UIView } from '@/core/common/UIView';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { instantiate, Node, type PrefabElement, prefabRef, ref } from '@/engine';
import { GeneralInfoUI } from './com/GeneralInfoUI';
import { GeneralListPanel } from './com/GeneralListPanel';

const { GENERAL_GENERAL } = HEAD_MODULE_TYPE;

/** The first tab of the generals' window: the strip of heads, who the chosen one is, and whom he leads. */
export class GeneralGeneralUI extends UIView {
  _prefabGeneralList = prefabRef();
  _prefabGeneralInfo = prefabRef();
  _prefabGeneralSoldierInfo = prefabRef();

  private _nodeGeneralList = ref(Node, 'nodeGeneralList');
  private _nodeGeneralInfo = ref(Node, 'nodeGeneralInfo');
  private _nodeSoldierInfo = ref(Node, 'nodeSoldierInfo');

  override start(): void {
    super.start();
    // One panel a frame. The strip comes last: it chooses a general, and the others must hear it.
    this._inFrame(1, () => {
      const panel = this._add(this._prefabGeneralInfo, this._nodeGeneralInfo);
      panel.getComponent(GeneralInfoUI)!.moduleType = GENERAL_GENERAL;
    });
    this._inFrame(2, () => this._add(this._prefabGeneralSoldierInfo, this._nodeSoldierInfo));
    this._inFrame(3, () => {
      const panel = this._add(this._prefabGeneralList, this._nodeGeneralList);
      panel.getComponent(GeneralListPanel)!.moduleType = GENERAL_GENERAL;
    });
  }

  private _inFrame(frame: number, build: () => void): void {
    UpdateManager.instance.registerFrameUpdate(frame, () => {
      if (this.isValid) {
        build();
      }
    });
  }

  private _add(prefab: PrefabElement, place: Node): Node {
    const panel = instantiate(prefab);
    place.addChild(panel);
    return panel;
  }
}
