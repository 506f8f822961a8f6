/**
 * A few nodes take turns in showing the rows of a long list: those around the middle of the view. Which row is the
 * turn of the node at a place among them? While the list scrolls, a node keeps its row as long as it can.
 *
 * @param middle where the middle of the view is, in rows from the start
 */
export function rowInTurn(place: number, nodes: number, rows: number, middle: number): number {
  const first = Math.max(0, Math.min(Math.round(middle - nodes / 2), rows - nodes));
  const ahead = (place - first) % nodes;
  return first + (ahead < 0 ? ahead + nodes : ahead);
}
