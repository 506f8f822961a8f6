/*
 * Fills a card with a lady's portrait, name, temper and favourite gift. initData may be called
 * again for another lady, since it overwrites every field; close just hides the node, so the owner
 * can keep the card and show it again.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { headOf } from '../ladyPictures';

/** Card with the character and the preferences of a famous lady. */
export class ConfidantCharacterPanel extends UIView {
  private _headIcon = ref(Sprite, 'headIcon/icon');
  private _nameLb = ref(Label, 'headIcon/nameLb');
  private _characterLb = ref(Label, 'characterLb');
  private _giftLb = ref(Label, 'giftLb');
  private _btnClose = ref(Node, 'btnClose');

  override onLoad(): void {
    super.onLoad();
    // The third argument binds the method to this panel.
    this._btnClose.on('click', this.close, this);
  }

  close(): void {
    this.node.active = false;
  }

  initData(record: ConfidantData): void {
    const { types, famous } = StaticData.instance;
    this._nameLb.text = record.name;
    this._nameLb.node.color = record.nameColor;
    this._characterLb.text = types.getWomanTemperaTypeName(record.temperaType);
    // A favourite that the table does not know leaves the label empty.
    this._giftLb.text = famous.getItemById(record.famousType)?.name ?? '';
    showAsyncImage(this._headIcon, headOf(record));
  }
}
