/*
 * Lists the fights of the current cup as rows, or shows an empty sign when there are none. The
 * opener must call init with its window, because the kind of cup is read from there and passed on
 * to the rows.
 */
import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { ChallengeTypeEnum } from '@/core/enum/ChallengeEnum';
import { addCopy, Node, prefabRef, ref, ScrollView } from '@/engine';
import { ChallengeBattleRowView } from './ChallengeBattleRowView';
import type { ChallengeView } from './ChallengeView';

const IN_VIEW = 9;

/** List of a cup's fights, over its window. */
export class ChallengeBattleView extends UIView {
  _rowPrefab = prefabRef();

  private _layout = ref(ScrollView, 'container/layout');
  private _empty = ref(Node, 'container/empty');
  private _parent: ChallengeView | null = null;

  get isKingChallenge(): boolean {
    return this._parent?.challengeType === ChallengeTypeEnum.CHALLENGE_NATION;
  }

  override init(parent: ChallengeView): void {
    this._parent = parent;
    const fights = Account.get().role.challenge.battle;
    this._empty.active = fights.length === 0;
    // The entries are copied, so the numbers and fights stay as they were at opening even if the
    // list changes while rows are still being added.
    fillInTurns(this, [...fights.entries()], IN_VIEW, ([index, fight]) => {
      addCopy(this._layout.content, this._rowPrefab, ChallengeBattleRowView).init(
        index,
        fight,
        this.isKingChallenge,
      );
    });
  }

  close(): void {
    this.node.destroy();
  }
}
