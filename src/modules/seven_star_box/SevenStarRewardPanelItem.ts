/*
 * Shows one prize of the dialog with its name, colour and description. A tap passes the item's
 * index to the owner, which answers by setting the mark on its items through _isSelect.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { StarPrize } from './StarPrize';

/** Prize that can replace the present one; a tap picks it and shows its description. */
export class SevenStarRewardPanelItem extends UIItem {
  private _selNode = ref(Node, 'selSpr');
  private _prize = ref(StarPrize, 'spr');
  private _name = ref(Label, 'name');

  private _data!: CostInfoData;
  private _subIdex = 0;
  private _selFunc!: (option: number) => void;

  get data(): CostInfoData {
    return this._data;
  }

  /** Index among the prizes of the place. */
  get subIdex(): number {
    return this._subIdex;
  }

  initData(data: CostInfoData, option: number, onPick: (option: number) => void): void {
    this._data = data;
    this._subIdex = option;
    this._selFunc = onPick;
    // A new item starts unmarked, whatever the prefab shows.
    this._isSelect(false);
    this._prize.show(data);
    this._name.text = data.name;
    this._name.node.color = data.color;
    StaticDataUtil.registTipsByCostInfo(data, this.node);
  }

  onPick(): void {
    // Does not mark itself: the owner has to clear the mark of the earlier pick as well, so it
    // sets them together.
    this._selFunc(this._subIdex);
  }

  _isSelect(isOn: boolean): void {
    this._selNode.active = isOn;
  }
}
