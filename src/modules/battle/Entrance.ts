import { type Ease, ease, type Node, stopTweens, type Targets, tween } from '@/engine';

interface Part {
  node: Node;
  /** Final state of the node. */
  end: Targets;
}

/** Lets the parts of a screen come in one after the other. */
export class Entrance {
  private _parts: Part[] = [];

  /** Moves a node from the given values to its present ones, after a delay in seconds. */
  bring(
    node: Node,
    from: Targets,
    delay: number,
    seconds: number,
    easing: Ease = ease.quintOut,
  ): void {
    const fields = Object.keys(from) as (keyof Targets)[];
    const end: Targets = Object.fromEntries(fields.map((field) => [field, node[field]]));
    this._parts.push({ node, end });
    Object.assign(node, from);
    tween(node).delay(delay).to(seconds, end, easing).start();
  }

  /** Shows everything at once. */
  finish(): void {
    for (const { node, end } of this._parts) {
      stopTweens(node);
      Object.assign(node, end);
    }
    this._parts = [];
  }
}
