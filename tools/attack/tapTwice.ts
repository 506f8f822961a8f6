import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import type { Request } from './eyes';
import { tell } from './notes';
import type { Walker } from './Walker';

/** Delays of the server in milliseconds; the last one holds the answers until the tapping ends. */
const ANSWER_TIMES = [40, 150, Number.POSITIVE_INFINITY];
/** Milliseconds between the two taps. */
const GAP = 60;

/** Largest number of new spots that are tapped after a tap. */
const MOST_NEW = 8;

/** Path of full screens; dialogs lie above them. */
const SCREENS = '/Canvas/UIRoot/ui/';

/**
 * Taps everything on some screens twice, and whatever appears then, and checks which actions the
 * second tap repeats.
 */
export async function tapTwice(walker: Walker, stops: readonly Stop[]): Promise<void> {
  const [first, ...others] = ANSWER_TIMES;
  /** Spots that have led to actions, by screen. */
  const buttons = new Map<Stop, readonly string[]>();
  await walker.attackEach(stops, async (stop) => {
    buttons.set(stop, await new Taps(walker, stop, first).run());
  });
  const rest = stops.filter((stop) => buttons.get(stop)?.length);
  for (const answerTime of rest.length > 0 ? others : []) {
    // A new server offers again what can be had only once.
    await walker.begin();
    await walker.attackEach(rest, (stop) =>
      new Taps(walker, stop, answerTime).run(buttons.get(stop)),
    );
  }
}

/** Walk over the spots of a screen. */
class Taps {
  /** Whether an action blocks the way back, so that each visit takes a new server. */
  private _isBarred = false;

  constructor(
    private readonly _walker: Walker,
    private readonly _stop: Stop,
    private readonly _answerTime: number,
  ) {}

  /** Returns the spots that have led to actions. */
  async run(wanted?: readonly string[]): Promise<string[]> {
    const deeds: string[] = [];
    await this._enter();
    const spots = wanted ?? oneOfEachKind(await this._walker.spots(screenOf(this._stop)));
    for (const spot of spots) {
      // The result of the last tap may cover it.
      if (!(await this._walker.spots()).includes(spot)) await this._enter();
      if (await this._tapAll(spot)) deeds.push(spot);
    }
    return deeds;
  }

  private async _enter(): Promise<void> {
    if (this._isBarred) await this._walker.begin();
    try {
      await this._walker.visit(this._stop);
    } catch (error) {
      if (this._isBarred) throw error;
      this._isBarred = true;
      await this._enter();
    }
  }

  /** Taps a spot and what appears then, and returns whether this led to an action. */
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
    const { wire, player } = this._walker;
    if (this._answerTime < Number.POSITIVE_INFINITY) wire.answerTime = this._answerTime;
    else wire.hold();
    const [first, second] = await this._walker.tap(spot, GAP);
    wire.answerTime = 0;
    wire.letGo();
    if (!first) return false;
    if (second) this._judge(spot, first, second);
    await player.settle(2);
    return first.some(({ isDeed }) => isDeed);
  }

  private _judge(spot: string, first: readonly Request[], second: readonly Request[]): void {
    tell({ about: 'target', target: kindOf(spot) });
    for (const { name, isDeed } of first) if (isDeed) tell({ about: 'deed', deed: name });
    const repeated = second.filter(({ name, content }) =>
      first.some((one) => one.name === name && one.content === content),
    );
    for (const { name, isDeed } of repeated) {
      if (isDeed) this._walker.complain(`done twice: ${name}`, `${spot} at ${this._answerTime} ms`);
      else tell({ about: 'question', question: name });
    }
  }
}

/** Spot without row numbers, which is the same for all rows of a list. */
const kindOf = (spot: string): string => spot.replace(/\[\d+\]/g, '');

/** Whether a spot lies on another full screen, which has a walk of its own. */
function isElsewhere(spot: string, origin: string): boolean {
  const screenOf = (path: string) => path.split('/').slice(0, SCREENS.split('/').length).join('/');
  return spot.startsWith(SCREENS) && screenOf(spot) !== screenOf(origin);
}

const oneOfEachKind = (spots: readonly string[]): string[] => [
  ...new Map(spots.toReversed().map((spot) => [kindOf(spot), spot])).values(),
];
