/*
 * Checks how a table spreads many rows over a few reused cells while it scrolls and while its rows
 * change. Test cells log each call they get in a shared list, `+` for a row taken, `-` for one
 * given up and `!` for a redraw, so a test can tell which cells were touched as well as what is
 * shown. Changes of the rows only mark the table, and a tick of the clock then arranges the cells;
 * `init` and `reload` act at once.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { clock, instantiate, screen } from '@/engine';
import { ListArea } from '@/theme';
import { TableView } from './TableView';
import { TableViewCell } from './TableViewCell';

let calls: string[] = [];

class TestCell extends TableViewCell {
  text = '';

  override init(index: number, data: readonly string[]): void {
    this.text = data[index];
    calls.push(`+${index}`);
  }

  override uninit(): void {
    // `uninitCell` resets `tvIndex` only after this call, so the log still gets the row that is
    // given up.
    calls.push(`-${this.tvIndex}`);
  }

  override reload(index: number): void {
    calls.push(`!${index}`);
  }
}

const cell = (
  <node size={[300, 100]}>
    <TestCell />
  </node>
);

const rows = (count: number) => Array.from({ length: count }, (_, index) => `row ${index}`);

/**
 * With the usual height of 450 and rows of 100 there are ceil(4.5) + 1 = 6 cells. The log is
 * emptied at the end, so it holds only what the test itself causes.
 */
function openTable(count: number, { height = 450, spacing = 0 } = {}): TableView {
  const node = instantiate(
    <ListArea size={[300, height]}>
      <TableView cell={cell} spacing={spacing} />
    </ListArea>,
  );
  const table = node.getComponent(TableView)!;
  table.init(count, rows(count));
  screen.root.addChild(node);
  clock.tick();
  calls = [];
  return table;
}

/** Texts of the visible rows from the top down. */
function shown(table: TableView): string[] {
  return table.content!.children.map((node) => node.getComponent(TestCell)!.text);
}

function scrollTo(table: TableView, y: number): void {
  table.scrollToOffset({ y });
  clock.tick();
}

afterEach(() => screen.root.destroyChildren());

test('a few cells show many rows', () => {
  const table = openTable(100);
  expect(shown(table)).toEqual(rows(6));
  expect(table.content!.height).toBe(10_000);

  // Row 12 is the first, as floor(1234 / 100) = 12, and six cells reach to row 17.
  scrollTo(table, 1_234);
  expect(shown(table)).toEqual(rows(18).slice(12));
  expect(table.content!.children.map((node) => node.y)).toEqual(
    [12, 13, 14, 15, 16, 17].map((row) => -50 - 100 * row),
  );

  calls = [];
  scrollTo(table, 1_334);
  expect(calls).toEqual(['-12', '+18']);

  // However far the offset goes, the first row is at most 100 - 6 = 94.
  scrollTo(table, 99_999);
  expect(shown(table)).toEqual(rows(100).slice(94));
});

test.each([
  { count: 3, height: 450, spacing: 0, cells: 3, length: 300 },
  { count: 10, height: 450, spacing: 10, cells: 6, length: 1_090 },
  { count: 0, height: 450, spacing: 10, cells: 0, length: 0 },
])('$count rows with gaps of $spacing have $cells cells', (example) => {
  const table = openTable(example.count, example);
  expect(table.content!.children.length).toBe(example.cells);
  // Ten rows have nine gaps: 10 * 100 + 9 * 10 = 1090.
  expect(table.content!.height).toBe(example.length);
  if (example.spacing && example.count) {
    expect(table.content!.children[1].y).toBe(-160);
  }
});

test('an emptied table gives all cells back and uses them again', () => {
  const table = openTable(20);
  const before = [...table.content!.children];
  table.init(0, []);
  expect(calls.filter((call) => call.startsWith('+'))).toEqual([]);
  expect(table.content!.children).toEqual([]);

  // The pool gives back last what it got first, and cells enter it from the last to the first, so
  // each returns to its old place.
  table.init(20, rows(20));
  expect(table.content!.children).toEqual(before);
});

describe('changes of the rows', () => {
  // Edits a copy, so the table keeps its old rows until `insert` hands it the new list.
  const change = (table: TableView, edit: (list: string[]) => void) => {
    const list = [...(table.getCellData() as string[])];
    edit(list);
    return list;
  };

  test('new rows above move the ones in view down', () => {
    const table = openTable(8);
    table.insert(
      0,
      2,
      change(table, (list) => list.unshift('a', 'b')),
    );
    clock.tick();
    expect(shown(table)).toEqual(['a', 'b', ...rows(4)]);
    expect(table.cellCount).toBe(10);
  });

  test('a row at the end of a short table gets a new cell, and no other is touched', () => {
    const table = openTable(2);
    table.insert(
      -1,
      1,
      change(table, (list) => list.push('new')),
    );
    clock.tick();
    expect(shown(table)).toEqual(['row 0', 'row 1', 'new']);
    expect(calls).toEqual(['+2']);
  });

  test.each([
    { start: -1, num: 1, left: rows(7) },
    { start: 5, num: 10, left: rows(5) },
    { start: 0, num: 8, left: [] },
    { start: 8, num: 1, left: rows(8) },
  ])('remove $num from $start', ({ start, num, left }) => {
    const table = openTable(8);
    // From the bottom the view must follow the shorter list, so the last six rows that are left
    // are expected.
    scrollTo(table, 9_999);
    table.remove(start, num, left);
    clock.tick();
    expect(table.cellCount).toBe(left.length);
    expect(shown(table)).toEqual(left.slice(-6));
  });

  test.each([
    { args: [2, 3], drawn: ['!2', '!3', '!4'] },
    { args: [-95, 3], drawn: ['!5'] },
    { args: [4], drawn: ['!4', '!5'] },
    { args: [], drawn: ['!0', '!1', '!2', '!3', '!4', '!5'] },
    { args: [0, 0], drawn: [] },
  ])('reload $args', ({ args, drawn }) => {
    // A negative start counts from the end: -95 means row 5, and of rows 5 to 7 only that one has
    // a cell.
    openTable(100).reload(...args);
    expect(calls).toEqual(drawn);
  });
});

test('asks for more rows once, when the last but one comes into view', () => {
  const table = openTable(10);
  let asked = 0;
  table._callback = () => asked++;
  // The last row with a cell is 7 at offset 200 and 8, the last but one, at 300. `lowestIndex`
  // then holds 8, so coming back to 300 does not ask again.
  const counts = [200, 300, 350, 400, 300].map((y) => {
    scrollTo(table, y);
    return asked;
  });
  expect(counts).toEqual([0, 1, 1, 1, 1]);

  table.init(10, rows(10));
  scrollTo(table, 400);
  expect(asked).toBe(1);
});
