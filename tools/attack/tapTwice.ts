import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import { tell } from './notes';
import type { Walker } from './Walker';

/** How long the server takes, in milliseconds. Nobody waits for the last between two taps. */
const ANSWER_TIMES = [40, 150, 1500];
/** Milliseconds between the two taps. */
const GAP = 60;
/** ... and after them, until the server has what was sent, or has answered. */
const LATER = 200;

const SIGNS_OF_LIFE: ReadonlySet<string> = new Set(['C_2_S_KEEP_ALIVE']);

/** Of rows that look alike so many are tapped, and so many spots of one dialog. */
const TWINS = 2;
const MOST_IN_DIALOG = 12;

/** Taps everything on a screen twice, and whatever comes up then, and looks what the server does twice. */
export async function tapTwice(walker: Walker, stop: Stop): Promise<void> {
  const [first, ...others] = ANSWER_TIMES;
  const spots = await new Taps(walker, stop, first).run();
  for (const answerTime of spots.length > 0 ? others : []) {
    // What can be had once only is there again.
    await walker.begin();
    await new Taps(walker, stop, answerTime, spots).run();
  }
}

/** One walk over the spots of a screen. */
class Taps {
  /** The screens that are open while nothing has been tapped, the newest last. */
  private _base: string[] = [];

  constructor(
    private readonly _walker: Walker,
    private readonly _stop: Stop,
    private readonly _answerTime: number,
    private readonly _wanted?: readonly string[],
  ) {}

  /** Gives the spots that have led to deeds. */
  async run(): Promise<string[]> {
    const deeds: string[] = [];
    await this._enter();
    const spots = await this._walker.spots(screenOf(this._stop));
    for (const spot of this._wanted ?? withoutTwins(spots)) {
      if (await this._tapWithDialogs(spot)) deeds.push(spot);
      if (!(await this._isThere())) await this._enter();
    }
    return deeds;
  }

  private async _enter(): Promise<void> {
    this._walker.wire.answerTime = 0;
    await this._walker.visit(this._stop);
    this._base = await this._walker.views();
    this._walker.wire.answerTime = this._answerTime;
  }

  private async _isThere(): Promise<boolean> {
    return String(await this._walker.views()) === String(this._base);
  }

  /** Whether something has been done on the server. */
  private async _tapWithDialogs(spot: string): Promise<boolean> {
    let isDeed = await this._tap(spot);
    const seen = new Set<string>();
    while (seen.size < MOST_IN_DIALOG) {
      const views = await this._walker.views();
      const dialog = views.length > this._base.length ? views.at(-1) : undefined;
      const next = dialog && (await this._walker.spots(dialog)).find((one) => !seen.has(one));
      if (!next) break;
      seen.add(next);
      if (!/close|cancel/i.test(next)) isDeed = (await this._tap(next)) || isDeed;
    }
    return isDeed;
  }

  private async _tap(spot: string): Promise<boolean> {
    const { ledger } = this._walker;
    ledger.entries.length = 0;
    if (!(await this._walker.tap(spot, GAP, LATER))) return false;
    this._judge(spot);
    return ledger.entries.some(({ changes }) => changes.length > 0);
  }

  /** One tap may ask for several things in one go. */
  private _judge(spot: string): void {
    tell({ about: 'taps' });
    const { entries } = this._walker.ledger;
    for (const type of new Set(entries.map((entry) => entry.type))) {
      const alike = entries.filter((entry) => entry.type === type);
      const isRepeated = alike.some(({ time }, i) => i > 0 && time - alike[i - 1].time > GAP / 2);
      const way = alike.some(({ changes }) => changes.length > 0) ? 'done' : 'asked';
      if (isRepeated && !SIGNS_OF_LIFE.has(type)) {
        this._walker.complain(`${way} twice: ${type}`, `${spot} at ${this._answerTime} ms`);
      }
    }
  }
}

function withoutTwins(spots: readonly string[]): string[] {
  const counts = new Map<string, number>();
  return spots.filter((spot) => {
    const kind = spot.replace(/\[\d+\]/g, '');
    const count = counts.get(kind) ?? 0;
    counts.set(kind, count + 1);
    return count < TWINS;
  });
}
