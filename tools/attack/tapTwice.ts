import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import { tell } from './notes';
import type { Walker } from './Walker';

/** How long the server takes, in milliseconds. The last answer comes only when nobody taps any more. */
const ANSWER_TIMES = [40, 150, Number.POSITIVE_INFINITY];
/** Milliseconds between the two taps. */
const GAP = 60;
/** ... and after them, until the server has what was sent, or has answered. */
const LATER = 150;

const SIGNS_OF_LIFE: ReadonlySet<string> = new Set(['C_2_S_KEEP_ALIVE']);

/** Of rows that look alike so many are tapped, and so many spots of what comes up. */
const TWINS = 2;
const MOST_NEW = 10;

/** Where great screens lie; dialogs lie above them. */
const SCREENS = '/Canvas/UIRoot/ui/';

/** Taps everything on some screens twice, and whatever comes up then, and looks what the server does twice. */
export async function tapTwice(walker: Walker, stops: readonly Stop[]): Promise<void> {
  const buttons = new Map<Stop, readonly string[]>();
  for (const answerTime of ANSWER_TIMES) {
    // What can be had once only is there again.
    await walker.begin();
    await walker.attackEach(stops, async (stop) => {
      const spots = buttons.get(stop);
      if (spots?.length === 0) return;
      buttons.set(stop, await new Taps(walker, stop, answerTime).run(spots));
    });
  }
}

/** One walk over the spots of a screen. */
class Taps {
  constructor(
    private readonly _walker: Walker,
    private readonly _stop: Stop,
    private readonly _answerTime: number,
  ) {}

  /** Gives the spots that have led to deeds. */
  async run(wanted?: readonly string[]): Promise<string[]> {
    const deeds: string[] = [];
    await this._walker.visit(this._stop);
    const spots = wanted ?? withoutTwins(await this._walker.spots(screenOf(this._stop)));
    for (const spot of spots) {
      // What has come up after the last tap may cover it.
      if (!(await this._walker.spots()).includes(spot)) await this._walker.visit(this._stop);
      if (await this._tapAll(spot)) deeds.push(spot);
    }
    return deeds;
  }

  /** Taps a spot and what comes up then, and tells whether something has been done on the server. */
  private async _tapAll(spot: string): Promise<boolean> {
    const known = new Set(await this._walker.spots());
    let isDeed = await this._tap(spot);
    for (let count = 0; count < MOST_NEW; count++) {
      const spots = await this._walker.spots();
      const next = spots.find((one) => !known.has(one) && !isElsewhere(one, spot));
      if (!next) break;
      known.add(next);
      if (!/close|cancel/i.test(next)) isDeed = (await this._tap(next)) || isDeed;
    }
    return isDeed;
  }

  private async _tap(spot: string): Promise<boolean> {
    const { ledger, wire, player } = this._walker;
    ledger.open();
    if (this._answerTime < Number.POSITIVE_INFINITY) wire.answerTime = this._answerTime;
    else wire.hold();
    const isHit = await this._walker.tap(spot, GAP, LATER);
    ledger.close();
    wire.answerTime = 0;
    wire.letGo();
    if (!isHit) return false;
    this._judge(spot);
    await player.settle();
    return ledger.deeds.length > 0;
  }

  private _judge(spot: string): void {
    tell({ about: 'target', target: spot.replace(/\[\d+\]/g, '') });
    const { entries, deeds } = this._walker.ledger;
    for (const deed of deeds) tell({ about: 'deed', deed });
    for (const { type, content } of entries) {
      const alike = entries.filter((entry) => entry.type === type && entry.content === content);
      if (alike.length === 1 || SIGNS_OF_LIFE.has(type)) continue;
      const way = alike.some(({ changes }) => changes.length > 0) ? 'done' : 'asked';
      this._walker.complain(`${way} twice: ${type}`, `${spot} at ${this._answerTime} ms`);
    }
  }
}

/** Whether a spot lies on another great screen, which has a walk of its own. */
function isElsewhere(spot: string, origin: string): boolean {
  const screenOf = (path: string) => path.split('/').slice(0, SCREENS.split('/').length).join('/');
  return spot.startsWith(SCREENS) && screenOf(spot) !== screenOf(origin);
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
