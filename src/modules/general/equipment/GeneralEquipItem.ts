import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, ref } from '@/engine';
import { QUALITY_INK } from '@/theme';
import { EquipCell } from './EquipCell';

const { EQUIP_CAST_PANEL, EQUIP_REFINE_PANEL, COMPANY_INLAY_PANEL } = HEAD_MODULE_TYPE;
/** Panels that list what generals wear beside what lies in the bag. */
const WITH_WEARER: readonly HEAD_MODULE_TYPE[] = [
  EQUIP_CAST_PANEL,
  EQUIP_REFINE_PANEL,
  COMPANY_INLAY_PANEL,
];

/** An item on the screens that work on items. It can name the general who wears it. */
export class GeneralEquipItem extends EquipCell {
  private _nameNode = ref(Node, 'nameNode');
  private _nameLb = ref(Label, 'nameNode/lbName');

  override initItem(item: EquipmentData, generalId = 0, select = false): void {
    super.initItem(item, generalId, select);
    const isNamed = WITH_WEARER.includes(this.moduleType) && item.generalId > 0;
    const wearer = isNamed && Account.get().role.general.getGeneralById(item.generalId);
    this._nameNode.active = Boolean(wearer);
    this._nameLb.text = wearer ? wearer.name : '';
    if (wearer) {
      this._nameLb.node.color = QUALITY_INK[wearer.general_json?.qualityType ?? 1];
    }
  }

  override clearData(): void {
    super.clearData();
    this._nameLb.text = '';
  }
}
