/*
 * Shows a strike as a flash that grows, then fades, beside the number lost.
 */
import { UIItem } from '@/core/common/UIItem';
import { Node, type Point, ref, stopTweens, tween } from '@/engine';
import { HurtTxt } from '@/modules/battle/HurtTxt';

const GROW = 0.13;
const FADE = 0.16;

/** Flash at the place of a strike, with the boss's loss. */
export class StrikeMark extends UIItem {
  private _blow = ref(Node, 'blow');
  private _loss = ref(HurtTxt, 'loss');

  show({ x, y }: Point, loss: number): void {
    this.node.setPosition(x, y);
    this.node.active = true;
    this._loss.hurt = loss;
    this._loss.node.active = true;
    const { _blow: blow } = this;
    // A new strike may come during the old flash, whose tween would otherwise go on changing scale
    // and opacity.
    stopTweens(blow);
    blow.scale = 0.4;
    blow.opacity = 255;
    tween(blow).to(GROW, { scale: 1 }).to(FADE, { opacity: 0, scale: 1.2 }).start();
  }
}
