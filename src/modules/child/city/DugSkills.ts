import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { ChildCityDigSkillItem } from './ChildCityDigSkillItem';

/** Level for which a new skill is described. */
const LEVEL = 1;
/** Distance from a plate to the tooltip at its left. */
const BESIDE = -230;

/** List of the skills found, two in a row, with a tooltip for a pressed one. */
export class DugSkills extends UIItem {
  _skillPrefab = prefabRef();

  private _list = ref(Node, 'sv/view/content');
  private _none = ref(Node, 'none');
  private _skillNode = ref(Node, 'skillNode');
  private _name = ref(Label, 'skillNode/name');
  private _lbTitle = ref(Label, 'skillNode/lbTitle');

  override onLoad(): void {
    super.onLoad();
    this._skillNode.active = false;
    this.on(EventEnum.CHILD_DIG_SKILL_TOUCH_EVENT, ({ status, skill_json: skill }) => {
      this._skillNode.active = status;
      if (skill) {
        this._explain(skill);
      }
    });
  }

  show(skills: readonly number[]): void {
    this._list.destroyChildren();
    this._none.active = skills.length === 0;
    for (const skill of skills) {
      this._add(skill);
    }
  }

  /** Adds the new ones of some skills with an animation. */
  add(skills: readonly number[]): void {
    const items = this._list.getComponentsInChildren(ChildCityDigSkillItem);
    const known = items.map(({ skill }) => skill?.ident);
    for (const skill of skills.filter((id) => !known.includes(id))) {
      this._none.active = false;
      pop(this._add(skill));
    }
  }

  private _add(skill: number): Node {
    const node = instantiate(this._skillPrefab);
    this._list.addChild(node);
    node.getComponent(ChildCityDigSkillItem)?.initItem(skill);
    return node;
  }

  private _explain(skill: SkillRow): void {
    const plate = this._list.children.find(
      (node) => node.getComponent(ChildCityDigSkillItem)?.skill === skill,
    );
    this._name.text = skill.name;
    this._lbTitle.text = StaticData.instance.skill.getSkillDescById(skill.ident, LEVEL);
    if (plate) {
      const { x, y } = this.node.toLocal(plate.toWorld());
      this._skillNode.setPosition(x + BESIDE, y);
    }
  }
}
