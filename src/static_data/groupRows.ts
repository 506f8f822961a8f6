/** Rows by one of their numbers, groups and rows in the order in which they come. */
export function groupRows<Row>(
  rows: Iterable<Row>,
  numberOf: (row: Row) => number,
): Map<number, Row[]> {
  const groups = new Map<number, Row[]>();
  for (const row of rows) {
    const group = groups.get(numberOf(row));
    if (group) {
      group.push(row);
    } else {
      groups.set(numberOf(row), [row]);
    }
  }
  return groups;
}
