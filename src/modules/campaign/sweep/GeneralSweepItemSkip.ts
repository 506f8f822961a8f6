import { UIItem } from '@/core/common/UIItem';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { isModuleBuilt } from '@/core/manager/assistant/screenRules';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, ref } from '@/engine';
import type { MeritOffer } from '@/modules/equipment/exchange/GeneralMeritConvertPopView';
import { showModule } from '@/modules/main_city/showModule';
import { getText } from '@/utils/getText';
import { closeGenerals } from './GeneralSweepItem';

const { ITEM_JEWELRY, ITEM_HORSE, ITEM_BOOK, ITEM_CLOAK, ITEM_SHIELD } = ITEM_TYPE;

interface Way {
  text: string;
  module: MOUDLE_TYPE;
}

const DELEGATION = { text: 'lk.appiont.wp', module: MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED };
/** Where else equipment of some types comes from. */
export const OTHER_WAYS: Partial<Record<ITEM_TYPE, Way>> = {
  [ITEM_JEWELRY]: { text: 'holybattle.lbl.text7', module: MOUDLE_TYPE.MOUDLE_ACHIEVEMENT },
  [ITEM_HORSE]: DELEGATION,
  [ITEM_BOOK]: DELEGATION,
  [ITEM_CLOAK]: DELEGATION,
  [ITEM_SHIELD]: DELEGATION,
};

/** Leads from the enemies who drop something to another place where it can be had. */
export class GeneralSweepItemSkip extends UIItem {
  private _label = ref(Label, 'lb0');
  private _btn = ref(Button, 'btn');

  private _go: () => void = () => {};

  /** To where merit buys an item for casting. */
  showPurchase(covert_json: MeritOffer): void {
    this._label.text = getText('etched.zhuzao.text21');
    this._go = () => UIManager.instance.open(ViewModule.GENERAL_CONVERT_VIEW, { covert_json });
  }

  showWay({ text, module }: Way): void {
    this._label.text = getText(text);
    this._btn.interactable = isModuleBuilt(module);
    this._go = () => showModule(module);
  }

  _onGo(): void {
    closeGenerals();
    this._go();
  }
}
