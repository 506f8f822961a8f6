import { Component, ease, Label, ref, stopTweens, tween } from '@/engine';
import { getText } from '@/utils/getText';

/** The lines of each host. */
const LINES = 2;
/** Seconds from one line to the next. */
const LINE_INTERVAL = 4.5;
const PAUSE = 15;

/** The host of an activity greets the player, and goes on talking as long as he stays. */
export class HostWords extends Component {
  /** Topic of his lines: the word in their keys. */
  topic = '';

  private _words = ref(Label, 'label');

  private _line = Math.floor(Math.random() * LINES);

  override onEnable(): void {
    this.scheduleOnce(() => this._speak(), 0.4);
    this.schedule(this._speak, PAUSE);
  }

  override onDisable(): void {
    this.unscheduleAll();
    stopTweens(this.node);
    this.node.opacity = 0;
  }

  private readonly _speak = (): void => {
    const { node: bubble } = this;
    this._line = (this._line + 1) % LINES;
    this._words.text = getText(`activity.say.${this.topic}.${this._line}`);
    stopTweens(bubble);
    bubble.scale = 0.6;
    tween(bubble)
      .to(0.18, { scale: 1, opacity: 255 }, ease.backOut)
      .delay(LINE_INTERVAL)
      .to(0.3, { opacity: 0 })
      .start();
  };
}
