/*
 * Runs a mounted `Wave` on the engine's clock and checks the range of its node's `y`.
 */
import { expect, test } from 'vitest';
import { clock, instantiate, screen } from '@/engine';
import { Wave } from './Wave';

test('a node swings round its place, also after a move, and rests there while it is hidden', () => {
  const node = instantiate(
    <node y={10}>
      <Wave of="y" by={4} every={1} />
    </node>,
  );
  screen.root.addChild(node);
  const reach = () => {
    // Sixty steps of 1/60 s cover one whole period, so both extremes turn up whatever phase the
    // node starts with.
    const places = Array.from({ length: 60 }, () => {
      clock.run(1 / 60);
      return Math.round(node.y);
    });
    return [Math.min(...places), Math.max(...places)];
  };
  expect(reach()).toEqual([6, 14]);
  node.y += 100;
  expect(reach()).toEqual([106, 114]);
  node.active = false;
  expect(node.y).toBeCloseTo(110);
});
