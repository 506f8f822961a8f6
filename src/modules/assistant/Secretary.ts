import { Component, clock, ease, Label, Node, ref, stopTweens, tween } from '@/engine';

const BREATH_MS = 3600;
const BREATH = 0.005;

/** The lady who keeps the player's books: she breathes, and says how things stand. */
export class Secretary extends Component {
  private _figure = ref(Node, 'figure');
  private _bubble = ref(Node, 'bubble');
  private _words = ref(Label, 'bubble/label');

  override update(): void {
    this._figure.scaleY = 1 + (BREATH / 2) * (1 + Math.sin((clock.now / BREATH_MS) * 2 * Math.PI));
  }

  say(words: string): void {
    this._words.text = words;
    stopTweens(this._bubble);
    this._bubble.scale = 0.92;
    tween(this._bubble).to(0.2, { scale: 1 }, ease.backOut).start();
  }
}
