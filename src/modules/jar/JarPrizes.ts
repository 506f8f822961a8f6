import { Component, ease, instantiate, Node, type Point, prefabRef, ref, tween } from '@/engine';
import { isMarked, JARS } from '@/rules/jars';
import type { RewardRow } from '@/static_data/RewardRow';
import { JarPrize } from './JarPrize';

/** The grounds of the prizes by their places: the best ones come last. */
const QUALITIES = [2, 2, 3, 3, 4, 3, 4, 3, 4, 3, 4, 5, 5, 5, 5, 7];
const ACROSS = 4;
const STEP = 74;
const MIDDLE = 1.5;
/** A prize rises from its jar, and flies to its place: how large, and for how many seconds. */
const RISE = { seconds: 0.2, scale: 1.5, up: 34 };
const ARRIVED = 0.8;

/** Possible prizes of the jars, with those that have been won. */
export class JarPrizes extends Component {
  _rewardItem = prefabRef();

  private _rewardBox = ref(Node, 'rewardBox');
  private _flights = ref(Node, 'flights');

  private _items: JarPrize[] = [];

  override onLoad(): void {
    for (let index = 0; index < JARS; index++) {
      const node = instantiate(this._rewardItem);
      node.setPosition(
        ((index % ACROSS) - MIDDLE) * STEP,
        (MIDDLE - Math.floor(index / ACROSS)) * STEP,
      );
      this._rewardBox.addChild(node);
      this._items.push(node.getComponent(JarPrize) ?? node.addComponent(JarPrize));
    }
  }

  show(rewards: readonly RewardRow[], mask: number): void {
    for (const [index, item] of this._items.entries()) {
      item.show(rewards[index], QUALITIES[index]);
      item.isWon = isMarked(mask, index);
    }
  }

  /** A prize flies from a place in the world to its own, where it is marked. */
  win(index: number, from: Point, seconds: number, onEnd: () => void): void {
    const item = this._items[index];
    const copy = item.copyIcon();
    const { x, y } = this._flights.toLocal(item.node.toWorld());
    copy.position = this._flights.toLocal(from);
    this._flights.addChild(copy);
    tween(copy)
      .by(RISE.seconds, { y: RISE.up, scale: RISE.scale - 1 }, ease.sineOut)
      .to(seconds, { x, y, scale: ARRIVED }, ease.sineInOut)
      .call(() => {
        copy.destroy();
        item.isWon = true;
        onEnd();
      })
      .start();
  }
}
