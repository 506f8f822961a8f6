import { Component, ease, stopTweens, tween } from '@/engine';

/** Seconds between two strokes. */
const STROKE_PAUSE = 6;
/** Angles of the sword: held, drawn back, and at the end of a stroke. */
const [HELD, BACK, STROKE] = [-24, 20, -80];

/** The page's sword, which he tries out now and then. */
export class WoodenSword extends Component {
  override onEnable(): void {
    this.node.angle = HELD;
    tween(this.node)
      .delay(STROKE_PAUSE)
      .to(0.25, { angle: BACK }, ease.sineOut)
      .to(0.12, { angle: STROKE }, ease.sineIn)
      .to(0.5, { angle: HELD }, ease.backOut)
      .forever()
      .start();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}
