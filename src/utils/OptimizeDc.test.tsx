/*
 * Builds a small list of three rows, lets `OptimizeDc` move their parts into a target node, and
 * checks the result step by step. Fake timers stand in for the two delays, so each test decides
 * what has happened by which millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { instantiate, Layout, screen } from '@/engine';
import { OptimizeDc } from './OptimizeDc';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
});
afterEach(() => {
  vi.useRealTimers();
  screen.root.destroyChildren();
});

/**
 * The opacity equals the row number and so tells equal parts apart. `name` sits one level deeper
 * than `value`, and the target holds a leftover child that has to go.
 */
function openRows() {
  const content = instantiate(
    <node>
      <node name="rows" size={[300, 0]} x={20}>
        <Layout fits />
        {[0, 1, 2].map((row) => (
          <node size={[300, 50]}>
            <node name="value" x={100} opacity={row} />
            <node name="left">
              <node name="name" x={-100} opacity={row} />
            </node>
          </node>
        ))}
      </node>
      <node name="target">
        <node name="of an earlier list" />
      </node>
    </node>,
  );
  screen.root.addChild(content);
  const [rows, target] = content.children;
  return { content, rows, target, layout: rows.getComponent(Layout)! };
}

test('brings parts of one kind together, in their places', () => {
  const { content, rows, target, layout } = openRows();
  const done = vi.fn();
  // No row has a part called `missing`, so that path is passed over.
  new OptimizeDc(layout, target, ['left/name', 'missing', 'value'], rows.children).scrollViewStart(
    done,
  );
  // The target is emptied at once, before any timer runs.
  expect(target.children).toEqual([]);

  // After 10 ms the parts have moved. Three rows of 50 have their middles at 50, 0 and -50, and
  // the x of 20 cancels out because the target takes the list's position.
  vi.advanceTimersByTime(10);
  expect(target.children.map(({ name, opacity, x, y }) => [name, opacity, x, y])).toEqual([
    ['name', 0, -100, 50],
    ['name', 1, -100, 0],
    ['name', 2, -100, -50],
    ['value', 0, 100, 50],
    ['value', 1, 100, 0],
    ['value', 2, 100, -50],
  ]);
  expect(target.box).toEqual(rows.box);
  expect(rows.children.map((row) => row.zIndex)).toEqual([10, 11, 12]);
  expect(done).toHaveBeenCalledOnce();
  // Together 100 ms, when the parent takes the layout's height: 3 × 50 = 150.
  vi.advanceTimersByTime(90);
  expect(content.height).toBe(150);
});

test('a list that closes meanwhile is left alone', () => {
  const { content, rows, target, layout } = openRows();
  const parts = [...rows.children];
  new OptimizeDc(layout, target, ['value'], parts).scrollViewStart();
  // Destroyed before the first delay ends, so the move is skipped and `value` stays in its row.
  content.destroy();
  vi.runAllTimers();
  expect(parts[0].find('value')).not.toBeNull();
});
