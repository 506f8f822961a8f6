import type { Label } from '@/engine';

/**
 * Calls back now and then each second, with the seconds passed, until the callback says that it is over. It runs on
 * the label's own time and takes the place of what ran there before.
 */
export function tickEachSecond(label: Label, tick: (passed: number) => boolean): void {
  label.unscheduleAll();
  let passed = 0;
  const run = () => {
    if (tick(passed++)) {
      label.unscheduleAll();
      return true;
    }
    return false;
  };
  if (!run()) {
    label.schedule(run, 1);
  }
}
