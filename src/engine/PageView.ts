import type { Node } from './Node';
import { PageIndicator } from './PageIndicator';
import { callPrefabHandler, type PrefabHandler } from './prefabHandler';
import { ScrollView } from './ScrollView';

/** Share of a page that has to be dragged for a turn; a faster finger needs less. */
const TURN_AT = 0.35;
const TURN_SPEED = 500;

/**
 * Pages side by side, each as wide as the view; they are the children of its content, which need no layout. When
 * a page has come to rest, the method named in `turn` runs and 'page-turned' is announced.
 */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  turn: PrefabHandler = '';
  /** Seconds in which a page moves in. */
  turnSeconds = 0.3;
  /** The path of a node with a `PageIndicator`. */
  indicator = '';

  private _pageIndex = 0;
  private _announcedIndex = 0;

  /** The page that is shown, or about to be. */
  get pageIndex(): number {
    return this._pageIndex;
  }

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  override prefabHandlers(): readonly PrefabHandler[] {
    return [this.turn];
  }

  override onEnable(): void {
    super.onEnable();
    this.content?.on('child-added', this._layPages, this);
    this.content?.on('child-removed', this._layPages, this);
    this.content?.parent?.on('resized', this._layPages, this);
    this._layPages();
  }

  override onDisable(): void {
    super.onDisable();
    this.content?.off('child-added', this._layPages, this);
    this.content?.off('child-removed', this._layPages, this);
    this.content?.parent?.off('resized', this._layPages, this);
  }

  addPage(page: Node): void {
    this.content?.addChild(page);
  }

  removeAllPages(): void {
    this.content?.destroyChildren();
  }

  scrollToPage(index: number, seconds = this.turnSeconds): void {
    this._pageIndex = Math.max(0, Math.min(this.pages.length - 1, index));
    this.scrollToOffset({ x: this._pageIndex * this._pageWidth }, seconds);
    this._showIndicator();
    if (!this.isScrolling) {
      this.onRest();
    }
  }

  /** A finger that stops a turn does not leave the page halfway. */
  override stopScroll(): void {
    if (this.isScrolling) {
      this.scrollToOffset({ x: this._pageIndex * this._pageWidth });
    }
    super.stopScroll();
  }

  /** Turns one page, whatever the wheel's step. */
  protected override onWheel(turn: number): void {
    if (!this.isScrolling) {
      this.scrollToPage(this._pageIndex + Math.sign(turn));
    }
  }

  protected override onRelease(): void {
    const { speed, at } = this.across;
    const drawn = at / this._pageWidth - this._pageIndex;
    const turns = Math.abs(drawn) > TURN_AT || speed * Math.sign(drawn) > TURN_SPEED;
    this.scrollToPage(this._pageIndex + (turns ? Math.sign(drawn) : 0));
  }

  protected override onRest(): void {
    if (this._pageIndex !== this._announcedIndex) {
      this._announcedIndex = this._pageIndex;
      callPrefabHandler(this.node, this.turn, this);
      this.node.emit('page-turned', this);
    }
  }

  private get _pageWidth(): number {
    return this.content?.parent?.width || 1;
  }

  private _layPages(): void {
    const { content } = this;
    const view = content?.parent;
    if (!content || !view) {
      return;
    }
    content.setSize(view.width * content.children.length, view.height);
    const left = -content.width * content.anchorX;
    content.children.forEach((page, index) => {
      const middle = left + (index + 0.5) * view.width;
      page.x = middle + (page.anchorX - 0.5) * page.width;
    });
    // A page that turns goes on, whatever is added behind it.
    if (!this.isScrolling) {
      this.scrollToPage(this._pageIndex, 0);
    }
  }

  private _showIndicator(): void {
    const node = this.indicator && this.node.find(this.indicator);
    if (node) {
      node.getComponent(PageIndicator)?.show(this.pages.length, this._pageIndex);
    }
  }
}
