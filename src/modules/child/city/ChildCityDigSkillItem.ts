/*
 * Shows the name of one found skill and turns presses on its picture into events. The start of a
 * touch sends the skill with a true status, while end and cancel both send a bare false, so an
 * interrupted touch ends the description too.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';

/** Skill that has been found; a press shows its description. */
export class ChildCityDigSkillItem extends UIItem {
  private _sp = ref(Node, 'sp');
  private _name = ref(Label, 'name');

  private _skill: SkillRow | null = null;

  get skill(): SkillRow | null {
    return this._skill;
  }

  override onLoad(): void {
    super.onLoad();
    this._sp.on('touch-start', () => this._tell(true), this);
    this._sp.on('touch-end', () => this._tell(false), this);
    this._sp.on('touch-cancel', () => this._tell(false), this);
  }

  initItem(skillId: number): void {
    this._skill = StaticData.instance.skill.getSkillById(skillId);
    this._name.text = this._skill?.name ?? '';
  }

  private _tell(status: boolean): void {
    // False on release and null without a skill; either way the event carries no skill.
    const skill = status && this._skill;
    EventCenter.instance.emit(
      EventEnum.CHILD_DIG_SKILL_TOUCH_EVENT,
      skill ? { status, skill_json: skill } : { status: false },
    );
  }
}
