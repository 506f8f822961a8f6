import { showModule } from '@/core/common/showModule';
import { UIView } from '@/core/common/UIView';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { IntensifyItemList } from './com/IntensifyItemList';

/** The smithy's first tab: the list of all equipment, the anvil, and all about the piece on it. */
export class IntensifyView extends UIView {
  _prefabItemList = prefabRef();

  private _listBox = ref(Node, 'list_box');

  /** The own id of the item that is to lie on the anvil. */
  private _wantedId = 0;

  override init(dbId = 0): void {
    this._wantedId = dbId;
  }

  override start(): void {
    super.start();
    const list = instantiate(this._prefabItemList);
    list.getComponent(IntensifyItemList)?.init(this._wantedId);
    list.find('btn_wear_equipment')?.on('click', this._wearEquipment, this);
    this._listBox.addChild(list);
  }

  private _wearEquipment(): void {
    UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY);
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT);
  }
}
