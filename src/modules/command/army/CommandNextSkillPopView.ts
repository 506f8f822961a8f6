/*
 * Shows one of two nodes, depending on whether the skill has a next level: the details of that
 * level, or the notice that there is none.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import type { CommandSkillData } from '@/static_data/CommandSkillData';
import { showSkill } from '../showSkill';

/** Effects and conditions of a skill's next level; empty at the highest one. */
export class CommandNextSkillPopView extends UIView {
  private _maxLb = ref(Node, 'container/maxLb');
  private _nextNode = ref(Node, 'container/nextNode');
  private _headNode = ref(Node, 'container/nextNode/headNode');
  private _name = ref(Label, 'container/nextNode/name');
  private _descLb = ref(Label, 'container/nextNode/descLb');
  private _limitLb = ref(Label, 'container/nextNode/limitLb');

  /**
   * The condition comes as finished text from the caller, which knows the needed level; it is
   * ignored when next is null.
   */
  override init(next: CommandSkillData | null, condition: string): void {
    this._maxLb.active = next === null;
    this._nextNode.active = next !== null;
    if (next) {
      showSkill(this._headNode, next);
      this._name.text = next.skillJson?.name ?? '';
      this._descLb.text = next.skillJson?.tooltip ?? '';
      this._limitLb.text = condition;
    }
  }
}
