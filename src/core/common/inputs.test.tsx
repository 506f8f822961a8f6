/*
 * Types into a number field and presses a node with a finger, both built from elements and placed
 * under the root. Warnings are counted by a replacement of `showHyperText`, and the callbacks of
 * the long press are gathered in order.
 */
import { drag, middleOf } from '@test/scene';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, instantiate, type Node, screen } from '@/engine';
import { CommonEditBox, EditBoxType } from './CommonEditBox';

function show(element: Parameters<typeof instantiate>[0]): Node {
  const node = instantiate(element);
  screen.root.addChild(node);
  clock.tick();
  return node;
}

let warnings: number;

beforeEach(() => {
  warnings = 0;
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {
    warnings++;
  });
});

afterEach(() => screen.root.destroyChildren());

// Each row gives the kind, the texts typed in turn, the text held at the end and the number of
// warnings. `12a` is refused, so `12` returns; the second kind turns `0` into `1`.
test.each([
  [EditBoxType.NUMBER, ['1', '12'], '12', 0],
  [EditBoxType.NUMBER, ['12', '12a'], '12', 1],
  [EditBoxType.NUMBER, ['7', '', '5'], '5', 0],
  [EditBoxType.NUMBER, ['0'], '0', 0],
  [EditBoxType.NUMBER_1, ['0'], '1', 0],
])('a field of kind %i in which %j is typed holds "%s"', (type, typed, held, count) => {
  const node = show(
    <node size={[100, 40]}>
      <EditBox />
      <CommonEditBox editBoxType={type} />
    </node>,
  );
  const field = node.getComponent(EditBox)!;
  const changes = vi.fn();
  node.getComponent(CommonEditBox)!.editChangedFunc = changes;
  for (const text of typed) {
    // Needed before each text, since a refused one takes the focus away.
    field.focus();
    field.type(text);
  }
  expect([field.text, field.isFocused, warnings]).toEqual([held, count === 0, count]);
  expect(changes).toHaveBeenCalledTimes(typed.length);
  field.focus();
  // An emptied field may stay empty while it has the focus; leaving it brings back the last valid
  // number.
  field.type('');
  expect(field.text).toBe('');
  field.blur();
  expect(field.text).toBe(held);
});

test('a finger that stays longer than the interval holds; a shorter one only taps', () => {
  const node = show(
    <node size={[100, 40]} x={200} y={200}>
      <CommonLongPress interval={0.5} />
    </node>,
  );
  const calls: string[] = [];
  const press = node.getComponent(CommonLongPress)!;
  press.startLongPress = () => calls.push('start');
  press.longPressUpdate = () => calls.push('update');
  press.endLongPress = () => calls.push('end');

  const hold = (seconds: number) => {
    const letGo = drag(middleOf(node));
    // Steps of 0.25 s: two reach 0.5 s but don't exceed it, so nothing starts. Of four, the third
    // and fourth lie beyond it and give the two updates.
    clock.run(seconds, 0.25);
    letGo();
  };
  hold(0.5);
  expect(calls).toEqual([]);
  hold(1);
  expect(calls).toEqual(['start', 'update', 'update', 'end']);
});
