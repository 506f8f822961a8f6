import { VexaPath } from '@/config/VexaPath';
import { ColorConfig } from '@/core/config/ColorConfig';
import { Component, Label, Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** The place of one corner of a drawing: its piece, or the room for it. */
export class DrawingSlot extends Component {
  private _picture = ref(Sprite, 'picture');
  private _empty = ref(Node, 'empty');
  private _got = ref(Node, 'got');
  private _num = ref(Label, 'got/num');
  private _decomposeBtn = ref(Node, 'got/decomposeBtn');

  picturePath = '';

  /** Shows a piece and how many of it there are; common ones are not sold from here. */
  showPiece(icon: string, num: number, canSell: boolean): void {
    this._show(icon, true);
    this._num.text = `${num}/1`;
    this._num.node.color = ColorConfig.TITLE_YELLOW;
    this._decomposeBtn.active = canSell;
  }

  showEmpty(icon: string): void {
    this._show(icon, false);
  }

  /** Shows the corner as if filled with a common piece. */
  preview(icon: string, num: number): void {
    this.showPiece(icon, num, false);
    this._num.node.color = ColorConfig.QUALITY_GREEN;
  }

  private _show(icon: string, hasPiece: boolean): void {
    this.picturePath = VexaPath.IMAGES_UI + icon;
    showAsyncImage(this._picture, this.picturePath);
    this._got.active = hasPiece;
    this._empty.active = !hasPiece;
  }
}
