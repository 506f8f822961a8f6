/*
 * Draws a corps with the pennant and seal of its country, the first character of its name and its
 * figures. Each label is written on each call, with empty text where a value is missing, so a row
 * that is filled again for another corps keeps nothing of the former one.
 */
import type { CropInfo } from '@/cache/crops/CropInfo';
import { countryOf } from '@/config/CountryConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Label, Picture, ref } from '@/engine';
import { INK } from '@/theme';
import { firstOf } from './CropIconItem';
import { CropsRow } from './CropsRow';

/** List row of a corps. Its name is known before its details. */
export class CropWorldItem extends CropsRow<CropInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CROP_WORLD;
  protected readonly _aside = ref(Label, 'leader');

  private _pennant = ref(Picture, 'pennant');
  private _letter = ref(Label, 'letter');
  private _name = ref(Label, 'name');
  private _seal = ref(Label, 'seal/label');
  private _level = ref(Label, 'level');
  private _members = ref(Label, 'members');
  private _rank = ref(Label, 'rank');

  protected _show(info: CropInfo): void {
    const { isLoaded } = info;
    const { name, seal } = countryOf(info.country_id);
    this._pennant.path = `ui/scenes/corps_list/pennant/${name}`;
    this._letter.text = firstOf(info.crops_name);
    this._name.text = info.crops_name;
    this._seal.text = seal;
    // The node around the label is hidden with it when the country has no seal.
    if (this._seal.node.parent) {
      this._seal.node.parent.active = seal !== '';
    }
    this._level.text = isLoaded ? info.crops_level : '';
    this._members.text = isLoaded ? `${info.current_num}/${info.max_num}` : '';
    // Gold marks free places: 29/30 is gold, 30/30 is dim. Before the details arrive the text is
    // empty, so the colour does not show.
    this._members.node.color = info.current_num < info.max_num ? INK.gold : INK.dim;
    this._aside.text = info.crops_leader_name;
    this._showRank(this._rank, info.world_rank);
  }
}
