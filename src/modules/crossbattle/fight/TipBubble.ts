import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';

const SECONDS = 5;

/** Bubble with a text or a gift, which stays for a few seconds or until the next tap. */
export class TipBubble extends UIItem {
  label = ref(Label);

  private readonly _end = () => this.hide();

  get isShowing(): boolean {
    return this.node.active;
  }

  show(text: string): void {
    this.label.text = text;
    this.node.active = true;
    this.scheduleOnce(this._end, SECONDS);
  }

  hide(): void {
    this.unschedule(this._end);
    this.node.active = false;
  }
}
