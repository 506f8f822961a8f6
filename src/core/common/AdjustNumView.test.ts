/*
 * Runs one table of cases against the number picker: each row opens it with a maximum, replays
 * steps on its buttons and field, and confirms. The number must agree in the field and in the
 * callback, and the picker must be gone afterwards. The stage and the callback mock are shared by
 * the rows.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { afterEach, expect, test, vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { EditBox } from '@/engine';
import type { AdjustNumView } from './AdjustNumView';

const onConfirm = vi.fn();

await openTestStage();

afterEach(() => {
  onConfirm.mockClear();
});

/** The name of a button, "=" before a whole text, "+" before a sign that is typed, or "<" for one that is taken back. */
type Step = string | ((picker: AdjustNumView) => void);

const fromOne = (picker: AdjustNumView) => {
  picker.min = 1;
};

test.each<[max: number, steps: Step[], chosen: number]>([
  [10, [], 10],
  [10, ['add'], 10],
  [10, ['reduce'], 9],
  [10, ['min'], 0],
  [10, ['min', 'max'], 10],
  [10, ['=25'], 10],
  [10, ['='], 0],
  [10, ['=2.5'], 2],
  [0, ['add', 'reduce', '=3'], 0],
  [50, [fromOne, 'num_editbox', '<', '<', '+5'], 5],
  [50, [fromOne, 'num_editbox', '<', '<'], 1],
  [
    10,
    [
      (picker) => {
        picker.step = 4;
      },
      'reduce',
    ],
    6,
  ],
  [
    3,
    [
      (picker) => {
        // The minimum is cut to the maximum 3, so 3 is the only choice left, and reduce, which
        // gives 2, is clamped back.
        picker.min = 5;
      },
      'reduce',
    ],
    3,
  ],
  [
    3,
    [
      (picker) => {
        picker.min = 5;
        picker.max = 1;
      },
    ],
    3,
  ],
  [9, [fromOne, 'min', 'reduce'], 1],
])('of %i, after %j, the player gets %i', async (max, steps, chosen) => {
  const picker = await openView(ViewModule.ADJUST_NUM_UI, max, onConfirm);
  const board = picker.node.find('bg')!;
  const field = board.find('stepper/num_editbox')!.getComponent(EditBox)!;
  for (const step of steps) {
    if (typeof step === 'function') {
      step(picker);
    } else if (step.startsWith('=')) {
      field.type(step.slice(1));
    } else if (step.startsWith('+')) {
      field.type(field.text + step.slice(1));
    } else if (step === '<') {
      // From 50 the first step leaves 5 and the second an empty text, which counts as the minimum
      // 1 but stays empty while the field has focus.
      field.type(field.text.slice(0, -1));
    } else {
      tap((board.find(`stepper/${step}`) ?? board.find(step))!);
    }
  }
  field.blur();
  expect(field.text).toBe(String(chosen));
  tap(board.find('confirm')!);
  expect(onConfirm.mock.calls).toEqual([[chosen]]);
  expect(picker.isValid).toBe(false);
});
