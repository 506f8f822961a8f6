/*
 * Shows one side of the comparison when a general leaves his post: showPerson draws him, and the
 * level is given by the caller. For an id without a static row the old contents stay.
 */
import { Component, Label, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showPerson } from './showPerson';

/** A general with his level, before or after he leaves the stage. */
export class StagePerson extends Component {
  private _avatar = ref(Sprite, 'avatar');
  private _quality = ref(Sprite, 'quality');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');

  show(generalId: number, level: number): void {
    const row = StaticData.instance.general.getGeneralById(generalId);
    if (row) {
      showPerson(row, { picture: this._avatar, name: this._name, quality: this._quality });
      this._level.text = `Lv${level}`;
    }
  }
}
