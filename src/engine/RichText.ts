import {
  CanvasTextMetrics,
  fontStringFromTextStyle,
  Sprite as PixiSprite,
  Text,
  TextStyle,
  Texture,
} from 'pixi.js';
import { assets } from './assets/Assets';
import { SpriteAtlas } from './assets/SpriteAtlas';
import type { SpriteFrame } from './assets/SpriteFrame';
import './pixi/measureOnPage';
import { Component } from './Component';
import { type ComposedText, composeText } from './composeText';
import { drawnSigns } from './drawnSigns';
import { fitIntoTexture } from './fitIntoTexture';
import { BRUSH_FONT } from './fonts';
import { legibleColor } from './legibleColor';
import { type MarkupStretch, parseMarkup } from './markup';
import type { Point, Size } from './Point';
import type { PointerInput } from './PointerInput';
import { hasMethod } from './prefabHandler';
import { TextLooks } from './TextLooks';
import { breakLines, type TextLine } from './textLines';
import { textWidth } from './textWidth';
import { withCommas } from './withCommas';

/** Distance of the underline below the letters' foot, and its width, in font sizes. */
const UNDERLINE_AT = 0.14;
const UNDERLINE_HEIGHT = 0.06;
const ALIGNMENT = { left: 0, center: 0.5, right: 1 } as const;

/**
 * A text with markup (see `parseMarkup`). The node takes its size as soon as the text is set; the node's colour is
 * that of all letters without a colour of their own. A tap on a stretch with a `click` calls the method of that name
 * on the other components of the node, with the touch event and the stretch's `param`.
 */
export class RichText extends TextLooks {
  /** Off: taps call nothing, whatever the text names. */
  hasLinks = true;

  private _text = '';
  private _atlasPath = '';
  private _atlas: SpriteAtlas | null = null;

  private _segments: readonly MarkupStretch[] = [];
  private _lines: readonly TextLine[] = [];
  private _width = 0;
  private _letters: Text | null = null;
  private _lettersAt: Point = { x: 0, y: 0 };
  /** From the top of a line to the foot of its letters. */
  private _baseline = 0;
  /** Pictures and underlines, each with its distance from the upper left corner. */
  private _extras: { view: PixiSprite; x: number; y: number }[] = [];

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = typeof value === 'number' ? withCommas(value) : String(value);
    if (text !== this._text) {
      this._text = text;
      this._segments = parseMarkup(text);
      this._listen();
      this._restyle();
    }
  }

  /** The path of the atlas whose frames the text can show. */
  get atlas(): string {
    return this._atlasPath;
  }
  set atlas(path: string) {
    this._atlasPath = path;
    assets.load(path, SpriteAtlas, (_error, atlas) => {
      if (atlas && this.isValid && path === this._atlasPath) {
        atlas.addRef();
        this._atlas?.decRef();
        this._atlas = atlas;
        this._restyle();
      }
    });
  }

  /** The stretches that the text consists of. */
  get segments(): readonly MarkupStretch[] {
    return this._segments;
  }

  get lineCount(): number {
    return this._lines.length;
  }

  override onRecolor(): void {
    this._restyle();
  }

  override onResize(): void {
    this._place();
  }

  override copyFrom(other: RichText): void {
    this.text = other._text;
  }

  override onDetach(): void {
    this._dropLetters();
    this._dropExtras();
    this._atlas?.decRef();
  }

  protected override _restyle(): void {
    if (!this.isValid) {
      return;
    }
    this._dropExtras();
    if (this._segments.length === 0) {
      this._dropLetters();
      this._lines = [];
      this.node.setSize(0, 0);
      return;
    }
    const base = {
      fontFamily: this._fontFamily,
      fontSize: this.fontSize,
      fontWeight: this._fontFamily === BRUSH_FONT ? 'normal' : '700',
      lineHeight: this.lineHeight,
      align: this._align,
      fill: this.node.color,
    } as const;
    const font = fontStringFromTextStyle(new TextStyle(base));
    const widthOf = (text: string) => textWidth(text, font, this.fontSize);
    const drawn = this._segments.map((part) => ({
      ...part,
      text: drawnSigns(part.text),
      ...(part.color !== undefined && {
        color: legibleColor(part.color, this.node.color, part.outlineColor),
      }),
    }));
    const measure = { text: widthOf, picture: (name: string) => this._pictureSize(name).width };
    this._lines = breakLines(drawn, this._maxWidth, measure, this._align === 'center');
    this._width = Math.max(...this._lines.map((line) => line.width));
    this._drawLetters(composeText(this._lines, base, widthOf), font);
    for (const [row, line] of this._lines.entries()) {
      this._drawExtras(line, row);
    }
    this.node.setSize(this._width, this._lines.length * this.lineHeight);
    this._place();
  }

  private _drawLetters({ text, style, outline }: ComposedText, font: string): void {
    const { ascent, fontSize: height } = CanvasTextMetrics.measureFont(font);
    const margin = Math.round((this.lineHeight - height) / 2);
    // The last of several tight lines exceeds its foot.
    style.padding = outline + Math.max(2, -2 * margin);
    this._lettersAt = { x: -outline, y: margin - outline };
    this._baseline = margin + ascent;
    if (this._letters) {
      this._letters.text = text;
      this._letters.style = style;
    } else {
      this._letters = new Text({ text, style, roundPixels: true });
      this.node.view.addChildAt(this._letters, 0);
    }
    fitIntoTexture(this._letters, this._width, this._lines.length * this.lineHeight);
  }

  private _drawExtras(line: TextLine, row: number): void {
    const top = row * this.lineHeight;
    for (const { stretch, x, width } of line.pieces) {
      const left = this._indentOf(line) + x;
      const frame = this._frameOf(stretch.picture);
      if (frame) {
        const { height } = this._pictureSize(frame.name);
        const middle = top + (this.lineHeight - height) / 2;
        this._addExtra(frame.texture, left, middle, width, height);
      }
      if (stretch.underline) {
        const under = top + this._baseline + this.fontSize * UNDERLINE_AT;
        const thickness = Math.max(1, this.fontSize * UNDERLINE_HEIGHT);
        const rule = this._addExtra(Texture.WHITE, left, under, width, thickness);
        rule.tint = stretch.color ?? this.node.color;
      }
    }
  }

  private _addExtra(
    texture: Texture,
    x: number,
    y: number,
    width: number,
    height: number,
  ): PixiSprite {
    const view = new PixiSprite({ texture, width, height });
    this.node.view.addChildAt(view, 1);
    this._extras.push({ view, x, y });
    return view;
  }

  private _place(): void {
    const { node } = this;
    const left = -node.width * node.anchorX;
    const top = -node.height * (1 - node.anchorY);
    this._letters?.position.set(left + this._lettersAt.x, top + this._lettersAt.y);
    for (const { view, x, y } of this._extras) {
      view.position.set(left + x, top + y);
    }
  }

  private _indentOf(line: TextLine): number {
    return (this._width - line.width) * ALIGNMENT[this._align];
  }

  private _frameOf(picture: string | undefined): SpriteFrame | null {
    return picture === undefined ? null : (this._atlas?.getSpriteFrame(picture) ?? null);
  }

  /** No picture is higher than its line; a missing one takes no room. */
  private _pictureSize(name: string): Size {
    const { width, height } = this._frameOf(name)?.originalSize ?? { width: 0, height: 1 };
    const scale = Math.min(1, this.lineHeight / height);
    return { width: width * scale, height: height * scale };
  }

  private _dropLetters(): void {
    this._letters?.destroy();
    this._letters = null;
  }

  private _dropExtras(): void {
    for (const { view } of this._extras) {
      view.destroy();
    }
    this._extras = [];
  }

  /** Without links the text is no target for touches. */
  private _listen(): void {
    this.node.off('touch-end', this._onTouchEnd, this);
    if (this.hasLinks && this._segments.some((segment) => segment.click)) {
      this.node.on('touch-end', this._onTouchEnd, this);
    }
  }

  private _onTouchEnd(event: PointerInput): void {
    const place = this.node.toLocal(event.location);
    const link = this.hasLinks ? this._linkAt(place, event.touch.finger / 2) : undefined;
    if (!link?.click) {
      return;
    }
    event.stopPropagation();
    const { click, param } = link;
    for (const component of [...this.node.components]) {
      // A text may come from anywhere: what every component can do is out of its reach.
      if (component !== this && !(click in Component.prototype) && hasMethod(component, click)) {
        component[click](event, param);
      }
    }
  }

  /** The nearest link that is no further away than the reach. */
  private _linkAt({ x, y }: Point, reach: number): MarkupStretch | undefined {
    const { node, lineHeight } = this;
    const across = x + node.width * node.anchorX;
    const down = node.height * (1 - node.anchorY) - y;
    const links = this._lines.flatMap((line, row) =>
      line.pieces
        .filter(({ stretch }) => stretch.click)
        .map(({ stretch, x: start, width }) => {
          const left = this._indentOf(line) + start;
          const aside = beyond(across, left, left + width);
          const above = beyond(down, row * lineHeight, (row + 1) * lineHeight);
          return { stretch, distance: Math.hypot(aside, above) };
        }),
    );
    links.sort((a, b) => a.distance - b.distance);
    return links.find((link) => link.distance <= reach)?.stretch;
  }
}

/** Distance of a value from a range. */
function beyond(value: number, low: number, high: number): number {
  return Math.max(0, low - value, value - high);
}
