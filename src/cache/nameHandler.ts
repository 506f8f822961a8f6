/** Counts the handlers that an owner has written in place, by what they hear. */
const counts = new WeakMap<object, Map<string | number, number>>();

/**
 * The event bus and the link tell handlers apart by their names. One written in place has none, and gets one: what it
 * hears and its number, the same in each new instance of a model.
 */
export function nameHandler(
  handler: { name: string },
  owner: object,
  heard: string | number,
): void {
  if (handler.name) {
    return;
  }
  const own = counts.get(owner) ?? new Map<string | number, number>();
  counts.set(owner, own);
  const count = (own.get(heard) ?? 0) + 1;
  own.set(heard, count);
  Object.defineProperty(handler, 'name', { value: `${heard}#${count}` });
}
