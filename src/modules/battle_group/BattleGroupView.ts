import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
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
  instantiate,
  JsonAsset,
  Label,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
  refs,
  SpriteAtlas,
  tween,
  WrapMode,
} from '@/engine';
import { BattleSounds } from '@/modules/battle/BattleSounds';
import { StaticData } from '@/static_data/StaticData';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleReportInfo, BattleTeamGroup } from '@/utils/BattleReportGroup';
import { BattleGroupBest } from './BattleGroupBest';
import { BattleGroupFronts } from './BattleGroupFronts';
import { BattleGroupIdleArmy } from './BattleGroupIdleArmy';
import { BattleGroupResult } from './BattleGroupResult';
import { BattleGroupTeam, type Member } from './BattleGroupTeam';
import { describeRewards } from './describeRewards';
import { type Lords, musterLords } from './musterLords';
import { type LanePlan, planLanes, sharesMember } from './planLanes';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;

/** What opens and closes a battle. */
const OPENING = { name: 'tztx001', speed: 0.6 };
const MIDDLE = { x: 0, y: 90 };
const VICTORY = { name: 'tztx002', speed: 0.4 };
const DEFEAT = { name: 'tztx003', speed: 0.4 };
/** The sign of the outcome lands on the bank of the team that is beaten. */
const BANK = { x: 366, y: 64 };
const LANDING = 0.25;
/** From one reward to the next. */
const SPOIL = 48;

/** Spots of a side where its members wait; the others stand in further rows behind them. */
const SPOTS = 4;
const ROW = { [ATTACK]: { x: -70, y: -45 }, [DEFENSE]: { x: 70, y: 45 } };

/** A battle of two teams: their members fight on up to three lanes side by side, the others wait. */
export class BattleGroupView extends View {
  _armyPrefab!: PrefabElement;
  _spoilPrefab = prefabRef();
  _lanes = refs(BattleGroupTeam);

  private _field = ref(Node, 'battle_group');
  private _effects = ref(Node, 'effects');
  private _plates = ref(Node, 'battle_group/plates');
  private _numbers = ref(Node, 'battle_group/numbers');
  private _fronts = ref(BattleGroupFronts, 'title');
  private _best = ref(BattleGroupBest, 'best');
  private _spoils = ref(Node, 'effects/spoils');
  private _battleGroupResult = ref(BattleGroupResult, 'result_ui');
  private _replayBtn = ref(Node, 'replay_btn');
  private _reportBtn = ref(Node, 'report_btn');
  private _signOutBtn = ref(Node, 'sign_out_btn');
  private _resultBtn = ref(Node, 'result_btn');

  private _reportGroup!: BattleReportGroup;
  private _teamReportMap: LanePlan = new Map();
  private _lords: Lords = { [ATTACK]: [], [DEFENSE]: [] };
  private readonly _sounds = new BattleSounds();
  /** The waiting members of both teams, by their places there. */
  private readonly _idleArmies: Record<BattleGroupTroopTypeEnum, Node[]> = {
    [ATTACK]: [],
    [DEFENSE]: [],
  };
  /** How many lanes have been played to their end. */
  private _battleIndex = 0;
  /** What opens or closes the battle. */
  private _effect: SingleEffectNode | null = null;

  override init(reportGroup: BattleReportGroup): void {
    this._reportGroup = reportGroup;
  }

  override start(): void {
    super.start();
    const { atkTeam, defTeam } = this._reportGroup;
    this.on(EventEnum.BATTLE_GROUP_INDEX, this._onBattleGroupIndex);
    this._lords = musterLords(this._reportGroup);
    this._fronts.init(this._reportGroup, this._lords);
    this._showWaiting(ATTACK, atkTeam);
    this._showWaiting(DEFENSE, defTeam);
    this._teamReportMap = planLanes(this._reportGroup);
    // Their pictures come while the battle opens, and stay for its whole time.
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

  // From the opening to the closing

  private _showFightStart(): void {
    this._battleIndex = 0;
    this._battleGroupResult.node.active = false;
    this._best.node.active = false;
    this._spoils.destroyChildren();
    this._changeBtn(true);
    for (const lane of this._lanes) {
      lane.clear();
    }
    for (const lord of [...this._lords[ATTACK], ...this._lords[DEFENSE]]) {
      lord.begin();
    }
    for (const army of this._waiting) {
      army.rest();
    }
    this._fronts.begin();
    this._sounds.begin();
    this._sounds.play('drum');
    this._effects.position = MIDDLE;
    const opening = this._playEffect(OPENING, WrapMode.Normal);
    opening.finishCallBack = () => this._play();
  }

  private _play(): void {
    for (const [index, battles] of this._teamReportMap) {
      const lane = this._lanes[index];
      lane.reportGroup = this._reportGroup;
      lane.reportInfoAry = battles;
      lane.lords = this._lords;
      lane.sounds = this._sounds;
      lane.plates = this._plates;
      lane.numbers = this._numbers;
      lane.isReady = (battle) => this._isReady(battle);
      lane.moveInCallBack = (member) => this._setWaiting(member, false);
      lane.moveOutCallBack = (member) => this._setWaiting(member, true);
      lane.play();
    }
  }

  /** Nobody fights on two lanes at once: his earlier battles come to their end first. */
  private _isReady(battle: BattleReportInfo): boolean {
    const { battleReportAry } = this._reportGroup;
    const earlier = battleReportAry.slice(0, battleReportAry.indexOf(battle));
    return !earlier.some(
      (one) => sharesMember(one, battle) && this._lanes.some((lane) => lane.owes(one)),
    );
  }

  /** Another battle of teams may be shown above this one. */
  private _onBattleGroupIndex(lane: BattleGroupTeam): void {
    const lanes = this._teamReportMap.size;
    const isOwn = this._lanes.includes(lane);
    if (isOwn && this._battleIndex < lanes && ++this._battleIndex === lanes) {
      this._showFightEnd();
    }
  }

  private _showFightEnd(): void {
    const { battleResult } = this._reportGroup;
    const isVictory = hasWon(this._reportGroup);
    const winners = battleResult === BattleResultEnum.WIN ? ATTACK : DEFENSE;
    this._effects.setPosition(winners === ATTACK ? BANK.x : -BANK.x, BANK.y);
    const sign = this._playEffect(isVictory ? VICTORY : DEFEAT, WrapMode.Loop);
    sign.scale = 1.7;
    tween(sign).to(LANDING, { scale: 0.9 }, ease.backOut).start();
    this._sounds.play(isVictory ? 'victory' : 'defeat');
    this._changeBtn(false);
    this._showSurvivors();
    this._fronts.end(battleResult);
    if (battleResult !== BattleResultEnum.EVEN) {
      this._best.init(this._lords[winners], winners);
    }
    for (const line of describeRewards(this._reportGroup, Account.get().role.accName)) {
      UIManager.instance.showHyperText(line);
      this._addSpoil(line);
    }
  }

  /** All who are left cheer where they wait; their flags stand on the bridges. */
  private _showSurvivors(): void {
    for (const type of [ATTACK, DEFENSE]) {
      for (const [index, lord] of this._lords[type].entries()) {
        lord.end();
        this._setWaiting({ type, index }, lord.state === 'waits');
      }
    }
    for (const army of this._waiting) {
      army.cheer();
    }
    for (const lane of this._lanes) {
      lane.showVictor();
    }
  }

  private _addSpoil(line: string): void {
    const node = instantiate(this._spoilPrefab);
    const label = node.getComponentInChildren(Label);
    node.y = -SPOIL * this._spoils.children.length;
    this._spoils.addChild(node);
    if (label) {
      label.text = line;
    }
  }

  /** Takes the place of the former one, whose end no longer counts. */
  private _playEffect({ name, speed }: typeof OPENING, wrapMode: WrapMode): SingleEffectNode {
    this._effect?.destroy();
    const effect = new SingleEffectNode();
    effect.speed = speed;
    this._effects.addChild(effect);
    effect.load(`${VexaPath.EFFECT}battle_group/${name}`, true, wrapMode);
    this._effect = effect;
    return effect;
  }

  // Those who wait

  private _showWaiting(type: BattleGroupTroopTypeEnum, { teamInfoAry }: BattleTeamGroup): void {
    const side = type === ATTACK ? 'atk' : 'def';
    for (const [index, member] of teamInfoAry.entries()) {
      const node = instantiate(this._armyPrefab);
      const row = Math.floor(index / SPOTS);
      node.setPosition(ROW[type].x * row, ROW[type].y * row);
      node.scaleX = type === ATTACK ? 1 : -1;
      const army = node.getComponent(BattleGroupIdleArmy);
      if (army) {
        army.battleTeam = member;
        army.lord = this._lords[type][index];
      }
      this._field.find(`${side}_idle_${(index % SPOTS) + 1}`)?.addChild(node, -row);
      this._idleArmies[type].push(node);
    }
  }

  /** Nobody waits while his troop is on the field; whoever was beaten does not come back. */
  private _setWaiting({ type, index }: Member, isWaiting: boolean): void {
    const army = this._idleArmies[type][index];
    if (army) {
      army.active = isWaiting;
    }
  }

  private get _waiting(): BattleGroupIdleArmy[] {
    return this._field.getComponentsInChildren(BattleGroupIdleArmy);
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
function hasWon({ battleResult, defTeam }: BattleReportGroup): boolean {
  const { accName } = Account.get().role;
  const isDefender = defTeam.teamInfoAry.some(({ playerName }) => playerName === accName);
  return battleResult === (isDefender ? BattleResultEnum.FAIL : BattleResultEnum.WIN);
}

function soldiersOf({ battleReportAry }: BattleReportGroup): Set<string> {
  const units = battleReportAry.flatMap(({ report }) =>
    report ? [...report.atker.units, ...report.defenser.units] : [],
  );
  const files = units.map(({ soldierId }) =>
    StaticData.instance.soldier.getSoldierFileNameById(soldierId),
  );
  return new Set(files.filter(Boolean));
}
