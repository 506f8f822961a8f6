import { UIItem } from '@/core/common/UIItem';
import { Label, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Level for which the effects are described. */
const FIRST_LEVEL = 1;

/** A skill with what it does. */
export class SkillInfoSkillItem extends UIItem {
  /** The skill's id; to be set before it starts. */
  exhibitionValue = 0;

  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'skill_name_txt');
  private _desc = ref(Label, 'skill_desc_txt');

  override start(): void {
    const row = StaticData.instance.skill.getSkillById(this.exhibitionValue);
    if (row) {
      this._name.text = row.name;
      this._desc.text = StaticData.instance.skill.getSkillDescById(row.ident, FIRST_LEVEL);
      showAsyncImage(this._icon, picturePath(row.icon));
    }
  }
}
