import { Component, ref } from '@/engine';
import { Speech } from '@/modules/levy/Speech';
import { TownsPerson } from '@/modules/levy/TownsPerson';
import type { TechRow } from '@/static_data/TechJson';
import { MathUtil } from '@/utils/MathUtil';

/** Seconds until he says something else. */
const PAUSE = 9;

/** The teacher of the chosen technology. Now and then he says something about it. */
export class Master extends Component {
  private _person = ref(TownsPerson, 'person');
  private _speech = ref(Speech, 'bubble');

  private _row: TechRow | null = null;
  private _last = -1;

  show(row: TechRow | null): void {
    if (row === this._row || !row?.npc) {
      return;
    }
    this._row = row;
    this._last = -1;
    this._person.show(row.npc);
    this.speak();
  }

  /** Says a random line, never the same one twice in a row. */
  readonly speak = (): void => {
    const lines = this._row?.Talk ?? [];
    const step = MathUtil.randomRangeInt(1, Math.max(1, lines.length - 1));
    this._last = (this._last + step) % lines.length;
    this._speech.say(lines[this._last]?.content ?? '');
    this.unscheduleAll();
    this.scheduleOnce(this.speak, PAUSE);
  };
}
