import { UIItem } from './UIItem';

/** A row of a `SuperScrollView`. */
export abstract class SuperListItem extends UIItem {
  /** Receives its row, once. */
  abstract setData(row: unknown): void;
}
