import { Component, clock, Node, ref, stopTweens, tween } from '@/engine';

/** Milliseconds from one shot to the next, and how long a bow is seen loosed. */
const SHOT = { every: 420, loosed: 170 } as const;

/** Archers of the enemy: they rise behind their stakes, shoot, and go to bed again. */
export class CampArchers extends Component {
  private _drawn = ref(Node, 'drawn');
  private _loosed = ref(Node, 'loosed');

  override update(): void {
    const isLoosed = (clock.now + this.node.x) % SHOT.every < SHOT.loosed;
    this._loosed.active = isLoosed;
    this._drawn.active = !isLoosed;
  }

  goToBed(): void {
    stopTweens(this.node);
    tween(this.node).to(0.5, { opacity: 0 }).start();
  }
}
