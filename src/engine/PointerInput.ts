import type { Node } from './Node';
import type { MouseEventName, TouchEventName } from './NodeEvents';
import { distance, type Point } from './Point';

/** Finger or mouse on the screen. Positions are in design pixels from the lower left corner. */
export interface Touch {
  id: number;
  location: Point;
  previous: Point;
  start: Point;
  /** The least side that small things have for it: a finger is broad, the mouse (0) is exact. */
  finger: number;
  /** The node that has taken it over, so that no other may; see `Input.takeOver`. */
  owner: Node | null;
}

/** Whether a touch that began on a node is on it still. A finger that only trembles has not left it. */
export function isOver(node: Node, touch: Touch): boolean {
  return (
    node.contains(node.toLocal(touch.location)) ||
    distance(touch.location, touch.start) < touch.finger / 2
  );
}

/** Touch or mouse event of a node. */
export class PointerInput {
  /** The node whose listener is being called: the target or one of its ancestors. */
  currentTarget: Node;
  isStopped = false;
  isStoppedAtOnce = false;
  /** Movement of the wheel; positive upwards. */
  wheel = 0;
  /** Sent by code, not by a finger. */
  simulate = false;
  sham = false;

  constructor(
    readonly type: TouchEventName | MouseEventName,
    readonly target: Node,
    readonly touch: Touch,
    /** All fingers on the screen, the first one first. */
    readonly touches: readonly Touch[],
  ) {
    this.currentTarget = target;
  }

  get location(): Point {
    return this.touch.location;
  }

  get start(): Point {
    return this.touch.start;
  }

  /** The movement since the event before. */
  get delta(): Point {
    const { location, previous } = this.touch;
    return { x: location.x - previous.x, y: location.y - previous.y };
  }

  /** No node further up hears of it. */
  stopPropagation(): void {
    this.isStopped = true;
  }

  /** Stops the event for all listeners, including others of this node. */
  stopPropagationImmediate(): void {
    this.isStopped = true;
    this.isStoppedAtOnce = true;
  }
}
