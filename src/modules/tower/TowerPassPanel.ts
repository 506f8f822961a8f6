/*
 * Presents a passed floor with its title, its rewards and the buttons to go on or leave. Each call
 * of show sets buttons and words anew, while the rewards and the entrance of the panel come once
 * per floor, remembered in a field that hide resets.
 */
import { shine } from '@/core/common/shine';
import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { addReward } from './addReward';

/** A floor has been passed: what it has brought, and the way on. */
export class TowerPassPanel extends Component {
  private _title = ref(Label, 'title');
  private _rewards = ref(Node, 'rewards');
  private _cell = ref(Node, 'cell');
  private _goOn = ref(Node, 'btn_next');
  private _leave = ref(Node, 'btn_leave');
  private _words = ref(Label, 'words');

  private _floor = 0;

  /** Shows the buttons after a victory, except at the top, and during an automatic climb. */
  show(
    { curLayerId, layReward }: Answers['S_2_C_PASS_TRIALS_TOWER_LAYER'],
    isTop: boolean,
    isAuto: boolean,
  ): void {
    this._goOn.active = !isTop && !isAuto;
    this._leave.active = !isAuto;
    // At the top the button stands alone at x 0; otherwise it mirrors the other one, which at x 90
    // would put it at -90.
    this._leave.x = isTop ? 0 : -Math.abs(this._goOn.x);
    this._words.node.active = isTop || isAuto;
    this._words.text = isTop ? getText('tower.top') : getText('tower.going', curLayerId + 1);
    // A second call for the same floor ends here, so that its rewards do not count up again.
    if (curLayerId === this._floor) {
      return;
    }
    this._floor = curLayerId;
    this._title.text = getText('tower.passed', curLayerId);
    this._rewards.destroyChildren();
    for (const { costType, value } of layReward) {
      addReward(this._rewards, this._cell, costType, value, 0);
    }
    this._appear();
  }

  hide(): void {
    // Without this reset, show would return early for the same floor and leave the hidden panel
    // inactive.
    this._floor = 0;
    this.node.active = false;
  }

  private _appear(): void {
    const { node } = this;
    stopTweens(node);
    node.active = true;
    node.scale = 1.3;
    node.opacity = 0;
    tween(node).to(0.22, { scale: 1, opacity: 255 }, ease.backOut).start();
    shine(this._title.node, '6-Event');
  }
}
