/*
 * Stages a battle of two teams whose reports are already complete: opening effect, lanes, outcome.
 * start musters the lords once and hands the same objects to the fronts, the camp and the lanes,
 * so they share what a lane changes in a lord. The end of the opening effect starts the lanes; a
 * lane sends an event when it is through, and the last one brings up the sign, the rewards and the
 * buttons. The result button goes straight to that end, and a replay returns to the opening with
 * the same plan.
 */
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { playMusicIn } from '@/core/common/playMusicIn';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { View } from '@/core/common/View';
import { BattleGroupTroopTypeEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import {
  AudioClip,
  ease,
  JsonAsset,
  Node,
  ref,
  refs,
  SpriteAtlas,
  tween,
  WrapMode,
} from '@/engine';
import { BattleSounds } from '@/modules/battle/BattleSounds';
import { StaticData } from '@/static_data/StaticData';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo } from '@/utils/BattleReportGroup';
import { informOf } from '@/utils/inform';
import { BattleGroupBest } from './BattleGroupBest';
import { BattleGroupCamp } from './BattleGroupCamp';
import { BattleGroupFronts } from './BattleGroupFronts';
import { BattleGroupResult } from './BattleGroupResult';
import { BattleGroupTeam } from './BattleGroupTeam';
import { describeRewards } from './describeRewards';
import { findPlayer } from './findPlayer';
import { type Lords, musterLords } from './musterLords';
import { type LanePlan, planLanes, sharesMember } from './planLanes';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;

/** Effects at the start and at the end of a battle. */
const OPENING = { name: 'tztx001', speed: 0.6 };
const MIDDLE = { x: 0, y: 90 };
const VICTORY = { name: 'tztx002', speed: 0.4 };
const DEFEAT = { name: 'tztx003', speed: 0.4 };
/** The sign of the outcome lands on the bank of the team that is beaten. */
const BANK = { x: 366, y: 64 };
const LANDING = 0.25;

/** A battle of two teams: their members fight on up to three lanes side by side, the others wait. */
export class BattleGroupView extends View {
  _lanes = refs(BattleGroupTeam);

  private _camp = ref(BattleGroupCamp, 'battle_group');
  private _effects = ref(Node, 'effects');
  private _plates = ref(Node, 'battle_group/plates');
  private _numbers = ref(Node, 'battle_group/numbers');
  private _fronts = ref(BattleGroupFronts, 'title');
  private _best = ref(BattleGroupBest, 'best');
  private _battleGroupResult = ref(BattleGroupResult, 'result_ui');
  private _replayBtn = ref(Node, 'replay_btn');
  private _reportBtn = ref(Node, 'report_btn');
  private _signOutBtn = ref(Node, 'sign_out_btn');
  private _resultBtn = ref(Node, 'result_btn');

  private _reportGroup!: BattleReportGroup;
  /**
   * Battles by lane: a key is a position in _lanes, and the size is the number of lanes that must
   * finish.
   */
  private _teamReportMap: LanePlan = new Map();
  /**
   * By team, then by place in the team. Lanes find a lord here with attackIdx or defenseIdx, and
   * the camp is told of him by the same index, so the order has to stay.
   */
  private _lords: Lords = { [ATTACK]: [], [DEFENSE]: [] };
  private readonly _sounds = new BattleSounds();
  /** Number of finished lanes. */
  private _battleIndex = 0;
  /** Effect at the start or at the end of the battle. */
  private _effect: SingleEffectNode | null = null;

  override init(reportGroup: BattleReportGroup): void {
    this._reportGroup = reportGroup;
  }

  override start(): void {
    super.start();
    const { atkTeam, defTeam } = this._reportGroup;
    this.on(EventEnum.BATTLE_GROUP_INDEX, this._onBattleGroupIndex);
    playMusicIn(this, 'zhandou');
    this._lords = musterLords(this._reportGroup);
    this._fronts.init(this._reportGroup, this._lords);
    this._camp.add(ATTACK, atkTeam, this._lords[ATTACK]);
    this._camp.add(DEFENSE, defTeam, this._lords[DEFENSE]);
    this._prepareLanes();
    // The pictures load during the opening, and are held for the whole battle.
    for (const soldier of soldiersOf(this._reportGroup)) {
      loadFor(this, VexaPath.BATTLE_ARMY + soldier, JsonAsset, () => {});
      loadFor(this, VexaPath.BATTLE_ARMY + soldier, SpriteAtlas, () => {});
    }
    for (const file of AudioMgr.instance.sfxVolume > 0 ? BattleSounds.files : []) {
      loadFor(this, VexaPath.SOUND + file, AudioClip, () => {});
    }
    this._showFightStart();
  }

  override onDestroy(): void {
    super.onDestroy();
    this._sounds.silence();
  }

  /** A battle that is reported meanwhile opens above this one. */
  override isMeantBy(parameter: unknown): boolean {
    return parameter === this._reportGroup;
  }

  override disposeSelf(): void {
    const { battleResult } = this._reportGroup;
    EventCenter.instance.emit(EventEnum.BATTLE_GROUP_EXIT, { win_type: battleResult });
    UIManager.instance.closeView(this);
  }

  // Course of the battle

  private _showFightStart(): void {
    // Serves the first run and replays alike, so what an earlier run changed is reset before the
    // opening: the count, the panels, the troops and the lords.
    this._battleIndex = 0;
    this._battleGroupResult.node.active = false;
    this._best.node.active = false;
    this._changeBtn(true);
    for (const lane of this._lanes) {
      lane.clear();
    }
    for (const lord of [...this._lords[ATTACK], ...this._lords[DEFENSE]]) {
      lord.begin();
    }
    this._camp.cheer(false);
    this._fronts.begin();
    this._sounds.begin();
    this._sounds.play('drum');
    // The end of a battle moves this node to a bank, so a replay has to bring it back to the
    // middle.
    this._effects.position = MIDDLE;
    const opening = this._playEffect(OPENING, WrapMode.Normal);
    opening.finishCallBack = () => this._play();
  }

  private _play(): void {
    // Only planned lanes are played. One without battles would report its end at once and be
    // counted in place of a lane that still fights.
    for (const index of this._teamReportMap.keys()) {
      this._lanes[index].play();
    }
  }

  private _prepareLanes(): void {
    this._teamReportMap = planLanes(this._reportGroup);
    for (const [index, battles] of this._teamReportMap) {
      const lane = this._lanes[index];
      lane.reportGroup = this._reportGroup;
      lane.reportInfoAry = battles;
      lane.lords = this._lords;
      lane.sounds = this._sounds;
      lane.plates = this._plates;
      lane.numbers = this._numbers;
      lane.isReady = (battle) => this._isReady(battle);
      lane.moveInCallBack = (member) => this._camp.setWaiting(member, false);
      lane.moveOutCallBack = (member) => this._camp.setWaiting(member, true);
    }
  }

  /** Whether both members are free; each fights in one lane at a time. */
  private _isReady(battle: BattleReportInfo): boolean {
    const { battleReportAry } = this._reportGroup;
    const earlier = battleReportAry.slice(0, battleReportAry.indexOf(battle));
    // Only battles earlier in the report can hold this one back, so two battles never wait for
    // each other. If battles 0 and 2 share a member and lane 0 still plays battle 0, lane 1 gets a
    // no for battle 2 and asks again after 0.3 seconds.
    return !earlier.some(
      (one) => sharesMember(one, battle) && this._lanes.some((lane) => lane.owes(one)),
    );
  }

  /** Counts a finished lane. Another team battle above this one sends the same event. */
  private _onBattleGroupIndex(lane: BattleGroupTeam): void {
    const lanes = this._teamReportMap.size;
    const isOwn = this._lanes.includes(lane);
    // The tests run from left to right, so a foreign lane is not counted. With three lanes the
    // count goes 1, 2, 3 and the third ends the battle; after that nothing more is counted.
    if (isOwn && this._battleIndex < lanes && ++this._battleIndex === lanes) {
      this._showFightEnd();
    }
  }

  private _showFightEnd(): void {
    const { battleResult } = this._reportGroup;
    const isVictory = hasWon(this._reportGroup);
    const winners = battleResult === BattleResultEnum.WIN ? ATTACK : DEFENSE;
    // WIN puts the sign at x 366, FAIL at -366.
    this._effects.setPosition(winners === ATTACK ? BANK.x : -BANK.x, BANK.y);
    const sign = this._playEffect(isVictory ? VICTORY : DEFEAT, WrapMode.Loop);
    sign.scale = 1.7;
    // backOut shrinks the sign from 1.7 to a little below 0.9 and lets it spring back.
    tween(sign).to(LANDING, { scale: 0.9 }, ease.backOut).start();
    this._sounds.play(isVictory ? 'victory' : 'defeat');
    this._changeBtn(false);
    this._showSurvivors();
    this._fronts.end(battleResult);
    if (battleResult !== BattleResultEnum.EVEN) {
      this._best.init(this._lords[winners], winners);
    }
    for (const line of describeRewards(this._reportGroup)) {
      informOf(line);
    }
  }

  /** Lets the remaining troops celebrate at their places, with flags on the bridges. */
  private _showSurvivors(): void {
    for (const type of [ATTACK, DEFENSE]) {
      for (const [index, lord] of this._lords[type].entries()) {
        // The state is read after end(). The lanes are asked last, because showVictor reads the
        // state too and leaves out a lord who is beaten.
        lord.end();
        this._camp.setWaiting({ type, index }, lord.state === 'waits');
      }
    }
    this._camp.cheer(true);
    for (const lane of this._lanes) {
      lane.showVictor();
    }
  }

  /** Takes the place of the former one, whose end no longer counts. */
  private _playEffect({ name, speed }: typeof OPENING, wrapMode: WrapMode): SingleEffectNode {
    // If the result button is used during the opening, that effect must go here, or its
    // finishCallBack would start the lanes under the sign of the outcome.
    this._effect?.destroy();
    const effect = new SingleEffectNode();
    effect.speed = speed;
    this._effects.addChild(effect);
    effect.load(`${VexaPath.EFFECT}battle_group/${name}`, true, wrapMode);
    this._effect = effect;
    return effect;
  }

  // Buttons

  _onReplayBtn(): void {
    this._showFightStart();
  }

  _onReportBtn(): void {
    if (this._battleGroupResult.node.active) {
      this._battleGroupResult.node.active = false;
    } else {
      this._battleGroupResult.init(this._reportGroup);
    }
  }

  _onResultBtn(): void {
    // Stopped lanes send no event, so the end is called directly. Silence comes before it, or it
    // would cut off the sound of victory or defeat.
    for (const lane of this._lanes) {
      lane.stop();
    }
    this._sounds.silence();
    this._showFightEnd();
  }

  private _changeBtn(isFighting: boolean): void {
    this._resultBtn.active = isFighting;
    for (const button of [this._replayBtn, this._reportBtn, this._signOutBtn]) {
      button.active = !isFighting;
    }
  }
}

/** Whether the player's team has won; where he only looks on, that of the attackers. */
function hasWon(group: BattleReportGroup): boolean {
  const player = findPlayer(group);
  const isDefender = group.defTeam.teamInfoAry.some((member) => member === player);
  // The result is told from the attackers' side: a defender has won on FAIL, an attacker or an
  // onlooker on WIN. EVEN is a victory for nobody.
  return group.battleResult === (isDefender ? BattleResultEnum.FAIL : BattleResultEnum.WIN);
}

function soldiersOf({ battleReportAry }: BattleReportGroup): Set<string> {
  const units = battleReportAry.flatMap(({ report }) =>
    report ? [...report.atker.units, ...report.defenser.units] : [],
  );
  const files = units.map(({ soldierId }) =>
    StaticData.instance.soldier.getSoldierFileNameById(soldierId),
  );
  // Empty file names are dropped, and the set holds a file once however many units use it.
  return new Set(files.filter(Boolean));
}
