import type { Node } from './Node';
import type { MouseEventName, TouchEventName } from './NodeEvents';
import type { Point } from './Point';
import { isOver, PointerInput, type Touch } from './PointerInput';
import { TouchSearch } from './TouchSearch';

interface HeldTouch extends Touch {
  targets: Node[];
}

/** The mouse has no number of its own among the fingers. */
const MOUSE = -1;

/**
 * Brings fingers and the mouse to the nodes. A touch belongs to the topmost listening node under it from
 * beginning to end; it bubbles to the ancestors, whose capturing listeners hear it first.
 */
export class Input {
  /** Whether new touches are accepted. */
  enabled = true;

  private readonly _touches = new Map<number, HeldTouch>();
  private _hovered: Node | null = null;
  private _mouse: Touch = {
    id: MOUSE,
    location: ORIGIN,
    previous: ORIGIN,
    start: ORIGIN,
    finger: 0,
    owner: null,
  };

  constructor(private readonly _root: Node) {}

  get touches(): readonly Touch[] {
    return [...this._touches.values()];
  }

  /** @param finger how broad it is; see `Touch` */
  touchStart(id: number, location: Point, finger = 0): void {
    if (!this.enabled) {
      return;
    }
    const targets = this.targetsAt(location, 'touch', finger);
    const touch = {
      id,
      location,
      previous: location,
      start: location,
      finger,
      owner: null,
      targets,
    };
    this._touches.set(id, touch);
    this._toTargets('touch-start', touch);
  }

  touchMove(id: number, location: Point): void {
    const touch = this._touches.get(id);
    if (!touch) {
      return;
    }
    touch.previous = touch.location;
    touch.location = location;
    this._toTargets('touch-move', touch);
  }

  touchEnd(id: number, location: Point): void {
    const touch = this._touches.get(id);
    if (!touch) {
      return;
    }
    touch.previous = touch.location;
    touch.location = location;
    for (const target of [...touch.targets]) {
      const inside = target.isValid && isOver(target, touch);
      dispatch(
        target,
        new PointerInput(inside ? 'touch-end' : 'touch-cancel', target, touch, this.touches),
      );
    }
    this._touches.delete(id);
  }

  touchCancel(id: number): void {
    const touch = this._touches.get(id);
    if (touch) {
      this._toTargets('touch-cancel', touch);
      this._touches.delete(id);
    }
  }

  /**
   * Gives a touch for good to a node that follows it, such as a scroll view that begins to scroll. Targets below
   * that node get a cancel.
   */
  takeOver(id: number, owner: Node): void {
    const touch = this._touches.get(id);
    if (!touch) {
      return;
    }
    const left = touch.targets.filter((target) => target !== owner && target.isBelow(owner));
    touch.owner = owner;
    touch.targets = touch.targets.filter((target) => target !== owner && !left.includes(target));
    touch.targets.push(owner);
    for (const target of left) {
      const event = new PointerInput('touch-cancel', target, touch, this.touches);
      event.simulate = true;
      dispatch(target, event);
    }
  }

  mouseDown(location: Point): void {
    this._mouse = { ...this._mouse, location, previous: this._mouse.location, start: location };
    this._toMouseTarget('mouse-down');
  }

  mouseMove(location: Point): void {
    this._mouse = { ...this._mouse, location, previous: this._mouse.location };
    const [target = null] = this.targetsAt(location, 'mouse');
    if (target !== this._hovered) {
      this._hover(target);
    }
    this._toMouseTarget('mouse-move', target);
  }

  mouseUp(location: Point): void {
    this._mouse = { ...this._mouse, location, previous: this._mouse.location };
    this._toMouseTarget('mouse-up');
  }

  wheel(location: Point, amount: number): void {
    this._mouse = { ...this._mouse, location, previous: location };
    const [target] = this.targetsAt(location, 'mouse');
    if (target) {
      const event = new PointerInput('mouse-wheel', target, this._mouse, [this._mouse]);
      event.wheel = amount;
      dispatch(target, event);
    }
  }

  /** The topmost listening node there, before it those above that let touches through. */
  targetsAt({ x, y }: Point, family: 'touch' | 'mouse', finger = 0): Node[] {
    return new TouchSearch(family, finger).run(this._root, x, y);
  }

  private _toTargets(type: TouchEventName, touch: HeldTouch): void {
    const { touches } = this;
    for (const target of [...touch.targets]) {
      dispatch(target, new PointerInput(type, target, touch, touches));
    }
  }

  private _toMouseTarget(
    type: MouseEventName,
    target: Node | null = this.targetsAt(this._mouse.location, 'mouse')[0] ?? null,
  ): void {
    if (target) {
      dispatch(target, new PointerInput(type, target, this._mouse, [this._mouse]));
    }
  }

  private _hover(target: Node | null): void {
    const old = this._hovered;
    this._hovered = target;
    if (old?.isValid) {
      old.emit('mouse-leave', new PointerInput('mouse-leave', old, this._mouse, [this._mouse]));
    }
    target?.emit(
      'mouse-enter',
      new PointerInput('mouse-enter', target, this._mouse, [this._mouse]),
    );
  }
}

const ORIGIN: Point = { x: 0, y: 0 };

/** Sends an event down to the target's capturing ancestors, to the target, and up again. */
export function dispatch(target: Node, event: PointerInput): void {
  if (!target.isValid) {
    return;
  }
  if (target.letsTouchesThrough) {
    // No bubbling: its ancestors get this touch from the target below.
    deliver(target, event, false);
    return;
  }
  const ancestors: Node[] = [];
  for (let node: Node | null = target; node; node = node.parent) {
    ancestors.push(node);
  }
  for (let i = ancestors.length - 1; i >= 0 && !event.isStopped; i--) {
    deliver(ancestors[i], event, true);
  }
  for (let i = 0; i < ancestors.length && !event.isStopped; i++) {
    deliver(ancestors[i], event, false);
  }
}

function deliver(node: Node, event: PointerInput, capture: boolean): void {
  event.currentTarget = node;
  node.emit(event.type, event, capture);
}
