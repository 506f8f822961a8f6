import { Component, ease, stopTweens, tween } from '@/engine';

/** Seconds between two strokes, and how far he draws back and strikes. */
const REST = 6;
const [BACK, STROKE] = [36, -48];

/** The page's sword, which he tries out now and then. */
export class WoodenSword extends Component {
  override onEnable(): void {
    tween(this.node)
      .delay(REST)
      .to(0.25, { angle: BACK }, ease.sineOut)
      .to(0.12, { angle: STROKE }, ease.sineIn)
      .to(0.5, { angle: 0 }, ease.backOut)
      .forever()
      .start();
  }

  override onDisable(): void {
    stopTweens(this.node);
    this.node.angle = 0;
  }
}
