import type { Node } from './Node';
import type { Point } from './Point';

interface Hit {
  node: Node;
  /** Its shorter side on the screen. */
  breadth: number;
}

/** What is at least so many fingers broad is ground on which small things stand, no neighbour of theirs. */
const GROUND = 2;
const HERE: Point = { x: 0, y: 0 };

/**
 * Finds who hears a finger or the mouse at a place. A finger is broad: whatever is smaller has an invisible margin
 * round it, which ends where its neighbour or the neighbour's margin begins. At the edge of a list's window the margin
 * reaches out of it.
 */
export class TouchSearch {
  /** Those that let the touch through, and above which everything else lies. */
  private readonly _passed: Node[] = [];
  private _hit: Hit | null = null;
  private _near: { node: Node; distance: number } | null = null;

  /** @param _finger the least side of what it hits, 0 for the mouse */
  constructor(
    private readonly _family: 'touch' | 'mouse',
    private readonly _finger: number,
  ) {}

  /** The topmost listening node, before it those above that let touches through. */
  run(root: Node, x: number, y: number): Node[] {
    this._visit(root, { x, y }, HERE, 1, 1);
    const target = this._near && this._yields(this._near.node) ? this._near.node : this._hit?.node;
    return target ? [...this._passed, target] : this._passed;
  }

  /**
   * From the top down, until a node keeps the touch for itself. `place` is in the parent's space: the finger or, if that
   * lies `beyond` the window of a list, the nearest place in there.
   */
  private _visit(node: Node, place: Point, beyond: Point, scaleX: number, scaleY: number): boolean {
    if (node._below[this._family] === 0 || !node.active || node.ignoresTouches) {
      return false;
    }
    let point = node.fromParent(place);
    let missed = beyond;
    const ownX = scaleX * Math.abs(node.scaleX);
    const ownY = scaleY * Math.abs(node.scaleY);
    if (node.clipsTouches && !node.contains(point)) {
      const edge = nearestWithin(node, point);
      missed = {
        x: beyond.x + Math.abs(edge.x - point.x) * ownX,
        y: beyond.y + Math.abs(edge.y - point.y) * ownY,
      };
      if (node.touchArea || Math.max(missed.x, missed.y) > this._finger / 2) {
        return false;
      }
      point = edge;
    }
    for (let i = node.children.length - 1; i >= 0; i--) {
      if (this._visit(node.children[i], point, missed, ownX, ownY)) {
        return true;
      }
    }
    return node._own[this._family] > 0 && this._meet(node, point, missed, ownX, ownY);
  }

  /** Meets a listening node: right under the finger it keeps the touch, a little beside it may do so in the end. */
  private _meet(node: Node, point: Point, missed: Point, scaleX: number, scaleY: number): boolean {
    const width = node.width * scaleX;
    const height = node.height * scaleY;
    const isUnder = node.contains(point);
    if (isUnder && missed === HERE) {
      if (node.letsTouchesThrough) {
        this._passed.push(node);
        return false;
      }
      this._hit = { node, breadth: Math.min(width, height) };
      return true;
    }
    // Of what lies in a window, only that counts which is seen at its edge.
    if (isUnder || missed === HERE) {
      const x = Math.abs(point.x * scaleX + (node.anchorX - 0.5) * width) + missed.x;
      const y = Math.abs(point.y * scaleY + (node.anchorY - 0.5) * height) + missed.y;
      this._measure(node, x, y, width, height);
    }
    return false;
  }

  /** Keeps the nearest of those whose margin is hit. `x`, `y` is the distance from its middle. */
  private _measure(node: Node, x: number, y: number, width: number, height: number): void {
    const isMissed =
      x > Math.max(width, this._finger) / 2 || y > Math.max(height, this._finger) / 2;
    if (this._finger === 0 || isMissed || width * height === 0 || node.letsTouchesThrough) {
      return;
    }
    const distance = Math.hypot(Math.max(0, x - width / 2), Math.max(0, y - height / 2));
    if (!this._near || distance < this._near.distance) {
      this._near = { node, distance };
    }
  }

  /** Whether what lies exactly under the finger leaves it to a small thing beside it. */
  private _yields(near: Node): boolean {
    const { _hit: hit } = this;
    return !hit || near.isBelow(hit.node) || hit.breadth >= GROUND * this._finger;
  }
}

/** The place in a node that is nearest to one beyond it. */
function nearestWithin({ width, height, anchorX, anchorY }: Node, { x, y }: Point): Point {
  const within = (value: number, size: number, anchor: number) =>
    Math.max(1 - size * anchor, Math.min(size * (1 - anchor) - 1, value));
  return { x: within(x, width, anchorX), y: within(y, height, anchorY) };
}
