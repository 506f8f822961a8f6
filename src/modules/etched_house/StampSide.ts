/*
 * Fills the frame, icon, name, attribute and value of a single stamp, or empties them again. The
 * caller passes the name, while the attribute follows from the slot and the rest from the stamp's
 * row.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite, withCommas } from '@/engine';
import { stampPicture } from '@/modules/general/equipment/stamps';
import type { StampRow } from '@/static_data/EtchedJson';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { attributeName, gradeOf } from './stampNames';

/** A stamp before or after it is engraved. */
export class StampSide extends UIItem {
  private _quality = ref(KitSprite, 'spQuality');
  private _icon = ref(Sprite, 'spIcon');
  private _name = ref(Label, 'lbName');
  private _attribute = ref(Label, 'lbAttr');
  private _value = ref(Label, 'lbVal');

  show(slot: number, stamp: StampRow, name: string): void {
    this._quality.part = `ui/kit/cells/${gradeOf(stamp)}`;
    showAsyncImage(this._icon, stampPicture(stamp));
    this._name.text = name;
    this._attribute.text = attributeName(slot);
    this._value.text = `+${withCommas(stamp.value)}`;
  }

  clear(): void {
    // Part "0" stands for the empty frame, where show uses the stamp's grade.
    this._quality.part = 'ui/kit/cells/0';
    clearAsyncImage(this._icon);
    for (const label of [this._name, this._attribute, this._value]) {
      label.text = '';
    }
  }
}
