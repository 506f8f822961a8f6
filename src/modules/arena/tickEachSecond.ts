import { clock, type Label } from '@/engine';

/** Milliseconds by which a tick may seem early. */
const SLACK = 1;

/**
 * Calls back now and then each second, with the seconds passed, until the callback says that it is over. The time in
 * which the app was hidden counts, too. It runs on the label's own time and takes the place of what ran there before.
 */
export function tickEachSecond(label: Label, tick: (passed: number) => boolean): void {
  label.unscheduleAll();
  const start = clock.now;
  const run = () => {
    if (tick(Math.floor((clock.now - start + SLACK) / 1000))) {
      label.unscheduleAll();
      return true;
    }
    return false;
  };
  if (!run()) {
    label.schedule(run, 1);
  }
}
