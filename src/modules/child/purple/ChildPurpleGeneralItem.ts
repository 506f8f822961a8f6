/*
 * Shows a general's name, portrait and quality, and reports a tap to whoever filled it in. The
 * item does not mark itself: the callback receives it, and the owner sets the marks with
 * `showSel`.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A general who can drill a child. */
export class ChildPurpleGeneralItem extends UIItem {
  private _quality = ref(KitSprite, 'head/quality');
  private _icon = ref(Sprite, 'head/icon');
  private _name = ref(Label, 'name');
  private _chooseSpr = ref(Node, 'chooseSpr');

  private _generalData!: GeneralData;
  private _callFunc: (item: ChildPurpleGeneralItem) => void = () => {};

  get generalData(): GeneralData {
    return this._generalData;
  }

  override onLoad(): void {
    super.onLoad();
    // The callback is looked up at the tap, so `initData` may run before or after `onLoad`.
    this.node.on('click', () => this._callFunc(this));
  }

  initData(general: GeneralData, callback: (item: ChildPurpleGeneralItem) => void): void {
    const { quality_type: quality } = general;
    this._generalData = general;
    this._callFunc = callback;
    // The quality picks both the frame and the ink: 3 gives `ui/kit/cells/3` and `QUALITY_INK[3]`.
    this._quality.part = `ui/kit/cells/${quality}`;
    this._name.text = general.name;
    this._name.node.color = QUALITY_INK[quality];
    showAsyncImage(this._icon, general.generalIconFile);
  }

  showSel(isChosen: boolean): void {
    this._chooseSpr.active = isChosen;
  }
}
