/*
 * Stretches over the whole screen on load and, once `showConnecting` is called, repeats a hint
 * with one to three dots.
 */
import { UIView } from '@/core/common/UIView';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, stopTweens, tween } from '@/engine';
import { getText } from '@/utils/getText';

const STEP = 0.2;

/** Covers the screen while the link to the server is being made again. */
export class ReconnectUI extends UIView {
  private _text = ref(Label, 'bg/text');

  override onLoad(): void {
    super.onLoad();
    this.node.setSize(UIManager.instance.realWidth, UIManager.instance.realHeight);
  }

  showConnecting(): void {
    const { node } = this._text;
    const text = getText('reconnect.hint2');
    // The outer call fixes the dots, the inner one writes them when the tween gets there. The text
    // without dots appears once, before the loop.
    const show = (dots: string) => () => {
      this._text.text = text + dots;
    };
    // Without this a second call would leave two loops writing to the same label.
    stopTweens(node);
    show('')();
    tween(node)
      .delay(STEP)
      .call(show('.'))
      .delay(STEP)
      .call(show('..'))
      .delay(STEP)
      .call(show('...'))
      .forever()
      .start();
  }
}
