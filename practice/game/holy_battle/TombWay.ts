import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import type { HolyBattleSecretGuard } from '@/network/protocol/ProtocolHolyBattle';
import type { HolyBattleGoal } from '@/static_data/HolyBattleTaskJson';
import { daysPassed } from '../date';
import { roll } from '../dice';

const { NORMAL, MIDDLE, SENIOR, DEMON, STONE } = Type;

/** Types of the daily guards along the way. */
const DAILY = [NORMAL, NORMAL, MIDDLE, NORMAL, NORMAL, MIDDLE];
const WEEKLY = [
  ...[STONE, DEMON, SENIOR, STONE, SENIOR, DEMON, SENIOR],
  ...[STONE, SENIOR, STONE, SENIOR, STONE, SENIOR, DEMON],
];
/** Smallest and largest difference between a guard's level and the lord's, by type. */
const LEVELS: Readonly<Record<Type, readonly [number, number]>> = {
  [NORMAL]: [-20, 0],
  [MIDDLE]: [-10, 5],
  [SENIOR]: [-5, 10],
  [DEMON]: [15, 25],
  [STONE]: [5, 15],
};
const DAYS_OF_WEEK = 7;

/** Victories of a lord in a period, and the goals that have been paid. */
class Doings {
  readonly taken = new Set<HolyBattleGoal>();
  private readonly _counts = new Map<string, number>();

  add(deed: string, count: number): void {
    this._counts.set(deed, this.get(deed) + count);
  }

  get(deed: string): number {
    return this._counts.get(deed) ?? 0;
  }
}

/** Way to the tomb with its guards, for one lord. */
export class TombWay {
  private _day = -1;
  private _week = -1;
  private _daily: HolyBattleSecretGuard[] = [];
  private _weekly: HolyBattleSecretGuard[] = [];
  private readonly _doings = { day: new Doings(), week: new Doings(), ever: new Doings() };

  constructor(private readonly _levelOfLord: () => number) {}

  get guards(): readonly HolyBattleSecretGuard[] {
    return [...this._daily, ...this._weekly];
  }

  /** Replaces the guards on a new day or week, and returns whether it has begun. */
  renew(): boolean {
    const day = Math.floor(daysPassed());
    if (day === this._day) return false;
    this._day = day;
    this._daily = this._post(DAILY);
    this._doings.day = new Doings();
    const week = Math.floor(day / DAYS_OF_WEEK);
    if (week !== this._week) {
      this._week = week;
      this._weekly = this._post(WEEKLY);
      this._doings.week = new Doings();
    }
    return true;
  }

  /** Guard of a type and place; undefined if he is beaten. */
  find(type: number, place: number): HolyBattleSecretGuard | undefined {
    return this.guards.find(
      ({ guardType, index, alive }) => guardType === type && index === place && alive === 1,
    );
  }

  beat(guard: HolyBattleSecretGuard): void {
    guard.alive = 0;
    this._note('guard');
    this._note(`guard ${guard.guardType}`);
  }

  /** Adds earlier victories of a veteran account. */
  remember(beaten: number): void {
    this._doings.ever.add('guard', beaten);
  }

  /** Replaces a guard with another one of his type. */
  replace(guard: HolyBattleSecretGuard): void {
    guard.level = this._levelFor(guard.guardType);
    this._note('refresh');
  }

  get refreshes(): number {
    return this._doings.day.get('refresh');
  }

  get beatenToday(): number {
    return this._doings.day.get('guard');
  }

  // Goals

  /** Progress of a goal; -1 after its reward. */
  progressOf(goal: HolyBattleGoal): number {
    const doings = this._doings[goal.every];
    return doings.taken.has(goal)
      ? -1
      : doings.get(goal.of ? `${goal.goal} ${goal.of}` : goal.goal);
  }

  /** Takes the reward of a goal, and returns whether it was due. */
  take(goal: HolyBattleGoal): boolean {
    const isDue = this.progressOf(goal) >= goal.count;
    if (isDue) this._doings[goal.every].taken.add(goal);
    return isDue;
  }

  private _post(types: readonly Type[]): HolyBattleSecretGuard[] {
    return types.map((guardType, index) => {
      return { guardType, index, alive: 1, level: this._levelFor(guardType), imgType: 0, imgId: 0 };
    });
  }

  private _levelFor(type: Type): number {
    const [lowest, highest] = LEVELS[type];
    return Math.max(1, this._levelOfLord() + lowest + roll(highest - lowest + 1));
  }

  private _note(deed: string): void {
    for (const doings of Object.values(this._doings)) doings.add(deed, 1);
  }
}
