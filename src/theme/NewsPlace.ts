import { Component, type Node } from '@/engine';

/**
 * Marks where on its screen news may slide by without covering anything; the newest open place counts. The node around
 * it is the bar that hints keep off.
 */
export class NewsPlace extends Component {
  private static _open: readonly Node[] = [];

  static get newest(): Node | undefined {
    return NewsPlace._open.at(-1);
  }

  override onEnable(): void {
    NewsPlace._open = [...NewsPlace._open, this.node];
  }

  override onDisable(): void {
    NewsPlace._open = NewsPlace._open.filter((node) => node !== this.node);
  }
}
