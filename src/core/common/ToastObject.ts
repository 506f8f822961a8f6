/*
 * Shows a short text at one of nine places on the screen, fades it out after a time and destroys
 * it. `setPosition` has to come before `show`, which loads the prefab and places the toast when it
 * arrives. All toasts share the list of visible ones, by which a new toast moves or removes the
 * earlier ones at its own position.
 */
import { ColorConfig } from '@/core/config/ColorConfig';
import { type Duration, Position, ToastColor, ToastType } from '@/core/enum/ToastEnum';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node, type Point, Prefab, screen, tween } from '@/engine';
import { INK } from '@/theme';

const PREFAB = 'prefabs/modules/common_ui/toast_ui';
const FADE = 0.2;
/**
 * How far an older toast moves for each new one at its position; after two more it lies 112 from
 * where it began.
 */
const STEP = 56;
const MARGIN = 60;

/** Direction of each position from the middle, from -1 to 1. */
const SIDES: Record<Position, readonly [across: number, up: number]> = {
  [Position.CENTER]: [0, 0],
  [Position.TOP]: [0, 1],
  [Position.TOP_LEFT]: [-1, 1],
  [Position.LEFT]: [-1, 0],
  [Position.BOTTOM_LEFT]: [-1, -1],
  [Position.BOTTOM]: [0, -1],
  [Position.BOTTOM_RIGHT]: [1, -1],
  [Position.RIGHT]: [1, 0],
  [Position.TOP_RIGHT]: [1, 1],
};

/** Text that appears, stays for a time and vanishes. */
export class ToastObject {
  /** Visible messages, the newest last. */
  private static _shown: ToastObject[] = [];

  /**
   * Stays null until the prefab has arrived.
   */
  private _node: Node | null = null;
  private _position = Position.CENTER;
  private _offset: Point = { x: 0, y: 0 };

  constructor(
    private readonly _text: string,
    private readonly _duration: Duration,
    private readonly _type: ToastType,
    private readonly _color: ToastColor,
  ) {}

  setPosition(position: Position, x: number, y: number): void {
    this._position = position;
    this._offset = { x, y };
  }

  /**
   * If the prefab can't be loaded, nothing appears and the toast never enters `_shown`.
   */
  show(): void {
    ResManager.instance.loadAsset(PREFAB, Prefab, null, (_error, prefab) => {
      if (prefab) {
        this._place(prefab.instantiate());
      }
    });
  }

  private _place(node: Node): void {
    // Must run before this toast joins `_shown`, or a toast of type `ONE` would remove itself.
    this._makeRoom();
    ToastObject._shown.push(this);
    this._node = node;
    const label = node.getComponentInChildren(Label);
    if (label) {
      label.text = this._text;
      label.node.color = colorOf(this._color);
    }
    const [across, up] = SIDES[this._position];
    const { width, height } = screen.visibleSize;
    // Across, the margin is kept from the toast's edge, but upward from its anchor. On a screen of
    // 1280 by 720, a toast 200 wide at `TOP_RIGHT` gets x = 540 - 60 = 480 and y = 360 - 60 = 300,
    // plus the offset.
    node.setPosition(
      this._offset.x + across * ((width - node.width) / 2 - MARGIN),
      this._offset.y + up * (height / 2 - MARGIN),
    );
    node.opacity = 0;
    UIManager.instance.tips.addChild(node);
    tween(node)
      .to(FADE, { opacity: 255 })
      .delay(this._duration)
      .to(FADE, { opacity: 0 })
      .call(() => this._remove())
      .start();
  }

  /** A single toast takes the place of those before it; others move on. */
  private _makeRoom(): void {
    const before = ToastObject._shown.filter((toast) => toast._position === this._position);
    for (const toast of before) {
      if (this._type === ToastType.ONE) {
        toast._remove();
      } else if (toast._node) {
        toast._node.y += this._position === Position.TOP ? -STEP : STEP;
      }
    }
  }

  private _remove(): void {
    // Sets a new list instead of changing the old one. `_makeRoom` calls this while it goes
    // through its own filtered copy.
    ToastObject._shown = ToastObject._shown.filter((toast) => toast !== this);
    this._node?.destroy();
    ResManager.instance.releaseAssetByPath(PREFAB, Prefab);
  }
}

function colorOf(color: ToastColor): number {
  switch (color) {
    case ToastColor.GREEN:
      return INK.gold;
    case ToastColor.RED:
      return INK.loss;
    case ToastColor.YELLOW:
      return ColorConfig.COLOR_FEFFAA;
  }
}
