import { ease, Label, ref, stopTweens, tween } from '@/engine';
import { UIItem } from './UIItem';

const SECONDS = 3.2;

/** What somebody says in passing. He finishes his sentence before he begins another, unless that is important. */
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

  /** What he has said does not count any more. */
  hush(): void {
    stopTweens(this.node);
    this.node.scale = 0;
  }
}
