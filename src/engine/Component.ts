import type { Node } from './Node';
import type { PrefabHandler } from './prefabHandler';
import { guard, scheduler } from './Scheduler';

/** Any component class, abstract ones too: good for look-ups. */
export type ComponentType<T extends Component = Component> = abstract new () => T;
/** A component class that can be added to a node. */
export type ComponentClass<T extends Component = Component> = new () => T;

/**
 * Behaviour of a node. Its life: construction → `onLoad` and `onEnable` inside the call that brings the
 * node into the scene → `start` at the next frame → `update` every frame → `onDisable` → `onDestroy`.
 */
export abstract class Component {
  /** Set before the constructor returns to the node; valid for the component's whole life. */
  node!: Node;
  isValid = true;
  /** @internal Whether `start` has been called. */
  $started = false;

  #enabled = true;
  #loaded = false;
  #running = false;
  #endTasks: (() => void)[] | undefined;

  onLoad(): void {}
  onEnable(): void {}
  start(): void {}
  update?(seconds: number): void;
  onDisable(): void {}
  onDestroy(): void {}

  /** Runs as soon as the component sits on its node, before its fields are set. */
  onAttach?(): void;
  /** Runs when the component goes, also if it has never been in the scene: here it gives back what it holds. */
  onDetach?(): void;
  /** Takes over what makes another component of the same class look as it does now. */
  copyFrom?(other: Component): void;
  /** Runs when the node gets another parent, or none, whether it is in the scene or not. */
  onParentChange?(): void;
  /** Runs when the node's size or anchor changes. */
  onResize?(): void;
  /** Runs when a child comes or goes, is shown or hidden, or changes its size or its place in the order. */
  onChildrenChange?(): void;
  /** Runs when the node's colour changes. */
  onRecolor?(): void;
  /** The methods that the prefab names for it, so that they can be checked. */
  prefabHandlers?(): readonly PrefabHandler[];

  get enabled(): boolean {
    return this.#enabled;
  }

  set enabled(value: boolean) {
    this.#enabled = value;
    if (this.node.activeInScene) {
      this.$setRunning(value);
    }
  }

  /** Enabled on a node that is active in the scene. */
  get isRunning(): boolean {
    return this.#running;
  }

  getComponent<T extends Component>(type: ComponentType<T> | string): T | null {
    return this.node.getComponent<T>(type);
  }

  /** Calls back every `interval` seconds (0: every frame), `repeat` times more after the first. */
  schedule(callback: () => void, interval = 0, repeat = Infinity, delay = interval): void {
    scheduler.schedule(this, callback, interval, repeat, delay);
  }

  scheduleOnce(callback: () => void, delay = 0): void {
    scheduler.schedule(this, callback, 0, 0, delay);
  }

  unschedule(callback: () => void): void {
    scheduler.unschedule(this, callback);
  }

  unscheduleAll(): void {
    scheduler.unscheduleAll(this);
  }

  /** Has something done when the component goes, for those that work for it. */
  atEnd(task: () => void): void {
    this.#endTasks ??= [];
    this.#endTasks.push(task);
  }

  destroy(): void {
    if (!this.isValid) {
      return;
    }
    this.node._dropComponent(this);
    this.$dispose();
  }

  /** @internal The engine's own names begin with $, so that no screen's name meets them. */
  $load(): void {
    if (!this.#loaded && this.isValid) {
      this.#loaded = true;
      guard(() => this.onLoad());
    }
  }

  /** @internal */
  $setRunning(value: boolean): void {
    if (this.#running === value || !this.isValid) {
      return;
    }
    this.#running = value;
    if (value) {
      scheduler.add(this);
      guard(() => this.onEnable());
    } else {
      scheduler.remove(this);
      guard(() => this.onDisable());
    }
  }

  /** @internal */
  $dispose(): void {
    if (!this.isValid) {
      return;
    }
    this.$setRunning(false);
    this.isValid = false;
    scheduler.unscheduleAll(this);
    if (this.#loaded) {
      guard(() => this.onDestroy());
    }
    guard(() => this.onDetach?.());
    for (const task of this.#endTasks ?? []) {
      guard(task);
    }
  }
}
