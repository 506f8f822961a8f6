import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { StringUtil } from '@/utils/StringUtil';
import type { ExchangeGood } from './ExchangeGood';

/** Explains the selected thing of an exchange. */
export class ExchangeGoodShow extends UIItem {
  private _goodName = ref(Label, 'name');
  private _goodNum = ref(Label, 'num');
  private _goodLimit = ref(Label, 'limit');
  private _goodIcon = ref(Sprite, 'icon');

  refresh({ data }: ExchangeGood): void {
    if (data) {
      const { icon, name, num } = StaticDataUtil.getActivityCostData(data.reward);
      StaticDataUtil.showAsyncImage(this._goodIcon, icon);
      this._goodName.text = name;
      this._goodNum.text = `×${StringUtil.toLocalNumeric(num)}`;
      this._goodLimit.text = getText(`dialog.competition.text${157 + data.rank}`);
    }
  }
}
