import type { TableView } from './TableView';
import { UIView } from './UIView';

/** A row of a `TableView`. The table hands it from row to row as the list scrolls. */
export abstract class TableViewCell extends UIView {
  /** The row it shows, and the one that it is to show after the next update; -1 for none. */
  tvIndex = -1;
  _tvIndex = -1;

  /** Takes a row; `data` holds all of them. */
  override init(_index: number, _data: unknown, _tv: TableView): void {}

  /** Gives its row up. */
  uninit(): void {}

  /** Draws its row anew. */
  reload(_index: number, _data: unknown): void {}
}
