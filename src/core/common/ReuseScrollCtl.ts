import { Component, cloneNode, Layout, type Node, ScrollView } from '@/engine';
import { fillInTurns } from './fillInTurns';
import { rowInTurn } from './rowInTurn';

/** Fills a node with a row. Typed as a method, so that a screen's function may name the kind of row it knows. */
type FillRow = { fill(node: Node, row: unknown): void }['fill'];

/** Content of a `ReuseScrollCtl`. */
export class ScrollReuseData {
  /** Template of the nodes, which is not part of the scene. */
  subItem: Node | null = null;

  constructor(
    public totalDataList: readonly unknown[] | null,
    public setDataFunc: FillRow | null,
    /** 0 for the height of the nodes. */
    public itemHeight = 0,
  ) {}
}

declare module '@/engine/Node' {
  interface NodeData {
    /** The row that a node of a `ReuseScrollCtl` shows. */
    itemIndex?: number;
  }
}

/** Number of additional nodes beyond the visible ones. */
const SPARE = 3;

/**
 * Lets the list on its node show any number of rows with a few nodes, which go round as it scrolls. Take it for plain
 * rows that need no class of their own: a function fills them.
 */
export class ReuseScrollCtl extends Component {
  private _scrollData: CompleteData | null = null;
  private _itemHeight = 0;
  /** Number of rows for which the list was set up. */
  private _rowCount = 0;

  override onDestroy(): void {
    this.node.off('scrolling', this._recycle, this);
    this.node.off('resized', this._fit, this);
  }

  /** Makes the nodes, and shows the rows from the first one on. */
  createScroll(data: ScrollReuseData): void {
    const scrollView = this.getComponent(ScrollView);
    const content = scrollView?.content;
    if (!content || !isComplete(data)) {
      return;
    }
    if (!data.subItem) {
      console.log('reuse scroll need subItem');
      return;
    }
    const layout = content.getComponent(Layout);
    if (layout) {
      layout.enabled = false;
    }
    content.destroyChildren();
    this._setUp(data, data.itemHeight || data.subItem.height);
    scrollView.scrollToTop();
    this._fit();
  }

  /** Takes the nodes that the list has already, one below the other from the first row on. */
  initData(data: ScrollReuseData): void {
    const content = this.getComponent(ScrollView)?.content;
    if (!content || !isComplete(data)) {
      return;
    }
    for (const [row, node] of content.children.entries()) {
      node.data.itemIndex = row;
    }
    this._setUp(data, data.itemHeight || (content.children[0]?.height ?? 0));
  }

  /** Shows other rows: where the list stands when every row has its node, else from the first one on. */
  refreshScroll(rows: readonly unknown[]): void {
    const data = this._scrollData;
    const nodes = this.getComponent(ScrollView)?.content?.children ?? [];
    if (!data) {
      return;
    }
    data.totalDataList = rows;
    if (rows.length !== nodes.length || rows.length !== this._rowCount) {
      this.createScroll(data);
      return;
    }
    this.refill(rows);
  }

  /** Shows newer rows in place of as many former ones, where the list stands. */
  refill(rows: readonly unknown[]): void {
    const data = this._scrollData;
    if (!data) {
      return;
    }
    data.totalDataList = rows;
    for (const node of this.getComponent(ScrollView)?.content?.children ?? []) {
      data.setDataFunc(node, rows[node.data.itemIndex ?? 0]);
    }
  }

  /** Shows the former rows and more below them, where the list stands. */
  extend(rows: readonly unknown[]): void {
    const data = this._scrollData;
    if (data) {
      data.totalDataList = rows;
      this._setUp(data, this._itemHeight);
      this._fit();
    }
  }

  private _setUp(data: CompleteData, itemHeight: number): void {
    this._scrollData = data;
    this._rowCount = data.totalDataList.length;
    this._itemHeight = itemHeight;
    const content = this.getComponent(ScrollView)?.content;
    if (content) {
      content.height = itemHeight * this._rowCount;
    }
    this.node.on('scrolling', this._recycle, this);
    this.node.on('resized', this._fit, this);
  }

  /** Has as many nodes as the view needs; without a template it keeps those that there are. */
  private _fit(): void {
    const data = this._scrollData;
    const content = this.getComponent(ScrollView)?.content;
    if (!data?.subItem || !content) {
      return;
    }
    const fitting = Math.ceil(this.node.height / this._itemHeight);
    const count = Math.min(fitting + SPARE, this._rowCount);
    for (const node of content.children.slice(count)) {
      node.destroy();
    }
    const missing = Array(Math.max(0, count - content.children.length)).fill(data.subItem);
    fillInTurns(this, missing, missing.length, (template: Node) => {
      const node = cloneNode(template);
      node.active = true;
      node.x = 0;
      content.addChild(node);
      this._recycle();
    });
    this._recycle();
  }

  /** Gives nodes that are out of view the rows that come next. */
  private _recycle(): void {
    const data = this._scrollData;
    const scrollView = this.getComponent(ScrollView);
    const nodes = scrollView?.content?.children ?? [];
    if (!data || !scrollView) {
      return;
    }
    const middle = (scrollView.offset.y + this.node.height / 2) / this._itemHeight;
    for (const [place, node] of nodes.entries()) {
      const row = rowInTurn(place, nodes.length, this._rowCount, middle);
      if (row !== node.data.itemIndex) {
        node.data.itemIndex = row;
        node.y = placeOf(row, node, this._itemHeight);
        data.setDataFunc(node, data.totalDataList[row]);
      }
    }
  }
}

interface CompleteData extends ScrollReuseData {
  totalDataList: readonly unknown[];
  setDataFunc: FillRow;
}

function isComplete(data: ScrollReuseData): data is CompleteData {
  if (!data.totalDataList) {
    console.log('reuse scroll need totalDataList');
    return false;
  }
  if (!data.setDataFunc) {
    console.log('reuse scroll need setDataFunc');
    return false;
  }
  return true;
}

/** Position of a row below the top of the content. */
function placeOf(row: number, node: Node, height: number): number {
  return -height * (row + 1 - node.anchorY);
}
