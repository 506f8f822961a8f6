import type { Node } from './Node';
import type { Point } from './Point';

/** Possible target of a touch with its distance. */
interface Near {
  readonly node: Node;
  readonly distance: number;
}

/**
 * Width in fingers from which on a node counts as a background for small ones, and not as their
 * neighbour.
 */
const GROUND = 2;

/**
 * Finds who hears a finger or the mouse at a place. A finger is broad: whatever is smaller has an invisible margin
 * round it, which ends where its neighbour or the neighbour's margin begins.
 */
export class TouchSearch {
  /** Nodes above the first hit, which let the touch through. */
  private readonly _passed: Node[] = [];
  /** Nodes directly under the finger, the topmost first. */
  private readonly _hits: Node[] = [];
  private _near: Near | null = null;
  private _isOnGround = true;

  /** @param _finger the least side of what it hits, 0 for the mouse */
  constructor(
    private readonly _family: 'touch' | 'mouse',
    private readonly _finger: number,
  ) {}

  /** The topmost listening node, before it those above that let touches through. */
  run(root: Node, x: number, y: number): Node[] {
    this._visit(root, { x, y }, null, 1, 1);
    const [hit] = this._hits;
    const { _near: near } = this;
    const target = near && (this._isOnGround || near.node.isBelow(hit)) ? near.node : hit;
    return target ? [...this._passed, target] : this._passed;
  }

  /**
   * From the top down, until nothing further down can be meant. `place` is in the parent's space; `window` is that of a
   * list, if the finger is a little beside it.
   */
  private _visit(
    node: Node,
    place: Point,
    window: Near | null,
    scaleX: number,
    scaleY: number,
  ): boolean {
    if (node._below[this._family] === 0 || !node.active || node.ignoresTouches) {
      return false;
    }
    const point = node.fromParent(place);
    const ownX = scaleX * Math.abs(node.scaleX);
    const ownY = scaleY * Math.abs(node.scaleY);
    let seenThrough = window;
    if (node.clipsTouches && !node.contains(point)) {
      const { x, y } = gapTo(node, point, ownX, ownY);
      seenThrough = { node, distance: Math.hypot(x, y) };
      if (node.touchArea || seenThrough.distance >= this._finger / 2) {
        return false;
      }
    }
    for (let i = node.children.length - 1; i >= 0; i--) {
      if (this._visit(node.children[i], point, seenThrough, ownX, ownY)) {
        return true;
      }
    }
    if (node._own[this._family] === 0) {
      return false;
    }
    if (seenThrough || !node.contains(point)) {
      this._miss(node, gapTo(node, point, ownX, ownY), seenThrough, ownX, ownY);
      return false;
    }
    return this._hit(node, Math.min(node.width * ownX, node.height * ownY));
  }

  /** Handles a node directly under the finger. Returns true if no lower node can be meant. */
  private _hit(node: Node, breadth: number): boolean {
    if (node.letsTouchesThrough) {
      if (this._hits.length === 0) {
        this._passed.push(node);
      }
      return false;
    }
    this._hits.push(node);
    if (this._hits.length === 1) {
      this._isOnGround = breadth >= GROUND * this._finger;
    }
    return this._finger === 0 || !this._isOnGround;
  }

  /**
   * Handles a node beside the finger: keeps the nearest one whose margin is hit and whose middle is
   * visible.
   */
  private _miss(node: Node, gap: Point, window: Near | null, scaleX: number, scaleY: number): void {
    const width = node.width * scaleX;
    const height = node.height * scaleY;
    const isFar =
      gap.x > Math.max(0, this._finger - width) / 2 ||
      gap.y > Math.max(0, this._finger - height) / 2;
    if (this._finger === 0 || isFar || width * height === 0 || node.letsTouchesThrough) {
      return;
    }
    const distance = Math.max(Math.hypot(gap.x, gap.y), window?.distance ?? 0);
    const { _near: near } = this;
    if (near && (distance >= near.distance || near.node.isBelow(node))) {
      return;
    }
    const middle = node.toWorld(node.middle);
    const holdsMiddle = (other: Node) => other.contains(other.toLocal(middle));
    if (!this._hits.some(holdsMiddle) && (!window || holdsMiddle(window.node))) {
      this._near = { node, distance };
    }
  }
}

/** Distance of a point from the sides of a node; 0 between them. */
function gapTo(node: Node, { x, y }: Point, scaleX: number, scaleY: number): Point {
  const { width, height, anchorX, anchorY } = node;
  return {
    x: Math.max(0, Math.abs(x + (anchorX - 0.5) * width) - width / 2) * scaleX,
    y: Math.max(0, Math.abs(y + (anchorY - 0.5) * height) - height / 2) * scaleY,
  };
}
