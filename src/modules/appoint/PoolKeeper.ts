import type { AppointType } from '@/core/enum/TavernEnum';
import { Component, ease, Label, ref, stopTweens, tween } from '@/engine';
import { getText } from '@/utils/getText';

/** The greetings of each keeper. */
const GREETINGS = 3;
/** Seconds for which a sentence is shown. */
const SPEECH_TIME = 3.5;

/** Speech bubble of a pool's keeper, who greets the player and comments on great finds. */
export class PoolKeeper extends Component {
  pool!: AppointType;

  private _words = ref(Label, 'label');

  private _greeting = Math.floor(Math.random() * GREETINGS);

  greet(): void {
    this._greeting = (this._greeting + 1) % GREETINGS;
    this._say(`appoint.say.${this.pool}.${this._greeting}`);
  }

  rejoice(): void {
    this._say(`appoint.win.${this.pool}`);
  }

  private _say(key: string): void {
    const { node: bubble } = this;
    this._words.text = getText(key);
    stopTweens(bubble);
    bubble.scale = 0.6;
    tween(bubble)
      .to(0.18, { scale: 1, opacity: 255 }, ease.backOut)
      .delay(SPEECH_TIME)
      .to(0.3, { opacity: 0 })
      .start();
  }
}
