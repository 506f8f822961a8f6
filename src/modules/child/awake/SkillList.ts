/*
 * Shows skill ids as rows of names, with an arrow if there are more than fit and a note if there
 * are none. `show` can be called repeatedly, because it rebuilds the rows only when the ids differ
 * from those shown last.
 */
import { CommonTips, TIPS_POS_TYPE, TIPS_TRIGGER_MODE } from '@/core/common/CommonTips';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { Component, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';

/** Number of visible skills; more of them scroll. */
const IN_VIEW = 6;
const INK = 0xc9dfdb;

/** Skills found in the awakening; a long press shows the description. */
export class SkillList extends Component {
  _skillPfb = prefabRef();

  private _content = ref(Node, 'list/view/content');
  private _arrow = ref(Node, 'arrow');
  private _none = ref(Node, 'none');

  private _shown = '';

  show(skills: readonly number[]): void {
    // Ids joined by commas, such as `133,81`; the same skills in another order count as a change.
    const key = skills.join();
    // Arrow and note are set on each call, even if the rows are kept.
    this._arrow.active = skills.length > IN_VIEW;
    this._none.active = skills.length === 0;
    if (key === this._shown) {
      return;
    }
    this._shown = key;
    this._content.destroyChildren();
    for (const skill of skills) {
      this._add(skill);
    }
  }

  private _add(id: number): void {
    const node = instantiate(this._skillPfb);
    const label = node.find('lblName')?.getComponent(Label);
    if (label) {
      label.text = StaticData.instance.skill.getSkillNameById(id);
    }
    const tips = node.addComponent(CommonTips);
    tips.triggerMode = TIPS_TRIGGER_MODE.PRESS;
    tips.posType = TIPS_POS_TYPE.LEFT_INSIDE;
    tips.pfbFun = () => TIPS_PATH.SIMPLE;
    // A function, so the description is looked up when the tip asks for it, not when the row is
    // added.
    tips.paramFun = () => [StringUtil.rich(StaticData.instance.skill.getSkillDescById(id, 1), INK)];
    this._content.addChild(node);
  }
}
