/*
 * Draws the tip of a seal that stands in one of two tables. Whether seniorMedal knows the id
 * decides if a level is written, where the effect types come from and which table gives their
 * values. init stores id and level, which onLoad uses for these lookups.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, RichText, ref } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { levelText } from '@/utils/levelText';
import { effectLine } from './effectLine';
import { TipPicture } from './TipPicture';

/** The tip of a seal. Those that are composed of two others have a level. */
export class MedalTipsItem extends UIItem {
  private _picture = ref(TipPicture, 'head');
  private _resName = ref(Label, 'head/lines/res_name');
  private _level = ref(Label, 'head/lines/level');
  private _des = ref(RichText, 'des');

  private _ident = 0;
  private _lv = 1;

  override init(ident: number, level = 1): void {
    this._ident = ident;
    this._lv = level;
  }

  override onLoad(): void {
    const { medal, seniorMedal } = StaticData.instance;
    const ordinary = medal.getItemById(this._ident);
    const senior = seniorMedal.getItemById(this._ident);
    const row = ordinary ?? senior;
    if (!row) {
      return;
    }
    this._picture.show(picturePath(row.icon));
    this._resName.text = row.name;
    if (senior) {
      this._level.text = levelText(this._lv);
    }
    // A senior seal names its types in four fields, an ordinary one in its first Effects entry.
    // Without Effects there are no types, and the description is empty.
    const types = senior
      ? [senior.attrType1, senior.attrType2, senior.attrType3, senior.attrType4]
      : (ordinary?.Effects?.[0].Effect ?? []).map(({ effectType }) => effectType);
    const table = senior ? seniorMedal : medal;
    this._des.text = types
      .map((type) => ({ type, value: table.getEffectValue(this._ident, type, this._lv) }))
      .filter(({ value }) => value > 0)
      .map(({ type, value }) => effectLine(type, value))
      .join('\n');
  }
}
