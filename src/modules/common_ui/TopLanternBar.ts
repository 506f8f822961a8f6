import { View } from '@/core/common/View';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { lanternTexts } from '@/core/manager/helpers/lanternTexts';
import { cloneNode, Node, RichText, ref, tween } from '@/engine';
import { NewsPlace } from '@/theme';

const SLIDE = 0.5;
const HOLD = 5;
/** Seconds for which the beginning and the end of a long message stand still. */
const STILL_TIME = 1;
/** Speed of a long message in pixels a second. */
const READING_SPEED = 130;

/** The bar on which news slides by, one message at a time. */
export class TopLanternBar extends View {
  /** Messages that wait, the oldest first. */
  static readonly dataList = lanternTexts;

  override viewType = ViewEnum.TIPS;
  /** Copied for every message. */
  _itemNode = ref(Node, 'bar/container/item');

  private _bar = ref(Node, 'bar');
  private _container = ref(Node, 'bar/container');
  private _usualPlace = ref(Node, 'usual_place');
  private _containerWidth = 0;
  private _movingItem: Node | null = null;

  // The bar stays on the layer it was made for.
  override onLoad(): void {}

  override start(): void {
    this._settle();
    this._checkStat();
  }

  override update(seconds: number): void {
    super.update(seconds);
    this._settle();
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

  /** Goes where the screen that is open has room for it. */
  private _settle(): void {
    const { x, y, width, height } = (NewsPlace.newest ?? this._usualPlace).worldBox;
    this._bar.setSize(width, height);
    this._bar.position = this.node.toLocal({ x: x + width / 2, y: y + height / 2 });
    this._containerWidth = this._container.width;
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
    this._settle();
    const item = cloneNode(this._itemNode);
    item.active = true;
    const text = item.getComponent(RichText);
    if (text) {
      text.text = message;
    }
    this._movingItem = item;
    this._container.addChild(item);
    item.x = this._containerWidth;
    const hidden = Math.max(0, item.width - this._containerWidth);
    tween(item)
      .to(SLIDE, { x: 0 })
      .delay(STILL_TIME)
      .to(Math.max(HOLD - 2 * STILL_TIME, hidden / READING_SPEED), { x: -hidden })
      .delay(STILL_TIME)
      .to(SLIDE, { x: -item.width })
      .call(() => {
        item.destroy();
        this._movingItem = null;
        this._checkStat();
      })
      .start();
  }
}
