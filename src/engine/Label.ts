import { CanvasTextMetrics, FillGradient, fontStringFromTextStyle, Text, TextStyle } from 'pixi.js';
import './pixi/measureOnPage';
import { drawnSigns } from './drawnSigns';
import { fitIntoTexture } from './fitIntoTexture';
import { BRUSH_FONT } from './fonts';
import { leastLetters } from './letterSizes';
import { distance } from './Point';
import { TextLooks } from './TextLooks';
import { wrapText } from './textLines';
import { textWidth } from './textWidth';
import { withCommas } from './withCommas';

type LabelLooks = Partial<Pick<Label, 'text' | 'fontFamily' | 'outlineColor' | 'outlineWidth'>>;

/**
 * A text. The node takes the size of the text; its anchor therefore says where the text grows from.
 * With `maxWidth` the text wraps there, or shrinks to fit when `shrink` is on. A number gets its commas; one that only
 * names something, such as an id, is given as a text.
 */
export class Label extends TextLooks {
  /** Writes the long numbers of a text shorter, where they have no room; the game's language says how. */
  static shorten = (text: string): string => text;

  private _text = '';
  private _shrink = false;
  private _letterSpacing = 0;
  private _outlineColor = 0x000000;
  private _outlineWidth = 0;
  private _gradient: readonly number[] | null = null;
  private _style: TextStyle | null = null;
  private _view: Text | null = null;
  private _isChanging = false;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = typeof value === 'number' ? withCommas(value) : String(value);
    if (text !== this._text) {
      this._text = text;
      this._style = null;
      this._redraw();
    }
  }

  /**
   * Keeps one line and draws it smaller where it would be wider than `maxWidth`, as long as it can be read. Then a name
   * ends in "…", and numbers are written shorter. They get as small as they must: a part of one would be another number.
   */
  get shrink(): boolean {
    return this._shrink;
  }
  set shrink(value: boolean) {
    this._shrink = value;
    this._restyle();
  }

  get letterSpacing(): number {
    return this._letterSpacing;
  }
  set letterSpacing(value: number) {
    this._letterSpacing = value;
    this._restyle();
  }

  /** Drawn behind the letters, so that half of its width is seen; 0 for none. */
  get outlineWidth(): number {
    return this._outlineWidth;
  }
  set outlineWidth(value: number) {
    this._outlineWidth = value;
    this._restyle();
  }

  get outlineColor(): number {
    return this._outlineColor;
  }
  set outlineColor(value: number) {
    this._outlineColor = value;
    this._restyle();
  }

  /** Colours from the top of the letters to their foot, in place of one. */
  get gradient(): readonly number[] | null {
    return this._gradient;
  }
  set gradient(value: readonly number[] | null) {
    this._gradient = value;
    this._restyle();
  }

  /** Changes several looks, and lays the text out once for all of them. */
  change(looks: LabelLooks): void {
    const names = Object.keys(looks) as (keyof LabelLooks)[];
    if (names.every((name) => looks[name] === this[name])) {
      return;
    }
    this._isChanging = true;
    Object.assign(this, looks);
    this._isChanging = false;
    this._redraw();
  }

  /** Drawn object, for grey rendering and the like; null while the text is empty. */
  get view(): Text | null {
    return this._view;
  }

  override refresh(): void {
    this._style?.update();
    super.refresh();
  }

  override onRecolor(): void {
    if (this._view) {
      this._view.tint = this.node.color;
    }
  }

  override onResize(): void {
    this._place();
  }

  override copyFrom(other: Label): void {
    this.text = other._text;
  }

  override onDetach(): void {
    this._drop();
  }

  protected override _restyle(): void {
    this._style = null;
    if (this._text !== '') {
      this._redraw();
    }
  }

  private _redraw(): void {
    if (!this.isValid || this._isChanging) {
      return;
    }
    if (this._text === '') {
      this._drop();
      this.node.setSize(0, this.node.height);
      return;
    }
    const style = this._style ?? this._makeStyle();
    const drawn = drawnSigns(this._text);
    const text = this._maxWidth > 0 ? this._layOut(drawn, style) : drawn;
    if (this._view) {
      this._view.text = text;
      this._view.style = style;
    } else {
      this._view = new Text({ text, style, tint: this.node.color, roundPixels: true });
      this.node.view.addChildAt(this._view, 0);
    }
    this._fit(text, style);
  }

  /** Breaks a text into lines, or leaves out what does not fit at the smallest size. */
  private _layOut(text: string, style: TextStyle): string {
    const font = fontStringFromTextStyle(style);
    const widthOf = (part: string) => textWidth(part, font, this.fontSize);
    if (!this._shrink) {
      return wrapText(
        text,
        this._maxWidth,
        (part) => widthOf(part) + part.length * this._letterSpacing,
        this._align === 'center',
      );
    }
    const room = this._maxWidth * Math.max(1, this.fontSize / leastLetters(false));
    if (widthOf(text) <= room) {
      return text;
    }
    if (/\d/.test(text)) {
      return Label.shorten(text);
    }
    const signs = [...text];
    do {
      signs.pop();
    } while (signs.length > 1 && widthOf(`${signs.join('')}…`) > room);
    return `${signs.join('')}…`;
  }

  private _fit(text: string, style: TextStyle): void {
    const { width, height } = CanvasTextMetrics.measureText(text, style);
    if (this._view) {
      fitIntoTexture(this._view, width, height, this._enlargement);
    }
    const scale = this._shrink && this._maxWidth > 0 ? Math.min(1, this._maxWidth / width) : 1;
    this._view?.scale.set(scale);
    this.node.setSize(width * scale, height * scale);
    this._place();
  }

  /** By how much the scene enlarges the text. */
  private get _enlargement(): number {
    return distance(this.node.toWorld({ x: 0, y: 0 }), this.node.toWorld({ x: 1, y: 0 }));
  }

  private _place(): void {
    const { node } = this;
    this._view?.position.set(-node.width * node.anchorX, -node.height * (1 - node.anchorY));
  }

  private _makeStyle(): TextStyle {
    this._style = sharedStyle({
      fontFamily: this._fontFamily,
      fontSize: this.fontSize,
      fontWeight: this._fontFamily === BRUSH_FONT ? 'normal' : '700',
      lineHeight: this.lineHeight,
      letterSpacing: this._letterSpacing,
      align: this._align,
      gradient: this._gradient,
      outlineColor: this._outlineColor,
      outlineWidth: this._outlineWidth,
    });
    return this._style;
  }

  private _drop(): void {
    this._view?.destroy();
    this._view = null;
  }
}

interface Looks {
  fontFamily: string;
  fontSize: number;
  fontWeight: '700' | 'normal';
  lineHeight: number;
  letterSpacing: number;
  align: 'left' | 'center' | 'right';
  gradient: readonly number[] | null;
  outlineColor: number;
  outlineWidth: number;
}

const styles = new Map<string, TextStyle>();

/** Texts that look the same share one style, and with it what has been measured. */
function sharedStyle(looks: Looks): TextStyle {
  const key = Object.values(looks).join('|');
  let style = styles.get(key);
  if (!style) {
    const { gradient, outlineColor, outlineWidth, ...rest } = looks;
    style = new TextStyle({
      ...rest,
      fill: gradient ? downward(gradient) : 0xffffff,
      stroke: outlineWidth
        ? { color: outlineColor, width: outlineWidth, join: 'round' }
        : undefined,
    });
    styles.set(key, style);
  }
  return style;
}

/** Letters take the colours themselves, and need no picture of them. */
class LetterGradient extends FillGradient {
  override buildGradient(): void {}
}

function downward(colors: readonly number[]): FillGradient {
  return new LetterGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    textureSpace: 'local',
    colorStops: colors.map((color, index) => ({ offset: index / (colors.length - 1), color })),
  });
}
