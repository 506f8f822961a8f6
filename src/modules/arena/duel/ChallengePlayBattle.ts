/*
 * Plays a stored duel between two fighters and then shows its result. Data enters through init,
 * which keeps the arguments that onLoad needs to fetch the report; the fight begins once both
 * fighters have reported their pictures loaded. From there the steps chain themselves: one method
 * starts a blow, a timer lands it, and the ends of both fighters' moves start the next step or
 * finish the duel. The step counter, the count of moving fighters and the stop flag steer this
 * chain, and skipping or replaying works through the counter and the flag. Damage is summed up in
 * the report object itself.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, ref, stopTweens, tween, WrapMode } from '@/engine';
import { BattleUtil } from '@/utils/BattleUtil';
import {
  BattleChallengeReport,
  BattleChallengeAction as Blow,
  type DuelReport,
} from '@/utils/ChallengeBattleReport';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { shareDuel } from '../shareDuel';
import { ChallengePlayer } from './ChallengePlayer';
import { ChallengePlayerResult } from './ChallengePlayerResult';
import { DuelistPanel } from './DuelistPanel';

/**
 * Screen that shows a duel. `isOfArena` tells that its report is stored with those of the arena.
 */
export type DuelOpener = View & { readonly isOfArena?: boolean };
type Step = DuelReport['rounds'][number];

const { WIN, FAIL } = BattleResultEnum;
const REVERSED: Readonly<Record<number, BattleResultEnum>> = { [WIN]: FAIL, [FAIL]: WIN };
const CLIPS: Readonly<Record<number, ActionEnum>> = {
  [Blow.AT_CI]: ActionEnum.AT_CI,
  [Blow.AT_TIAO]: ActionEnum.AT_TIAO,
  [Blow.AT_PI]: ActionEnum.AT_PI,
  [Blow.AT_BISHA]: ActionEnum.AT_BISHA,
  [Blow.AT_MIAOSHA]: ActionEnum.AT_MIAOSHA,
};
const RESULTS: Readonly<Record<number, string>> = {
  [WIN]: 'effect/battle/challenge/TZTX002',
  [FAIL]: 'effect/battle/challenge/TZTX003',
};

/**
 * At 20 frames a second, a blow that lands after 0.4 seconds lands 8 frames into its clip.
 */
const FRAMES_PER_SECOND = 20;
/** Distances from the middle, at first and during the fight. */
const APART = 360;
/**
 * In a replay each fighter runs from 360 to 150, so he covers 210 and the two end 300 apart.
 */
const CLOSE = 150;
/** Seconds from the beginning of a blow until it lands. */
const BLOW_TIME = 0.4;
/** Bonus of the winner's army in the arena, in percent: larger for a victory by a single blow. */
const BONUS = { ofOneBlow: '10', usual: '6' };

/** Plays a duel of two generals from its report, blow by blow. */
export class ChallengePlayBattle extends View {
  private _round = ref(Label, 'container/round');
  private _leftPanel = ref(DuelistPanel, 'container/left_player');
  private _rightPanel = ref(DuelistPanel, 'container/right_player');
  private _ground = ref(Node, 'container/battleground');
  private _offensePlayer = ref(ChallengePlayer, 'container/battleground/left');
  private _defencePlayer = ref(ChallengePlayer, 'container/battleground/right');
  private _challengeResult = ref(ChallengePlayerResult, 'container/result_effect');
  private _resultBtn = ref(Node, 'container/result_btn');
  private _againBtn = ref(Node, 'container/again_btn');
  private _sendToChat = ref(Node, 'container/send_to_chat');
  private _nodeShare = ref(Node, 'nodeShare');

  private _generalReportId = '';
  private _parent: DuelOpener | null = null;
  private _reportAddress = '';
  private _br: BattleChallengeReport | null = null;
  /** Steps begun in this playback. */
  private _currentRound = 0;
  /** Number of fighters who still move in the present step. */
  private _moving = 0;
  /**
   * Both flags stay set after loading, so a replay needs no second load.
   */
  private _isOffenseLoaded = false;
  private _isDefenceLoaded = false;
  /**
   * Pairs each showing of the loading ring with a single hiding, whether loading finishes or the
   * screen is destroyed first.
   */
  private _isRingShown = false;
  /**
   * Set when the result is shown and cleared by the run-in; while set, late ends of moves start
   * nothing.
   */
  private _stopped = false;
  /** Whether the arena's toast is still to come in this playback. */
  private _showTips = true;
  /**
   * Stays 0 unless the sound has started and the music was paused, so onDestroy resumes only what
   * this screen paused.
   */
  private _sfxId = 0;

  get br(): BattleChallengeReport | null {
    return this._br;
  }

  /** @param reportAddress the report service; "" for that of the player's own server */
  override init(
    generalReportId: string,
    parent: DuelOpener | null = null,
    _playerReportId = '',
    reportAddress = '',
  ): void {
    // Only stores the values; onLoad builds the report's path from them, so this has to run first.
    this._generalReportId = generalReportId;
    this._parent = parent;
    this._reportAddress = reportAddress;
  }

  override onLoad(): void {
    super.onLoad();
    this._nodeShare.active = false;
    this._challengeResult.node.active = false;
    this._showButtons(true);
    const path = BattleUtil.getBattlePath(this._generalReportId, this._reportAddress);
    BattleChallengeReport.load(path, (report) => this._onReport(report));
    void this._startSound();
  }

  override onDestroy(): void {
    this._hideRing();
    if (this._sfxId) {
      AudioMgr.instance.stopSfxById(this._sfxId);
      AudioMgr.instance.resumeBgm();
    }
    super.onDestroy();
  }

  /** The sound of the fight takes the place of the music. */
  private async _startSound(): Promise<void> {
    const id = await AudioMgr.instance.playSfx('zhandou', 0, true);
    // The screen may have been destroyed during the wait. onDestroy had no id to stop then, so the
    // sound is stopped here and the music left alone.
    if (!this.isValid) {
      AudioMgr.instance.stopSfxById(id);
    } else if (id) {
      this._sfxId = id;
      AudioMgr.instance.pauseBgm();
    }
  }

  // Before the fight

  private _onReport(report?: BattleChallengeReport): void {
    this.unscheduleAll();
    // The report can arrive after the screen was closed or hidden; nothing may be shown then.
    if (!this.isValid || !this.node.activeInScene) {
      return;
    }
    if (!report) {
      warn('battle.download.error');
      this.disposeSelf();
      return;
    }
    // Must precede the fighters' init, which reads the general's id through br.
    this._br = report;
    this._leftPanel.init(report.offense);
    this._rightPanel.init(report.defence);
    // The picture is chosen from the player's point of view; a result without a picture loads
    // nothing.
    const result = RESULTS[resultForPlayer(report)];
    if (result) {
      this._challengeResult.load(result);
    }
    this._showButtons(true);
    this._isRingShown = true;
    UIManager.instance.showLoadingRing();
    for (const player of [this._offensePlayer, this._defencePlayer]) {
      player.init(this);
      player.load((loaded) => this._onPlayerLoaded(loaded));
    }
  }

  private _onPlayerLoaded({ isOffense }: ChallengePlayer): void {
    this._isOffenseLoaded ||= isOffense;
    this._isDefenceLoaded ||= !isOffense;
    // The fighters may finish in either order; the second one to report starts the run.
    if (this._isReady) {
      this._hideRing();
      this._runIn();
    }
  }

  private get _isReady(): boolean {
    return this._isOffenseLoaded && this._isDefenceLoaded;
  }

  private _hideRing(): void {
    if (this._isRingShown) {
      this._isRingShown = false;
      UIManager.instance.hideLoadingRing();
    }
  }

  private _runIn(): void {
    this._stopped = false;
    for (const [player, x] of [
      [this._offensePlayer, -CLOSE],
      [this._defencePlayer, CLOSE],
    ] as const) {
      // Cleared before the run, because the fighter checks it on arrival and would otherwise not
      // call back.
      player.stopped = false;
      player.sample = FRAMES_PER_SECOND;
      player.play(ActionEnum.RUN, WrapMode.Loop);
      // Both pass a callback, but only the offense's run calls it, so the first step starts once.
      player.run({ x, y: 0 }, () => this._startBattleSide());
    }
  }

  // The fight

  private _startBattleSide(): void {
    this.unscheduleAll();
    const rounds = this._br?.rounds ?? [];
    const step = rounds[this._currentRound];
    // Counts the step as begun, so from here on the counter equals the number of the present step,
    // from 1. The last step is therefore the one where it equals rounds.length.
    this._currentRound++;
    // Past the last step there is nothing to do. An empty report goes on instead: it shows round 1
    // and ends at once.
    if (rounds.length > 0 && !step) {
      return;
    }
    // Two steps, one blow from each side, make a round: steps 1 and 2 give 1, step 3 gives 2.
    this._round.text = String(Math.floor((this._currentRound - 1) / 2) + 1);
    if (!step) {
      this._end();
      return;
    }
    // The offense strikes in odd steps, the defence in even ones.
    const isOffense = this._currentRound % 2 === 1;
    const striker = isOffense ? this._offensePlayer : this._defencePlayer;
    const struck = isOffense ? this._defencePlayer : this._offensePlayer;
    // Set before the blow is played, since an action without a clip reports its end immediately
    // and would be miscounted.
    this._moving = 2;
    striker.node.zIndex = 1;
    struck.node.zIndex = 0;
    striker.play(CLIPS[step.action] ?? ActionEnum.NONE, WrapMode.Normal, () => this._onStill());
    // The struck fighter's move starts only here, so the step cannot end before the blow has
    // landed.
    this.scheduleOnce(() => this._strike(struck, step), BLOW_TIME);
  }

  private _strike(struck: ChallengePlayer, { action, hurt }: Step): void {
    const isLast = this._currentRound === this._br?.rounds.length;
    const isDeadly = action === Blow.AT_MIAOSHA;
    const death = isDeadly ? ActionEnum.DIE2 : ActionEnum.DIE1;
    // Only the final blow fells. The resting pose is set before the clip is played, so that he
    // stays down when it ends.
    if (isLast) {
      struck.die(death);
    }
    const isGreat = isDeadly || action === Blow.AT_BISHA;
    void AudioMgr.instance.playSfx(isGreat ? '41-Bomb' : '33-Attack1');
    if (isGreat) {
      this._shake();
    }
    struck.hurt(hurt);
    this._bleed(struck, hurt);
    struck.play(isLast ? death : ActionEnum.ATTACK, WrapMode.Normal, () => this._onStill());
  }

  private _bleed({ isOffense }: ChallengePlayer, hurt: number): void {
    const side = isOffense ? this._br?.offense : this._br?.defence;
    // A side without a general has no health to lower. Otherwise the loss is added to the report's
    // running total, which the panel then draws.
    if (side?.generalId) {
      side.offBlood += hurt;
      (isOffense ? this._leftPanel : this._rightPanel).showBlood(side);
    }
  }

  private _shake(): void {
    // The relative moves add up to zero (6 - 12 + 6), so the ground returns to its place, even if
    // two shakes overlap.
    tween(this._ground).by(0.03, { y: 6 }).by(0.06, { y: -12 }).by(0.03, { y: 6 }).start();
  }

  /** The next blow begins when both have come to rest. */
  private _onStill(): void {
    this._moving--;
    if (this._moving > 0 || this._stopped) {
      return;
    }
    if (this._currentRound === this._br?.rounds.length) {
      this._end();
    } else {
      this._startBattleSide();
    }
  }

  // End

  private _end(): void {
    this._stopped = true;
    this._showResultToast();
    this._showButtons(false);
    this._showResult();
  }

  private _showResult(): void {
    const { node } = this._challengeResult;
    node.active = RESULTS[this._br?.result ?? 0] !== undefined;
    this._challengeResult.play(ActionEnum.IDLE, WrapMode.Loop);
    // Ends a fade still running from an earlier showing, which would work against the new start
    // values.
    stopTweens(node);
    Object.assign(node, { scale: 1.8, opacity: 0 });
    tween(node).to(0.2, { scale: 1, opacity: 255 }, ease.sineOut).start();
  }

  /** Shows the duel's bonus for the following battle, which exists only in the arena. */
  private _showResultToast(): void {
    // One toast per playback; onAgain allows the next.
    if (!this._showTips || this._parent?.viewModule !== ViewModule.ARENA_VIEW) {
      return;
    }
    this._showTips = false;
    const { result, rounds = [] } = this._br ?? {};
    // A report with exactly one step gives 10; any other length gives 6.
    const bonus = rounds.length === 1 ? BONUS.ofOneBlow : BONUS.usual;
    const text =
      result === WIN
        ? getText('athletics.res.text38', bonus)
        : getText(result === FAIL ? 'athletics.res.text39' : 'athletics.res.text40', '0');
    informOf(text);
  }

  private _showButtons(isPlaying: boolean): void {
    this._resultBtn.active = isPlaying;
    this._againBtn.active = !isPlaying;
    this._sendToChat.active = !isPlaying;
  }

  // Buttons

  onClose(): void {
    this.disposeSelf();
  }

  /** Skips to the result; a blow that has not landed does not land any more. */
  onResult(): void {
    // Before both fighters are loaded there is nothing to skip, and after the end the result is
    // already shown.
    if (!this._isReady || this._stopped) {
      return;
    }
    // Cancels the pending blow; its damage is not added to the health shown.
    this.unscheduleAll();
    for (const player of [this._offensePlayer, this._defencePlayer]) {
      player.stopped = true;
      player.stopRun();
      player.play(ActionEnum.IDLE, WrapMode.Loop);
    }
    this._end();
  }

  onAgain(): void {
    if (!this.node.activeInScene || !this._isReady || !this._br) {
      return;
    }
    this._showTips = true;
    this._currentRound = 0;
    // Undoes what the last playback left behind: the places, the fallen pose and the damage summed
    // in the report. Without the reset to 0, losses would add up from one replay to the next.
    const { offense, defence } = this._br;
    for (const [player, panel, side, x] of [
      [this._offensePlayer, this._leftPanel, offense, -APART],
      [this._defencePlayer, this._rightPanel, defence, APART],
    ] as const) {
      player.node.setPosition(x, 0);
      player.defaultAction = ActionEnum.IDLE;
      side.offBlood = 0;
      panel.showBlood(side);
    }
    this._showButtons(true);
    this._runIn();
    this._challengeResult.node.active = false;
  }

  onSendToChat(): void {
    this._nodeShare.active = true;
  }

  onShareClose(): void {
    this._nodeShare.active = false;
  }

  onShare(_event: unknown, button: string): void {
    this._nodeShare.active = false;
    if (this._br) {
      shareDuel(button, {
        reportId: this._generalReportId,
        offense: this._br.offense.playerName,
        defence: this._br.defence.playerName,
        isOfArena: this._parent?.isOfArena === true,
      });
    }
  }
}

/** Result for the player or, in the duels of others, for the one who has challenged. */
function resultForPlayer({ offense, defence, result }: BattleChallengeReport): number {
  const { accName } = Account.get().role;
  // Someone named on both sides counts as the challenger, so his result is not reversed.
  const isDefender = defence.playerName === accName && offense.playerName !== accName;
  // For a defender WIN becomes FAIL and the reverse; a result missing from REVERSED passes through
  // unchanged.
  return (isDefender && REVERSED[result]) || result;
}
