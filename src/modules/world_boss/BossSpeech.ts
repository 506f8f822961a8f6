import { UIItem } from '@/core/common/UIItem';
import { ease, Label, ref, stopTweens, tween } from '@/engine';

const SECONDS = 3.2;

/** What the demon says. He finishes his sentence before he begins another, unless that is important. */
export class BossSpeech extends UIItem {
  private _label = ref(Label, 'bubble/label');

  override onLoad(): void {
    super.onLoad();
    this.node.scale = 0;
  }

  say(text: string, isImportant = false): void {
    const { node } = this;
    if (!text || (node.scale > 0 && !isImportant)) {
      return;
    }
    this._label.text = text;
    stopTweens(node);
    node.scale = 0.01;
    tween(node)
      .to(0.18, { scale: 1 }, ease.backOut)
      .delay(SECONDS)
      .to(0.12, { scale: 0 }, ease.sineIn)
      .start();
  }
}
