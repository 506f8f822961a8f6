import { Component, ease, Node, type Point, ref, refs, stopTweens, tween } from '@/engine';
import { takeRoad } from './takeRoad';

/** Seconds between two further parcels, and the distance that the cart sinks under each. */
const NEXT = 20;
const SINK = 2;
const HEIGHT = 160;
const FALL = 0.3;
const TOSS = 5;
/** Distance that a lost parcel falls. */
const DROP = 190;
const LOSS = 0.5;

/** Cart with a child's luggage, onto which its mother loads more and more. */
export class Luggage extends Component {
  _parcels = refs(Node);

  private _cart = ref(Node, 'cart');
  private _horse = ref(Node, 'horse');

  private _packed = 0;

  override start(): void {
    for (const parcel of this._parcels) {
      parcel.active = false;
    }
    this.schedule(this._pack, NEXT, this._parcels.length - 1);
    tween(this._horse)
      .delay(TOSS)
      .to(0.12, { angle: -4 })
      .to(0.14, { angle: 5 })
      .to(0.14, { angle: -3 })
      .to(0.2, { angle: 0 })
      .forever()
      .start();
  }

  private readonly _pack = (): void => {
    const parcel = this._parcels[this._packed++];
    const { y } = parcel;
    parcel.active = true;
    parcel.y = y + HEIGHT;
    tween(parcel).to(FALL, { y }, ease.sineIn).start();
    tween(this._cart).delay(FALL).by(0.1, { y: -SINK }).start();
  };

  /** Drives along a road, and loses a parcel. */
  leave(road: readonly Point[]): void {
    const { node } = this;
    const [lost] = this._parcels;
    this.unschedule(this._pack);
    takeRoad(node, road);
    tween(node)
      .delay(LOSS)
      .call(() => {
        const place = node.parent?.toLocal(lost.toWorld({ x: 0, y: 0 }));
        if (place) {
          stopTweens(lost);
          node.parent?.addChild(lost);
          Object.assign(lost, { active: true, position: place, scale: node.scaleY });
          tween(lost)
            .by(FALL, { y: -DROP * node.scaleY, angle: 70 }, ease.sineIn)
            .start();
        }
      })
      .start();
  }
}
