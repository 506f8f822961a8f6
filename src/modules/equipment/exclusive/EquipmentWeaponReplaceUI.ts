/*
 * Puts a question with a picture to the player and runs the caller's callback on consent. init
 * only stores what start puts on the nodes, so it has to run first. Cancelling closes the view
 * without a call.
 */
import { UIView } from '@/core/common/UIView';
import { Button, RichText, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Asks whether a common piece shall stand in for a missing one. */
export class EquipmentWeaponReplaceUI extends UIView {
  private _comformBtn = ref(Button, 'panel/comformBtn');
  private _cancelBtn = ref(Button, 'panel/cancelBtn');
  private _infoLabel = ref(RichText, 'panel/info');
  private _picBox = ref(Sprite, 'panel/picBox/icon');

  private _text = '';
  private _icon = '';
  /**
   * Does nothing until init replaces it, so _confirm needs no check.
   */
  private _onConfirm: () => void = () => {};

  override init(text: string, icon: string, onConfirm: () => void): void {
    this._text = text;
    this._icon = icon;
    this._onConfirm = onConfirm;
  }

  override start(): void {
    super.start();
    this._infoLabel.text = this._text;
    showAsyncImage(this._picBox, picturePath(this._icon));
    this._comformBtn.node.on('click', this._confirm, this);
    this._cancelBtn.node.on('click', this.disposeSelf, this);
  }

  /**
   * The callback runs while this view is still open; closing comes after it.
   */
  private _confirm(): void {
    this._onConfirm();
    this.disposeSelf();
  }
}
