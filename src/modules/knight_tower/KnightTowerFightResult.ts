/*
 * Shows how the fight has ended and offers the ways out. show turns the state into text keys,
 * fills the rewards, and either ranks the strikers by damage or hides their list. It also keeps
 * the boss, because onAgain needs his ident later. Both ways out work on the fight view through
 * UIManager.
 */
import { Account } from '@/cache/account/Account';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { KnightTowerAttackResultEnum } from '@/core/enum/KnightTowerEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, Picture, ref, refs, tween } from '@/engine';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import type { Drop } from './KnightTowerDropItem';
import { KnightTowerDropList } from './KnightTowerDropList';
import { leaveTower } from './leaveTower';
import type { Striker } from './TowerFight';

const { WIN, OVERTIME } = KnightTowerAttackResultEnum;

/** Seconds in which the word of the outcome lands. */
const LANDING = 0.22;

/** Result of a fight with its rewards, and the damage of each knight. */
export class KnightTowerFightResult extends UIItem {
  /** Names and numbers in the list of knights. */
  _names = refs(Label);
  _numbers = refs(Label);

  private _stroke = ref(Picture, 'stroke');
  private _outcome = ref(Label, 'outcome');
  private _text = ref(Label, 'text');
  private _drops = ref(KnightTowerDropList, 'reward_list');
  private _light = ref(Node, 'light');
  private _strikers = ref(Node, 'strikers');

  private _boss: KnightBossRow | null = null;

  show(
    state: KnightTowerAttackResultEnum,
    boss: KnightBossRow | null,
    drops: readonly Drop[],
    strikers: readonly Striker[],
  ): void {
    const isWon = state === WIN;
    // Everything that is neither a win nor overtime reads as a failure.
    const key = isWon ? 'win' : state === OVERTIME ? 'overtime' : 'fail';
    this._boss = boss;
    this.node.active = true;
    this._stroke.path = `ui/scenes/result/stroke/${isWon ? 'won' : 'lost'}`;
    this._outcome.text = getText(`kingtower.result.${key}`);
    // A win with an empty list of drops keeps the title of a win, but takes its text from
    // kingtower.result.win.unpaid.
    const isUnpaid = isWon && drops.length === 0;
    this._text.text = getText(
      `kingtower.result.${isUnpaid ? 'win.unpaid' : `${key}.text`}`,
      boss?.name ?? '',
    );
    this._drops.show(drops);
    if (strikers.length > 0) {
      this._showStrikers(strikers);
    } else {
      this._hideStrikers();
    }
    const { node } = this._outcome;
    // The word starts at 1.8 times its size and shrinks to 1, so the scale is set before the
    // tween.
    node.scale = 1.8;
    tween(node).to(LANDING, { scale: 1 }, ease.backOut).start();
    if (isWon) {
      shine(this._light);
    }
  }

  private _showStrikers(strikers: readonly Striker[]): void {
    const { knightTower } = Account.get().role;
    // Sorts a copy, as the fight's own list must keep its order. Losses of 500 and 1200 put 1200
    // first.
    const best = strikers.toSorted((one, other) => other.loss - one.loss);
    for (const [row, label] of this._names.entries()) {
      // Rows without a striker are blanked, and strikers beyond the last row are left out. Names
      // and numbers share the row index, so both lists need the same length and order.
      const { name = '', server_id = '', loss = '' } = best[row] ?? {};
      label.text = name;
      label.node.color = knightTower.isSelf(server_id, name) ? INK.gold : INK.cream;
      this._numbers[row].text = loss;
    }
  }

  /** Leaves the strikers out for a player who came back only for the end. */
  private _hideStrikers(): void {
    this._strikers.active = false;
    // With the list gone, the text and the rewards move to x 0.
    for (const { node } of [this._text, this._drops]) {
      node.x = 0;
    }
  }

  onLeave(): void {
    const view = UIManager.instance.getView(ViewModule.KNIGHT_FIGHT_VIEW);
    if (view) {
      leaveTower(view);
    }
  }

  /** The team has gone apart: the next one against this boss forms at the tower. */
  onAgain(): void {
    Account.get().role.knightTower.enterKnightTower(this._boss?.ident);
    // The fight closes only if the tower view is there after the call above; otherwise the result
    // stays on screen.
    if (UIManager.instance.getView(ViewModule.KNIGHT_TOWER_VIEW)) {
      UIManager.instance.hide(ViewModule.KNIGHT_FIGHT_VIEW);
    }
  }
}
