import { View } from '@/core/common/View';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { lanternTexts } from '@/core/manager/assistant/lanternTexts';
import { cloneNode, Node, RichText, ref, tween } from '@/engine';

const SLIDE = 0.5;
const HOLD = 5;

/** The bar on which news slides by, one message at a time. */
export class TopLanternBar extends View {
  /** Messages that wait, the oldest first. */
  static readonly dataList = lanternTexts;

  override viewType = ViewEnum.TIPS;
  /** Copied for every message. */
  _itemNode = ref(Node, 'container/item');

  private _container = ref(Node, 'container');
  private _containerWidth = 0;
  private _movingItem: Node | null = null;

  // The bar stays on the layer it was made for.
  override onLoad(): void {}

  override start(): void {
    this._containerWidth = this._container.width;
    this._checkStat();
  }

  play(text: string | readonly string[]): void {
    for (const message of [text].flat()) {
      TopLanternBar.dataList.push(message);
      this._checkStat();
    }
  }

  clearAll(): void {
    TopLanternBar.dataList.length = 0;
  }

  private _checkStat(): void {
    if (!this._movingItem && this._containerWidth > 0) {
      this._checkNext();
    }
  }

  private _checkNext(): void {
    const message = TopLanternBar.dataList.shift();
    this.node.active = message !== undefined;
    if (message === undefined) {
      return;
    }
    const item = cloneNode(this._itemNode);
    item.active = true;
    const text = item.getComponent(RichText);
    if (text) {
      text.text = message;
    }
    this._movingItem = item;
    this._container.addChild(item);
    item.x = this._containerWidth;
    tween(item)
      .to(SLIDE, { x: 0, y: 0 })
      .delay(HOLD)
      .to(SLIDE, { x: -item.width, y: 0 })
      .call(() => {
        item.destroy();
        this._movingItem = null;
        this._checkStat();
      })
      .start();
  }
}
