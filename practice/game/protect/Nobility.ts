import { forTitle, gradeOf, TOP_LEVEL, weekLimit } from '@/rules/nobility';
import { untilMonday } from '@/rules/tournament';
import { NobilityDataJson } from '@/static_data/NobilityDataJson';
import { table } from '../table';
import { now } from '../time';

const grades = table(NobilityDataJson);
const needAt = (grade: number) => grades.getItemById(grade)?.needExp ?? 0;

/** Rank of a lord among the nobility. */
export class Nobility {
  level = 0;
  exp = 0;
  /** Last level with a taken gift; the first one has a gift too. */
  rewarded = -1;
  private _weekExp = 0;
  private _isWeekTaken = false;
  private _weekEnd = now() + untilMonday();

  get weekExp(): number {
    this._turn();
    return this._weekExp;
  }

  get isWeekTaken(): boolean {
    this._turn();
    return this._isWeekTaken;
  }

  takeWeek(): void {
    this._isWeekTaken = true;
  }

  /** Adds experience up to the week's limit. */
  earn(wish: number): void {
    const room = weekLimit(needAt(0), this.level) - this.weekExp;
    const earned = Math.max(0, Math.min(wish, room));
    this._weekExp += earned;
    this.exp += earned;
    for (let need = this._need; this.exp >= need && this.level < TOP_LEVEL; need = this._need) {
      this.exp -= need;
      this.level++;
    }
  }

  private get _need(): number {
    return forTitle(needAt(gradeOf(this.level)), this.level);
  }

  /** Starts a new week on Monday. */
  private _turn(): void {
    if (now() < this._weekEnd) return;
    this._weekEnd = now() + untilMonday();
    this._weekExp = 0;
    this._isWeekTaken = false;
  }
}
