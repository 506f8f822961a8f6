/*
 * Keeps one drawn view in step with the frame, sizing, tiling and fill of a component. Setters
 * store their value and lead either to `_show`, which reuses or rebuilds the view and settles the
 * node's size, or straight to `_coverRest`, which masks the unfilled part. `_place` fits the view
 * to the node and ends in `_coverRest`, so the mask follows a change of size. View and mask are
 * dropped together.
 */
import { Graphics, NineSliceSprite, Sprite as PixiSprite, TilingSprite } from 'pixi.js';
import type { SpriteFrame } from './assets/SpriteFrame';
import { Component } from './Component';

/**
 * Source of the node's size: the whole picture, the picture without clear edges, or the node
 * itself.
 */
export type SpriteSize = 'raw' | 'trimmed' | 'custom';
export type FillFrom = 'left' | 'right' | 'bottom' | 'top' | 'clock';

/** A picture. One whose frame has a border is stretched between its corners. */
export class Sprite extends Component {
  private _frame: SpriteFrame | null = null;
  private _sizing: SpriteSize = 'raw';
  private _tiled = false;
  private _fill = 1;
  private _fillFrom: FillFrom = 'left';
  private _view: PixiSprite | NineSliceSprite | TilingSprite | null = null;
  private _cover: Graphics | null = null;

  get spriteFrame(): SpriteFrame | null {
    return this._frame;
  }
  set spriteFrame(frame: SpriteFrame | null) {
    if (frame === this._frame || !this.isValid) {
      return;
    }
    this._frame = frame;
    this._show();
  }

  get sizing(): SpriteSize {
    return this._sizing;
  }
  set sizing(value: SpriteSize) {
    this._sizing = value;
    this._show();
  }

  /** Repeats the picture over the node in place of stretching it. */
  get tiled(): boolean {
    return this._tiled;
  }
  set tiled(value: boolean) {
    this._tiled = value;
    // `canShow` does not tell a tiling view from a plain one, so the old view has to go or it
    // would be used again.
    this._drop();
    this._show();
  }

  /** Visible share of the picture: 0 to 1 from its start, below 0 from its end. */
  get fill(): number {
    return this._fill;
  }
  set fill(value: number) {
    // Values beyond the ends are cut: 1.5 becomes 1 and -3 becomes -1.
    this._fill = Math.max(-1, Math.min(1, value));
    this._coverRest();
  }

  get fillFrom(): FillFrom {
    return this._fillFrom;
  }
  set fillFrom(value: FillFrom) {
    this._fillFrom = value;
    this._coverRest();
  }

  /** Drawn object, for grey rendering and the like; null without a picture. */
  get view(): PixiSprite | NineSliceSprite | TilingSprite | null {
    return this._view;
  }

  override onRecolor(): void {
    if (this._view) {
      this._view.tint = this.node.color;
    }
  }

  override onResize(): void {
    this._place();
  }

  override copyFrom(other: Sprite): void {
    // Written to the field directly, so that the frame set next is shown once and already with the
    // right sizing.
    this._sizing = other._sizing;
    this.spriteFrame = other._frame;
  }

  override onDetach(): void {
    this._drop();
  }

  private _show(): void {
    const frame = this._frame;
    if (!frame) {
      if (this._view) {
        // The view is only hidden, ready for a later frame that it can show; the node keeps its
        // size.
        this._view.visible = false;
      }
      return;
    }
    if (this._view && canShow(this._view, frame)) {
      this._view.texture = frame.texture;
      this._view.visible = true;
    } else {
      this._drop();
      this._view = this._makeView(frame);
      this._view.tint = this.node.color;
      // Index 0 puts the picture behind whatever the node's view already holds.
      this.node.view.addChildAt(this._view, 0);
    }
    if (this._sizing === 'custom') {
      this._place();
      return;
    }
    const { width, height } = this._sizing === 'raw' ? frame.originalSize : frame.trimmedSize;
    // With an unchanged size there is no resize to rely on, yet a new texture still has to be
    // fitted; otherwise `onResize` does the placing.
    if (width === this.node.width && height === this.node.height) {
      this._place();
    } else {
      this.node.setSize(width, height);
    }
  }

  private _makeView(frame: SpriteFrame): PixiSprite | NineSliceSprite | TilingSprite {
    if (frame.slice) {
      // The border is ordered left, top, right, bottom, and takes precedence over tiling.
      const [leftWidth, topHeight, rightWidth, bottomHeight] = frame.slice;
      return new NineSliceSprite({
        texture: frame.texture,
        leftWidth,
        topHeight,
        rightWidth,
        bottomHeight,
      });
    }
    return this._tiled
      ? new TilingSprite({ texture: frame.texture })
      : new PixiSprite(frame.texture);
  }

  private _place(): void {
    const { node, _view: view } = this;
    if (!view || !this._frame) {
      return;
    }
    const left = -node.width * node.anchorX;
    // `anchorY` counts from the bottom while the view's y grows downwards: at height 100, an
    // anchor of 0 gives -100 and an anchor of 1 gives 0.
    const top = -node.height * (1 - node.anchorY);
    if (view instanceof PixiSprite) {
      // A plain sprite is scaled from its untrimmed size: 50 wide on a node of 200 gives 4. The
      // other kinds take the size itself, which leaves borders and tiles unstretched.
      const { width, height } = this._frame.texture.orig;
      view.scale.set(node.width / width, node.height / height);
    } else {
      view.setSize(node.width, node.height);
    }
    view.position.set(left, top);
    this._coverRest();
  }

  /** Masks what the fill leaves out. */
  private _coverRest(): void {
    const { _view: view, node } = this;
    if (!view || (this._fill === 1 && !this._cover)) {
      return;
    }
    if (this._fill === 1) {
      // The view must let go of the mask before that is destroyed.
      view.mask = null;
      this._cover?.destroy();
      this._cover = null;
      return;
    }
    if (!this._cover) {
      this._cover = new Graphics();
      node.view.addChildAt(this._cover, 0);
      view.mask = this._cover;
    }
    this._cover.clear();
    drawFill(this._cover, this._fill, this._fillFrom, node.width, node.height);
    // `drawFill` counts from the top left corner, so the mask sits where the view does.
    this._cover.position.set(view.x, view.y);
  }

  private _drop(): void {
    this._view?.destroy();
    this._cover?.destroy();
    this._view = null;
    this._cover = null;
  }
}

/** A plain view takes any plain picture; a bordered one is made anew, since its border belongs to it. */
function canShow(view: PixiSprite | NineSliceSprite | TilingSprite, frame: SpriteFrame): boolean {
  return view instanceof NineSliceSprite ? hasSameBorder(view, frame) : !frame.slice;
}

function hasSameBorder(view: NineSliceSprite, { slice }: SpriteFrame): boolean {
  return (
    slice !== null &&
    slice[0] === view.leftWidth &&
    slice[1] === view.topHeight &&
    slice[2] === view.rightWidth &&
    slice[3] === view.bottomHeight
  );
}

function drawFill(
  pen: Graphics,
  fill: number,
  from: FillFrom,
  width: number,
  height: number,
): void {
  const share = Math.abs(fill);
  if (share === 0) {
    return; // Without a single triangle the renderer would take those of everything else.
  }
  if (from === 'clock') {
    // Starts at twelve o'clock: a fill of 0.25 runs clockwise to three, -0.25 the other way to
    // nine. The radius is half the diagonal, 50 for 60 by 80, so that the corners are reached too.
    const start = -Math.PI / 2;
    const reach = Math.hypot(width, height) / 2;
    const end = start + fill * Math.PI * 2;
    pen
      .moveTo(width / 2, height / 2)
      .arc(width / 2, height / 2, reach, start, end, fill < 0)
      .fill(0xffffff);
    return;
  }
  // A negative fill swaps the starting side: 'left' with -0.25 on a width of 200 draws from 150 to
  // 200, just as 'right' with 0.25 does.
  const backward = (from === 'right' || from === 'bottom') !== fill < 0;
  if (from === 'left' || from === 'right') {
    pen.rect(backward ? width * (1 - share) : 0, 0, width * share, height).fill(0xffffff);
  } else {
    pen.rect(0, backward ? height * (1 - share) : 0, width, height * share).fill(0xffffff);
  }
}
