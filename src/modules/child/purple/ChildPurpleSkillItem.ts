/*
 * Shows a skill with its description and announces its choice through the shared `EventCenter`. An
 * item sets only its own mark; clearing the others is left to listeners, which receive the item
 * and can read `skillId` and `skillJson` from it.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';

/** Skill that a child can choose at the end of the purple line. */
export class ChildPurpleSkillItem extends UIItem {
  private _selectNode = ref(Node, 'selectNode');
  private _lb = ref(Label, 'lb');
  private _desc = ref(Label, 'desc');

  private _skillId = 0;
  private _skillJson: SkillRow | null = null;

  get skillId(): number {
    return this._skillId;
  }

  get skillJson(): SkillRow | null {
    return this._skillJson;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._selectedEvent, this);
  }

  /** Shows a skill; after the purple line all except the child's own are grey. */
  initItem(skillId: number, child: ChildData, isSelected: boolean): void {
    const { skill } = StaticData.instance;
    // In section `FOURTEEN` a child with skill 12 has item 12 in yellow and item 13 in grey; in
    // other sections both are yellow. Only the colour differs, and a tap selects in either case.
    const isOpen = child.section !== Section.FOURTEEN || child.skillId === skillId;
    this._skillId = skillId;
    this._skillJson = skill.getSkillById(skillId);
    this._lb.text = this._skillJson?.name ?? '';
    this._lb.node.color = isOpen ? ColorConfig.TITLE_YELLOW : ColorConfig.SWORN_GREY;
    this._desc.text = skill.getSkillDescById(skillId, 1);
    // Clears the mark in case the item is filled again. The selection follows last, when id and
    // row are stored, so a listener reads the new skill.
    this.setSelectNodeStatus(false);
    if (isSelected) {
      this._selectedEvent();
    }
  }

  setSelectNodeStatus(isSelected: boolean): void {
    this._selectNode.active = isSelected;
  }

  private _selectedEvent(): void {
    this.setSelectNodeStatus(true);
    EventCenter.instance.emit(EventEnum.CHILD_PURPLE_SKILL_SELECT_EVENT, this);
  }
}
