/*
 * Fills the banner through showPerson from the static row of an id. An id without a row leaves the
 * banner as it was, so a repeated init with such an id clears nothing.
 */
import { UIView } from '@/core/common/UIView';
import { Label, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showPerson } from './showPerson';

/** A banner with one of the player's best generals. */
export class GeneralAppointStageTopGeneralView extends UIView {
  private _quality = ref(Sprite, 'border/quality');
  private _icon = ref(Sprite, 'border/icon');
  private _name = ref(Label, 'border/icon/name');

  override init(generalId: number): void {
    const row = StaticData.instance.general.getGeneralById(generalId);
    if (row) {
      showPerson(row, { picture: this._icon, name: this._name, quality: this._quality });
    }
  }
}
