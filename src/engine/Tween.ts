import { clock } from './clock';
import { type Ease, ease } from './ease';
import type { Node } from './Node';
import { guard } from './Scheduler';

type NumberFields<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };
/** Values of the node that can move: x, y, scale, scaleX, angle, opacity, width … */
export type Targets = NumberFields<Node>;

/** Part of a movement. It returns the time that it did not need, or -1 while it is running. */
interface Step {
  begin(node: Node): void;
  advance(node: Node, seconds: number): number;
}

/**
 * A movement of a node, written down as a sentence:
 *
 *     tween(node).to(0.2, { scale: 1.1 }, ease.sineOut).to(0.1, { scale: 1 }).call(done).start();
 *
 * It ends with the node, and rests while the node is not in the scene.
 */
export class Tween {
  private readonly _steps: Step[] = [];
  private _tag = '';
  private _repeats = 1;

  constructor(private readonly _node: Node) {}

  /** Moves to the given values. */
  to(seconds: number, targets: Targets, easing: Ease = ease.linear): this {
    return this._add(new Move(seconds, targets, easing, false));
  }

  /** Moves by the given amounts. */
  by(seconds: number, amounts: Targets, easing: Ease = ease.linear): this {
    return this._add(new Move(seconds, amounts, easing, true));
  }

  /** Moves along a curve with two bends, given as points relative to the parent's anchor. */
  bezier(
    seconds: number,
    [first, second, end]: readonly { x: number; y: number }[],
    easing: Ease = ease.linear,
  ): this {
    let start = { x: 0, y: 0 };
    return this._add({
      ...timed(
        seconds,
        (node, share) => {
          const t = easing(share);
          const curve = (from: number, a: number, b: number, to: number) =>
            (1 - t) ** 3 * from + 3 * (1 - t) ** 2 * t * a + 3 * (1 - t) * t * t * b + t ** 3 * to;
          node.setPosition(
            curve(start.x, first.x, second.x, end.x),
            curve(start.y, first.y, second.y, end.y),
          );
        },
        (node) => {
          start = node.position;
        },
      ),
    });
  }

  delay(seconds: number): this {
    return this._add(timed(seconds, () => {}));
  }

  call(callback: () => void): this {
    return this._add({
      begin: () => {},
      advance: (_node, seconds) => {
        guard(callback);
        return seconds;
      },
    });
  }

  /** Runs several at the same time, also those of other nodes, and goes on when the last has ended. */
  parallel(...tweens: Tween[]): this {
    let running: Run[] = [];
    return this._add({
      begin: () => {
        running = tweens.map((one) => new Run(one._node, one._steps, one._repeats, ''));
      },
      advance: (_node, seconds) => {
        let left = seconds;
        running = running.filter((run) => {
          const rest = run.advance(seconds);
          left = rest < 0 ? left : Math.min(left, rest);
          return rest < 0;
        });
        return running.length > 0 ? -1 : left;
      },
    });
  }

  repeat(times: number): this {
    this._repeats = times;
    return this;
  }

  forever(): this {
    return this.repeat(Infinity);
  }

  /** A name by which the movement can be stopped. */
  tag(name: string | number): this {
    this._tag = String(name);
    return this;
  }

  start(): this {
    running.push(new Run(this._node, this._steps, this._repeats, this._tag));
    return this;
  }

  private _add(step: Step): this {
    this._steps.push(step);
    return this;
  }
}

export function tween(node: Node): Tween {
  return new Tween(node);
}

/** Stops all movements of a node, or those with the tag. */
export function stopTweens(node: Node, tag?: string | number): void {
  for (const run of running) {
    if (run.node === node && (tag === undefined || run.tag === String(tag))) {
      run.ended = true;
    }
  }
}

export function runningTweens(): number {
  return running.filter((run) => !run.ended).length;
}

/** Running tween. */
class Run {
  ended = false;
  isNew = true;
  private _index = 0;
  private _begun = false;

  constructor(
    readonly node: Node,
    private readonly _steps: readonly Step[],
    private _repeats: number,
    readonly tag: string,
  ) {}

  /** Gives the time that is left over at the end, or -1 while there is more to do. */
  advance(seconds: number): number {
    let left = seconds;
    let leftAtLastRound = -1;
    while (!this.ended) {
      if (this._index === this._steps.length) {
        this._index = 0;
        this._repeats--;
        if (this._repeats <= 0) {
          this.ended = true;
          return left;
        }
        if (left === leftAtLastRound) {
          // A round that takes no time comes once a frame, or an endless one would never leave this loop.
          return -1;
        }
        leftAtLastRound = left;
      }
      const rest = this._advanceStep(this._steps[this._index], left);
      if (rest < 0) {
        return -1;
      }
      left = rest;
    }
    return left;
  }

  private _advanceStep(step: Step, seconds: number): number {
    if (!this._begun) {
      this._begun = true;
      step.begin(this.node);
    }
    const rest = step.advance(this.node, seconds);
    if (rest >= 0) {
      this._index++;
      this._begun = false;
    }
    return rest;
  }
}

class Move implements Step {
  private _passed = 0;
  private _from: number[] = [];
  private readonly _fields: (keyof Targets)[];
  private readonly _values: number[];

  constructor(
    private readonly _seconds: number,
    targets: Targets,
    private readonly _ease: Ease,
    private readonly _relative: boolean,
  ) {
    this._fields = Object.keys(targets) as (keyof Targets)[];
    this._values = this._fields.map((field) => targets[field] ?? 0);
  }

  begin(node: Node): void {
    this._passed = 0;
    this._from = this._fields.map((field) => node[field]);
  }

  advance(node: Node, seconds: number): number {
    this._passed += seconds;
    const share = this._passed >= this._seconds ? 1 : this._ease(this._passed / this._seconds);
    for (let i = 0; i < this._fields.length; i++) {
      const from = this._from[i];
      const way = this._relative ? this._values[i] : this._values[i] - from;
      (node as Record<keyof Targets, number>)[this._fields[i]] = from + way * share;
    }
    return this._passed >= this._seconds ? this._passed - this._seconds : -1;
  }
}

function timed(
  duration: number,
  show: (node: Node, share: number) => void,
  begin: (node: Node) => void = () => {},
): Step {
  let passed = 0;
  return {
    begin: (node) => {
      passed = 0;
      begin(node);
    },
    advance: (node, seconds) => {
      passed += seconds;
      show(node, duration > 0 ? Math.min(1, passed / duration) : 1);
      return passed >= duration ? passed - duration : -1;
    },
  };
}

let running: Run[] = [];

clock.everyFrame((seconds) => {
  if (running.length === 0) {
    return;
  }
  for (const run of [...running]) {
    if (!run.node.isValid) {
      run.ended = true;
    } else if (!run.ended && run.node.activeInScene) {
      run.advance(run.isNew ? clock.fresh : seconds);
      run.isNew = false;
    }
  }
  running = running.filter((run) => !run.ended);
});
