import { EMPEROR_EDICT } from '@/core/enum/EmperorEdictEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { markOf, readMark } from '@/rules/emperorEdict';
import { PassPortDataJson, type PassTaskRow } from '@/static_data/PassPortDataJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { draw } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';
import { EdictTask } from './EdictTask';
import { rewardsBetween } from './edictOffer';

const WEEK = 7;
/** Number of tasks at a time; the first one is daily attendance. */
const TASKS = 6;
/** Number of secret orders at the start, and levels that bring one more. */
const ORDERS = 3;
const LEVELS_FOR_ORDER = 10;

const passPort = table(PassPortDataJson);
const weekOf = (day: number) => Math.ceil(day / WEEK);
const pointsOf = (level: number) =>
  passPort.getLevelInfoByLvl(Math.min(level, EMPEROR_EDICT.MAX_LVL))?.needExp ?? Infinity;

/** A player's progress in one season. His goods hold the points. */
export class EdictPass {
  buyLevel = 0;
  isSenior = false;
  drawLevel = 0;
  usedOrders = 0;

  private _day = 0;
  private _dayTasks: EdictTask[] = [];
  private _weekTasks: EdictTask[] = [];

  constructor(private readonly _player: Player) {}

  /** Replaces the tasks for a new day or week. */
  goTo(day: number): void {
    const before = this._day;
    this._day = day;
    if (day !== before) this._dayTasks = this._choose(passPort.dayTasks, () => 1);
    if (weekOf(day) !== weekOf(before)) {
      this._weekTasks = this._choose(passPort.weekTasks, () => ((this._day - 1) % WEEK) + 1);
    }
  }

  // Levels

  get info() {
    const { level, curExp } = this._reached;
    const { buyLevel, drawLevel, taskPoint } = this;
    return { level, curExp, buyLevel, senior: Number(this.isSenior), drawLevel, taskPoint };
  }

  get taskPoint(): number {
    return ORDERS + Math.floor(this._reached.level / LEVELS_FOR_ORDER) - this.usedOrders;
  }

  /** Points needed for a number of further levels. */
  pointsFor(levels: number): number {
    const { level } = this._reached;
    let points = 0;
    for (let next = level + 1; next <= level + levels; next++) points += pointsOf(next);
    return points;
  }

  /** Marks all reached rewards as taken, and returns them. */
  takeRewards(): RewardRow[] {
    const { level } = this._reached;
    const drawn = readMark(this.drawLevel);
    this.drawLevel = markOf(level, this.isSenior);
    const ordinary = rewardsBetween(drawn.level, level, 'ordinaryReward');
    if (!this.isSenior) return ordinary;
    const drawnSenior = drawn.isSenior ? drawn.level : 0;
    return [...ordinary, ...rewardsBetween(drawnSenior, level, 'specialRewards')];
  }

  private get _reached(): { level: number; curExp: number } {
    let level = 1;
    let curExp = this._player.goods.get(Kind.PASSPORT_POINT);
    for (; curExp >= pointsOf(level + 1); level++) curExp -= pointsOf(level + 1);
    return { level, curExp };
  }

  // Tasks

  tasksOf(isDay: boolean): readonly EdictTask[] {
    return isDay ? this._dayTasks : this._weekTasks;
  }

  find(ident: number, isDay: boolean): EdictTask | undefined {
    return this.tasksOf(isDay).find(({ row }) => row.ident === ident);
  }

  /** Random task that is not yet in the list; undefined if none is left. */
  otherTask(isDay: boolean): PassTaskRow | undefined {
    const rows = this._fitting(isDay ? passPort.dayTasks : passPort.weekTasks);
    return draw(
      rows.filter(({ ident }) => !this.find(ident, isDay)),
      1,
    )[0];
  }

  private _choose(rows: readonly PassTaskRow[], days: () => number): EdictTask[] {
    const [first, ...others] = this._fitting(rows);
    return [first, ...draw(others, TASKS - 1)]
      .sort((one, other) => one.ident - other.ident)
      .map((row) => new EdictTask(row, this._player.deeds, days));
  }

  private _fitting(rows: readonly PassTaskRow[]): PassTaskRow[] {
    return rows.filter(({ level }) => level <= this._player.level);
  }
}
