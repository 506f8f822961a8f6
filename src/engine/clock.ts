import { scheduler } from './Scheduler';

type FrameStep = (seconds: number) => void;

/** Seconds that a frame lasts only while the app is hidden. */
const ABSENCE = 1;

/** The one clock of the client. The frame loop drives it; tests drive it by hand. */
class Clock {
  /** Frames since the start. */
  frame = 0;
  /** Milliseconds since the start. */
  now = 0;
  /** The same without the time in which the app was hidden: whoever waits for an answer counts by it. */
  awake = 0;
  /** The part of the present frame's seconds that counts for what has begun since the frame before. */
  fresh = 0;

  private _steps: FrameStep[] = [];

  /** Adds work that runs every frame after the components, such as movement and drawing. */
  everyFrame(step: FrameStep): void {
    this._steps.push(step);
  }

  /**
   * @param fresh After a large screen was built the frame is long, but its opening animation has just begun: so
   *   much of the time is taken from that.
   */
  tick(seconds = 1 / 60, fresh = seconds): void {
    this.frame++;
    this.now += seconds * 1000;
    if (seconds <= ABSENCE) {
      this.awake += seconds * 1000;
    }
    this.fresh = fresh;
    scheduler.step(seconds, fresh);
    for (const step of this._steps) {
      step(seconds);
    }
  }

  /** Runs frames for a number of seconds. */
  run(seconds: number, step = 1 / 60): void {
    for (let left = seconds; left > 1e-9; left -= step) {
      this.tick(Math.min(step, left));
    }
  }
}

export const clock = new Clock();
