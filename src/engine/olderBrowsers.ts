/** What arrays lack on iOS 15. */
const copying = {
  toSorted<T>(this: T[], compare?: (a: T, b: T) => number): T[] {
    return [...this].sort(compare);
  },
  toReversed<T>(this: T[]): T[] {
    return [...this].reverse();
  },
  toSpliced<T>(this: T[], ...change: [number, number, ...T[]]): T[] {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
};

for (const [name, value] of Object.entries(copying)) {
  if (!(name in Array.prototype)) {
    // Not as a plain member, which loops over the keys of an array would find.
    Object.defineProperty(Array.prototype, name, { value, writable: true, configurable: true });
  }
}
