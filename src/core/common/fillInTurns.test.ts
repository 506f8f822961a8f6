/*
 * Fills one list three times and notes each row and each end in `seen`, whose order tells which
 * filling went on.
 */
import { expect, test } from 'vitest';
import { Component, clock, Node, screen } from '@/engine';
import { fillInTurns } from './fillInTurns';

class Host extends Component {}

test('a list shows its first rows at once and the others soon, unless it is made anew', () => {
  const node = new Node('list');
  screen.root.addChild(node);
  const host = node.addComponent(Host);
  const seen: string[] = [];
  const fill = (rows: string) =>
    fillInTurns(
      host,
      [...rows],
      2,
      (row) => seen.push(row),
      () => seen.push('end'),
    );
  fill('abc');
  expect(seen).toEqual(['a', 'b']);
  // Starts before `c` is made, so `c` never comes, nor does the end of the first filling.
  fill('xyz');
  clock.run(1);
  expect(seen.join(' ')).toBe('a b x y z end');
  fill('m');
  clock.run(1);
  expect(seen.slice(-2)).toEqual(['m', 'end']);
});
