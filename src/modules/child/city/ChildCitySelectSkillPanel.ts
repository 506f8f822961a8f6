/*
 * Lets the player keep one skill when a child's time in the city ends, and lists the achievements
 * beside it. updateInfo rebuilds both lists, a click on a skill stores its row in _chosen, and the
 * confirm button checks that choice before a box leads to _take. _child tells whether an update
 * still concerns the same child: if so the choice survives, otherwise it is dropped.
 */
import { Account } from '@/cache/account/Account';
import type { Child } from '@/cache/child/Child';
import type { ChildData } from '@/cache/child/ChildData';
import { pop } from '@/core/common/pop';
import { instantiate, Label, Node, prefabRef, RichText, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { medalOf } from '../achievement/ChildAchievementListItem';
import { announceChild } from '../announceChild';
import { ChildAwakeSkillItem } from '../awake/ChildAwakeSkillItem';
import { endStage } from '../endStage';
import { KidFigure } from '../KidFigure';
import { SchoolStage } from '../SchoolStage';
import { governorLook } from './governorLook';

/** Number of shown effects of an achievement. */
const EFFECTS = 2;

/** End of a child's eight quarters: choice of one skill, with its achievements. */
export class ChildCitySelectSkillPanel extends SchoolStage {
  override readonly needsBoard = true;

  _skillPfb = prefabRef();
  _accomplishPfb = prefabRef();

  private _kid = ref(KidFigure, 'kid');
  private _skills = ref(Node, 'skills/view/content');
  private _accomplishments = ref(Node, 'accomplishments/view/content');
  private _none = ref(Node, 'none');

  private _child: ChildData | null = null;
  private _chosen: SkillRow | null = null;

  private get _model(): Child {
    return Account.get().role.child;
  }

  updateInfo(child: ChildData): void {
    // Compared by identity, so a new object also clears the choice, even if it describes the same
    // child.
    if (child !== this._child) {
      this._child = child;
      this._chosen = null;
    }
    this._kid.show(governorLook(child), 'wish', 'glad');
    // Puts the child's own skill among the found ones, so that it can be chosen as well. The test
    // keeps repeated updates from adding it twice, since push changes the child's own array.
    if (!child.redSkills.includes(child.skillId)) {
      child.redSkills.push(child.skillId);
    }
    // updateInfo may run repeatedly; without this each run would append another set of rows.
    this._skills.destroyChildren();
    for (const id of child.redSkills) {
      this._addSkill(id);
    }
    const achieved = this._model.getNewAchievements(child);
    this._none.active = achieved.length === 0;
    this._accomplishments.destroyChildren();
    for (const id of achieved) {
      this._addAccomplishment(id);
    }
  }

  private _addSkill(id: number): void {
    const skill = StaticData.instance.skill.getSkillById(id);
    const node = instantiate(this._skillPfb);
    const item = node.getComponent(ChildAwakeSkillItem);
    // The node joins the list only if both the row and the component exist, so an unknown id
    // leaves no blank entry.
    if (skill && item) {
      this._skills.addChild(node);
      item.initData(skill, () => this._onClickSkillItem(item));
      item.showTaken(this._isTaken(id));
      // Restores the mark after a rebuild. Rows are compared as objects, so this needs the static
      // data to return the same object for an id.
      item.showSel(skill === this._chosen);
    }
  }

  private _addAccomplishment(id: number): void {
    const row = StaticData.instance.requirementIncidentJson.getItemById(id);
    const node = instantiate(this._accomplishPfb);
    const icon = node.find('sp')?.getComponent(Sprite);
    const name = node.find('nameLb')?.getComponent(Label);
    const desc = node.find('desc')?.getComponent(RichText);
    if (row && icon && name && desc) {
      showAsyncImage(icon, medalOf(id));
      name.text = row.name;
      // Of three effects the first two are shown, one to a line; an effect without a description
      // leaves its line empty.
      const effects = row.ResultIncident.slice(0, EFFECTS);
      desc.text = effects.map((effect) => effect.desc ?? '').join('\n');
      this._accomplishments.addChild(node);
    }
  }

  private _onClickSkillItem(chosen: ChildAwakeSkillItem): void {
    // A second click on the chosen skill does nothing, so the animation isn't repeated.
    if (this._chosen !== chosen.skillData) {
      this._chosen = chosen.skillData;
      // Visits all items, so the former mark goes out in the same pass that sets the new one.
      for (const item of this._skills.getComponentsInChildren(ChildAwakeSkillItem)) {
        item.showSel(item === chosen);
      }
      pop(chosen.node, '');
    }
  }

  /**
   * Used twice: to mark a skill in the list and to refuse it on confirming.
   */
  private _isTaken(skill: number): boolean {
    return this._model.getHaveCoexistSkill(skill) || this._model.getSameSkillExist(skill);
  }

  /**
   * A taken skill can still be selected in the list; it is stopped here, before the question is
   * asked.
   */
  _onCliclSelectSkill(): void {
    const { _child: child, _chosen: skill } = this;
    if (!child || !skill) {
      inform('child.hint.text17');
    } else if (this._isTaken(skill.ident)) {
      inform('child.hint.text18');
    } else {
      MessageBox.Show(markedText('wifeandson.awaken.text41', skill.name), '', () =>
        this._take(child, skill.ident),
      );
    }
  }

  private _take(child: ChildData, skillId: number): void {
    const values = { pos: child.pos, skillId };
    endStage(child, Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, values, {
      onEnd: () => {
        // Forgetting the child makes the next updateInfo start without a choice, even for the same
        // object. The announcement uses the parameter and isn't affected.
        this._child = null;
        announceChild(child, 'city');
      },
    });
  }
}
