import type { Node, ScrollView } from '@/engine';

/** Gives a short list new rows in place of those that it has. */
export function refill<Row>(
  { content }: ScrollView,
  rows: readonly Row[],
  make: (row: Row) => Node,
): void {
  for (const child of [...(content?.children ?? [])]) {
    child.destroy();
  }
  for (const row of rows) {
    content?.addChild(make(row));
  }
}
