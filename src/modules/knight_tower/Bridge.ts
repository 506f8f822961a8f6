import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { clock, type Node, type Point, tween, WrapMode } from '@/engine';

/** Milliseconds in which a bridge takes one tap. */
const TAP_PAUSE = 1000;
/** Speed of the light round the sign. */
const SPEED = 0.35;
/** Offset from the middle of the sign to that of its picture. */
const RISE = 26;
/** Opacity of a bridge without a rider. */
const IDLE_OPACITY = 225;

/** A way to the boss, with the sign that sends the player's knight over it. */
export class Bridge {
  readonly start: Point;
  readonly end: Point;

  private readonly _light = new SingleEffectNode();
  private _tappedAt = 0;

  constructor(
    private readonly _sign: Node,
    start: Node,
    end: Node,
    private readonly _onTap: () => void,
  ) {
    this.start = start.position;
    this.end = end.position;
    this._light.speed = SPEED;
    this._light.y = RISE;
    _sign.addChild(this._light);
    this._light.load(`${VexaPath.EFFECT_UI}ld_csz`, true, WrapMode.Loop, false);
    _sign.on('touch-end', () => this._tap());
  }

  /** A bridge on which somebody rides shines. */
  set isRidden(isRidden: boolean) {
    this._light.opacity = isRidden ? 255 : IDLE_OPACITY;
  }

  /** The sign has sent a knight. */
  jump(): void {
    tween(this._sign).to(0.08, { scale: 1.15 }).to(0.2, { scale: 1 }).start();
  }

  private _tap(): void {
    if (this._tappedAt === 0 || clock.now - this._tappedAt >= TAP_PAUSE) {
      this._tappedAt = clock.now;
      this._onTap();
    }
  }
}
