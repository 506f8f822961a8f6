import { Label } from '@/engine';
import type { ButtonColour } from './kit';

/** Two characters alone stand this part of their size apart at most, so that short words fill their button. */
const PAIR_SPACING = 0.35;
/** Width of both edges. */
const EDGES = 4;

interface Ink {
  letters: number;
  edge: number;
  edgeWidth: number;
}

const INKS: Record<ButtonColour, Ink> = {
  gold: { letters: 0x48210c, edge: 0xffe9b0, edgeWidth: 2.5 },
  red: { letters: 0xfff0c6, edge: 0x5a130d, edgeWidth: 3.5 },
  green: { letters: 0xeef5dd, edge: 0x15302e, edgeWidth: 3.5 },
};
const OFF: Ink = { letters: 0xb8aea2, edge: 0x2a2420, edgeWidth: 3 };

/** The lettering of a button, in the colours of its face. */
export class ButtonText extends Label {
  private _face: ButtonColour = 'gold';
  private _isOff = false;

  get face(): ButtonColour {
    return this._face;
  }
  set face(face: ButtonColour) {
    this._face = face;
    this._dye();
  }

  get isOff(): boolean {
    return this._isOff;
  }
  set isOff(isOff: boolean) {
    this._isOff = isOff;
    this._dye();
  }

  override get text(): string {
    return super.text;
  }
  override set text(text: string | number) {
    this.letterSpacing = /^[\u4e00-\u9fff]{2}$/.test(String(text)) ? this._pairSpacing : 0;
    super.text = text;
  }

  private get _pairSpacing(): number {
    const room = (this.maxWidth - EDGES) / 2 - this.fontSize;
    return Math.max(0, Math.min(this.fontSize * PAIR_SPACING, room));
  }

  private _dye(): void {
    const { letters, edge, edgeWidth } = this._isOff ? OFF : INKS[this._face];
    // The node's colour would also change the light edge.
    this.gradient = [letters, letters];
    this.outlineColor = edge;
    this.outlineWidth = edgeWidth;
  }
}
