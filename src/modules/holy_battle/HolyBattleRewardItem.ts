import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** A reward of the holy battle; as long as a finger lies on it, it says what it is. */
export class HolyBattleRewardItem extends UIItem {
  private _ground = ref(KitSprite, 'quality');
  private _spIcon = ref(Sprite, 'icon');
  private _lblNum = ref(Label, 'num');
  private _lblName = ref(Label, 'name');
  private _spTips = ref(Node);
  private _lblTips = ref(Label, 'spTips/lblName');

  override onLoad(): void {
    super.onLoad();
    const { node } = this._spIcon;
    node.on('touch-start', this._showTips, this);
    node.on('touch-end', this._hideTips, this);
    node.on('touch-cancel', this._hideTips, this);
  }

  /** Shows goods as the tables describe them, before the ground of their quality. */
  show(goods: CostInfoData, picture = goods.icon): void {
    fillCell(this._ground, this._spIcon, this._lblNum, goods);
    this.refreshUI(picture, this._lblNum.text, null, `${goods.name}*${inShort(goods.num)}`);
  }

  refreshUI(picture: string, count: string, name: string | null, tips?: string): void {
    showAsyncImage(this._spIcon, picture);
    this._lblNum.text = count;
    this._lblName.text = name ?? '';
    if (tips !== undefined) {
      this._lblTips.text = tips;
    }
  }

  private _showTips(): void {
    this._spTips.active = this._lblTips.text !== '';
  }

  private _hideTips(): void {
    this._spTips.active = false;
  }
}
