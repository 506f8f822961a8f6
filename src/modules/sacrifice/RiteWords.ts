import { Speaker } from '@/core/common/Speaker';
import { Component, ref, refs } from '@/engine';
import { getText } from '@/utils/getText';

const PAUSE = 7;
const LORDS = 8;
const PRIEST = 14;

/** Speech bubbles round the altar: talk of the lords, and the priest's answer to a gift. */
export class RiteWords extends Component {
  /** Names of the lords, which begin the ids of their lines. */
  _lords: readonly string[] = [];
  _speeches = refs(Speaker);

  private _priest = ref(Speaker);

  private _line = Math.floor(Math.random() * LORDS);
  private _blessing = Math.floor(Math.random() * PRIEST);

  override onEnable(): void {
    this.schedule(this._talk, PAUSE);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  /** Shows the priest's answer to a gift, and stops the lords' talk. */
  bless(): void {
    for (const speech of this._speeches) {
      speech.hush();
    }
    this._blessing = (this._blessing + 1) % PRIEST;
    this._priest.say(getText(`sacrifice.priest${this._blessing + 1}`), true);
  }

  private readonly _talk = (): void => {
    if (this._priest.isSpeaking) {
      return;
    }
    const [lord, words] = getText(`sacrifice.lord${this._line + 1}`).split('：');
    this._line = (this._line + 1) % LORDS;
    this._speeches[this._lords.indexOf(lord)]?.say(words);
  };
}
