/*
 * Fills one row for a step of a weapon's skill and fits the row's height to the text. A step whose
 * skill is not in the table leaves the row untouched.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, RichText, ref } from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import type { ExclusiveWeaponLevelData } from '@/static_data/ExclusiveWeaponLevelData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

const BASE_HEIGHT = 80;
const ROOM = 10;
/** The line with the skill's name. */
const HEAD = 40;

/** Step of a weapon's skill with its effect and, before it is reached, its condition. */
export class GeneralWeaponSkillItem extends UIItem {
  private _name = ref(Label, 'lbName');
  private _unlock = ref(Label, 'lbLv');
  private _box = ref(Node, 'descContent');
  private _desc = ref(RichText, 'descContent/rb');

  setData(step: ExclusiveWeaponLevelData, weapon: ExclusiveWeaponData): void {
    const skill = StaticData.instance.skill.getSkillById(step.skillId);
    if (!skill) {
      return;
    }
    const { currentRank: rank, currentLevel: level } = weapon;
    // A lower rank counts as reached whatever its level. For a weapon at rank 3, level 2, the
    // steps 2/9 and 3/2 are reached, but 3/3 and 4/0 are not.
    const isReached = step.rank < rank || (step.rank === rank && step.ident <= level);
    this._name.text = skill.name;
    this._unlock.node.active = !isReached;
    this._unlock.text = getText('general.weapon.text0', step.rank, step.ident);
    this._desc.text = skill.tooltip ?? '';
    // Measured after the text is set, because the height follows from it. A height of 95 gives a
    // box of 105 and a row of 145; 80 or less gives 80 and 120.
    const height = this._desc.node.height;
    this._box.height = height > BASE_HEIGHT ? height + ROOM : BASE_HEIGHT;
    this.node.height = this._box.height + HEAD;
  }
}
