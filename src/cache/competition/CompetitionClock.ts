import { KeepAlive } from '@/cache/connection/KeepAlive';
import { Model } from '@/cache/Model';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { FIRST_ROUND, type RoundPlan, roundPlanOf } from '@/rules/competition';

const LAST_SHOWN_ROUND = 9;

/**
 * Present stage of the competition. It is calculated on demand: call `cal` before reading a field.
 */
export abstract class CompetitionClock extends Model {
  /** Not 0 if only this server takes part. */
  isLocal = 0;
  status = CompetitionStatus.Close;
  /** Server seconds: the start of the stage, or of the next competition when this one is over. */
  protected _scheduleTime = 0;
  protected _openTime = 0;

  round = 1;
  maxRound = 3;
  /** Seconds until the round, the sign-up or the wait is over. */
  countDown = 0;
  isSignUpStage = false;
  roundStage = RoundStage.NONE;
  protected _roundCountDown = 0;
  protected _otherRoundCountDown = 0;

  /** Seconds left of the phase within the round. */
  get roundCountDown(): number {
    return this._roundCountDown;
  }

  /** Seconds until the battle, or until it is over. */
  get otherRoundCountDown(): number {
    return this._otherRoundCountDown;
  }

  /** Works the time out anew. */
  cal(): void {
    const plan = roundPlanOf(this.isLocal !== 0, this.status);
    this._reset(plan.rounds);
    const now = Math.floor(KeepAlive.instance.serverUTCTime);
    if (now === 0 || this._scheduleTime === 0) {
      return;
    }
    const passed = now - this._scheduleTime;
    if (this.status === CompetitionStatus.Close) {
      this.countDown = Math.max(0, -passed);
    } else if (this.status === CompetitionStatus.First) {
      this._calFirst(now, passed);
    } else if (passed < 0) {
      this.countDown = -passed;
      this.roundStage = RoundStage.READY;
    } else {
      this._calBracket(passed, plan);
    }
  }

  private _reset(rounds: number): void {
    this.round = 1;
    this.maxRound = rounds;
    this.countDown = 0;
    this._roundCountDown = 0;
    this._otherRoundCountDown = 0;
    this.isSignUpStage = false;
    this.roundStage = RoundStage.NONE;
  }

  /** Calculates the sign-up, which ends a day after the opening at the latest. */
  private _calFirst(now: number, passed: number): void {
    if (passed >= 0) {
      const round = Math.floor(passed / FIRST_ROUND) + 1;
      this.round = Math.min(round, LAST_SHOWN_ROUND);
      this.countDown = round * FIRST_ROUND - passed;
      return;
    }
    const end = Math.min(this._openTime + CommonConfig.DAY, this._scheduleTime);
    this.isSignUpStage = now < end;
    this.countDown = this.isSignUpStage ? end - now : -passed;
  }

  private _calBracket(passed: number, plan: RoundPlan): void {
    const { rounds, length, restEnd } = plan;
    const isLate = this.status <= CompetitionStatus.Top32;
    if (isLate && passed >= rounds * length) {
      return;
    }
    const place = passed % length;
    this.round = Math.min(Math.floor(passed / length) + 1, LAST_SHOWN_ROUND);
    this.countDown = length - place;
    if (isLate) {
      this._otherRoundCountDown = (place < restEnd ? restEnd : length) - place;
    }
    const [stage, end] = phaseAt(place, plan);
    this.roundStage = stage;
    this._roundCountDown = end - place;
  }
}

/** The phase at a second of a round, and when it ends. */
function phaseAt(
  place: number,
  { length, robEnd, formationEnd, restEnd }: RoundPlan,
): [stage: RoundStage, end: number] {
  if (place < robEnd) {
    return [RoundStage.ROB, robEnd];
  }
  if (place < formationEnd) {
    return [RoundStage.FORMATION, formationEnd];
  }
  return place < restEnd ? [RoundStage.REST, restEnd] : [RoundStage.BATTLE, length];
}
