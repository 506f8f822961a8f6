import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import { tell } from './notes';
import type { Walker } from './Walker';

/** How long the server takes, in milliseconds. The last answer comes only when nobody taps any more. */
const ANSWER_TIMES = [40, 150, Number.POSITIVE_INFINITY];
/** Milliseconds between the two taps. */
const GAP = 60;

/** So many spots are tapped of what comes up. */
const MOST_NEW = 8;

/** Where great screens lie; dialogs lie above them. */
const SCREENS = '/Canvas/UIRoot/ui/';

/** Taps everything on some screens twice, and whatever comes up then, and looks what the second tap has sent again. */
export async function tapTwice(walker: Walker, stops: readonly Stop[]): Promise<void> {
  const [first, ...others] = ANSWER_TIMES;
  /** What has led to deeds. */
  const buttons = new Map<Stop, readonly string[]>();
  await walker.attackEach(stops, async (stop) => {
    buttons.set(stop, await new Taps(walker, stop, first).run());
  });
  const rest = stops.filter((stop) => buttons.get(stop)?.length);
  for (const answerTime of rest.length > 0 ? others : []) {
    // What can be had once only is there again.
    await walker.begin();
    await walker.attackEach(rest, (stop) =>
      new Taps(walker, stop, answerTime).run(buttons.get(stop)),
    );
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
    const spots = wanted ?? oneOfEachKind(await this._walker.spots(screenOf(this._stop)));
    for (const spot of spots) {
      // What has come up after the last tap may cover it.
      if (!(await this._walker.spots()).includes(spot)) await this._walker.visit(this._stop);
      if (await this._tapAll(spot)) deeds.push(spot);
    }
    return deeds;
  }

  /** Taps a spot and what comes up then, and tells whether something has been done on the server. */
  private async _tapAll(spot: string): Promise<boolean> {
    const known = new Set((await this._walker.spots()).map(kindOf));
    let isDeed = await this._tap(spot);
    for (let count = 0; count < MOST_NEW; count++) {
      const spots = await this._walker.spots();
      const next = spots.find((one) => !known.has(kindOf(one)) && !isElsewhere(one, spot));
      if (!next) break;
      known.add(kindOf(next));
      if (!/close|cancel/i.test(next)) isDeed = (await this._tap(next)) || isDeed;
    }
    return isDeed;
  }

  private async _tap(spot: string): Promise<boolean> {
    const { ledger, wire, player } = this._walker;
    ledger.open();
    if (this._answerTime < Number.POSITIVE_INFINITY) wire.answerTime = this._answerTime;
    else wire.hold();
    const [first, second] = await this._walker.tap(spot, GAP);
    wire.answerTime = 0;
    wire.letGo();
    if (!first) return false;
    await player.settle(2);
    ledger.close();
    this._judge(spot, first, second);
    return ledger.deeds.length > 0;
  }

  private _judge(spot: string, first: readonly string[], second: readonly string[]): void {
    tell({ about: 'target', target: kindOf(spot) });
    const { deeds } = this._walker.ledger;
    for (const deed of deeds) tell({ about: 'deed', deed });
    for (const request of second.filter((one) => first.includes(one))) {
      const [type] = request.split(' ');
      const way = deeds.includes(type) ? 'done' : 'asked';
      this._walker.complain(`${way} twice: ${type}`, `${spot} at ${this._answerTime} ms`);
    }
  }
}

/** Rows of a list differ by their number only. */
const kindOf = (spot: string): string => spot.replace(/\[\d+\]/g, '');

/** Whether a spot lies on another great screen, which has a walk of its own. */
function isElsewhere(spot: string, origin: string): boolean {
  const screenOf = (path: string) => path.split('/').slice(0, SCREENS.split('/').length).join('/');
  return spot.startsWith(SCREENS) && screenOf(spot) !== screenOf(origin);
}

const oneOfEachKind = (spots: readonly string[]): string[] => [
  ...new Map(spots.toReversed().map((spot) => [kindOf(spot), spot])).values(),
];
