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
  private _updating: (Component | null)[] = [];
  /** New components that have not had a frame yet. */
  private readonly _joining = new Set<Component>();
  private _started = new WeakSet<Component>();
  private _timers: Timer[] = [];

  add(component: Component): void {
    if (!this._started.has(component)) {
      this._starting.push(component);
    } else {
      this._join(component);
    }
  }

  remove(component: Component): void {
    const starting = this._starting.indexOf(component);
    if (starting >= 0) {
      this._starting.splice(starting, 1);
    }
    const updating = this._updating.indexOf(component);
    if (updating >= 0) {
      // The gap is closed after the frame: the list may be being walked right now.
      this._updating[updating] = null;
      this._joining.delete(component);
    }
  }

  schedule(
    owner: Component,
    callback: () => void,
    interval: number,
    repeat: number,
    delay: number,
  ): void {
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
      components: this._starting.length + this._updating.filter(Boolean).length,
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
      if (!component.isRunning || this._started.has(component)) {
        continue;
      }
      this._started.add(component);
      this._join(component);
      guard(() => component.start());
    }
  }

  private _join(component: Component): void {
    if (component.update) {
      this._updating.push(component);
      this._joining.add(component);
    }
  }

  private _update(seconds: number, fresh: number): void {
    const updating = this._updating;
    const count = updating.length;
    let gaps = false;
    for (let i = 0; i < count; i++) {
      const component = updating[i];
      if (!component) {
        gaps = true;
        continue;
      }
      try {
        component.update?.(this._joining.delete(component) ? fresh : seconds);
      } catch (error) {
        report(error);
      }
    }
    if (gaps) {
      this._updating = this._updating.filter(Boolean);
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
