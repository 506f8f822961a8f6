/*
 * Shows picture, name, number and rank limit of the selected good; a good without data leaves what
 * was shown before.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { getActivityCostData } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import type { ExchangeGood } from './ExchangeGood';

/** Explains the selected thing of an exchange. */
export class ExchangeGoodShow extends UIItem {
  private _goodName = ref(Label, 'name');
  private _goodNum = ref(Label, 'num');
  private _goodLimit = ref(Label, 'limit');
  private _goodIcon = ref(Sprite, 'icon');

  refresh({ data }: ExchangeGood): void {
    if (data) {
      const goods = getActivityCostData(data.reward);
      showAsyncImage(this._goodIcon, goods.icon);
      this._goodName.text = goods.name;
      this._goodNum.text = `×${inShort(goods.num)}`;
      // The texts for the ranks follow one another: rank 0, open to everybody, gives text157, and
      // rank 4 gives text161.
      this._goodLimit.text = getText(`dialog.competition.text${157 + data.rank}`);
    }
  }
}
