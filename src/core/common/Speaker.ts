import { ease, Label, ref, stopTweens, tween } from '@/engine';
import { UIItem } from './UIItem';

const SECONDS = 3.2;

/**
 * Speech bubble for remarks. A sentence is finished before the next one begins, unless that is
 * important.
 */
export class Speaker extends UIItem {
  private _label = ref(Label, 'bubble/label');

  override onLoad(): void {
    super.onLoad();
    this.node.scale = 0;
  }

  get isSpeaking(): boolean {
    return this.node.scale > 0;
  }

  say(text: string, isImportant = false): void {
    if (!text || (this.isSpeaking && !isImportant)) {
      return;
    }
    const { node } = this;
    this._label.text = text;
    stopTweens(node);
    node.scale = 0.01;
    tween(node)
      .to(0.18, { scale: 1 }, ease.backOut)
      .delay(SECONDS)
      .to(0.12, { scale: 0 }, ease.sineIn)
      .start();
  }

  /** Stops the present sentence. */
  hush(): void {
    stopTweens(this.node);
    this.node.scale = 0;
  }
}
