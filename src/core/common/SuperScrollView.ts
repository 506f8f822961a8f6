import { SUPER_SCROLL_TYPE } from '@/core/enum/SuperScrollEnum';
import {
  clock,
  guard,
  instantiate,
  Layout,
  type Node,
  type Point,
  prefabRef,
  ScrollView,
} from '@/engine';
import { SuperListItem } from './SuperListItem';
import { showInView } from './showInView';

/** Margin round the list in which its items are shown; there is none above it. */
const MARGIN = 100;

/** The making of one list of items. */
interface Load {
  rows: readonly unknown[];
  /** Runs a frame after the last item. */
  onEnd: (() => void) | null | undefined;
  /** Runs at every pause. */
  onPause: (() => void) | null | undefined;
}

/**
 * A list of modest length with one item per row. It can make them over several frames, so that none of these takes
 * long, and hides items that are scrolled out of view. Take it for items of different heights.
 */
export class SuperScrollView extends ScrollView {
  /** Template of the items; its root has a `SuperListItem`. */
  pfItemTemplate = prefabRef();
  /** The milliseconds of a frame that may go into new items. */
  duration = 1;
  /** Number of items created between two checks of the time. */
  _instanceCount = 1;

  /**
   * Items that are being created. Each run has its own record, so that a cancelled one does not
   * continue in the next.
   */
  private _load: Load | null = null;
  private _improveType = SUPER_SCROLL_TYPE.SCROLL_IMPROVE;
  private _isImproved = false;
  private _hasScrolled = false;

  override onEnable(): void {
    super.onEnable();
    // The renderer moves the content as one, however many items lie in it.
    this.content?.view.enableRenderGroup();
    this.content?.on('resized', this._onContentResized, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.content?.off('resized', this._onContentResized, this);
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (this._hasScrolled) {
      this._hasScrolled = false;
      this.improveDC();
    }
  }

  /** A larger list has more in view. */
  override onResize(): void {
    this._hasScrolled ||= this._isImproved;
  }

  /** Content that has become shorter may have moved, without a scroll. */
  private _onContentResized(): void {
    this._hasScrolled ||= this._isImproved && this.isLoadingFinished;
  }

  // Items

  /**
   * Makes the items anew, one for each row. The promise resolves when they exist; the callback runs a frame later.
   * No rows only empty the list, and while a list is being made no other can be.
   */
  async setData(
    rows: readonly unknown[],
    isFrameLoading = false,
    cb?: (() => void) | null,
    frameCb?: (() => void) | null,
  ): Promise<void> {
    if (!this.isLoadingFinished) {
      console.log('still loading');
      return;
    }
    this.content?.destroyChildren();
    if (rows.length === 0) {
      return;
    }
    const load = { rows, onEnd: cb, onPause: frameCb };
    this._load = load;
    if (isFrameLoading) {
      await this.executePreFrame(this.getItemGenerator(load), this.duration);
    } else {
      for (const [index, row] of rows.entries()) {
        this.initItem(row, index);
      }
      this._finish(load);
    }
  }

  get isLoadingFinished(): boolean {
    return this._load === null;
  }

  /** Empties the list, and breaks off what is being made; the callback of that still runs. */
  releaseAllItem(): void {
    this._load = null;
    this.content?.destroyChildren();
  }

  /** Adds an item behind all others. */
  addItem(row: unknown): void {
    this.initItem(row, this._items.length);
  }

  /** Adds an item at a place among the others. */
  async addData(row: unknown, index: number): Promise<void> {
    for (const item of this._items.slice(index).reverse()) {
      item.zIndex++;
    }
    this.initItem(row, index);
  }

  getItem(index: number): Node | null {
    return this._items[index] ?? null;
  }

  newItemNode(): Node {
    return instantiate(this.pfItemTemplate);
  }

  initItem(row: unknown, index: number): void {
    const node = this.newItemNode();
    node.name = `listItem${index}`;
    this.content?.addChild(node, index);
    // An error in one item does not stop the others.
    guard(() => node.getComponent(SuperListItem)?.setData(row));
  }

  /** Runs steps until the time for this frame is used up, and goes on in the next one. */
  executePreFrame(steps: Iterator<void>, duration: number): Promise<void> {
    return new Promise((resolve) => {
      const runSlice = () => {
        const start = performance.now();
        while (!steps.next().done) {
          if (performance.now() - start > duration) {
            this._inNextFrame(runSlice);
            return;
          }
        }
        resolve();
      };
      runSlice();
    });
  }

  private *getItemGenerator(load: Load): Generator<void> {
    for (let index = 0; index < load.rows.length && load === this._load; index++) {
      this.initItem(load.rows[index], index);
      if ((index + 1) % this._instanceCount === 0) {
        load.onPause?.();
        yield;
      }
    }
    console.log('getItemGenerator--end-->');
    this._finish(load);
  }

  private _finish(load: Load): void {
    if (this._load === load) {
      this._load = null;
    }
    this._inNextFrame(() => {
      load.onEnd?.();
      this.improveDC();
    });
  }

  private _inNextFrame(action: () => void): void {
    const { frame } = clock;
    const wait = () => {
      if (clock.frame > frame) {
        this.unschedule(wait);
        action();
      }
    };
    this.schedule(wait);
  }

  private get _items(): readonly Node[] {
    return this.content?.children ?? [];
  }

  // Hiding what is out of view

  setImproveMode(type: SUPER_SCROLL_TYPE): void {
    this._improveType = type;
  }

  /** Hides the items that are out of view, and shows those that have come in. */
  improveDC(): void {
    this._isImproved = true;
    showInView(this, { left: MARGIN, right: MARGIN, bottom: MARGIN });
  }

  /** Screens that fill the list themselves say by `improveDC` when it is complete. */
  protected override onScroll(): void {
    this._hasScrolled = this._isImproved || this._improveType === SUPER_SCROLL_TYPE.SCROLL_IMPROVE;
  }

  // Scrolling to an item

  /** Brings an item into view, if the content has a layout that goes the way in which the list scrolls. */
  scrollToIndex(index: number, seconds = 0.2): void {
    const count = this._items.length;
    console.log('index:', index, 'childCount:', count);
    if (index < 0) {
      console.log('index too small');
    } else if (index >= count) {
      console.log('index too large');
    }
    const place = Math.max(1, Math.min(index + 1, count));
    const item = this.getItem(place - 1);
    const layout = this.content?.getComponent(Layout);
    if (!item || !layout) {
      return;
    }
    if (!this._goesAlong(layout)) {
      console.log('wrong kind of layout', layout.type);
      return;
    }
    const perLine = itemsPerLine(layout, item);
    const share = Math.ceil(place / perLine) / Math.ceil(count / perLine);
    const { x, y } = this.maxOffset;
    const start = startOf(item, layout);
    // An item near the start of a long list would be scrolled out of view by its share alone.
    if (isDownward(layout)) {
      this.scrollToOffset({ y: Math.min(share * y, start.y) }, seconds);
    } else {
      this.scrollToOffset({ x: Math.min(share * x, start.x) }, seconds);
    }
  }

  private _goesAlong(layout: Layout): boolean {
    switch (layout.type) {
      case 'vertical':
        return this.vertical && !this.horizontal;
      case 'horizontal':
        return this.horizontal && !this.vertical;
      default:
        return true;
    }
  }
}

function isDownward({ type }: Layout): boolean {
  return type === 'vertical' || type === 'rows';
}

function itemsPerLine(layout: Layout, item: Node): number {
  const { node, spacingX, spacingY } = layout;
  switch (layout.type) {
    case 'rows': {
      const room = node.width - layout.paddingLeft - layout.paddingRight + spacingX;
      return Math.floor(room / (item.width + spacingX));
    }
    case 'columns': {
      const room = node.height - layout.paddingTop - layout.paddingBottom + spacingY;
      return Math.floor(room / (item.height + spacingY));
    }
    default:
      return 1;
  }
}

/** Distance of an item from the first place of its layout. */
function startOf(item: Node, layout: Layout): Point {
  const { node, paddingLeft, paddingTop } = layout;
  const { x, y, height } = item.box;
  return {
    x: x + node.width * node.anchorX - paddingLeft,
    y: node.height * (1 - node.anchorY) - y - height - paddingTop,
  };
}
