import { UIItem } from '@/core/common/UIItem';
import { Button, Label, Node, Picture, ref, setGrey } from '@/engine';
import { inShort } from '@/utils/inShort';

/** Chest for all lords of a nation, which opens once the nation has given enough. */
export class NationBox extends UIItem {
  /** Pictures of the shut and the open chest. */
  _lids: readonly string[] = [];

  private _icon = ref(Picture, 'icon');
  private _val = ref(Label, 'plate/val');
  private _eff = ref(Node, 'eff');
  private _redPoint = ref(Node, 'redPoint');
  private _button = ref(Button);

  showThreshold(threshold: number): void {
    this._val.text = inShort(threshold);
  }

  /** Shows whether the player can open the chest, or has done so. */
  showState(canOpen: boolean, isOpened: boolean): void {
    this._icon.path = this._lids[isOpened ? 1 : 0];
    setGrey(this._icon.node, !canOpen);
    this._eff.active = canOpen;
    this._redPoint.active = canOpen;
    this._button.interactable = canOpen;
  }
}
