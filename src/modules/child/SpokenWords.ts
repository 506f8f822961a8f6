import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';

const SPEECH_TIME = 6;
/** Seconds in which the paper unfolds. */
const UNFOLD = 0.2;
const FOLDED = 0.6;

/** Speech of a child, on paper beside its mouth. */
export class SpokenWords extends Component {
  private _paper = ref(Node, 'paper');
  private _words = ref(Label, 'words');

  /**
   * @param side -1 if the paper is at the left. `ends` hides it after a while; `room` is its
   * largest width.
   */
  say(words: string, { side = 1, ends = false, room = this._words.maxWidth } = {}): void {
    const { node } = this;
    stopTweens(node);
    if (words !== this._words.text) {
      node.scale = FOLDED;
    }
    tween(node).to(UNFOLD, { scale: 1 }, ease.backOut).start();
    node.active = words !== '';
    node.opacity = 255;
    this._paper.scaleX = side;
    this._words.maxWidth = room;
    this._words.text = words;
    this._words.node.setAnchor(side > 0 ? 0 : 1, 0);
    this._words.node.x = side * SIDE;
    if (ends) {
      tween(node)
        .delay(SPEECH_TIME)
        .to(0.3, { opacity: 0 })
        .call(() => {
          node.active = false;
        })
        .start();
    }
  }
}

/** Distance from the paper's edge to the text. */
export const SIDE = 22;
