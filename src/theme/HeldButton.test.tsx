/*
 * Holds a StepButton down on a simulated clock, lets go on it or outside it, and compares the
 * number of clicks with what the repeat delay and interval give.
 */
import { drag, middleOf } from '@test/scene';
import { afterEach, expect, test } from 'vitest';
import { clock, instantiate, screen } from '@/engine';
import { StepButton } from './controls';

afterEach(() => screen.root.destroyChildren());

const OUTSIDE = { x: 900, y: 600 };

// After the delay of 1 s, a hold of 2 s leaves 1 s of repeats every 0.05 s, about 20; letting go
// on the button adds one, leaving it first does not.
test.each([
  ['0.3 s and let go', 0.3, false, 1],
  ['0.3 s and left', 0.3, true, 0],
  ['2 s and let go', 2, false, 21],
  ['2 s and left', 2, true, 20],
])(
  'a button that is held for %s is pressed as often as that means',
  (_, seconds, leaves, count) => {
    const button = instantiate(<StepButton part="stepPlus" held x={200} y={200} />);
    screen.root.addChild(button);
    let presses = 0;
    button.on('click', () => presses++);
    clock.tick();
    const letGo = drag(middleOf(button));
    clock.run(seconds, 0.01);
    if (leaves) {
      screen.input.touchMove(0, OUTSIDE);
      screen.input.touchEnd(0, OUTSIDE);
    } else {
      letGo();
    }
    clock.run(1, 0.05);
    expect(Math.abs(presses - count)).toBeLessThanOrEqual(seconds > 1 ? 1 : 0);
  },
);
