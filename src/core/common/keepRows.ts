import {
  addCopy,
  type Component,
  type ComponentType,
  type Node,
  type PrefabElement,
} from '@/engine';

declare module '@/engine/Node' {
  interface NodeData {
    /** What a row shows that `keepRows` has made. */
    rowId?: unknown;
  }
}

/**
 * Begins a list anew. Whatever is still in it keeps its row, and so the player keeps what he has chosen and where he
 * reads; the rows of all else go. The function given back finds the row of a thing, or makes one in its place.
 */
export function keepRows<Thing, Row extends Component>(
  list: Node | null,
  prefab: PrefabElement,
  type: ComponentType<Row>,
  things: readonly Thing[],
  idOf: (thing: Thing) => unknown,
): (thing: Thing) => Row {
  const places = new Map(things.map((thing, place) => [idOf(thing), place]));
  const rows = new Map<unknown, Row>();
  for (const node of [...(list?.children ?? [])]) {
    const { rowId } = node.data;
    const place = places.get(rowId);
    const row = node.getComponent(type);
    if (place !== undefined && row) {
      node.zIndex = place;
      rows.set(rowId, row);
    } else if (rowId !== undefined) {
      node.destroy();
    }
  }
  return (thing) => {
    const id = idOf(thing);
    const row = rows.get(id) ?? addCopy(list, prefab, type);
    rows.set(id, row);
    row.node.data.rowId = id;
    row.node.zIndex = places.get(id) ?? 0;
    return row;
  };
}
