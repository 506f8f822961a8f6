import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';

/** The lady who keeps the player's books says how things stand. */
export class Secretary extends Component {
  private _bubble = ref(Node, 'bubble');
  private _words = ref(Label, 'bubble/label');

  say(words: string): void {
    this._words.text = words;
    stopTweens(this._bubble);
    this._bubble.scale = 0.92;
    tween(this._bubble).to(0.2, { scale: 1 }, ease.backOut).start();
  }
}
