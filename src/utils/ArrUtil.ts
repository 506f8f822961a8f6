export class ArrUtil {
  /** The element at a place, or the default where the list does not reach. */
  static get<T>(list: readonly T[] | null | undefined, index: number): T | undefined;
  static get<T>(list: readonly T[] | null | undefined, index: number, fallback: T): T;
  static get<T>(list: readonly T[] | null | undefined, index: number, fallback?: T): T | undefined {
    return ArrUtil.isArray(list) && index in list ? list[index] : fallback;
  }

  static isArray(value: unknown): value is readonly unknown[] {
    return Array.isArray(value);
  }
}
