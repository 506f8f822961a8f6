import { Account } from '@/cache/account/Account';
import { prizeText } from '@/cache/arena/ArenaPrizes';
import { UIView } from '@/core/common/UIView';
import { cloneNode, Label, Node, type PointerInput, RichText, ref } from '@/engine';
import { LAST_RANK } from '@/rules/arena';
import { getText } from '@/utils/getText';
import type { ArenaStage } from './ArenaStage';

/** The ranks with a line of their own. */
const LISTED = 7;
/** Index of the first reward among the texts. */
const FIRST_LINE = 4;

/** The rules of the arena, and what its ranks bring. */
export class ArenaShowRewardView extends UIView {
  private _ndContainer = ref(Node, 'container');
  private _content = ref(Node, 'container/body/view/content');
  private _rankTips = ref(RichText, 'container/body/view/content/rank_tips');
  private _rule = ref(RichText, 'container/body/view/content/rule');
  private _template = ref(Node, 'container/body/view/content/line');

  private _parent: ArenaStage | null = null;
  private readonly _lines: Node[] = [];

  override onLoad(): void {
    super.onLoad();
    this._ndContainer.find('close')?.on('touch-end', (event: PointerInput) => {
      event.stopPropagation();
      this.node.active = false;
    });
    // The lines come between the first texts and the rules.
    for (const [index, text] of [...this._content.children].entries()) {
      text.zIndex = index < FIRST_LINE ? index : index + LISTED + 1;
    }
    this._rule.text = getText('5391').replaceAll('\\n', '\n');
  }

  /** Refreshed at each opening, as the player's rank and level may have changed. */
  override init(parent: ArenaStage): void {
    this._parent = parent;
    this._rankTips.text =
      getText('athletics.instruction.text2') +
      parent.rank +
      getText('athletics.instruction.text3') +
      this._rewardNames(0);
    for (const line of this._lines.splice(0)) {
      line.destroy();
    }
    for (let rank = 1; rank <= LISTED; rank++) {
      this._addLine(getText('athletics.instruction.text6', rank) + this._rewardNames(rank));
    }
    this._addLine(getText('athletics.instruction.text7'));
  }

  private _addLine(text: string): void {
    const line = cloneNode(this._template);
    line.active = true;
    const label = line.getComponent(Label);
    if (label) {
      label.text = text;
    }
    this._content.addChild(line, FIRST_LINE + this._lines.length);
    this._lines.push(line);
  }

  /** Rewards of a rank; 0 stands for the player's own. */
  private _rewardNames(rank: number): string {
    const place = Math.min(rank || (this._parent?.rank ?? 0), LAST_RANK);
    const prizes = this._parent?.configRewards[place] ?? [];
    return prizes.map((prize) => prizeText(prize, Account.get().role.level)).join('，');
  }
}
