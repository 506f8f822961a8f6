import type { Node } from './Node';

interface Hit {
  node: Node;
  /** Its shorter side on the screen. */
  breadth: number;
}

/** What is at least so many fingers broad is ground on which small things stand, no neighbour of theirs. */
const GROUND = 2;

/**
 * Finds who hears a finger or the mouse at a place. A finger is broad: whatever is smaller has an invisible margin
 * round it, which ends where its neighbour or the neighbour's margin begins.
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
    this._visit(root, x, y, 1, 1);
    const target = this._near && this._yields(this._near.node) ? this._near.node : this._hit?.node;
    return target ? [...this._passed, target] : this._passed;
  }

  /** From the top down, until a node keeps the touch for itself. `x`, `y` is the point in the parent's space. */
  private _visit(node: Node, x: number, y: number, scaleX: number, scaleY: number): boolean {
    if (node._below[this._family] === 0 || !node.active || node.ignoresTouches) {
      return false;
    }
    const point = node.fromParent({ x, y });
    if (node.clipsTouches && !node.contains(point)) {
      return false;
    }
    const ownX = scaleX * Math.abs(node.scaleX);
    const ownY = scaleY * Math.abs(node.scaleY);
    for (let i = node.children.length - 1; i >= 0; i--) {
      if (this._visit(node.children[i], point.x, point.y, ownX, ownY)) {
        return true;
      }
    }
    if (node._own[this._family] === 0) {
      return false;
    }
    const width = node.width * ownX;
    const height = node.height * ownY;
    if (!node.contains(point)) {
      const right = point.x * ownX + (node.anchorX - 0.5) * width;
      const up = point.y * ownY + (node.anchorY - 0.5) * height;
      this._measure(node, Math.abs(right), Math.abs(up), width, height);
      return false;
    }
    if (node.letsTouchesThrough) {
      this._passed.push(node);
      return false;
    }
    this._hit = { node, breadth: Math.min(width, height) };
    return true;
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
