/*
 * Runs the two recycling lists on a real scene and compares the texts in view with the rows that
 * belong at that offset. Both keep a few item nodes and fill them anew as the list scrolls, so the
 * tests check the number of nodes as well as their texts. `write` fills the items of either list,
 * and `seen` reads them back from their places on the screen.
 */
import { tap } from '@test/scene';
import { afterEach, describe, expect, test } from 'vitest';
import { clock, instantiate, Label, type Node, ScrollView, screen } from '@/engine';
import { ListArea } from '@/theme';
import { List, ListType } from './List';
import { ReuseScrollCtl, ScrollReuseData } from './ReuseScrollCtl';

const rows = (count: number) => Array.from({ length: count }, (_, index) => `row ${index}`);

/**
 * Gives each item 80 in height, which is the step from row to row in ReuseScrollCtl. List keeps
 * its own step of 70, from `itemHeight` and `spaceY`. A place without a row reads 'none'.
 */
const write = (item: Node, row: string | undefined) => {
  item.getComponent(Label)!.text = row ?? 'none';
  item.setSize(60, 80);
};
const textOf = (item: Node) => item.getComponent(Label)!.text;

/** Visible texts of a list: those of all rows in its view, by their height on the screen. */
function seen(list: ScrollView): string[] {
  const { node } = list;
  const place = (item: Node) => node.toLocal(item.toWorld()).y;
  // Spare nodes outside the view remain children of the content, so they are sorted out by place.
  // In a view of 500 an item of 80 shows while its middle is less than 290 from that of the view;
  // one that only touches the edge does not count.
  return list
    .content!.children.filter((item) => Math.abs(place(item)) < (node.height + item.height) / 2)
    .sort((a, b) => place(b) - place(a))
    .map(textOf);
}

const item = (
  <node size={[60, 80]}>
    <Label />
  </node>
);

afterEach(() => screen.root.destroyChildren());

describe('ReuseScrollCtl', () => {
  function open(count: number) {
    const node = instantiate(
      <ListArea size={[300, 500]}>
        <ScrollView />
        <ReuseScrollCtl />
      </ListArea>,
    );
    screen.root.addChild(node);
    const list = node.getComponent(ScrollView)!;
    const control = node.getComponent(ReuseScrollCtl)!;
    const data = new ScrollReuseData(rows(count), write);
    // The template must be set before `createScroll`, which otherwise does nothing.
    data.subItem = instantiate(item);
    control.createScroll(data);
    return { list, control, data };
  }

  test('ten nodes show fifty rows, wherever the list is scrolled to', () => {
    const { list } = open(50);
    const nodes = [...list.content!.children];
    expect(list.content!.height).toBe(4_000);
    // Rows hang down from the upper edge of the content at 0, each placed by its middle.
    expect(nodes.map((node) => node.y)).toEqual(nodes.map((_, row) => -40 - 80 * row));
    expect(nodes.length).toBe(10);

    for (const y of [30, 400, 1_111, 3_500, 2_000, 0]) {
      list.scrollToOffset({ y });
      // At 1111 the view ends at 1611: rows 13 to 20, the first and the last of them cut off.
      const first = Math.floor(y / 80);
      expect(seen(list)).toEqual(rows(Math.ceil((y + 500) / 80)).slice(first));
    }
    expect(list.content!.children).toEqual(nodes);
  });

  test('new rows are filled in where they fit, and else shown from the first one', () => {
    const { list, control } = open(50);
    list.scrollToBottom();
    // Ten rows are 800 high and scroll by 300 at most, so the former offset of 3500 can't stay,
    // while 200 below can.
    control.refreshScroll(rows(10));
    expect(seen(list)).toEqual(rows(7));

    list.scrollToOffset({ y: 200 });
    control.refreshScroll(rows(10).map((row) => `new ${row}`));
    expect(list.offset.y).toBe(200);
    expect(seen(list)[0]).toBe('new row 2');
  });

  test('what has only changed is shown where the list stands', () => {
    const { list, control } = open(50);
    list.scrollToOffset({ y: 1_600 });
    control.refill(rows(50).map((row) => `new ${row}`));
    expect([list.offset.y, seen(list)[0]]).toEqual([1_600, 'new row 20']);
  });

  test('a list that grows shows more rows, where it stands', () => {
    const { list } = open(50);
    list.scrollToOffset({ y: 800 });
    list.node.setSize(300, 900);
    // The upper edge stays at 800 and the lower one moves to 1700, within row 21. With a height of
    // 100 it lies at 900, within row 11, and spare nodes are given up.
    expect(seen(list)).toEqual(rows(22).slice(10));
    list.node.setSize(300, 100);
    expect([seen(list), list.content!.children.length]).toEqual([['row 10', 'row 11'], 5]);
  });

  test('a record without a template leaves the list as it is', () => {
    const { list, control } = open(4);
    control.createScroll(new ScrollReuseData(rows(9), write));
    expect(seen(list)).toEqual(rows(4));
  });
});

describe('List', () => {
  function open(type: ListType, cell = 1) {
    const node = instantiate(
      <node>
        <List
          itemRender={item}
          type={type}
          cell={cell}
          itemWidth={60}
          itemHeight={60}
          spaceX={10}
          spaceY={10}
        />
        <ListArea name="ScrollView" size={[400, 400]} horizontal={type === ListType.Horizontal}>
          <ScrollView />
        </ListArea>
      </node>,
    );
    node.setPosition(640, 360);
    screen.root.addChild(node);
    const list = node.getComponent(List)!;
    const taps: unknown[][] = [];
    const screenObject = {
      fill: (_index: number, target: Node, row: string | undefined) => write(target, row),
      select: (...values: unknown[]) => taps.push(values),
    };
    list.setRenderHandler(screenObject.fill, screenObject);
    list.setSelectHandler(screenObject.select, screenObject);
    return { list, scrollView: list.scrollView!, taps };
  }

  // A step is 60 and a gap of 10. Thirty rows in one line take 30 × 70 = 2100; in fours they fill
  // eight lines, 8 × 70 = 560. The view of 400 holds less than six steps, so eight lines of items
  // leave some to spare.
  test.each([
    { type: ListType.Vertical, cell: 1, items: 8, length: 2_100 },
    { type: ListType.Horizontal, cell: 1, items: 8, length: 2_100 },
    { type: ListType.Grid, cell: 4, items: 32, length: 560 },
  ])('type $type keeps $items items for thirty rows', ({ type, cell, items, length }) => {
    const { list, scrollView } = open(type, cell);
    list.array = rows(30);
    const { content } = scrollView;
    expect(list.items.length).toBe(items);
    expect(type === ListType.Horizontal ? content!.width : content!.height).toBe(length);

    // Far too much in both directions, so that each type stops at its own end.
    scrollView.scrollToOffset({ x: 9_999, y: 9_999 });
    clock.tick();
    const last = list.items.filter((one) => textOf(one) === 'row 29');
    // A reused item must not leave a second copy of the row behind.
    expect(last.length).toBe(1);
    const box = last[0].worldBox;
    // The view spans 440 to 840 across and 160 to 560 upwards; an item of 80 may reach 40 below
    // it.
    expect(box.x < 840 && box.x + box.width > 440 && box.y < 560 && box.y > 120).toBe(true);
  });

  test('a list that grows shows more rows, where it stands', () => {
    const { list, scrollView } = open(ListType.Vertical);
    list.array = rows(30);
    scrollView.scrollToOffset({ y: 700 });
    scrollView.node.setSize(400, 680);
    expect(seen(scrollView)).toEqual(rows(20).slice(10));
  });

  test('a place of the grid behind the last row is empty', () => {
    const { list } = open(ListType.Grid, 4);
    list.array = rows(30);
    // Eight lines of four have 32 places, two more than there are rows.
    expect(list.items.map(textOf).slice(-3)).toEqual(['row 29', 'none', 'none']);
  });

  test('takes rows in, stays where it is, and tells which one is tapped', () => {
    const { list, scrollView, taps } = open(ListType.Vertical);
    const source = rows(30);
    list.array = source;
    scrollView.scrollToOffset({ y: 700 });
    // At 700 row 10 stands at the upper edge, so the new row appears right there and the offset
    // needs no change.
    list.addItemAt(10, 'new');
    list.addItemAt(99, 'nowhere');
    expect(scrollView.offset.y).toBe(700);
    const added = list.items.find((one) => textOf(one) === 'new')!;
    tap(added);
    expect(taps).toEqual([[10, added, 'new']]);
    // The list adds to rows of its own; the caller's array stays as it was.
    expect(source.length).toBe(30);
  });
});
