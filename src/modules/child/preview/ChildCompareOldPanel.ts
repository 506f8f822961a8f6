/*
 * Shows a child's present values in one column and asks the server for the former ones, which fill
 * the other column when they arrive. `updateInfo` stores the child first, since both the check of
 * the answer and the way back need it.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { refs } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { SchoolStage } from '../SchoolStage';
import { ChildCompareItem } from './ChildCompareItem';

/** Values of a child in its re-education, beside those of its former general. */
export class ChildCompareOldPanel extends SchoolStage {
  override readonly needsBoard = true;
  /** Columns: before and now. */
  _columns = refs(ChildCompareItem);
  _figures = refs(KidFigure);

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_OLD_INFO, this._onFormer);
  }

  updateInfo(child: ChildData): void {
    const [before, now] = this._columns;
    const [elder, pupil] = this._figures;
    const look = lookOf(child);
    this._child = child;
    // `age` comes after the spread, so the elder keeps the rest of the child's look but appears
    // grown.
    elder.show({ ...look, age: 'grown' }, 'stand');
    pupil.show(look, 'stand');
    // Hidden until the answer comes, so that a call for another child does not leave earlier
    // values on view.
    before.node.active = false;
    now.updateInfo({
      title: 'child.compare.now',
      leader: child.leader,
      attack: child.strength,
      mentality: child.intellect,
      leaderInc: child.leaderInc,
      attackInc: child.strengthInc,
      mentalityInc: child.intellInc,
      occId: child.occId,
      skillId: child.skillId,
    });
    this.watch(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_OLD_INFO, { pos: child.pos });
  }

  private _onFormer(former: Answers['S_2_C_GENERAL_SCHOOL_CHILD_OLD_INFO']): void {
    const child = this._child;
    // With the child at 2 shown, an answer for 5 changes nothing. Without a child the right side
    // is undefined and equals no number, so `child` is not null below.
    if (former.pos !== child?.pos) {
      return;
    }
    const [before] = this._columns;
    before.node.active = true;
    // The numbers come from the answer, the occupation and skill from the child's own data.
    before.updateInfo({
      title: 'child.compare.before',
      leader: former.leader,
      attack: former.attack,
      mentality: former.mentality,
      leaderInc: former.leaderIncrease,
      attackInc: former.attackIncrease,
      mentalityInc: former.mentalityIncrease,
      occId: child.oldOccId,
      skillId: child.oldSkill,
    });
  }

  onBack(): void {
    if (this._child) {
      Account.get().role.child.showChildPanelBySection(this._child);
    }
  }
}
