import { Component, ease, Label, ref, stopTweens, tween } from '@/engine';
import { INK } from '@/theme';

/** Seconds in which a line comes or goes, and for which it stays. */
const [SLIDE, STAY] = [0.2, 3];
/** Distance from which the line slides in. */
const WAY = 60;

/** A small line at the left edge of the window. A new one takes the place of the former. */
export class AsideLine extends Component {
  private _text = ref(Label, 'text');

  tell(text: string, isGood: boolean): void {
    const { node } = this;
    node.active = true;
    this._text.text = text;
    this._text.node.color = isGood ? INK.gold : INK.loss;
    stopTweens(node);
    Object.assign(node, { x: -WAY, opacity: 0 });
    tween(node)
      .to(SLIDE, { x: 0, opacity: 255 }, ease.sineOut)
      .delay(STAY)
      .to(SLIDE, { opacity: 0 })
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
