import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { Component, ease, Node, Picture, ref, stopTweens, tween } from '@/engine';
import { largePicture } from '@/static_data/picturePath';

/** Distance that a new item drops, and the depth of a blow. */
const DROP = 20;
const DENT = 6;
/** Range of the sparks, and height of their bounce. */
const FLIGHT = 190;
const BOUNCE = 130;

/** Anvil with the large picture of the item, and sparks. */
export class Anvil extends Component {
  private _thing = ref(Picture, 'thing');
  private _heat = ref(Node, 'heat');
  private _sparks = ref(Node, 'sparks');

  private _item: EquipmentData | null = null;

  /** Lays a piece on the anvil; none clears it. */
  show(item: EquipmentData | null): void {
    if (item === this._item) {
      return;
    }
    this._item = item;
    this._thing.path = item ? largePicture(item.icon) : '';
    const { node } = this._thing;
    node.active = item !== null;
    stopTweens(node);
    node.opacity = 0;
    node.y = DROP;
    tween(node).to(0.18, { y: 0, opacity: 255 }, ease.sineIn).start();
  }

  /** A blow that succeeds: the piece glows, and sparks fly. */
  strike(): void {
    const { node } = this._thing;
    stopTweens(node);
    node.opacity = 255;
    tween(node).to(0.05, { y: -DENT }).to(0.07, { y: 0 }).start();
    stopTweens(this._heat);
    this._heat.opacity = 230;
    tween(this._heat).to(0.25, { opacity: 0 }, ease.sineIn).start();
    for (const spark of this._sparks.children) {
      fly(spark);
    }
  }

  /** Work that is undone, or has failed: the piece loses its light for a moment. */
  dim(): void {
    const { node } = this._thing;
    stopTweens(node);
    node.y = 0;
    tween(node).to(0.1, { opacity: 120 }).to(0.15, { opacity: 255 }).start();
  }
}

function fly(spark: Node): void {
  const side = Math.random() * 2 - 1;
  const seconds = 0.3 + Math.random() * 0.3;
  stopTweens(spark);
  spark.setPosition(side * 30, 0);
  spark.opacity = 255;
  spark.scale = 0.5 + Math.random();
  const end = { x: side * FLIGHT, y: -BOUNCE / 2 };
  const rise = { x: side * FLIGHT * 0.3, y: BOUNCE * (0.6 + Math.random()) };
  tween(spark)
    .bezier(seconds, [rise, { x: side * FLIGHT * 0.7, y: rise.y }, end])
    .to(0.08, { opacity: 0 })
    .start();
}
