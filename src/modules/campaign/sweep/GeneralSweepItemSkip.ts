import { showModule } from '@/core/common/showModule';
import { UIItem } from '@/core/common/UIItem';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import type { MeritOffer } from '@/modules/equipment/exchange/GeneralMeritConvertPopView';
import { getText } from '@/utils/getText';
import { closeGenerals } from './closeGenerals';

const { ITEM_JEWELRY, ITEM_HORSE, ITEM_BOOK, ITEM_CLOAK, ITEM_SHIELD } = ITEM_TYPE;

/** Another source of an item. */
export interface Way {
  text: string;
  go(): void;
}

const toModule = (text: string, module: MOUDLE_TYPE): Way => ({
  text,
  go: () => showModule(module),
});

const DELEGATION = toModule('lk.appiont.wp', MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
/** Other sources of equipment, by type. */
export const OTHER_WAYS: Partial<Record<ITEM_TYPE, Way>> = {
  [ITEM_JEWELRY]: toModule('holybattle.lbl.text7', MOUDLE_TYPE.MOUDLE_ACHIEVEMENT),
  [ITEM_HORSE]: DELEGATION,
  [ITEM_BOOK]: DELEGATION,
  [ITEM_CLOAK]: DELEGATION,
  [ITEM_SHIELD]: DELEGATION,
};

/** Link to the purchase of an item for casting with merit. */
export const toPurchase = (covert_json: MeritOffer): Way => ({
  text: 'etched.zhuzao.text21',
  go: () => UIManager.instance.open(ViewModule.GENERAL_CONVERT_VIEW, { covert_json }),
});

/** Leads from the enemies who drop something to another place where it can be had. */
export class GeneralSweepItemSkip extends UIItem {
  private _label = ref(Label, 'lb0');

  private _way: Way | null = null;

  show(way: Way): void {
    this._way = way;
    this._label.text = getText(way.text);
  }

  _onGo(): void {
    closeGenerals();
    this._way?.go();
  }
}
