/*
 * Fills a pop-up with a skill's present effect and, if there is one, that of its next level.
 * Everything is written once in init from the two records handed in.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import type { CommandSkillData } from '@/static_data/CommandSkillData';
import { getText } from '@/utils/getText';
import { showSkill } from './showSkill';

/** Effects of an elite force's skill, now and at the next level. */
export class CommandCurSkillPopView extends UIView {
  private _lblName = ref(Label, 'container/name');
  private _headNode0 = ref(Node, 'container/now/head');
  private _curDescLb = ref(Label, 'container/now/desc');
  private _nextNode = ref(Node, 'container/next');
  private _headNode1 = ref(Node, 'container/next/head');
  private _nextDescLb = ref(Label, 'container/next/desc');

  override init(skill: CommandSkillData, next: CommandSkillData | null): void {
    const { skillJson, skillLvl } = skill;
    this._lblName.text = skillJson?.name ?? '';
    // A skill at level 0 has no effect yet, so a fixed text replaces its tooltip.
    this._curDescLb.text = skillLvl > 0 ? (skillJson?.tooltip ?? '') : getText('command.tip28');
    showSkill(this._headNode0, skill);
    // At the highest level next is null: the lower half is hidden and its labels stay untouched.
    this._nextNode.active = next !== null;
    if (next) {
      this._nextDescLb.text = next.skillJson?.tooltip ?? '';
      showSkill(this._headNode1, next);
    }
  }
}
