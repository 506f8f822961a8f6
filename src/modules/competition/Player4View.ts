/*
 * Draws the last four from a bracket numbered like a binary tree: root 1, its fights 2 and 3, the
 * players 4 to 7, where slots 2n and 2n + 1 meet in fight n.
 */
import { Competition } from '@/cache/competition/Competition';
import { Node, ref } from '@/engine';
import { BracketView } from './BracketView';

/** Rows of the last four and their fights. */
const PLAYERS = 4;
const FIGHTS = 2;

/** The last four. */
export class Player4View extends BracketView {
  private _4players = [ref(Node, '4_0'), ref(Node, '4_1'), ref(Node, '4_2'), ref(Node, '4_3')];
  private _2FightBtn = [ref(Node, '2_0'), ref(Node, '2_1')];

  protected override readonly _root = 1;
  protected override readonly _rows = 2;

  override refresh(): void {
    super.refresh();
    for (const [index, node] of this._4players.entries()) {
      this._refreshPlayer(node, PLAYERS + index);
    }
    for (const [index, node] of this._2FightBtn.entries()) {
      this._refreshFight(node, FIGHTS + index);
    }
  }

  onFightItem2(_event: unknown, index: string): void {
    // The index comes as text: "1" asks for fight 3.
    Competition.instance.fightPairReq(FIGHTS + Number(index));
  }
}
