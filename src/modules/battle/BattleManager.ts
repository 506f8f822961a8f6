/*
 * Walks through a battle report with three indices, for round, action and step, and shows the
 * result view at the end. The report must be set before playBattle, which sets up both troops and
 * starts the walk. Moves that need no waiting run in the loop of _walk; where something has to be
 * seen first, a continuation from _once is handed to BattleSteps or to a timer and re-enters the
 * loop later. A replay resets the same troops and starts again under a new play number, which
 * makes continuations of the earlier play void.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import type { SkillRow } from '@/static_data/SkillJson';
import { showAsyncImage } from '@/utils/asyncPictures';
import type BattleReport from '@/utils/BattleReport';
import type { Army } from './Army';
import { BattleSounds } from './BattleSounds';
import { BattleSteps, type SkillBanners } from './BattleSteps';
import { GeneralSkillView } from './GeneralSkillView';
import { MasterSkillView } from './MasterSkillView';
import { outcomeOf } from './outcome';
import { playback } from './playback';
import { needsRoom } from './ranks';
import { Troops } from './Troops';

/** Drawing order on the field. */
const DEPTH = { left: 1, right: 2, buttons: 3 };
/** Seconds from the first march to the first blow. */
const OPENING = 1;
/**
 * Seconds of cheering before the result, scaled by the playback speed like OPENING.
 */
const CHEERING = 0.9;

/**
 * Plays a battle from its report: round by round, action by action, step by step. Each step begins when the
 * one before it has been shown.
 */
export class BattleManager extends UIItem implements SkillBanners {
  /** Playback settings of all battles. */
  static readonly playback = playback;

  /** Pictures of the buttons: effects on and off, fast and normal speed. */
  _btnIcon: readonly string[] = [];
  _masterPrefab = prefabRef();

  private _leftTroops = ref(Troops, 'left_troops');
  private _rightTroops = ref(Troops, 'right_troops');
  private _effects = ref(Node, 'effects');
  private _plates = ref(Node, 'plates');
  private _generalSkill = ref(GeneralSkillView, 'general_skill');
  private _roundLabel = ref(Label, 'round/round_label');
  private _funcBtn = ref(Node, 'func_btn');
  private _effectIcon = ref(Sprite, 'func_btn/effect_btn/icon');
  private _speedIcon = ref(Sprite, 'func_btn/speed_btn/icon');

  /**
   * Without a report there are no rounds, so the walk goes straight to its end and shows nothing.
   */
  private _report: BattleReport | null = null;
  /**
   * Troops by side. BattleSteps is given this very map before _initBatle fills it, so fill it in
   * place and do not replace it.
   */
  private readonly _troopsMap = new Map<number, Troops>();
  private _steps!: BattleSteps;
  private readonly _sounds = new BattleSounds();

  /**
   * Position in the report. When an outer index moves on, the inner one has gone back to 0.
   */
  private _curRoundIndex = 0;
  private _curActionIndex = 0;
  private _curStepIndex = 0;
  private _isPause = false;
  /** Counts the plays: what an earlier one has left behind must not move a later one. */
  private _play = 0;
  /**
   * The one move waiting for the loop in _walk; null when the battle waits for a step or a timer.
   */
  private _next: (() => void) | null = null;
  private _isWalking = false;

  set report(value: BattleReport) {
    this._report = value;
  }

  get leftTroops(): Troops {
    return this._leftTroops;
  }

  get rightTroops(): Troops {
    return this._rightTroops;
  }

  override onLoad(): void {
    super.onLoad();
    this._leftTroops.node.zIndex = DEPTH.left;
    this._rightTroops.node.zIndex = DEPTH.right;
    this._effects.zIndex = DEPTH.right;
    this._plates.zIndex = DEPTH.right;
    this._generalSkill.node.zIndex = DEPTH.right;
    this._funcBtn.zIndex = DEPTH.buttons;
    this._roundLabel.text = '';
    this._funcBtn.active = false;
    // Restores the speed before _showChoices picks the icon that tells about it.
    playback.restoreSpeed();
    this._showChoices();
    this.on(EventEnum.BATTLE_REPLAY, this._reset);
  }

  override start(): void {
    UIManager.instance.hide(ViewModule.PRE_FIGHT_VIEW);
    UIManager.instance.hide(ViewModule.PRE_FIGHT_FORMATION_VIEW);
    UIManager.instance.hide(ViewModule.BROKEN_FORMATION_VIEW);
  }

  override onDestroy(): void {
    this.unscheduleAll();
    this._sounds.silence();
    this._report = null;
    this._troopsMap.clear();
    EventCenter.instance.emit(EventEnum.BATTLE_SINGLE_EXIT);
  }

  playBattle(): void {
    this._steps = new BattleSteps(this._effects, this._troopsMap, this, this._sounds);
    this._initBatle();
    this._begin();
  }

  private _initBatle(): void {
    if (!this._report) {
      return;
    }
    const { atker, defenser } = this._report;
    for (const [troops, side, troopsInfo] of [
      [this._leftTroops, BattleSideEnum.LEFT, atker],
      [this._rightTroops, BattleSideEnum.RIGHT, defenser],
    ] as const) {
      troops.side = side;
      troops.troopsInfo = troopsInfo;
      troops.plates = this._plates;
      // Comes after side, troopsInfo and plates are set, so that they are in place when the troop
      // is built.
      troops.initTroop();
      this._troopsMap.set(side, troops);
    }
  }

  /** Plays the battle from its beginning, whatever is under way. */
  private _reset(): void {
    this._stopBanners();
    this._steps.stop();
    for (const troops of this._troopsMap.values()) {
      troops.reset();
    }
    this._curRoundIndex = 0;
    this._curActionIndex = 0;
    this._curStepIndex = 0;
    // A replay may follow the result button, which leaves the battle paused.
    this._isPause = false;
    this._begin();
  }

  // The way through the report

  private _begin(): void {
    // Raised before anything else starts, so that callbacks still out from the last play no longer
    // match.
    this._play++;
    this._sounds.begin();
    this._walk(this._playRound);
  }

  private _playRound(): void {
    this.unscheduleAll();
    this._funcBtn.active = true;
    // True after the last round, and at once for a report without rounds.
    if (this._curRoundIndex === this._rounds.length) {
      this._end();
      return;
    }
    this._roundLabel.text = this._curRoundIndex + 1;
    // Only the first round waits for the march; _open then goes on to _playAction by a timer.
    if (this._curRoundIndex === 0) {
      this._open();
    } else {
      this._walk(this._playAction);
    }
  }

  private _playAction(): void {
    // With two actions, index 2 means the round is over: the index returns to 0 and the next round
    // begins.
    if (this._curActionIndex === this._rounds[this._curRoundIndex].objects.length) {
      this._curActionIndex = 0;
      this._curRoundIndex++;
      this._walk(this._playRound);
    } else {
      this._walk(this._playStep);
    }
  }

  private _playStep(): void {
    // Nothing is queued here, so the walk ends until _reset. A step still on show when the pause
    // came has its index counted, but the next one does not start.
    if (this._isPause) {
      return;
    }
    const steps = this._rounds[this._curRoundIndex].objects[this._curActionIndex];
    if (this._curStepIndex === steps.length) {
      this._curActionIndex++;
      this._curStepIndex = 0;
      this._steps.clear();
      this._walk(this._playAction);
    } else {
      // The callback may come at once or much later; _walk copes with both.
      this._steps.show(steps, this._curStepIndex, this._once(this._stepCallBack));
    }
  }

  private _stepCallBack(): void {
    this._curStepIndex++;
    this._playStep();
  }

  private get _rounds(): BattleReport['rounds'] {
    return this._report?.rounds ?? [];
  }

  /** Goes on in a loop: thousands of steps that show nothing must not pile up as calls. */
  private _walk(next: () => void): void {
    this._next = next;
    // A call from inside a running move only leaves its successor in _next; the loop below takes
    // it up once that move has returned.
    if (this._isWalking) {
      return;
    }
    this._isWalking = true;
    try {
      while (this._next) {
        const now: () => void = this._next;
        // Emptied before the call, so that a move which queues nothing ends the loop.
        this._next = null;
        // The methods are passed around unbound, so they need their object here.
        now.call(this);
      }
    } finally {
      // Reset even after an error; otherwise each later call would merely queue its move and the
      // battle would stand still.
      this._isWalking = false;
    }
  }

  /** A continuation that counts once, and only in the play that it was made for. */
  private _once(next: () => void): () => void {
    // Remembers the play in which the continuation is made, to compare it when it is called.
    const play = this._play;
    let isOver = false;
    return () => {
      if (!isOver && play === this._play && this.isValid) {
        isOver = true;
        this._walk(next);
      }
    };
  }

  // Beginning and end

  /** The armies march up before the first blow. */
  private _open(): void {
    for (const troops of this._troopsMap.values()) {
      troops.march();
    }
    // One sound serves the whole field, however many armies match.
    if (this._armies.some(({ armyData }) => needsRoom(armyData.soldierId))) {
      this._sounds.play('hooves');
    }
    // The delay is worked out now, so a change of speed during the march does not alter it.
    this.scheduleOnce(this._once(this._playAction), OPENING * playback.DELAY_SPEED);
  }

  /** The survivors cheer before the result. */
  private _end(): void {
    // With nothing fought there is nobody to cheer, and the result comes without delay.
    if (!this._report || this._rounds.length === 0) {
      this._showResult();
      return;
    }
    for (const army of this._armies) {
      army.play(ActionEnum.CHEER);
    }
    this._sounds.play(outcomeOf(this._report).isWon ? 'victory' : 'defeat');
    this.scheduleOnce(this._once(this._showResult), CHEERING * playback.DELAY_SPEED);
  }

  /** Armies with soldiers left. */
  private get _armies(): Army[] {
    return [...this._troopsMap.values()].flatMap((troops) => troops.getAllArmy());
  }

  private _showResult(): void {
    if (this._report) {
      UIManager.instance.show(ViewModule.BATTLE_RESULT_VIEW, null, null, this._report);
    }
  }

  // Buttons

  _onResultBtn(): void {
    // The pause stops the walk at its next step, and dropping the timers keeps a pending march or
    // cheer from going on, so the result is not opened a second time by _end.
    this._isPause = true;
    this.unscheduleAll();
    this._stopBanners();
    this._sounds.silence();
    this._showResult();
  }

  _onEffectBtn(): void {
    // The setting belongs to the shared playback object, so it outlasts this battle.
    playback.IS_EFFECT = !playback.IS_EFFECT;
    this._showChoices();
  }

  _onSpeedBtn(): void {
    playback.switchSpeed();
    this._showChoices();
  }

  private _showChoices(): void {
    // The order of _btnIcon is fixed by this line.
    const [effectsOn, effectsOff, fast, normal] = this._btnIcon;
    showAsyncImage(this._effectIcon, playback.IS_EFFECT ? effectsOn : effectsOff);
    showAsyncImage(this._speedIcon, playback.isFast ? fast : normal);
  }

  // Banners

  announceLord(side: BattleSideEnum, skillId: number, goOn: () => void): void {
    const node = instantiate(this._masterPrefab);
    const banner = node.getComponent(MasterSkillView);
    if (!banner) {
      // Without a banner the battle has to go on by itself, or it would wait forever for the
      // callback.
      goOn();
      return;
    }
    banner.isFirst = side === BattleSideEnum.LEFT;
    banner.masterSkillId = skillId;
    // Set before the node joins the tree, so the banner has its data and its way back when it
    // starts.
    banner.callBack = () => {
      node.destroy();
      goOn();
    };
    // Below the buttons, so that the battle can be skipped at any time.
    this.node.addChild(node, DEPTH.right);
  }

  announceGeneral(army: Army, skill: SkillRow): void {
    // Both sides share this one view, and no callback is taken: the caller does not learn here
    // when the banner is over.
    this._generalSkill.show(army.side, army.armyData.generalId, skill);
  }

  private _stopBanners(): void {
    // Banners are searched for because announceLord keeps no reference to the ones it adds.
    for (const banner of this.node.getComponentsInChildren(MasterSkillView)) {
      banner.node.active = false;
      banner.stop();
      banner.node.destroy();
    }
  }
}
