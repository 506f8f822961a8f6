import { CanvasTextMetrics } from 'pixi.js';
import { Component } from './Component';
import { TEXT_FONT } from './fonts';
import { leastLetters } from './letterSizes';

// Browsers can space letters; without this every text would be taken apart, which takes longer than to draw it.
CanvasTextMetrics.experimentalLetterSpacing = true;

/** Names of players have 12 signs at most. */
const LONGEST_NAME = 12;

/** The looks that plain and rich texts have in common. */
export abstract class TextLooks extends Component {
  protected _fontSize = 20;
  protected _fontFamily = TEXT_FONT;
  protected _lineHeight = 0;
  protected _maxWidth = 0;
  protected _align: 'left' | 'center' | 'right' = 'left';

  abstract get text(): string;

  /** The size of the letters; on a small screen they are drawn as large as they must be to be read. */
  get fontSize(): number {
    return Math.max(this._fontSize, leastLetters(this._isSentence));
  }
  set fontSize(value: number) {
    this._fontSize = value;
    this._restyle();
  }

  get fontFamily(): string {
    return this._fontFamily;
  }
  set fontFamily(value: string) {
    this._fontFamily = value;
    this._restyle();
  }

  /** Distance between lines; 0 leaves it to the font size. */
  get lineHeight(): number {
    return this._lineHeight || this.fontSize * 1.35;
  }
  set lineHeight(value: number) {
    this._lineHeight = value;
    this._restyle();
  }

  /** Longer lines are broken; 0 breaks only where the text says so. */
  get maxWidth(): number {
    return this._maxWidth;
  }
  set maxWidth(value: number) {
    this._maxWidth = value;
    this._restyle();
  }

  /** Alignment of lines that are shorter than others. */
  get align(): 'left' | 'center' | 'right' {
    return this._align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this._align = value;
    this._restyle();
  }

  /** Whether it says more than a name or a number does. */
  protected get _isSentence(): boolean {
    return this.text.replace(/<[^>]*>/g, '').length > LONGEST_NAME;
  }

  /** Measures and draws the text anew, for instance in a font that has just arrived. */
  refresh(): void {
    this._restyle();
  }

  /** Draws the text anew with other looks. */
  protected abstract _restyle(): void;
}
