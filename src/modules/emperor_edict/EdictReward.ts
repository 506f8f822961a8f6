/*
 * Shows a reward in a cell with a lock and a tick. show fills in the goods, while lock and tick
 * are set separately by the owner. The tick's node itself holds whether the reward is taken, so
 * there is no second field to keep in step.
 */
import type { SingleReward } from '@/cache/EmperorEditct';
import { fillCell } from '@/core/common/fillCell';
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { getCostInfoNew } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Reward of a level; a touch shows its description. */
export class EdictReward extends UIItem {
  private _ground = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _num = ref(Label, 'num');
  private _tick = ref(Node, 'ui_tick_1');
  private _lock = ref(Node, 'sp_lock');

  show({ costType, tag, num }: SingleReward): void {
    const goods = getCostInfoNew(costType, tag, num);
    fillCell(this._ground, this._icon, this._num, goods);
    StaticDataUtil.registTipsByCostInfo(goods, this._icon.node);
  }

  set isLocked(isLocked: boolean) {
    this._lock.active = isLocked;
  }

  get isTaken(): boolean {
    return this._tick.active;
  }
  set isTaken(isTaken: boolean) {
    this._tick.active = isTaken;
  }

  /** Plays the tick that marks the reward as taken, after a delay in seconds. */
  take(delay: number): void {
    const tick = this._tick;
    this.isTaken = true;
    // Ends an earlier animation, which would otherwise go on changing the same opacity and scale.
    stopTweens(tick);
    // The reward counts as taken at once, but its tick stays invisible during the delay, then
    // appears at 1.5 times its size and shrinks to normal within 0.16 seconds.
    tick.opacity = 0;
    tick.scale = 1.5;
    tween(tick).delay(delay).to(0, { opacity: 255 }).to(0.16, { scale: 1 }, ease.quintOut).start();
  }
}
