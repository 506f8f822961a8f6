/*
 * Holds the player back for five seconds before he can fight. begin shows the loading ring and
 * loads the effect, and when that is done _count starts a cooldown in CDManager, whose update
 * events drive _onTick down to _end. isOver turns true as soon as the time reaches 0, while the
 * call is still sliding away.
 */
import { CDManager } from '@/cache/role/CDManager';
import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, ref, stopTweens, tween, WrapMode } from '@/engine';

const SECONDS = 5;
/** Position left of the middle, beside the sabres. */
const PLACE = -70;
const STAMP = { scale: 1.5, seconds: 0.2 };
/** Animation at the end, which tears the call away to the right. */
const TEAR = { seconds: 0.25, x: 900 };

/** Countdown before the player can fight for a city, so that he can look round first. */
export class WarCall extends UIItem {
  private _numTxt = ref(Label, 'num_txt');

  private _downTime = SECONDS;
  private readonly _downTimeKey = 'new_world_start_fight';
  private _isBegun = false;
  private _isLoading = false;
  /** Whether this countdown has begun; the ticks of others come as well. */
  private _isCounting = false;

  override onDestroy(): void {
    CDManager.instance.removeCD(this._downTimeKey);
    if (this._isLoading) {
      UIManager.instance.hideLoadingRing();
    }
  }

  get isOver(): boolean {
    return this._downTime === 0;
  }

  /** Starts the countdown, once. */
  begin(): void {
    if (this._isBegun) {
      return;
    }
    this._isBegun = true;
    this._isLoading = true;
    UIManager.instance.showLoadingRing();
    this.node.active = true;
    this._numTxt.node.active = false;
    const effect = new SingleEffectNode();
    effect.sample = 12;
    effect.x = PLACE;
    this.node.addChild(effect);
    const count = () => this._count();
    const path = `${VexaPath.EFFECT}new_world/xsj_start_fight`;
    // The same function serves as both callbacks, so the countdown starts whichever of them is
    // called.
    effect.load(path, true, WrapMode.Loop, false, count, count);
  }

  private _count(): void {
    // Loading can end after the call is destroyed. onDestroy has then hidden the ring already, and
    // a cooldown set now would not be removed by it.
    if (!this.isValid) {
      return;
    }
    this._isLoading = false;
    UIManager.instance.hideLoadingRing();
    this._numTxt.node.active = true;
    this._showTime();
    CDManager.instance.setCD(this._downTimeKey, this._downTime);
    this._isCounting = true;
    this.on(EventEnum.CD_TIME_UPDATE, this._onTick);
  }

  private _onTick(): void {
    if (!this._isCounting) {
      return;
    }
    // Limited to 0 because isOver tests for exactly 0; a negative rest would keep the buttons
    // locked.
    this._downTime = Math.max(0, CDManager.instance.getCDTime(this._downTimeKey));
    if (this._downTime > 0) {
      this._showTime();
    } else {
      this._end();
    }
  }

  private _showTime(): void {
    const { node } = this._numTxt;
    const text = String(this._downTime);
    // Several ticks can show the same second, and only a new number restarts the stamp.
    if (this._numTxt.text !== text) {
      this._numTxt.text = text;
      stopTweens(node);
      node.scale = STAMP.scale;
      tween(node).to(STAMP.seconds, { scale: 1 }, ease.backOut).start();
    }
  }

  private _end(): void {
    const { node } = this;
    // Keeps later ticks from calling _end again and starting a second slide.
    this._isCounting = false;
    CDManager.instance.removeCD(this._downTimeKey);
    tween(node)
      .to(TEAR.seconds, { x: node.x + TEAR.x, opacity: 0 }, ease.sineIn)
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
