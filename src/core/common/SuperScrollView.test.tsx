// Imported first, since the items' base class needs it while it loads.
import '@/core/manager/UIManager';
import { afterEach, expect, test } from 'vitest';
import { clock, instantiate, type LayoutType, screen } from '@/engine';
import { ListArea } from '@/theme';
import { SuperListItem } from './SuperListItem';
import { SuperScrollView } from './SuperScrollView';

/**
 * Keeps the text it was given together with its node's name, so one string shows both the row and
 * the index it was made for. That works because `initItem` names the node before it hands over the
 * row.
 */
class TestItem extends SuperListItem {
  row = '';

  override setData(row: string): void {
    this.row = `${row} on ${this.node.name}`;
  }
}

const item = (
  <node size={[100, 100]}>
    <TestItem />
  </node>
);

function openList(layout: LayoutType = 'vertical', horizontal = false): SuperScrollView {
  const node = instantiate(
    <ListArea size={[300, 300]} layout={layout} horizontal={horizontal} spacing={0}>
      <SuperScrollView pfItemTemplate={item} horizontal={horizontal} vertical={!horizontal} />
    </ListArea>,
  );
  node.setPosition(640, 360);
  screen.root.addChild(node);
  return node.getComponent(SuperScrollView)!;
}

/**
 * Reads the items in the order of the content's children, which is their order in the list and not
 * that of their making.
 */
function rowsOf(list: SuperScrollView): string[] {
  return list.content!.children.map((node) => node.getComponent(TestItem)!.row);
}

const letters = (count: number) => Array.from({ length: count }, (_, index) => `${index}`);

// The tests share one screen, so a list left on it would go on updating in the next test.
afterEach(() => screen.root.destroyChildren());

test('makes all items at once and tells it a frame later', async () => {
  const list = openList();
  const events: string[] = [];
  const done = list.setData(['a', 'b'], false, () => events.push('callback'));
  expect(rowsOf(list)).toEqual(['a on listItem0', 'b on listItem1']);
  await done.then(() => events.push('promise'));
  clock.tick();
  expect(events).toEqual(['promise', 'callback']);

  // `d` first takes index 2; `addData` then raises its `zIndex` and puts `c` before it. Both nodes
  // are now called `listItem2`, so only the first letter of each text is compared.
  list.addItem('d');
  await list.addData('c', 2);
  expect(rowsOf(list).map(([letter]) => letter)).toEqual(['a', 'b', 'c', 'd']);

  // Without rows `setData` returns before it makes a `Load`, so this callback does not run and the
  // count of events stays at 2.
  await list.setData([], false, () => events.push('empty'));
  clock.tick();
  expect([rowsOf(list).length, list.isLoadingFinished, events.length]).toEqual([0, true, 2]);
});

test('a load over several frames gives way to a newer one, and only then', async () => {
  const list = openList();
  // The time spent is more than -1 at every check, so each frame makes exactly one item: one at
  // once and three more in the next three frames.
  list.duration = -1;
  const ended: string[] = [];
  list.setData(letters(50), true, () => ended.push('old'));
  expect(rowsOf(list).length).toBe(1);
  clock.run(0.05);
  expect(rowsOf(list).length).toBe(4);

  list.setData(['refused'], true);
  expect(rowsOf(list).length).toBe(4);

  // Clears `_load`, which lets the next `setData` in. The old generator sees at its next step that
  // its record is no longer the current one, stops, and still reports its end, hence `old` before
  // `new`.
  list.releaseAllItem();
  const done = list.setData(['a', 'b', 'c'], true, () => ended.push('new'));
  clock.run(1);
  await done;
  expect(rowsOf(list)).toEqual(['a on listItem0', 'b on listItem1', 'c on listItem2']);
  expect(ended).toEqual(['old', 'new']);
  expect(list.isLoadingFinished).toBe(true);
});

test('hides what lies outside the widened view', () => {
  const list = openList();
  list.setData(letters(10));
  list.getItem(1)!.opacity = 128;
  clock.tick();
  const opacities = () => list.content!.children.map((node) => node.opacity);
  // The view shows three rows, and one row below it counts as well.
  expect(opacities()).toEqual([255, 128, 255, 255, 255, 0, 0, 0, 0, 0]);

  // The range now goes from 250 to 650: row 1 ends at 200 and is hidden, row 6 starts at 600 and
  // is shown.
  list.scrollToOffset({ y: 250 });
  clock.tick();
  expect(opacities()).toEqual([0, 0, 255, 255, 255, 255, 255, 0, 0, 0]);
  list.scrollToTop();
  clock.tick();
  expect(opacities().slice(0, 3)).toEqual([255, 255, 255]);
  list.node.setSize(300, 900);
  clock.tick();
  expect(opacities()).not.toContain(0);
});

test('shows what comes into view because the content has become shorter', () => {
  const list = openList();
  list.setData(letters(10));
  clock.tick();
  list.scrollToBottom();
  clock.tick();
  expect(list.getItem(5)!.opacity).toBe(0);

  // Without two rows the content is 800 long and the offset can be at most 500, which is where row
  // 5 starts.
  list.getItem(9)!.active = false;
  list.getItem(8)!.active = false;
  clock.run(0.1);
  expect(list.offset.y).toBe(500);
  expect(list.getItem(5)!.opacity).toBe(255);
});

test.each([
  { layout: 'vertical', index: 0, at: 0 },
  { layout: 'vertical', index: 1, at: 100 },
  { layout: 'vertical', index: 4, at: 350 },
  { layout: 'vertical', index: 99, at: 700 },
  { layout: 'horizontal', index: 4, at: 350 },
  { layout: 'rows', index: 5, at: 50 },
  { layout: 'columns', index: 9, at: 100 },
] as const)('scrolls to item $index of a $layout list', ({ layout, index, at }) => {
  const isAcross = layout === 'horizontal' || layout === 'columns';
  const list = openList(layout, isAcross);
  list.setData(letters(10));
  // For index 4 of the vertical list the share is 5/10 of the 700 that can be scrolled, so 350,
  // less than the item's start at 400. For index 1 the start at 100 is less than the share of 140.
  list.scrollToIndex(index, 0);
  expect(isAcross ? -list.offset.x : list.offset.y).toBeCloseTo(at);
});
