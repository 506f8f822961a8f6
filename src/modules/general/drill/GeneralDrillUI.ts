import { UIView } from '@/core/common/UIView';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { instantiate, Node, type PrefabElement, prefabRef, ref } from '@/engine';
import { GeneralInfoUI } from '../com/GeneralInfoUI';
import { GeneralListPanel } from '../com/GeneralListPanel';

const { GENERAL_DRILL } = HEAD_MODULE_TYPE;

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
    this._inFrame(1, () => this._add(this._prefabDrillInfo, this._nodeGeneralDrillInfo));
    this._inFrame(2, () => {
      const panel = this._add(this._prefabGeneralInfo, this._nodeGeneralInfo);
      panel.getComponent(GeneralInfoUI)!.moduleType = GENERAL_DRILL;
    });
    this._inFrame(3, () => {
      const panel = this._add(this._prefabGeneralList, this._nodeGeneralList);
      panel.getComponent(GeneralListPanel)!.moduleType = GENERAL_DRILL;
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
