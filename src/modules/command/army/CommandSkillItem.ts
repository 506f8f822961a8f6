/*
 * Draws a skill of the chosen force and decides which window a tap opens. initItem stores the
 * skill and its force for onTap, which does nothing while either is lacking.
 */
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite, setGrey } from '@/engine';
import type { CommandSkillData } from '@/static_data/CommandSkillData';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { KitSprite } from '@/theme/KitSprite';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';

/**
 * Numbers of the cell pictures: a skill at level 0 gets ui/kit/cells/1 and a grey icon, one from
 * level 1 on gets ui/kit/cells/4.
 */
const [UNKNOWN, LEARNED] = [1, 4];

/** Skill of an elite force; a tap opens its next level. */
export class CommandSkillItem extends UIItem {
  private _quality = ref(KitSprite, 'head/quality');
  private _icon = ref(Sprite, 'head/icon');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');

  private _skill: CommandSkillData | null = null;
  private _force: CommandSoldierData | null = null;

  initItem(skill: CommandSkillData, force: CommandSoldierData): void {
    this._skill = skill;
    this._force = force;
    const isLearned = skill.skillLvl > 0;
    this._quality.part = `ui/kit/cells/${isLearned ? LEARNED : UNKNOWN}`;
    showAsyncImage(this._icon, skill.icon);
    setGrey(this._icon.node, !isLearned);
    this._name.text = skill.skillJson?.name ?? '';
    this._level.text = outOf(skill.skillLvl, skill.topLevel);
  }

  onTap(): void {
    const { _skill: skill, _force: force } = this;
    if (!skill || !force) {
      return;
    }
    // A force that the player has leads to the upgrade window, which takes the position and looks
    // the skill up itself. For others there is only a preview.
    if (force.lockStatus) {
      UIManager.instance.open(ViewModule.COMMAND_SKILL_UPGRADE_VIEW, force, skill.pos);
    } else {
      // A needLevel of 5 is shown as 5; a missing one or 0 becomes 1, the lowest level named. At
      // the top next is null, which the window accepts.
      const level = skill.next?.skillOpenJson?.needLevel ?? 0;
      const condition = getText('command.skill.join', Math.max(1, level));
      UIManager.instance.open(ViewModule.COMMAND_NEXT_SKILL_VIEW, skill.next, condition);
    }
  }
}
