/*
 * Fills a preview of one lesson from the static tables, without a request to the server. `init`
 * must run before `onLoad`, which looks everything up by the stored id and builds the view once.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { addSkill } from './addSkill';

/**
 * Preview of a series of lessons: the skills for the player's country, and two kinds of soldiers.
 */
export class ChildSkillPreview extends UIView {
  _skillPfb = prefabRef();

  private _tips = ref(Label, 'panel/tips');
  private _skillLayout = ref(Node, 'panel/skill_layout/view/content');
  private _learnSkill = ref(Label, 'panel/learn_skill');

  private _id = 0;

  override init(lesson: number): void {
    this._id = lesson;
  }

  override onLoad(): void {
    super.onLoad();
    const { childTrainSeries, childSkill, skill, soldier } = StaticData.instance;
    const lesson = childTrainSeries.getItemById(this._id);
    const { countryId } = Account.get().role;
    this._tips.text = getText('wifeandson.trainskill.text1', lesson?.name ?? '');
    for (const { skillId, limitCareer } of childSkill.getSkillByCountryAndSeries(
      countryId,
      this._id,
    )) {
      // `undefined` makes `addSkill` keep the plate's own colour, so only skills with a positive
      // `limitCareer` turn yellow.
      const color = limitCareer > 0 ? ColorConfig.TITLE_YELLOW : undefined;
      const name = skill.getSkillNameById(skillId);
      addSkill(this._skillLayout, instantiate(this._skillPfb), name, skillId, color);
    }
    // The default of 0 steps in when the lesson or one of its soldiers is undefined; a lookup
    // without a result gives an empty name, not an error.
    const soldiers = [lesson?.soldier1, lesson?.soldier2].map(
      (id = 0) => soldier.getSoldierById(id)?.name ?? '',
    );
    this._learnSkill.text = `${getText('wifeandson.trainskill.text2')}: ${soldiers.join(' ')}`;
  }
}
