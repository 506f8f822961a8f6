/*
 * Shows one enemy with the ways to fight him, sends the chosen kind of attack, and deals with its
 * result. The server's answer about this enemy is the central state: the progress, the buttons,
 * the prices and the checks before a sweep or forced attack are read from it, and it is asked for
 * again after fights. Elite chapters use requests and answers of their own. Flags follow a fight
 * from the request to its end, so that a defeat is not given away before its report has been
 * watched. After such a defeat the screen opens itself again and offers a rematch.
 */
import { Account } from '@/cache/account/Account';
import { Battle } from '@/cache/Battle';
import { VexaConfig } from '@/config/VexaConfig';
import { pop } from '@/core/common/pop';
import { tellWhileOff } from '@/core/common/tellWhileOff';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum, EndCauseEnum } from '@/core/enum/BattleEnum';
import {
  AttackLogicEnum,
  CampaignNpcStateEnum,
  CampaignTypeEnum,
  NpcTypeEnum,
} from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Toggle } from '@/engine';
import { afterBattle } from '@/modules/battle/afterBattle';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_RESET, priceOfForce } from '@/rules/campaignFights';
import type { MapObjectRow, MapTroopRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { CommonLogic } from '@/utils/CommonLogic';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { AttackLogic } from '../AttackLogic';
import { isFoughtAbove } from '../isFoughtAbove';
import { EnemyDescription } from './EnemyDescription';
import type { FightPlace } from './FightPlace';
import {
  ATTACK_SOUND,
  type Foe,
  fight,
  fightElite,
  fightHard,
  isReportWanted,
  refreshAchievements,
  sweep,
} from './fightRequests';
import { canForce, canReset, lookUp, resetFights } from './moreFights';
import { isOnMainLine, isSwept, isUsedUp, waysToFight } from './waysToFight';

const { NORMAL, HARD, SKILL_ACTIVITY, ELITE } = CampaignTypeEnum;
const { PASS, PLAYING } = CampaignNpcStateEnum;

/** Result of a victory in an elite chapter. */
const ELITE_WON = 1;
/** Lords above this level think before they meet somebody new. */
const THINKING_LEVEL = 200;
/** Seconds until the server has written down what a sweep has changed. */
const HARD_DELAY = 0.5;
const SKILL_DELAY = 1;
/** Seconds until it is asked again whether a fight is still to be watched. */
const SECRET_DELAY = 1;
/** Between two buttons beside the great one, from the first. */
const STEP = 86;
const FIRST = 152;

/** The enemy stands there with all that he leads, and every way to fight him is offered. */
export class PreFightView extends UIView {
  private _enemy = ref(EnemyDescription, '.');
  private _filterReport = ref(Toggle, 'filter_report');
  private _btnGroup = ref(Node, 'btn_group');
  private _attackBtn = ref(Button, 'btn_group/attack_btn');
  private _forcePrice = ref(Label, 'btn_group/force_attack_btn/price');

  private _instanceId = 0;
  private _campaignObj!: FightPlace;
  private _npcInfo!: MapObjectRow;
  private _troopInfo!: MapTroopRow;
  /**
   * Progress as it was when the screen opened. It is not updated later; newer progress comes in
   * _data.
   */
  private _state = PLAYING;
  /** Server data of this enemy; null before it arrives. */
  private _data: Answers['S_2_C_INSTANCE_NPCINFO'] | null = null;
  /** A fight has been asked for, and nobody has said yet how it ended. */
  private _isFighting = false;
  /** Whether a report is about to be played. */
  private _isReported = false;
  /** Whether the fight is lost, which the player learns from the report. */
  private _isLostUnseen = false;
  /** Whether the player has just seen a defeat. */
  private _isRematch = false;

  override init(
    instanceId: number,
    npc: MapObjectRow,
    troop: MapTroopRow,
    state: CampaignNpcStateEnum,
    rematchIn: FightPlace | null = null,
  ): void {
    // For a rematch the former place is used as it was. Looking it up anew would depend on the
    // campaign type chosen at that moment.
    this._campaignObj = rematchIn ?? placeOf(instanceId);
    this._instanceId = instanceId;
    this._npcInfo = npc;
    this._troopInfo = troop;
    this._state = state;
    this._isRematch = rematchIn !== null;
  }

  override start(): void {
    super.start();
    // The listeners come before _checkState, whose answer they wait for.
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onInstanceNpcInfo);
    this.hear(Protocol.S_2_C_INSTANCE_SWEEP_RES, this._onInstanceSweepRes);
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onBattleDropedInfo);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onFightEnd);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_INFO, this._onEliteInfo);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_ATTACK, this._onEliteAttack);
    this.hear(Protocol.S_2_C_BATTLE_RES, this._onBattleRes);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this._enemy.init(this._campaignObj, this._npcInfo, this._troopInfo);
    if (this._isElite) {
      // Null stands in for the number of attacks left until _onEliteInfo brings it.
      this._enemy.showCommonProgress(null);
    }
    this._filterReport.setSilently(VexaConfig.IS_FILTER_REPORT);
    tellWhileOff(this._attackBtn, () => inform('elite.beaten', this._npcInfo.name));
    this._showButtons();
    this._checkState();
    this.onStale(this._checkState);
    NewGuideMgr.instance.doNextGuide();
    // Asked last, when the screen behind the question is already complete.
    if (this._isRematch) {
      this._askForRematch();
    }
  }

  private get _isElite(): boolean {
    return this._campaignObj.type === ELITE;
  }

  private get _foe(): Foe {
    return { instance_id: this._instanceId, npc_id: Number(this._npcInfo.ident) };
  }

  // Present state

  _onFilterReport({ isChecked }: Toggle): void {
    VexaConfig.IS_FILTER_REPORT = isChecked;
  }

  /** Asks how often he can still be fought. */
  private _checkState(): void {
    // The two requests have different answers: _onEliteInfo only updates the counter, while
    // _onInstanceNpcInfo also stores the data and rebuilds the buttons.
    if (this._isElite) {
      Connection.get().send(Protocol.C_2_S_ELITE_INSTANCE_INFO, { ident: this._instanceId });
    } else {
      lookUp(this._foe);
    }
  }

  private _onEliteInfo({ ident, attack_left }: Answers['S_2_C_ELITE_INSTANCE_INFO']): void {
    if (this._isElite && ident === this._instanceId) {
      this._enemy.showCommonProgress(attack_left);
    }
  }

  private _onInstanceNpcInfo(info: Answers['S_2_C_INSTANCE_NPCINFO']): void {
    const { instance_id, npc_id } = this._foe;
    // Answers about other enemies also arrive here and must not replace the data of this one.
    if (info.instance_id === instance_id && info.npc_id === npc_id) {
      this._data = info;
      this._showInfo();
    }
  }

  /** Shows how things stand, unless a fight is about to be watched whose end it would tell. */
  private _showInfo(): void {
    if (Account.get().role.battle.isAwaited) {
      // Repeats itself every second until the fight is no longer awaited. It then shows whatever
      // data is newest, not the answer that started the wait.
      this.scheduleOnce(() => this._showInfo(), SECRET_DELAY);
    } else if (this._data) {
      this._enemy.showProgress(this._data.counts);
      this._showButtons();
    }
  }

  private _hideAllBtn(): void {
    for (const button of this._btnGroup.children) {
      button.active = false;
    }
  }

  /** Offers what can be done now. Those beside the great button close up. */
  private _showButtons(): void {
    const { _campaignObj: place, _npcInfo: npc, _data: data } = this;
    // Either source is enough: the state given at opening may be older than a victory reported by
    // the server.
    const isPassed = this._state === PASS || Boolean(data?.is_pass);
    const ways = waysToFight({ type: place.type, npc, data, isPassed });
    this._hideAllBtn();
    // Whomever the player looks at in an elite chapter, he would fight the next one.
    this._attackBtn.interactable = !this._isElite || !isPassed;
    // The buttons take their places in the order of the children, without gaps for hidden ones.
    // Three beside the great button stand at 152, 238 and 324.
    let x = FIRST;
    for (const button of this._btnGroup.children) {
      button.active = ways.includes(button.name);
      if (button.active && button.name !== 'attack_btn') {
        button.x = x;
        x += STEP;
      }
    }
    // Before any data has arrived, the price is that of the first forced attack.
    this._forcePrice.text = priceOfForce(data?.force_couts ?? 0);
    // The choice to skip reports is offered only for an ordinary enemy who has been beaten before.
    this._filterReport.node.active = isPassed && !isHard(place) && !this._isElite;
  }

  // Attack

  _onAttack(): void {
    const { curCampaignType } = Account.get().role.campaign;
    // The order of the checks matters: enemies for teams leave for the team screen before the
    // count of fights is looked at, and a used-up enemy never reaches the formation screen.
    if (this._needsTeam) {
      const { TROOP_TEAM_VIEW } = ViewModule;
      UIManager.instance.open(TROOP_TEAM_VIEW, this._instanceId, this._npcInfo, this._data);
      this.disposeSelf();
      return;
    }
    if (isUsedUp(this._npcInfo, this._data)) {
      warn('resource.occupyNoTimes');
      return;
    }
    // On the main line or in a skill activity, a lord of level 201 facing an enemy not yet passed
    // goes to the formation first; at level 200 he attacks directly.
    const isThinking = Account.get().role.level > THINKING_LEVEL && this._state !== PASS;
    const hasBoard = isOnMainLine(curCampaignType) || curCampaignType === SKILL_ACTIVITY;
    // Enemies for teams lead from here to the list of teams.
    if (hasBoard && (isThinking || Number(this._npcInfo.type) === NpcTypeEnum.TEAM)) {
      this._onFormation();
      return;
    }
    this._check(this._attack);
  }

  /** On the main line some troops are only met in company. */
  private get _needsTeam(): boolean {
    const { curCampaignType } = Account.get().role.campaign;
    return Number(this._npcInfo.type) === NpcTypeEnum.CROPS && isOnMainLine(curCampaignType);
  }

  /** Checks the conditions of an attack, and offers to buy missing goods. */
  private _check(attack: () => void): void {
    const { CD } = AttackLogicEnum;
    AttackLogic.instance.attacklogic(CD, this._campaignObj.type, () => {
      // The conditions may be settled much later, for instance after a purchase, when this view
      // could already be gone.
      if (this.isValid) {
        // The methods are handed over unbound, so this view has to be supplied as their receiver.
        attack.call(this);
      }
    });
  }

  private _attack(): void {
    pop(this._attackBtn.node, ATTACK_SOUND);
    // Stays set until a result arrives. If the link breaks before that, _onRelogin uses it to tell
    // the player.
    this._isFighting = true;
    if (this._isElite) {
      fightElite(this._instanceId, true);
      return;
    }
    const foe = this._foe;
    // Hard and skill fights share one request. The false means a single real fight; the sweep
    // passes true.
    if (isHard(this._campaignObj)) {
      fightHard(foe, false);
    } else {
      fight(foe, isReportWanted(foe.npc_id));
      // The answer may come while the report is still awaited; _showInfo then holds it back.
      this._checkState();
    }
    refreshAchievements();
  }

  _onFormation(): void {
    UIManager.instance.open(
      ViewModule.PRE_FIGHT_FORMATION_VIEW,
      this._campaignObj,
      this._npcInfo,
      this._troopInfo,
      this._data,
    );
  }

  _onRepeatAttackBtn(): void {
    const { npc_id } = this._foe;
    const { type } = this._campaignObj;
    UIManager.instance.open(ViewModule.REPEAT_FIGHT_VIEW, type, this._instanceId, npc_id);
  }

  _onGuide(): void {
    const { instance_id, npc_id } = this._foe;
    UIManager.instance.open(ViewModule.INSTANCE_GUIDE_VIEW, instance_id, npc_id);
  }

  // Sweep

  _onMopUpBtn(): void {
    this._check(this._mopUpCallBack);
  }

  private _mopUpCallBack(): void {
    // Hard chapters are swept at once, other kinds that allow it need a military order first, and
    // for the rest nothing happens.
    const { type } = this._campaignObj;
    if (type === HARD) {
      this._isFighting = true;
      fightHard(this._foe, true);
      refreshAchievements();
      // Drops earlier timers, including a waiting _showInfo. Nothing is lost by this, since the
      // check scheduled next brings a new answer and starts the display again.
      this.unscheduleAll();
      this.scheduleOnce(() => this._checkState(), HARD_DELAY);
    } else if (isSwept(type)) {
      const goOn = () => this.isValid && this._normalMopup();
      // One military order is enough to go on. Without one, the purchase gets the same
      // continuation, so the sweep proceeds by itself once that calls back.
      if (Account.get().role.militaryOrder >= 1) {
        goOn();
      } else if (CommonLogic.instance.checkOrder()) {
        CommonLogic.instance.buyOrder(goOn);
      }
    }
  }

  private _normalMopup(): void {
    if (!this._data) {
      return;
    }
    // A skill activity is swept without a question, through the same request as a hard chapter but
    // with a longer wait before asking for the new state.
    if (this._campaignObj.type === SKILL_ACTIVITY) {
      this._isFighting = true;
      fightHard(this._foe, true);
      this.scheduleOnce(() => this._checkState(), SKILL_DELAY);
      return;
    }
    const { evaluate } = this._data;
    const grades = CommonConfig.EVALUATE_ARY;
    // Grades are counted from 1. If the table holds five, 5 leads to the offer of a real attack
    // instead, while 3 asks about a sweep and names grades[2].
    if (evaluate >= grades.length) {
      MessageBox.Show(getText('bug.other6'), '', () => this._onAttack());
      return;
    }
    const question = new MessageBoxOption(getText('bug.other5', grades[evaluate - 1] ?? ''));
    question.consumeTip = ConsumeTipEnum.CAMPAIGN_MOP_UP;
    question.success = () => this._sweepCallback();
    MessageBox.Show(question);
  }

  private _sweepCallback(): void {
    // Checked again on confirmation, because the data may have changed while the question was
    // open.
    if (!this._data || this._data.counts <= 0) {
      return;
    }
    // Stops pending checks and displays; _onInstanceSweepRes asks for the state anew when the
    // sweep is answered.
    this.unscheduleAll();
    sweep(this._foe);
    refreshAchievements();
  }

  private _onInstanceSweepRes(answer: Answers['S_2_C_INSTANCE_SWEEP_RES']): void {
    const { end_cause, drop_item_count, drop_items } = answer;
    // A sweep cut short only warns. What was won up to then is still collected below.
    if (end_cause === EndCauseEnum.SOLDIER_CONSUMED) {
      warn('bug.other8');
    } else if (end_cause === EndCauseEnum.MILITARY_CONSUMED) {
      warn('bug.other7');
    }
    // Only the first drop_item_count entries count: with a count of 2, a third entry is ignored.
    for (const drops of drop_items.slice(0, drop_item_count)) {
      Account.get().role.campaign.parseReward(drops);
    }
    this._checkState();
  }

  // More attacks for gold

  _onResetBtn(): void {
    const content = `${getText('lk.armydialog.text3')}${PRICE_OF_RESET}${getText('gold')}`;
    const question = new MessageBoxOption(content);
    question.consumeTip = ConsumeTipEnum.HARD_INSTANCE_RESET;
    question.success = () => this._onResetCallback();
    MessageBox.Show(question);
  }

  private _onResetCallback(): void {
    // The limit is tested when the player confirms, against the newest data and not that of the
    // moment he was asked.
    if (this._data && canReset(this._data.force_couts)) {
      resetFights(this._foe);
    }
  }

  _onForceAttackBtn(): void {
    this._check(this._forceAttackLogic);
  }

  private _forceAttackLogic(): void {
    if (!this._data || !canForce(this._data.force_couts)) {
      return;
    }
    // The price depends on how many attacks have been forced so far, so data is needed before the
    // question can be put together.
    const price = priceOfForce(this._data.force_couts);
    const content = `${getText('lk.armydialog.text2')}${price}${getText('gold')}`;
    const question = new MessageBoxOption(content);
    question.consumeTip = ConsumeTipEnum.STORM_NPC;
    question.success = () => this._onForceAttackCallback();
    MessageBox.Show(question);
  }

  private _onForceAttackCallback(): void {
    const isShown = !VexaConfig.IS_FILTER_REPORT;
    this._isFighting = true;
    if (this._campaignObj.type === ELITE) {
      fightElite(this._instanceId, isShown);
      return;
    }
    // An id of 0 falls back to the instance the account is in at present; it then replaces the one
    // from _foe.
    const instance_id = this._instanceId || Account.get().role.currentInstanceId;
    // An enemy not yet beaten when the screen opened is fought with a report, whatever the player
    // has set.
    fight({ ...this._foe, instance_id }, this._state === PLAYING || isShown, true);
    refreshAchievements();
  }

  // Results of a fight

  private _onBattleRes(): void {
    // Kept for _onBattleDropedInfo, which uses the flag once and clears it.
    this._isReported = !Battle.SKIP_ALL_REPORT && !Account.get().role.battle.skipReport;
  }

  private _onFightEnd(): void {
    this._isFighting = false;
  }

  /** After a victory that is not to be watched the next one of an elite chapter waits on the map. */
  private _onEliteAttack({ result }: Answers['S_2_C_ELITE_INSTANCE_ATTACK']): void {
    this._onFightEnd();
    // After a defeat, or while the victory is still to be watched, the screen stays open.
    if (result === ELITE_WON && !Account.get().role.battle.isAwaited) {
      UIManager.instance.hide(ViewModule.PRE_FIGHT_FORMATION_VIEW);
      this.disposeSelf();
    }
  }

  private _onBattleDropedInfo({ win_type }: Answers['S_2_C_BATTLE_DROPED_INFO']): void {
    // Read and cleared before the early return below, so that a victory does not leave the flag
    // set for the next fight.
    const isReported = this._isReported;
    this._isReported = false;
    this._onFightEnd();
    this._checkState();
    // No rematch is offered after a victory, or when the fight belongs to a screen above this one.
    if (win_type === BattleResultEnum.WIN || isFoughtAbove(ViewModule.PRE_FIGHT_VIEW)) {
      return;
    }
    // A defeat stays hidden while its report is still to come.
    this._isLostUnseen = isReported;
    // A defeat without a report can be told at once. Otherwise onDestroy opens the screen again,
    // and the question is asked there.
    if (!isReported) {
      this._askForRematch();
    }
  }

  private _askForRematch(): void {
    const question = getText('notice.fighting.text10', this._npcInfo.name);
    MessageBox.Show(question + getText('dialog.af.text9'), '', () => this._onFailBattle());
  }

  private _onFailBattle(): void {
    // The lost fight may have been the last one allowed, so the count is checked again before the
    // rematch.
    if (isUsedUp(this._npcInfo, this._data)) {
      warn('resource.occupyNoTimes');
      return;
    }
    this._isFighting = true;
    if (this._isElite) {
      fightElite(this._instanceId, true);
    } else {
      // The rematch asks for a report regardless of the player's setting.
      fight(this._foe, true);
      this._checkState();
    }
  }

  /** Reports an attack whose result was lost with the link. */
  private _onRelogin(): void {
    // Warns only if a fight was still open; the flag is then cleared, since no result is expected
    // any more.
    if (this._isFighting) {
      warn('prefight.link.lost');
    }
    this._onFightEnd();
  }

  /** The player leaves by himself: he does not want to come back. */
  override disposeSelf(): void {
    // Must be cleared before the view closes, because onDestroy reads it to decide about coming
    // back.
    this._isLostUnseen = false;
    super.disposeSelf();
  }

  /** The battle closes this screen. After a defeat the enemy still stands there. */
  override onDestroy(): void {
    super.onDestroy();
    const { battle, campaign } = Account.get().role;
    battle.stopWaiting();
    if (campaign.isShowPreFight) {
      campaign.comeBack();
    }
    if (this._isLostUnseen) {
      // Everything is read out now, since the callback runs when this view no longer exists.
      const { _instanceId: id, _npcInfo: npc, _troopInfo: troop, _state: state } = this;
      const { _campaignObj: place } = this;
      // Handing over the place is what marks the new screen as a rematch: its init sets the flag,
      // and its start asks the question.
      afterBattle(() =>
        UIManager.instance.open(ViewModule.PRE_FIGHT_VIEW, id, npc, troop, state, place),
      );
    }
  }
}

/** Elite chapters have numbers of their own. */
function placeOf(ident: number): FightPlace {
  const { campaign, eliteCfg } = StaticData.instance;
  const isElite = Account.get().role.campaign.curCampaignType === ELITE;
  const elite = isElite ? eliteCfg.getItemById(ident) : null;
  // The type is set to ELITE over whatever the elite row holds. If no row is found on either path,
  // a bare place of type NORMAL with the same id is returned, so callers never get null.
  const place = elite ? { ...elite, type: ELITE } : campaign.getById(ident);
  return place ?? { ident, type: NORMAL };
}

/**
 * Both types are fought through fightHard and offer no choice to skip reports.
 */
const isHard = ({ type }: FightPlace): boolean => type === HARD || type === SKILL_ACTIVITY;
