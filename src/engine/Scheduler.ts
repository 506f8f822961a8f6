import type { Component } from './Component';

interface Timer {
  owner: Component;
  callback: () => void;
  interval: number;
  repeat: number;
  wait: number;
  isNew: boolean;
  ended: boolean;
}

/** After a long absence a timer goes on from now, in place of making up for every round that it has missed. */
const MOST_ROUNDS = 60;

/** Runs `start`, `update` and the timers of all components, frame by frame. */
class Scheduler {
  private _starting: Component[] = [];
  private readonly _updating = new Set<Component>();
  /** Components that update from the next frame on. */
  private readonly _joining = new Set<Component>();
  private _timers: Timer[] = [];

  add(component: Component): void {
    if (!component.$started) {
      this._starting.push(component);
    } else if (component.update) {
      this._joining.add(component);
    }
  }

  remove(component: Component): void {
    if (component.update) {
      this._updating.delete(component);
      this._joining.delete(component);
    }
  }

  /** Adds a timer; an answer may still want one of a component that has ended. */
  schedule(
    owner: Component,
    callback: () => void,
    interval: number,
    repeat: number,
    delay: number,
  ): void {
    if (!owner.isValid) {
      return;
    }
    this.unschedule(owner, callback);
    this._timers.push({
      owner,
      callback,
      interval,
      repeat,
      wait: delay,
      isNew: true,
      ended: false,
    });
  }

  unschedule(owner: Component, callback: () => void): void {
    for (const timer of this._timers) {
      if (timer.owner === owner && timer.callback === callback) {
        timer.ended = true;
      }
    }
  }

  unscheduleAll(owner: Component): void {
    for (const timer of this._timers) {
      if (timer.owner === owner) {
        timer.ended = true;
      }
    }
  }

  /** Number of running components and timers, for leak tests. */
  get load(): { components: number; timers: number } {
    return {
      components:
        this._starting.filter((component) => component.isRunning).length +
        this._updating.size +
        this._joining.size,
      timers: this._timers.filter((timer) => !timer.ended).length,
    };
  }

  /** @param fresh the seconds for what has begun since the last step */
  step(seconds: number, fresh: number): void {
    this._start();
    this._update(seconds, fresh);
    this._runTimers(seconds, fresh);
  }

  private _start(): void {
    const starting = this._starting;
    this._starting = [];
    for (const component of starting) {
      if (!component.isRunning || component.$started) {
        continue;
      }
      component.$started = true;
      this.add(component);
      guard(() => component.start());
    }
  }

  private _update(seconds: number, fresh: number): void {
    const joining = [...this._joining];
    for (const component of this._updating) {
      update(component, seconds);
    }
    for (const component of joining) {
      if (this._joining.delete(component)) {
        this._updating.add(component);
        update(component, fresh);
      }
    }
  }

  private _runTimers(seconds: number, fresh: number): void {
    const count = this._timers.length;
    if (count === 0) {
      return;
    }
    for (let i = 0; i < count; i++) {
      const timer = this._timers[i];
      if (!timer.ended && timer.owner.isRunning) {
        runTimer(timer, timer.isNew ? fresh : seconds);
      }
    }
    this._timers = this._timers.filter((timer) => !timer.ended);
  }
}

function update(component: Component, seconds: number): void {
  try {
    component.update?.(seconds);
  } catch (error) {
    report(error);
  }
}

function runTimer(timer: Timer, seconds: number): void {
  timer.isNew = false;
  timer.wait = Math.max(timer.wait - seconds, -MOST_ROUNDS * timer.interval);
  while (timer.wait <= 1e-9 && !timer.ended && timer.owner.isRunning) {
    timer.wait += timer.interval;
    if (timer.repeat-- <= 0) {
      timer.ended = true;
    }
    guard(timer.callback);
    if (timer.interval === 0) {
      return;
    }
  }
}

/** Runs a handler, and reports its error like an uncaught one, so that the others still run. */
export function guard(action: () => void): void {
  try {
    action();
  } catch (error) {
    report(error);
  }
}

function report(error: unknown): void {
  queueMicrotask(() => {
    throw error;
  });
}

export const scheduler = new Scheduler();
