import { Account } from '@/cache/Account';
import { Battle } from '@/cache/Battle';
import { VexaConfig } from '@/config/VexaConfig';
import { lockUntil } from '@/core/common/lockUntil';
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
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, prefabRef, ref, refs, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  mayReset,
  ordersForAttack,
  PRICE_OF_RESET,
  priceOfForce,
  spoilsOf,
} from '@/rules/campaignFights';
import type { GeneralData } from '@/static_data/GeneralData';
import type { MapObjectRow, MapTroopRow } from '@/static_data/InstanceMap';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { CommonLogic } from '@/utils/CommonLogic';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { AttackLogic } from '../AttackLogic';
import { afterBattle } from './afterBattle';
import { FieldGeneral } from './FieldGeneral';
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
import { PreFightBuffIcon } from './PreFightBuffIcon';
import { PreFightField } from './PreFightField';
import { SpoilItem } from './SpoilItem';

const { NORMAL, ACTIVITY, HARD, SKILL_ACTIVITY, ELITE } = CampaignTypeEnum;
const { CROPS, TEAM } = NpcTypeEnum;
const { PASS, PLAYING } = CampaignNpcStateEnum;

/** Lords above this level think before they meet somebody new. */
const THINKING_LEVEL = 200;
/** Seconds until the server has written down what a sweep has changed. */
const HARD_DELAY = 0.5;
const SKILL_DELAY = 1;
/** Chapters whose beaten enemies can be swept. */
const SWEPT: readonly CampaignTypeEnum[] = [NORMAL, HARD, ACTIVITY, SKILL_ACTIVITY];
/** What the boards leave free round the name, and round what he says. */
const NAME_ROOM = 32;
const NAME_LENGTH = 3;
const TALK_ROOM = 66;
/** Between two buttons beside the great one, from the first. */
const STEP = 86;
const FIRST = 152;

/** The enemy stands there with all that he leads, and every way to fight him is offered. */
export class PreFightView extends UIView {
  _buffIconPrefab = prefabRef();
  /** The plates "attr_1" to "attr_5". */
  _attributes = refs(Node);
  _spoils = refs(SpoilItem);

  private _title = ref(Label, 'title');
  private _nameBoard = ref(Node, 'name_board');
  private _figure = ref(FieldGeneral, 'head/icon');
  private _bubble = ref(Node, 'talk/bubble');
  private _desc = ref(Label, 'talk/desc');
  private _field = ref(PreFightField, 'field');
  private _doubleIcon = ref(Node, 'double_icon');
  private _masterIcon = ref(Node, 'marks/master_icon');
  private _fastIcon = ref(Node, 'marks/fast_icon');
  private _buffIcon = ref(Node, 'marks/buff_icon');
  private _filterReport = ref(Toggle, 'filter_report');
  private _btnGroup = ref(Node, 'btn_group');
  private _forcePrice = ref(Label, 'btn_group/force_attack_btn/price');

  private _instanceId = 0;
  private _campaignObj!: FightPlace;
  private _npcInfo!: MapObjectRow;
  private _troopInfo!: MapTroopRow;
  private _state = PLAYING;
  /** What the server says of this enemy; nothing until it has. */
  private _data: Answers['S_2_C_INSTANCE_NPCINFO'] | null = null;
  private _doubleNum = 1;
  /** A fight has been asked for, and nobody has said yet how it ended. */
  private _isFighting = false;
  /** Its report is going to be played. */
  private _isReported = false;
  /** It is lost, which the player will see in the report. */
  private _isLostUnseen = false;
  /** He has just seen that. */
  private _isRematch = false;

  override init(
    instanceId: number,
    npc: MapObjectRow,
    troop: MapTroopRow,
    state: CampaignNpcStateEnum,
    isRematch = false,
  ): void {
    const { campaign, eliteCfg } = StaticData.instance;
    const elite = this._isElite ? eliteCfg.getItemById(instanceId) : null;
    const place = elite ? { ...elite, type: ELITE } : campaign.getById(instanceId);
    this._campaignObj = place ?? { ident: instanceId, type: NORMAL };
    this._instanceId = instanceId;
    this._npcInfo = npc;
    this._troopInfo = troop;
    this._state = state;
    this._isRematch = isRematch;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onInstanceNpcInfo);
    this.hear(Protocol.S_2_C_INSTANCE_SWEEP_RES, this._onInstanceSweepRes);
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onBattleDropedInfo);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onFightEnd);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_ATTACK, this._onFightEnd);
    this.hear(Protocol.S_2_C_BATTLE_RES, this._onBattleRes);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this._showEnemy();
    this._showMarks();
    this._showAttr();
    this._checkBuffs();
    this._showButtons();
    this._checkState();
    NewGuideMgr.instance.doNextGuide();
    if (this._isRematch) {
      this._askForRematch();
    }
  }

  private get _isElite(): boolean {
    return Account.get().role.campaign.curCampaignType === ELITE;
  }

  private get _foe(): Foe {
    return { instance_id: this._instanceId, npc_id: Number(this._npcInfo.ident) };
  }

  // The enemy

  private _showEnemy(): void {
    const { name, headIcon, GeneralIcon, Talk } = this._npcInfo;
    const icon = (this._isElite && GeneralIcon) || headIcon;
    this._figure.show(withoutExtension(icon));
    this._title.text = name;
    this._nameBoard.height = this._title.node.height + NAME_ROOM;
    // Above what he says there is room for three large characters.
    this._title.node.scale = Math.min(1, NAME_LENGTH / name.length);
    this._nameBoard.scale = this._title.node.scale;
    this._desc.text = Talk?.[0]?.content ?? '';
    this._bubble.height = this._desc.node.height + TALK_ROOM;
    this._field.showEnemy(this._troopInfo);
    this._field.showOwn(this._ownGenerals);
  }

  private _showMarks(): void {
    const { masterSkill = 0, fastAttack = 0 } = this._troopInfo;
    const isAlone = this._npcInfo.type !== CROPS;
    this._masterIcon.active = masterSkill > 0 && isAlone;
    this._fastIcon.active = fastAttack > 0 && isAlone;
    const day = Account.get().role.activity.getActivityDayInfo(ACTIVITY_TYPE.HARD_DOUBLE);
    this._doubleIcon.active = day !== undefined && this._campaignObj.type === HARD;
    this._doubleNum = this._doubleIcon.active ? 2 : 1;
    this._filterReport.setSilently(VexaConfig.IS_FILTER_REPORT);
  }

  /** What both sides have, what an attack takes, and what the enemy leaves. */
  private _showAttr(): void {
    const { formationId, Army } = this._troopInfo;
    const { general } = Account.get().role;
    const own = sum(this._ownGenerals.map((one) => general.getGeneralCurrentSoldiers(one)));
    const orders = ordersForAttack(this._campaignObj.type);
    this._write(0, own);
    this._showAttacksLeft();
    this._write(2, sum(Army.map(({ soldierNum }) => soldierNum)));
    this._write(3, StaticData.instance.types.getFormationById(formationId)?.name ?? '');
    this._write(4, orders);
    this._attributes[4].active = orders > 0;
    const spoils = spoilsOf(this._npcInfo);
    for (const [index, item] of this._spoils.entries()) {
      item.node.active = spoils[index] !== undefined;
      if (spoils[index]) {
        item.init(spoils[index], this._doubleNum);
      }
    }
  }

  private _showAttacksLeft(): void {
    const { qtyLimit = 0 } = this._npcInfo;
    const left = this._data?.counts ?? qtyLimit;
    this._write(1, qtyLimit > 0 ? `${left}/${qtyLimit}` : getText('prefight.unlimited'));
  }

  private _write(index: number, value: string | number): void {
    const label = this._attributes[index]?.find('value')?.getComponent(Label);
    if (label) {
      label.text = typeof value === 'number' ? value.toLocaleString('en-US') : value;
    }
  }

  private get _ownGenerals(): GeneralData[] {
    const { formation, general } = Account.get().role;
    const ids = [...(formation.getDefaultFormation()?.generals.values() ?? [])];
    return ids.flatMap((id) => general.getGeneralById(id) ?? []);
  }

  private _checkBuffs(): void {
    const { type, Buffs } = this._campaignObj;
    const { types } = StaticData.instance;
    for (const { buffType = 0, tooltip } of (isOnMainLine(type) && Buffs?.[0]?.Buff) || []) {
      const buffInfo = types.getTypeInfoById(buffType, TypeXmlEnum.BUFF);
      const node = instantiate(this._buffIconPrefab);
      const icon = node.getComponent(PreFightBuffIcon);
      if (buffInfo && icon) {
        icon.tips = tooltip;
        icon.buffInfo = buffInfo;
        this._buffIcon.addChild(node);
      }
    }
  }

  _onMasterIcon(): void {
    const skill = StaticData.instance.skill.getSkillById(this._troopInfo.masterSkill ?? 0);
    if (skill) {
      UIManager.instance.showHyperText(`${getText('bug.other61')}${skill.name}:${skill.tooltip}`);
    }
  }

  _onFastIcon(): void {
    UIManager.instance.showHyperText(getText('bug.other62'));
  }

  _onFilterReport({ isChecked }: Toggle): void {
    VexaConfig.IS_FILTER_REPORT = isChecked;
  }

  // How things stand

  /** Asks how often he can still be fought. Of elite chapters the server tells that elsewhere. */
  private _checkState(): void {
    if (!this._isElite) {
      Connection.get().send(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, this._foe);
    }
  }

  private _onInstanceNpcInfo(info: Answers['S_2_C_INSTANCE_NPCINFO']): void {
    const { instance_id, npc_id } = this._foe;
    if (info.instance_id === instance_id && info.npc_id === npc_id) {
      this._data = info;
      this._showAttacksLeft();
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
    const { type } = this._campaignObj;
    const { counts = 0, force_couts = 0 } = this._data ?? {};
    const isKnown = this._data !== null;
    const isTeam = [CROPS, TEAM].includes(this._npcInfo.type);
    const isPassed = this._state === PASS || Boolean(this._data?.is_pass);
    const isOver = isKnown && counts <= 0;
    const shown: Record<string, boolean> = {
      attack_btn: true,
      formation_btn: (isKnown || this._isElite) && !isTeam,
      mop_up_btn: isKnown && !isOver && isPassed && !isTeam && SWEPT.includes(type),
      reset_btn: isOver && !isTeam && type === HARD,
      force_attack_btn: isOver && !isTeam && type === NORMAL,
      repeat_attack_btn: !isOver && !isTeam && isOnMainLine(type),
      guide_btn: !this._isElite,
    };
    this._hideAllBtn();
    let x = FIRST;
    for (const button of this._btnGroup.children) {
      button.active = shown[button.name] ?? false;
      if (button.active && button.name !== 'attack_btn') {
        button.x = x;
        x += STEP;
      }
    }
    this._forcePrice.text = priceOfForce(force_couts);
    this._filterReport.node.active = isPassed && type !== HARD && type !== SKILL_ACTIVITY;
  }

  // Attack

  _onAttack(): void {
    const { curCampaignType } = Account.get().role.campaign;
    const { type, qtyLimit } = this._npcInfo;
    if (type === CROPS && isOnMainLine(curCampaignType)) {
      const { TROOP_TEAM_VIEW } = ViewModule;
      UIManager.instance.open(TROOP_TEAM_VIEW, this._instanceId, this._npcInfo, this._data);
      this.disposeSelf();
      return;
    }
    if (this._data?.is_can_atk && this._data.counts === 0 && qtyLimit) {
      warn('resource.occupyNoTimes');
      return;
    }
    const isThinking = Account.get().role.level > THINKING_LEVEL && this._state !== PASS;
    if (isThinking && (isOnMainLine(curCampaignType) || curCampaignType === SKILL_ACTIVITY)) {
      this._onFormation();
      return;
    }
    this._check(this._attack);
  }

  /** What an attack needs may be bought first. */
  private _check(attack: () => void): void {
    const { CD } = AttackLogicEnum;
    AttackLogic.instance.attacklogic(CD, this._campaignObj.type, () => {
      if (this.isValid) {
        attack.call(this);
      }
    });
  }

  private _attack(): void {
    AudioMgr.instance.playSfx(ATTACK_SOUND);
    this._isFighting = true;
    if (this._isElite) {
      fightElite(this._instanceId, true);
      return;
    }
    const foe = this._foe;
    if (isHard(this._campaignObj)) {
      fightHard(foe, false);
    } else {
      fight(foe, isReportWanted(foe.npc_id));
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
    const { type } = this._campaignObj;
    if (type === HARD) {
      this._isFighting = true;
      fightHard(this._foe, true);
      refreshAchievements();
      this.unscheduleAll();
      this.scheduleOnce(() => this._checkState(), HARD_DELAY);
    } else if (SWEPT.includes(type)) {
      const goOn = () => this.isValid && this._normalMopup();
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
    if (this._campaignObj.type === SKILL_ACTIVITY) {
      this._isFighting = true;
      fightHard(this._foe, true);
      this.scheduleOnce(() => this._checkState(), SKILL_DELAY);
      return;
    }
    const { evaluate } = this._data;
    const grades = CommonConfig.EVALUATE_ARY;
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
    if (!this._data || this._data.counts <= 0) {
      return;
    }
    this.unscheduleAll();
    sweep(this._foe);
    refreshAchievements();
  }

  private _onInstanceSweepRes(answer: Answers['S_2_C_INSTANCE_SWEEP_RES']): void {
    const { end_cause, drop_item_count, drop_items } = answer;
    if (end_cause === EndCauseEnum.SOLDIER_CONSUMED) {
      warn('bug.other8');
    } else if (end_cause === EndCauseEnum.MILITARY_CONSUMED) {
      warn('bug.other7');
    }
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
    const { gold, charInfo } = Account.get().role;
    const vip = charInfo?.vip_level ?? 0;
    if (!this._data) {
      return;
    }
    if (gold < PRICE_OF_RESET) {
      warn('playerinfo.buyorder.error3');
    } else if (!mayReset(this._data.force_couts, vip)) {
      warn('lk.attack.error7', vip + 1);
    } else {
      lockUntil(Protocol.S_2_C_INSTANCE_NPCINFO);
      Connection.get().send(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, this._foe);
    }
  }

  _onForceAttackBtn(): void {
    this._check(this._forceAttackLogic);
  }

  private _forceAttackLogic(): void {
    if (!this._data) {
      return;
    }
    const price = priceOfForce(this._data.force_couts);
    if (Account.get().role.gold < price) {
      warn('lk.attack.error3');
      return;
    }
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
    const instance_id = this._instanceId || Account.get().role.currentInstanceId;
    fight({ ...this._foe, instance_id }, this._state === PLAYING || isShown, true);
    refreshAchievements();
  }

  // How a fight has ended

  private _onBattleRes(): void {
    this._isReported = !Battle.SKIP_ALL_REPORT && !Account.get().role.battle.skipReport;
  }

  private _onFightEnd(): void {
    this._isFighting = false;
  }

  private _onBattleDropedInfo({ win_type }: Answers['S_2_C_BATTLE_DROPED_INFO']): void {
    this._onFightEnd();
    this._checkState();
    if (win_type === BattleResultEnum.WIN) {
      return;
    }
    // While a report is on its way the player must not know yet.
    this._isLostUnseen = this._isReported;
    if (!this._isReported) {
      this._askForRematch();
    }
  }

  private _askForRematch(): void {
    const question = getText('notice.fighting.text10', this._npcInfo.name);
    MessageBox.Show(question + getText('dialog.af.text9'), '', () => this._onFailBattle());
  }

  private _onFailBattle(): void {
    this._isFighting = true;
    if (this._isElite) {
      fightElite(this._instanceId, true);
    } else {
      fight(this._foe, true);
      this._checkState();
    }
  }

  /** Attack and result belong together: whoever has lost the link between them hears of it. */
  private _onRelogin(): void {
    if (this._isFighting) {
      warn('prefight.link.lost');
    }
    this._onFightEnd();
    this._checkState();
  }

  /** The battle closes this screen. After a defeat the enemy still stands there. */
  override onDestroy(): void {
    super.onDestroy();
    const { campaign } = Account.get().role;
    if (campaign.isShowPreFight) {
      // The chapter was entered for this enemy only; else its map would count as open.
      campaign.clear();
    }
    if (this._isLostUnseen) {
      const { _instanceId: id, _npcInfo: npc, _troopInfo: troop, _state: state } = this;
      afterBattle(() =>
        UIManager.instance.open(ViewModule.PRE_FIGHT_VIEW, id, npc, troop, state, true),
      );
    }
  }
}

const isOnMainLine = (type: CampaignTypeEnum): boolean => type === NORMAL || type === HARD;
const isHard = ({ type }: FightPlace): boolean => type === HARD || type === SKILL_ACTIVITY;
const sum = (numbers: readonly number[]): number => numbers.reduce((one, other) => one + other, 0);
