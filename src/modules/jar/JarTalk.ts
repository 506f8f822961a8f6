import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { Component, Label, Node, ref } from '@/engine';
import { STANDS } from './shelves';

/** The middle of the bubble from the feet of the speaker, and where it is beside one who stands below the roof. */
const ABOVE = 206;
const BESIDE = 154;
const ASIDE = { above: 74, beside: 128 } as const;
/** Horizontal position from which bubbles extend to the left. */
const LAST = 640;
/** Longer lines take two rows. */
const ONE_ROW = 9;
const ROW = 26;
const HEIGHT = 70;
const LETTER = 20;
const MARGIN = 40;

/** Speech of a jar, beside its head. */
export class JarTalk extends Component {
  private _speech = ref(Speaker, '');
  private _bubble = ref(Node);
  private _label = ref(Label, 'bubble/label');

  say(index: number, text: string, isImportant = false): void {
    if (this._speech.isSpeaking && !isImportant) {
      return;
    }
    const { x, y, shelf } = STANDS[index];
    const isBelowRoof = shelf === 0;
    const side = x > LAST ? -1 : 1;
    const aside = side * (isBelowRoof ? ASIDE.beside : ASIDE.above);
    this.node.position = onScreen(x + aside, y - (isBelowRoof ? BESIDE : ABOVE));
    this._fit(text);
    this._bubble.scaleX = side;
    this._label.node.scaleX = side;
    this._speech.say(text, isImportant);
  }

  /** Ends the present speech. */
  hush(): void {
    this._speech.hush();
  }

  private _fit(text: string): void {
    const rows = text.length > ONE_ROW ? 2 : 1;
    const width = Math.ceil(text.length / rows + rows - 1) * LETTER;
    this._label.maxWidth = width + 4;
    this._bubble.setSize(width + MARGIN, HEIGHT + (rows - 1) * ROW);
  }
}
