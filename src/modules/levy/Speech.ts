import { Component, Label, ref, stopTweens, tween } from '@/engine';

const LETTER = 20;
const MARGIN = 44;
const ONE_ROW = 66;
const NEXT_ROW = 26;
/** Height of the bubble's tail. */
const TAIL = 7;

/** A bubble with what somebody says; it grows from its anchor. */
export class Speech extends Component {
  /** The most letters in a row. */
  row = 12;

  private _label = ref(Label, 'label');

  override onLoad(): void {
    this.node.opacity = 0;
  }

  /** Shows a text for some seconds, or until the next one. */
  say(words: string, seconds = 0): void {
    const { node, _label: label } = this;
    const rows = Math.ceil(words.length / this.row);
    const width = Math.ceil(words.length / rows) * LETTER;
    label.maxWidth = width + LETTER / 2;
    label.text = words;
    node.setSize(width + MARGIN, ONE_ROW + (rows - 1) * NEXT_ROW);
    const { x, y } = node.middle;
    label.node.setPosition(x, y + TAIL);
    stopTweens(node);
    node.opacity = 0;
    const speech = tween(node).delay(0.2).to(0.2, { opacity: 255 });
    if (seconds > 0) {
      speech.delay(seconds).to(0.3, { opacity: 0 });
    }
    speech.start();
  }
}
