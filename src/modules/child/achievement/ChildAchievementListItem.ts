/*
 * Fills a row with the medal, name and description of an achievement. The medal's path comes from
 * `medalOf`, which `ChildAchieveGetItem` uses too, so both show the same picture.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { Label, RichText, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Achievement of a child. */
export class ChildAchievementListItem extends UIView {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _desc = ref(RichText, 'desc');

  loadData(id: number): void {
    showAsyncImage(this._icon, medalOf(id));
    const row = StaticData.instance.requirementIncidentJson.getItemById(id);
    // An unknown id leaves both texts as they were, though its medal has been requested.
    if (row) {
      this._name.text = row.name;
      // A reached achievement is shown without its number.
      this._desc.text = row.desc.replace('value', '').trim();
    }
  }
}

export const medalOf = (id: number): string => `${VexaPath.CHILD_UI}CJ_${id}`;
