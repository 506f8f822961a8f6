/*
 * Keeps the callbacks registered for each event of one node and calls them in the order they were
 * added. Lists are replaced and not changed in place, so a running emit finishes on the list it
 * started with. Changes to touch and mouse listeners are also passed on to the node as counts.
 */
import type { Node } from './Node';
import type { NodeEventName, NodeEvents } from './NodeEvents';
import { guard } from './Scheduler';

interface Listener {
  callback: (value: never) => void;
  target: object | undefined;
  capture: boolean;
}

/** Listeners of one node. */
export class NodeListeners {
  private _byEvent: Map<NodeEventName, Listener[]> | null = null;

  constructor(private readonly _node: Node) {}

  has(event: NodeEventName): boolean {
    return this._byEvent?.has(event) ?? false;
  }

  add(
    event: NodeEventName,
    callback: (value: never) => void,
    target: object | undefined,
    capture: boolean,
  ): void {
    this._byEvent ??= new Map();
    const listeners = this._byEvent.get(event) ?? [];
    // The capture flag is not compared: adding the same callback and target again with the other
    // flag changes nothing.
    const known = listeners.some((other) => other.callback === callback && other.target === target);
    if (known) {
      return;
    }
    // A new list, so that an event under way still calls the listeners it began with.
    this._byEvent.set(event, [...listeners, { callback, target, capture }]);
    this._count(event, 1);
  }

  /**
   * Callback and target each narrow the choice; with neither, every listener of the event goes. A
   * listener removed during an emit may still be called in that round.
   */
  remove(event: NodeEventName, callback?: (value: never) => void, target?: object): void {
    const listeners = this._byEvent?.get(event);
    if (!listeners) {
      return;
    }
    const left = listeners.filter(
      (listener) =>
        (callback && listener.callback !== callback) || (target && listener.target !== target),
    );
    if (left.length > 0) {
      this._byEvent?.set(event, left);
    } else {
      // An empty list must not stay, since `has` only looks for the key.
      this._byEvent?.delete(event);
    }
    // Zero or negative: three listeners with one left give -2.
    this._count(event, left.length - listeners.length);
  }

  emit<E extends NodeEventName>(event: E, value: NodeEvents[E], capture: boolean): void {
    for (const listener of this._byEvent?.get(event) ?? []) {
      if (listener.capture !== capture || isGone(listener.target)) {
        continue;
      }
      const callback = listener.callback as (value: NodeEvents[E]) => void;
      guard(() => callback.call(listener.target, value));
      // Checked after each call, so a listener can keep the event from those behind it in the
      // list.
      if (
        value &&
        typeof value === 'object' &&
        'isStoppedAtOnce' in value &&
        value.isStoppedAtOnce
      ) {
        return;
      }
    }
  }

  clear(): void {
    for (const event of [...(this._byEvent?.keys() ?? [])]) {
      this.remove(event);
    }
  }

  private _count(event: NodeEventName, change: number): void {
    const node = this._node;
    if (event.startsWith('touch-')) {
      node._own.touch += change;
      node._countListeners(change, 0);
    } else if (event.startsWith('mouse-')) {
      node._own.mouse += change;
      node._countListeners(0, change);
    }
  }
}

/**
 * Targets without an `isValid` property count as present, as does a missing target.
 */
function isGone(target: object | undefined): boolean {
  return target !== undefined && 'isValid' in target && target.isValid === false;
}
