import { Align, instantiate, type Node, type PrefabElement, ScrollView, type Size } from '@/engine';
import { TableViewCell } from './TableViewCell';

/**
 * A list of equal rows, however many: it has one cell more than its view can show, and gives the cells new rows as
 * it scrolls. Its content holds nothing but cells. Take it for long lists whose rows come, go and change one by one.
 */
export class TableView extends ScrollView {
  /** Template of the cells. Its root has the size of a row and a `TableViewCell`. */
  cell: PrefabElement | null = null;
  /** Between two cells. */
  spacing = 0;
  /** Runs when the last row but one gets its cell: time to fetch more. */
  _callback: (() => void) | null = null;

  cellData: unknown = null;
  cellCount = 0;
  /** Length of a cell along the list. */
  cellSize = 0;
  /** Number of cells. */
  childCount = 0;
  /** The first and the last row with a cell. */
  startIndex = 0;
  endIndex = 0;
  maxStartIndex = 0;
  /** End of the list at the last call of `_callback`. */
  lowestIndex = 0;

  updateCellsOnce = false;
  updateRefreshForce = false;

  /** Cells in the order of their rows and of the content's children. */
  private _cells: TableViewCell[] = [];
  private readonly _cellPool: TableViewCell[] = [];
  /** Is measured, and never shown. */
  private _template: Node | null = null;

  override onEnable(): void {
    super.onEnable();
    this.content?.parent?.on('resized', this._onViewResize, this);
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (this.updateCellsOnce || this.updateRefreshForce) {
      this.updateCells(this.updateRefreshForce);
    }
  }

  override onDisable(): void {
    super.onDisable();
    this.content?.parent?.off('resized', this._onViewResize, this);
  }

  override onDetach(): void {
    this._template?.destroy();
    for (const cell of this._cellPool) {
      cell.node.destroy();
    }
  }

  // Rows

  /** Shows a number of rows, from the first one on. Each cell finds its own row in the data. */
  init(num: number, data: unknown = null): void {
    if (!this.content) {
      console.error('[TableView] has no content');
      return;
    }
    if (!this.cell) {
      console.error('[TableView] has no cell');
      return;
    }
    if (!this.getViewCell()) {
      console.error('[TableView] its cell has no TableViewCell');
      return;
    }
    this.clear();
    this.cellData = data;
    const { width, height } = this.getDefaultCellSize();
    this.cellSize = this.horizontal ? width : height;
    this.setCellCount(num);
    this.stopScroll();
    this.scrollToOrigin();
    this.updateCells(true);
  }

  /**
   * Redraws a number of rows from `start` on, which counts from the end if it is below 0; without a
   * number all rows from there on.
   */
  reload(start = 0, num = Infinity): void {
    const first = start < 0 && num < Infinity ? start + this.cellCount : start;
    for (const cell of this._cells) {
      const row = cell._tvIndex;
      if (row >= 0 && row >= first && row < first + num) {
        cell.reload(row, this.cellData);
      }
    }
  }

  /**
   * Inserts a number of rows before another, or with -1 at the end. `data` is the list with them.
   */
  insert(start = -1, num = 1, data = this.cellData): void {
    if (num <= 0) {
      return;
    }
    const first = start < 0 ? Math.max(0, start + this.cellCount + 1) : start;
    for (const cell of this._cells) {
      if (cell._tvIndex >= first) {
        cell._tvIndex += num;
      }
    }
    this.cellData = data;
    this.setCellCount(this.cellCount + num);
    this.refresh();
  }

  /**
   * Removes a number of rows from `start` on; -1 is the last one. `data` is the list without them.
   */
  remove(start = -1, num = 1, data = this.cellData): void {
    const from = start < 0 ? start + this.cellCount : start;
    const first = Math.max(0, from);
    const end = Math.min(this.cellCount, from + num);
    if (first >= end) {
      return;
    }
    for (const cell of this._cells) {
      if (cell._tvIndex >= end) {
        cell._tvIndex -= end - first;
      } else if (cell._tvIndex >= first) {
        cell._tvIndex = -1;
      }
    }
    this.cellData = data;
    this.setCellCount(this.cellCount - (end - first));
    this.refresh();
  }

  clear(): void {
    this._forgetRows();
    this._contentLength = 0;
    this.updateCellCount();
  }

  /** Forgets the rows, but leaves the cells as they are. */
  reset(): void {
    this._forgetRows();
    this.cellData = null;
    this.cellSize = 0;
  }

  getCellData(): unknown {
    return this.cellData;
  }

  /** For the rows that get a cell from now on; draws nothing. */
  setCellData(data: unknown): void {
    this.cellData = data;
  }

  /** Puts all cells right before the next frame is drawn. */
  refresh(): void {
    this.updateRefreshForce = true;
  }

  stopRefresh(): void {
    this.updateCellsOnce = false;
    this.updateRefreshForce = false;
  }

  scrollToOrigin(): void {
    if (this.horizontal) {
      this.scrollToLeft();
    } else {
      this.scrollToTop();
    }
  }

  private _forgetRows(): void {
    this.cellCount = 0;
    this.childCount = 0;
    this.startIndex = 0;
    this.endIndex = 0;
    this.maxStartIndex = 0;
    this.lowestIndex = 0;
    this.stopRefresh();
  }

  // Measures

  /** The component of the template. */
  getViewCell(): TableViewCell | null {
    this._template ??= this.cell && instantiate(this.cell);
    return this._template?.getComponent(TableViewCell) ?? null;
  }

  getDefaultCellSize(): Size {
    if (this._template?.getComponent(Align)) {
      console.warn('[TableView] the root of a cell takes no Align');
    }
    return this._template?.size ?? { width: 0, height: 0 };
  }

  /** The number of cells and the length of the content follow the number of rows. */
  setCellCount(count: number): void {
    this.cellCount = count;
    this._contentLength = this.cellSize * count + this.spacing * Math.max(0, count - 1);
    const fitting = Math.ceil(this._viewLength / this._rowLength) + 1;
    this.childCount = Math.min(fitting, count);
    this.maxStartIndex = count - this.childCount;
  }

  getStartIndex(scrolled: number): number {
    const index = Math.floor(scrolled / this._rowLength);
    return Math.max(0, Math.min(index, this.maxStartIndex));
  }

  /** On average: there is a gap less than there are rows. */
  private get _rowLength(): number {
    return this._contentLength / this.cellCount || 1;
  }

  private get _contentLength(): number {
    return lengthOf(this.content, this.horizontal);
  }
  private set _contentLength(length: number) {
    if (this.content) {
      this.content[this.horizontal ? 'width' : 'height'] = length;
    }
  }

  private get _viewLength(): number {
    return lengthOf(this.content?.parent ?? null, this.horizontal);
  }

  private _onViewResize(): void {
    this.setCellCount(this.cellCount);
    this.refresh();
  }

  // Cells

  protected override onScroll(): void {
    this.updateCellsOnce = true;
  }

  /** Gives the rows in view their cells. Without force nothing happens as long as they are the same rows. */
  updateCells(force = false): void {
    this.stopRefresh();
    this.updateCellRange();
    this.updateCellCount();
    if (this.childCount > 0 && (force || !this._isUpToDate)) {
      this._arrangeCells();
    }
    if (this.endIndex === this.cellCount - 2 && this.endIndex > this.lowestIndex) {
      this.lowestIndex = this.endIndex;
      this._callback?.();
    }
  }

  updateCellRange(): void {
    const { x, y } = this.offset;
    this.startIndex = this.getStartIndex(this.horizontal ? -x : y);
    this.endIndex = this.startIndex + this.childCount - 1;
  }

  updateCellCount(): void {
    // The first cell comes to lie on top of the pool: a list that is filled anew gives most cells their old row.
    for (const cell of this._cells.splice(this.childCount).reverse()) {
      this.uninitCell(cell);
      this.putCell(cell);
    }
    while (this._cells.length < this.childCount) {
      const cell = this.getCell();
      this.content?.addChild(cell.node);
      this._cells.push(cell);
    }
  }

  private get _isUpToDate(): boolean {
    const { _cells: cells } = this;
    return (
      cells[0]._tvIndex === this.startIndex && cells[cells.length - 1]._tvIndex === this.endIndex
    );
  }

  /** Cells whose row is still in view keep it; the others take the rows that have none. */
  private _arrangeCells(): void {
    const kept = new Set(this._cells.filter((cell) => this._keepsRow(cell)));
    const rows = new Set([...kept].map((cell) => cell.tvIndex));
    let row = this.startIndex;
    for (const cell of this._cells) {
      if (!kept.has(cell)) {
        this.uninitCell(cell);
        while (rows.has(row)) {
          row++;
        }
        cell._tvIndex = row++;
      }
    }
    this._cells.sort((a, b) => a._tvIndex - b._tvIndex);
    this._cells.forEach((cell, place) => {
      cell.node.zIndex = place;
      this.updateCell(cell);
    });
  }

  private _keepsRow({ tvIndex, _tvIndex }: TableViewCell): boolean {
    return tvIndex === _tvIndex && tvIndex >= this.startIndex && tvIndex <= this.endIndex;
  }

  /** Puts a cell in the place of its row, and shows that row on it. */
  updateCell(cell: TableViewCell): void {
    const { width, height, anchorX, anchorY } = this.content ?? this.node;
    const { node, _tvIndex: row } = cell;
    const along = (this.cellSize + this.spacing) * row;
    if (this.horizontal) {
      const x = along + this.cellSize * node.anchorX;
      node.setPosition(x - width * anchorX, height * (0.5 - anchorY));
    } else {
      const y = along + this.cellSize * (1 - node.anchorY);
      node.setPosition(width * (0.5 - anchorX), height * (1 - anchorY) - y);
    }
    if (cell.tvIndex !== row) {
      cell.tvIndex = row;
      cell.init(row, this.cellData, this);
    }
  }

  uninitCell(cell: TableViewCell): void {
    if (cell.tvIndex >= 0) {
      cell.uninit();
      cell.tvIndex = -1;
    }
  }

  putCell(cell: TableViewCell): void {
    cell._tvIndex = -1;
    cell.node.removeFromParent();
    this._cellPool.push(cell);
  }

  getCell(): TableViewCell {
    const cell =
      this._cellPool.pop() ?? (this.cell && instantiate(this.cell).getComponent(TableViewCell));
    if (!cell) {
      throw new Error(`The cells of "${this.node.name}" have no TableViewCell`);
    }
    return cell;
  }
}

function lengthOf(node: Node | null, isHorizontal: boolean): number {
  return node?.[isHorizontal ? 'width' : 'height'] ?? 0;
}
