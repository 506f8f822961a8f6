/*
 * Draws the player's standing in the tournament and lights the buttons behind which a reward
 * waits. Nothing here assigns _tournamentInfo, so a subclass has to do it before calling
 * _showInSteps, which queues the parts and runs one per update. The integral comes first in that
 * queue because the grade, its goods and the credit cap are all derived from the number it stores.
 * The countdown runs apart from the queue, on a schedule of its own.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { VexaPath } from '@/config/VexaPath';
import { countTo } from '@/core/common/countTo';
import { glowWhile } from '@/core/common/glowWhile';
import { UIView } from '@/core/common/UIView';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Label, Node, prefabRef, ref, Sprite } from '@/engine';
import { creditCap, untilMonday } from '@/rules/tournament';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { fillRewards } from './fillRewards';
import { MatchTypeEnum, type TournamentInfo } from './TournamentDrawRewardItemView';

/** The countdown to the rewards of the week. */
const CD_KEY = 'tournament_cd';
const MINUTE = 60;
/** The key of the steps that show a newly loaded state. */
const FRAME_KEY = 'TournamentView';
const LIGHT = 'effect/ui/tournament/QT_001_3';
const LARGE = { scale: 1.2 };

/** Player's state in the tournament: grade, rank, their rewards, and credits. */
export abstract class TournamentStage extends UIView {
  _rewardItemPrefab = prefabRef();

  private _lblIntegral = ref(Label, 'left/integral');
  private _gradeName = ref(Sprite, 'left/grade_name');
  private _nextName = ref(Label, 'left/next_name');
  private _gradeReward = ref(Node, 'left/grade_reward');
  private _rank = ref(Label, 'left/rank');
  private _rankReward = ref(Node, 'left/rank_reward');
  private _gradeTime = ref(Label, 'left/grade_time');
  private _rankTime = ref(Label, 'left/rank_time');
  private _upLimit = ref(Label, 'report/up_limit');
  private _btnReward = ref(Node, 'buttons/reward');
  private _btnNobility = ref(Node, 'buttons/nobility');

  protected _tournamentInfo: TournamentInfo | null = null;
  /** The grades whose reward has been drawn, by their upper ends. */
  protected readonly _integralDrawIndex: number[] = [];
  /** Last shown number of points. */
  protected _integral = 0;
  /**
   * Steps still to be shown, taken from the front, one per update.
   */
  private readonly _callbacks: (() => void)[] = [];

  override onDestroy(): void {
    // The manager lives outside this view, so a registration left behind could run steps on
    // destroyed nodes.
    UpdateManager.instance.unRegisterUpdate(FRAME_KEY);
    super.onDestroy();
  }

  /** Shows a newly loaded state, a part in each frame. */
  protected _showInSteps(...more: (() => void)[]): void {
    // If a state arrives while steps are waiting, the new ones queue up behind them. The steps
    // listed here read the fields when they run, so the older ones already show the newer state.
    this._callbacks.push(
      () => this._showIntegral(),
      () => this._showGradeRewards(),
      () => this._showCredit(),
      () => this._showRankRewards(),
      () => this._startCountdown(),
      ...more,
    );
    UpdateManager.instance.registerUpdate(FRAME_KEY, () => {
      this._callbacks.shift()?.();
      // Tested after the step has been taken, so the registration ends in the same update as the
      // last step.
      if (this._callbacks.length === 0) {
        UpdateManager.instance.unRegisterUpdate(FRAME_KEY);
      }
    });
  }

  /**
   * Looked up on each read from the last shown points, not from the loaded state, so it is out of
   * date until _showIntegral has run. Both users read it once and cope with a missing grade.
   */
  private get _grade() {
    return StaticData.instance.qxIntegralReward.getGradeByIntegral(this._integral);
  }

  protected _showIntegral(): void {
    this._integral = this._tournamentInfo?.cur_integral ?? 0;
    countTo(this._lblIntegral, this._integral);
    const { _grade: grade } = this;
    if (grade) {
      // The first grade has no suffix and the others count from 1: ident 1 gives ui_d_1020, ident
      // 3 gives ui_d_1020_2.
      const number = grade.ident > 1 ? `_${grade.ident - 1}` : '';
      const picture = `${VexaPath.UI}tournament/ui_d_1020${number}`;
      showAsyncImage(this._gradeName, picture);
    }
    this._nextName.text = StaticData.instance.qxIntegralReward.getGradeNextName(this._integral);
    this._showGradeRewards();
  }

  private _showGradeRewards(): void {
    const rewards = StaticData.instance.qxIntegralReward.getReward(this._integral);
    fillRewards(this._gradeReward, this._rewardItemPrefab, rewards, true);
  }

  protected _showCredit(): void {
    const { _grade: grade, _tournamentInfo: info } = this;
    // Without a grade or a loaded state the label keeps its former text, since no cap can be
    // worked out.
    if (grade && info) {
      const cap = creditCap(grade.toplimit, Account.get().role.level);
      this._upLimit.text = outOf(info.cur_credit, cap);
    }
  }

  protected _showRankRewards(): void {
    // A state not yet loaded counts as rank 0, which is written as no rank but still goes through
    // the reward table.
    const rank = this._tournamentInfo?.rank ?? 0;
    const rewards = StaticData.instance.qxRankReward.getReward(rank);
    this._rank.text = rank || getText('athletics.rank.none');
    fillRewards(this._rankReward, this._rewardItemPrefab, rewards, true);
  }

  private _startCountdown(): void {
    // The countdown must be stored before the first tick, which reads the remaining time back
    // under the same key.
    CDManager.instance.updateCD(CD_KEY, untilMonday());
    // The rows of the matches may still be on their way, in a schedule of their own.
    this.unschedule(this._tick);
    // Called by hand so that both labels are filled at once instead of waiting on the schedule.
    this._tick();
    this.schedule(this._tick, MINUTE);
  }

  /**
   * An arrow function kept in a field, so that schedule and unschedule receive the same function
   * and it keeps its this. A method bound anew at each call could not be unscheduled.
   */
  private readonly _tick = (): void => {
    const left = CDManager.instance.getCDTime(CD_KEY);
    // At the end the labels keep their last text and the schedule stops.
    if (left <= 0) {
      this.unschedule(this._tick);
      return;
    }
    const { CHINESE } = SHOW_DOWN_TIME_TYPE;
    const time = DateTimeUtil.downTime(left, CHINESE, true, true, true, false);
    this._gradeTime.text = time;
    this._rankTime.text = time;
  };

  // Marks

  /** Lights the way to the rewards while there is one to be drawn. */
  checkCanDrawReward(): void {
    const info = this._tournamentInfo;
    // Without a loaded state the light is switched off, and the null test keeps both helpers from
    // being called.
    const isLit = info !== null && (hasMatchReward(info) || this._hasGradeReward(info));
    glowWhile(isLit, this._btnReward, LIGHT, LARGE);
  }

  private _hasGradeReward({ cur_integral }: TournamentInfo): boolean {
    return Object.values(StaticData.instance.qxIntegralReward.json).some(
      ({ integralLimit: limit }) =>
        cur_integral > limit && !this._integralDrawIndex.includes(limit),
    );
  }

  /** Lights the way to the nobility while there is a reward to be drawn. */
  protected _showProtection(): void {
    glowWhile(Account.get().role.protect.hasReward, this._btnNobility, LIGHT, LARGE);
  }
}

function hasMatchReward({ battle_num, win_num, draw_index }: TournamentInfo): boolean {
  // A match type without a count here is taken as 0. With a battle_num of 5, a FIGHT row asking
  // for 5 matches counts as open until its ident is in draw_index.
  const counts: Partial<Record<number, number>> = {
    [MatchTypeEnum.FIGHT]: battle_num,
    [MatchTypeEnum.VICTORY]: win_num,
  };
  return Object.values(StaticData.instance.qxMatchReward.json).some(
    ({ matchType, matchNum, ident }) =>
      (counts[matchType] ?? 0) >= matchNum && !draw_index.includes(ident),
  );
}
