import type { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Game } from '../../practice/game/Game';
import { Newcomer } from '../firstHour/Newcomer';
import { Regular } from './Regular';
import { takeSeat } from './takeSeat';

const [HOUR, DAY] = [3600, 86_400];
const SITTING = 1200;
/** Seconds without an action after which he leaves. */
const IDLE_LIMIT = 120;
/** First days, for which costs are not meaningful. */
const FIRST_DAYS = 10;

/**
 * A lord's weeks on the practice server: after his first hour he comes twice a day for twenty
 * minutes.
 */
export class Weeks {
  /** Level of the city at the end of each day. */
  readonly levels: number[] = [];
  /** Whether a day has brought a task, an enemy of the campaign or a floor of the tower. */
  readonly victories: boolean[] = [];
  /** Largest number of days for which each kind of goods has lasted. */
  readonly idle = new Map<Kind, number>();

  private constructor(readonly lord: Regular) {}

  /** `wait` advances the server's clock by some seconds. */
  static async begin(wait: (seconds: number) => void, without?: readonly string[]): Promise<Weeks> {
    const game = await Game.open();
    // Reports are not stored, as nobody watches the battles.
    game.reports.save = () => '';
    const seat = takeSeat(game, '常客');
    const newcomer = new Newcomer(seat, wait);
    await play(newcomer, HOUR);
    return new Weeks(new Regular(seat, wait, without));
  }

  async playDay(): Promise<void> {
    const { lord } = this;
    const before = lord.victories;
    for (let sitting = 0; sitting < 2; sitting++) {
      const start = lord.diary.time;
      await play(lord, SITTING);
      lord.rest(DAY / 2 - (lord.diary.time - start));
    }
    this.levels.push(lord.player.level);
    this.victories.push(lord.victories > before);
    for (const [kind, days] of this.levels.length > FIRST_DAYS ? lord.costs.daysLeft : []) {
      this.idle.set(kind, Math.max(days, this.idle.get(kind) ?? 0));
    }
    lord.costs.turnDay();
  }

  /** Days without a new level of the city, the longest first. */
  get stops(): [level: number, days: number][] {
    const levels = [...new Set(this.levels)];
    return levels
      .map((level): [number, number] => [level, this.levels.filter((one) => one === level).length])
      .sort(([, one], [, other]) => other - one);
  }

  /** Largest number of successive days without a victory. */
  get longestLull(): number {
    const lulls = this.victories
      .map((isWon) => (isWon ? ' ' : '-'))
      .join('')
      .split(' ');
    return Math.max(...lulls.map(({ length }) => length));
  }
}

async function play(lord: Newcomer, seconds: number): Promise<void> {
  const { diary } = lord;
  const end = diary.time + seconds;
  let busyAt = diary.time;
  while (diary.time < Math.min(end, busyAt + IDLE_LIMIT)) {
    if (lord.playOn()) busyAt = diary.time;
    // Messages after a request arrive a moment later.
    await null;
  }
}
