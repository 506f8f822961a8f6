/*
 * Shows one skill in a choice list and reports clicks on it through a callback. The click listener
 * is attached once at load and reads the skill and callback that `initData` stored last, so an
 * item can be filled again without adding listeners. The selected and taken looks are set from
 * outside, and the click handler does not check them.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/**
 * Opacity out of 255, which leaves a taken skill at about 47%.
 */
const TAKEN = 120;

/** Skill to choose from, with its picture and effect. */
export class ChildAwakeSkillItem extends UIItem {
  private _selSpr = ref(Node, 'spSel');
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'lblName');
  private _desc = ref(Label, 'desc');

  private _skillData: SkillRow | null = null;
  private _onTap: (skill: SkillRow) => void = () => {};

  get skillData(): SkillRow | null {
    return this._skillData;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', () => {
      // Until `initData` has run there is no skill, and a click does nothing.
      if (this._skillData) {
        this._onTap(this._skillData);
      }
    });
  }

  initData(skill: SkillRow, onTap: (skill: SkillRow) => void): void {
    this._skillData = skill;
    this._onTap = onTap;
    this._name.text = skill.name;
    this._desc.text = StaticData.instance.skill.getSkillDescById(skill.ident, 1);
    showAsyncImage(this._icon, picturePath(skill.icon));
  }

  showSel(isChosen: boolean): void {
    this._selSpr.active = isChosen;
  }

  /** Marks a unique skill that another child has. */
  showTaken(isTaken: boolean): void {
    this.node.opacity = isTaken ? TAKEN : 255;
  }
}
