import { EventCenter, type Payload } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { clock, Node, prefabRef, ref } from '@/engine';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { addPanel } from '../com/addPanel';
import { showDetail } from './showDetail';

const { GENERAL_EQUIP } = HEAD_MODULE_TYPE;

/** The tab where generals are dressed. Its parts know each other only by what they announce. */
export class GeneralEquipUI extends UIView {
  _prefabGeneralList = prefabRef();

  private _nodeGeneralList = ref(Node, 'nodeGeneralList');

  private _generalId = 0;
  /** The item of the bag that was tapped last, and when. */
  private _tapped = { id: 0, time: 0 };

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, GENERAL_EQUIP);
    this.on(EventEnum.GENERAL_EQUIP_ITEM_END_CLICK, this._onTapItem, GENERAL_EQUIP);
    // The strip comes last: it chooses a general, and the others must hear it.
    addPanel(this._prefabGeneralList, this._nodeGeneralList, GENERAL_EQUIP);
  }

  /** Other tabs and screens change the bag, too, and not all of them tell. */
  override onTabShown(): void {
    EventCenter.instance.emit(EventEnum.REFRESH_EQUIPMENT_LIST);
  }

  override onRestart(): void {
    this.onTabShown();
  }

  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    this._generalId = select_node.general_data?.id ?? 0;
  }

  /** A tap on what is chosen already tells more of it. In the bag a quick one means something else. */
  private _onTapItem(tapped: Payload<EventEnum.GENERAL_EQUIP_ITEM_END_CLICK>): void {
    const { equipData, isEquip } = tapped;
    const { id, time } = this._tapped;
    const { now } = clock;
    this._tapped = { id: equipData.dbId, time: now };
    const isAgain = id === equipData.dbId && now - time > CommonConfig.DOUBLE_CLICK_TIME;
    if (isEquip || isAgain) {
      showDetail(equipData, this._generalId);
    }
  }
}
