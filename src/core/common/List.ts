import {
  Component,
  instantiate,
  type Node,
  optionalRef,
  type PointerInput,
  prefabRef,
  ScrollView,
} from '@/engine';
import { isResting } from './ask';
import { rowInTurn } from './rowInTurn';

export enum ListType {
  Vertical = 0,
  Horizontal = 1,
  /** Line after line with `cell` items each. */
  Grid = 2,
}

/**
 * Function that fills an item. It is typed as a method, so that each screen can name its own type
 * of row.
 */
type ItemHandler = { handle(index: number, item: Node, row: unknown): void }['handle'];

declare module '@/engine/Node' {
  interface NodeData {
    /** The row that an item of a `List` shows. */
    itemID?: number;
  }
}

/** Number of additional lines beyond the visible ones. */
const SPARE = 2;

/**
 * Shows any number of rows in the scroll view "ScrollView" below it, with a few items that go round as it scrolls.
 * Take it for grids, and for items of which the player selects one.
 */
export class List extends Component {
  itemRender = prefabRef();
  type = ListType.Vertical;
  itemWidth = 0;
  itemHeight = 0;
  spaceX = 0;
  spaceY = 0;
  /** Items of a grid in one line. */
  cell = 1;

  scrollView = optionalRef(ScrollView, 'ScrollView');
  /** Nodes in use. */
  readonly items: Node[] = [];

  private itemDataList: unknown[] = [];
  private readonly itemPool: Node[] = [];
  /** Number of rows, and the largest number of items that they need. */
  private totalCount = 0;
  private spawnCount = 0;
  private renderHandler: ItemHandler | null = null;
  private renderObj: object | null = null;
  private selectHandler: ItemHandler | null = null;
  private selectObj: object | null = null;

  override onLoad(): void {
    this.scrollView?.node.on('scrolling', this._recycle, this);
  }

  override onDetach(): void {
    for (const item of this.itemPool) {
      item.destroy();
    }
  }

  /** The rows to show. The list stays where it is scrolled, as far as there are still rows. */
  set array(rows: readonly unknown[]) {
    this.itemDataList = [...rows];
    this.scrollView?.node.on('resized', this._show, this);
    this._show();
  }

  private _show(): void {
    this.countListParam();
    this.createList();
  }

  /** Fills an item with its row; a place of a grid behind the last row has none. */
  setRenderHandler(handler: ItemHandler, target: object): void {
    this.renderHandler = handler;
    this.renderObj = target;
  }

  /** Hears of every tap on an item. */
  setSelectHandler(handler: ItemHandler, target: object): void {
    this.selectHandler = handler;
    this.selectObj = target;
  }

  /** Takes in a row before another. */
  addItemAt(index: number, row: unknown): void {
    if (this.isExsit(index)) {
      this.array = this.itemDataList.toSpliced(index, 0, row);
    }
  }

  private isExsit(index: number): boolean {
    return index >= 0 && index < this.itemDataList.length;
  }

  // Measures

  private get _isAcross(): boolean {
    return this.type === ListType.Horizontal;
  }

  /** Distance of two lines. */
  private get _step(): number {
    return this._isAcross ? this.itemWidth + this.spaceX : this.itemHeight + this.spaceY;
  }

  private get _viewLength(): number {
    const { width = 0, height = 0 } = this.scrollView?.node ?? {};
    return this._isAcross ? width : height;
  }

  private get _scrolled(): number {
    if (!this.scrollView?.isRunning) {
      return 0;
    }
    const { x, y } = this.scrollView.offset;
    return this._isAcross ? -x : y;
  }

  private countListParam(): void {
    const { scrollView, _isAcross: isAcross } = this;
    this.totalCount = Math.ceil(this.itemDataList.length / this.cell);
    this.spawnCount = (Math.round(this._viewLength / this._step) + SPARE) * this.cell;
    if (scrollView?.content) {
      scrollView.horizontal = isAcross;
      scrollView.vertical = !isAcross;
      scrollView.content[isAcross ? 'width' : 'height'] = this.totalCount * this._step;
    }
  }

  // Items

  private createList(): void {
    const { items } = this;
    const count = Math.min(this.totalCount * this.cell, this.spawnCount);
    for (const item of items.splice(count)) {
      item.removeFromParent();
      this.itemPool.push(item);
    }
    while (items.length < count) {
      const item = this.getItem();
      this.scrollView?.content?.addChild(item);
      items.push(item);
    }
    for (const item of items) {
      item.data.itemID = undefined;
    }
    this._recycle();
  }

  private getItem(): Node {
    const pooled = this.itemPool.pop();
    if (pooled) {
      return pooled;
    }
    const item = instantiate(this.itemRender);
    item.on('touch-end', this.onItemTap, this, true);
    return item;
  }

  /** Gives items that are out of view the rows that come next. */
  private _recycle(): void {
    const { items, cell } = this;
    const middle = (this._scrolled + this._viewLength / 2) / this._step;
    for (const [place, item] of items.entries()) {
      const turn = Math.floor(place / cell);
      const line = rowInTurn(turn, items.length / cell, this.totalCount, middle);
      const index = line * cell + (place % cell);
      if (index !== item.data.itemID) {
        item.data.itemID = index;
        this._placeItem(item, line, place % cell);
        this.renderHandler?.call(this.renderObj, index, item, this.itemDataList[index]);
      }
    }
  }

  private _placeItem(item: Node, line: number, column: number): void {
    const { width, height, anchorX, anchorY } = this.scrollView?.content ?? this.node;
    const left = this.itemWidth * item.anchorX - width * anchorX;
    const top = height * (1 - anchorY) - this.itemHeight * (1 - item.anchorY);
    const along = line * this._step;
    switch (this.type) {
      case ListType.Horizontal:
        item.setPosition(left + along, height * (0.5 - anchorY));
        break;
      case ListType.Grid:
        item.setPosition(left + column * (this.itemWidth + this.spaceX), top - along);
        break;
      default:
        item.setPosition(width * (0.5 - anchorX), top - along);
    }
  }

  private onItemTap({ currentTarget: item }: PointerInput): void {
    if (isResting(item)) {
      return;
    }
    const index = item.data.itemID ?? 0;
    this.selectHandler?.call(this.selectObj, index, item, this.itemDataList[index]);
  }
}
