/*
 * Checks on a real help prefab that rows out of view are not drawn, first at the top and then
 * after scrolling to the end.
 */
import help from '@assets/prefabs/modules/new_world/help_text';
import { afterEach, expect, test } from 'vitest';
import { clock, instantiate, ScrollView, screen } from '@/engine';
import { HelpTextView } from './HelpTextView';

afterEach(() => screen.root.destroyChildren());

test('draws the rows near the visible part, and no others', () => {
  const node = instantiate(help);
  node.getComponent(HelpTextView)!.init();
  screen.root.addChild(node);
  // Lets the pass that init has scheduled run, once the rows have their heights.
  clock.tick();
  const list = node.getComponentInChildren(ScrollView)!;
  const rows = list.content!.children;
  const isDrawn = (row: (typeof rows)[number]) => row.opacity > 0;
  expect([isDrawn(rows[0]), isDrawn(rows[rows.length - 1])]).toEqual([true, false]);

  list.scrollToBottom();
  expect([isDrawn(rows[0]), isDrawn(rows[rows.length - 1])]).toEqual([false, true]);
  // Rows are hidden by opacity alone and stay active.
  expect(rows.every((row) => row.active)).toBe(true);
});
