import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { ACTIVITY_TYPE, EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { TavernNpcInfo } from '@/network/protocol/ProtocolTavern';
import { LESSONS } from '@/rules/tavern';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import type { TavernEffectData } from './TavernEffectData';
import { TavernNpcData } from './TavernNpcData';
import { TavernSettings } from './TavernSettings';
import { TavernTalkData } from './TavernTalkData';

const { BACK, GOD } = TAVERN_NPC_TYPE;

/** Seconds for which each find is shown. */
const FIND_TIME = 0.6;
const BETWEEN_STEPS = 0.8;

/** Field for the points of each attribute. */
const POOLS = new Map<EFFECT_TYPE, 'leaderAttr' | 'attackAttr' | 'mentalityAttr' | 'soliderAttr'>([
  [EFFECT_TYPE.LEADER, 'leaderAttr'],
  [EFFECT_TYPE.ATTACK, 'attackAttr'],
  [EFFECT_TYPE.MENTAL, 'mentalityAttr'],
  [EFFECT_TYPE.MILITARY_STRENGTH, 'soliderAttr'],
]);

interface Gift {
  readonly general: GeneralData;
  readonly type: EFFECT_TYPE;
  readonly points: number;
  /** Whether the server has told since what is left to give. */
  isCounted: boolean;
}

/** The tavern: its guests, and the talks with them, also those that go by themselves. */
export class Tavern extends TavernSettings {
  // Points that the player has won in talks and not yet given to a general
  leaderAttr = 0;
  attackAttr = 0;
  mentalityAttr = 0;
  soliderAttr = 0;

  private _immortalVal = 0;
  private _talkCount = 0;
  private _searchCount = 0;
  private _drinkCount = 0;
  private _cityId = 0;
  private readonly _npcInfoMap = new Map<string, TavernNpcData>();
  private readonly _speGeneralInfoMap = new Map<number, TavernNpcData>();
  /** The special general of the next answer joins the player. */
  private _isExtraState = false;
  private _isAuto = false;
  /** The player stands at the door. */
  private _isEntering = false;
  /** Gift to a general that the server has not confirmed yet. */
  private _gift: Gift | null = null;

  constructor() {
    super('Tavern');
    this.hear(Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO, this._s2cLoadTavernInfo);
    this.hear(Protocol.S_2_C_TAVERN_ALLOCATE_POINTS, this._s2cAllocatePoints);
    this.hear(Protocol.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY, this._s2cLookForOtherCity);
    this.hear(Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK, this._s2cInviteForDrink);
    this.hear(Protocol.S_2_C_TAVERN_TALK_WITH_NPC, this._s2cTalkWithNpc);
    this.hear(Protocol.S_2_C_TAVERN_REQUEST_IMMORTAL, this._s2cRequestImmortal);
    this.hear(Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME, this._s2cFreeExpireTimes);
    this.hear(Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI, this._s2cTavernAttr);
    this.hear(Protocol.S_2_C_TAVERN_ATTRI_ADD, this._s2cTavernAttriAdd);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE, this._s2cExtraGeneralState);
  }

  /** Rises with each drink and each journey; when it is full, a god can be invited. */
  get immortalVal(): number {
    return this._immortalVal;
  }

  get talkCount(): number {
    return this._talkCount;
  }

  get searchCount(): number {
    return this._searchCount;
  }

  get drinkCount(): number {
    return this._drinkCount;
  }

  get cityId(): number {
    return this._cityId;
  }

  /** The guests, in the order in which the server seats them. */
  get npcInfoMap(): Map<string, TavernNpcData> {
    return this._npcInfoMap;
  }

  /** All special generals by id, with the player's progress towards them. */
  get speGeneralInfoMap(): ReadonlyMap<number, TavernNpcData> {
    return this._speGeneralInfoMap;
  }

  /** Whether talks go by themselves now. */
  get isAuto(): boolean {
    return this._isAuto;
  }

  set isAuto(isAuto: boolean) {
    if (isAuto) {
      // A step may be left of a run that has just been stopped.
      UpdateManager.instance.unschedule(this._announceStep);
    }
    this._isAuto = isAuto;
  }

  // Guests

  /** The screen opens with the answer. Events lead here also before the house stands. */
  enter(): void {
    if (Account.get().role.level < CommonConfig.TAVERN_SHOW_LV) {
      warn('build.needs.hall', CommonConfig.TAVERN_SHOW_LV);
      return;
    }
    this._isEntering = true;
    Connection.get().send(Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO);
  }

  private _s2cLoadTavernInfo(info: Answers['S_2_C_TAVERN_LOAD_TAVERN_INFO']): void {
    this._immortalVal = info.immortal;
    this._noteTalks(info.talkCounts);
    this._cityId = info.cityId;
    this._speGeneralInfoMap.clear();
    for (const general of info.immNpcs) {
      const npc = new TavernNpcData();
      npc.parseSpeGeneral(general);
      this._speGeneralInfoMap.set(npc.npcId, npc);
    }
    this._checkAddSpe();
    this._updateNpcData(info.npcInfos);
    EventCenter.instance.emit(EventEnum.TAVERN_LOAD_INFO);
    // The tavern is looked at for other reasons, too.
    if (this._isEntering && !UIManager.instance.getView(ViewModule.TAVERN_VIEW)) {
      UIManager.instance.open(ViewModule.TAVERN_VIEW);
    }
    this._isEntering = false;
  }

  /** Adds the special generals of whom the server says nothing yet. */
  private _checkAddSpe(): void {
    for (const { ident, npcType } of StaticData.instance.npcDialog.getSpeGetGenerals()) {
      if (!this._speGeneralInfoMap.has(ident)) {
        const npc = new TavernNpcData();
        npc.newNpcData(ident, npcType);
        this._speGeneralInfoMap.set(ident, npc);
      }
    }
  }

  private _updateNpcData(infos: readonly TavernNpcInfo[]): void {
    const festival = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.TAVERN);
    this._npcInfoMap.clear();
    for (const { npcId, npcType } of infos) {
      if (npcType === BACK && !festival) {
        continue;
      }
      const npc = new TavernNpcData();
      npc.newNpcData(npcId, npcType);
      if (npc.name) {
        this._npcInfoMap.set(npc.key, npc);
      }
    }
  }

  private _s2cLookForOtherCity(answer: Answers['S_2_C_TAVERN_LOOK_FOR_OTHER_CITY']): void {
    this._cityId = answer.cityId;
    this._receiveGuests(answer);
  }

  private _s2cInviteForDrink(answer: Answers['S_2_C_TAVERN_INVITE_FOR_DRINK']): void {
    this._receiveGuests(answer);
  }

  private _s2cRequestImmortal(answer: Answers['S_2_C_TAVERN_REQUEST_IMMORTAL']): void {
    this._receiveGuests(answer);
  }

  private _receiveGuests({ immortal, npcInfos }: Answers['S_2_C_TAVERN_INVITE_FOR_DRINK']): void {
    const before = this._company;
    this._immortalVal = immortal;
    this._updateNpcData(npcInfos);
    // A server that sends nobody new repeats who is there.
    if (this._isAuto && this._company === before) {
      this._endRun(getText('dialog.tavern.text42'));
    }
    EventCenter.instance.emit(EventEnum.TAVERN_LOAD_INFO);
    this._doNextAutoTalk();
  }

  /** Changes with every drink and every journey. */
  private get _company(): string {
    return [this._immortalVal, ...this._npcInfoMap.keys()].join();
  }

  private _s2cFreeExpireTimes(answer: Answers['S_2_C_TAVERN_FREE_EXPIRE_TIME']): void {
    this._searchCount = answer.search;
    this._drinkCount = answer.drink;
    EventCenter.instance.emit(EventEnum.TAVERN_UPDATE_FREE);
  }

  // Talks

  private _noteTalks(count: number): void {
    this._talkCount = count;
    const { charInfo } = Account.get().role;
    if (charInfo) {
      charInfo.tavern_talk_nums = count;
    }
  }

  private _s2cTalkWithNpc(answer: Answers['S_2_C_TAVERN_TALK_WITH_NPC']): void {
    this._noteTalks(answer.talkCounts);
    if (answer.res === 1) {
      this._hold(this._npcInfoMap.get(`${answer.npcId}:${answer.npcType}`));
      this._countTalk();
    } else {
      if (this._isAuto) {
        this._endRun(getText('dialog.tavern.text33'));
      }
      inform('tavern.hint.text7');
    }
    EventCenter.instance.emit(EventEnum.TAVERN_LOAD_INFO);
  }

  /** A guest who has talked leaves the tavern. */
  private _hold(npc: TavernNpcData | undefined): void {
    if (!npc) {
      return;
    }
    if (npc.isSpecial) {
      this._talkWithSpecial(npc);
    } else {
      this._npcInfoMap.delete(npc.key);
      this._showTalk(npc);
    }
    if (!this._isAuto) {
      return;
    }
    UpdateManager.instance.scheduleOnce(
      () => EventCenter.instance.emit(EventEnum.TAVERN_SHOW_TALK, { isShow: false }),
      FIND_TIME,
    );
    if (npc.npcType === GOD || npc.npcType === BACK) {
      this._autoSelGod(npc);
    }
  }

  private _talkWithSpecial(npc: TavernNpcData): void {
    if (this._isExtraState) {
      this._showTalk(npc);
    }
    const text = this._isExtraState ? 'tavern.hint.text5' : 'tavern.hint.text6';
    inform(text);
    this._npcInfoMap.delete(npc.key);
    this._isExtraState = false;
    Connection.get().send(Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO);
  }

  private _showTalk(npc: TavernNpcData): void {
    const data = new TavernTalkData(npc, false);
    EventCenter.instance.emit(EventEnum.TAVERN_SHOW_TALK, { data, isShow: true });
  }

  /** Says nothing about the next talk when it comes behind the answer: then he has left. */
  private _s2cExtraGeneralState({
    res,
    npcId,
  }: Answers['S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE']): void {
    const isThere = [...this._npcInfoMap.values()].some((npc) => npc.npcId === npcId);
    this._isExtraState = res === 1 && isThere;
  }

  // Talks that go by themselves

  private _countTalk(): void {
    if (!this._isAuto) {
      return;
    }
    this.autoCount = Math.max(this.autoCount - 1, 0);
    if (this.autoCount === 0) {
      this._endRun(getText('dialog.tavern.text33'));
    } else {
      this._doNextAutoTalk();
    }
  }

  private _endRun(reason: string): void {
    this._isAuto = false;
    informOf(reason);
  }

  /** The tavern's screen takes the next step, a little later. */
  private _doNextAutoTalk(): void {
    if (this._isAuto) {
      UpdateManager.instance.scheduleOnce(this._announceStep, BETWEEN_STEPS);
    }
  }

  private readonly _announceStep = (): void => {
    EventCenter.instance.emit(EventEnum.TAVERN_DO_AUTO_LOGIC);
  };

  /** Gives what a god teaches to the first of the player's favourites who can still learn it. */
  private _autoSelGod({ npcId, npcType, name, rewardList, effectList }: TavernNpcData): void {
    if (this.autoGeneralList.length === 0) {
      return;
    }
    if (rewardList.length > 0) {
      Connection.get().send(Protocol.C_2_S_TAVERN_TALK_WITH_NPC, { npcType, id: npcId });
      return;
    }
    const [effect] = effectList;
    if (!effect) {
      return;
    }
    const pupil = this._pupilFor(effect);
    if (!pupil) {
      const subject = StaticData.instance.types.getEffectTypeName(effect.effectType);
      this._endRun(getText('dialog.tavern.text35', subject));
      return;
    }
    const generalId = pupil.id;
    Connection.get().send(Protocol.C_2_S_TAVERN_ALLOCATE_POINTS, { generalId, npcId, npcType });
    inform('dialog.tavern.text25', pupil.name, name, effect.text);
  }

  private _pupilFor({ effectType, effectValue }: TavernEffectData) {
    const { general } = Account.get().role;
    const lesson = LESSONS.get(effectType);
    const owned = this.autoGeneralList.map((id) => general.getGeneralById(id));
    return owned.find(
      (one) =>
        one &&
        (!lesson || one[lesson.taught] + effectValue < one.reincarnation_times * lesson.rate),
    );
  }

  // Points for the generals

  /** The points of an attribute that the player can give away. */
  getPoints(type: EFFECT_TYPE): number {
    const pool = POOLS.get(type);
    return pool ? this[pool] : 0;
  }

  /** Gives points to a general at once; what the server does not grant comes back. */
  givePoints(general: GeneralData, type: EFFECT_TYPE, points: number): void {
    // One whose answer has got lost is settled as soon as the server tells what is left.
    if (!this._gift?.isCounted) {
      this._takeBack(0);
    }
    this._gift = { general, type, points, isCounted: false };
    this._take(type, points);
    teach(general, type, points);
    // The chosen general is the first one whom gods teach.
    this.autoGeneralList = [general.id, ...this.autoGeneralList.filter((id) => id !== general.id)];
    const request = { generalId: general.id, attriType: type, addNum: points };
    ask(Protocol.C_2_S_TAVERN_ATTRI_ADD, request, Protocol.S_2_C_TAVERN_ATTRI_ADD);
    EventCenter.instance.emit(EventEnum.TAVERN_UPDATE_ATTR_PANEL);
  }

  private _takeBack(granted: number): void {
    if (this._gift) {
      const { general, type, points, isCounted } = this._gift;
      const change = Math.min(granted - points, 0);
      this._gift = null;
      this._take(type, isCounted ? 0 : change);
      teach(general, type, change);
    }
  }

  private _take(type: EFFECT_TYPE, points: number): void {
    const pool = POOLS.get(type);
    if (pool) {
      this[pool] -= points;
    }
  }

  /** Replaces all points, before or after the answer to a gift. */
  private _s2cTavernAttr(answer: Answers['S_2_C_GENERAL_SOUL_TAVERN_ATTRI']): void {
    if (this._gift) {
      this._gift.isCounted = true;
    }
    this.leaderAttr = answer.leader;
    this.attackAttr = answer.attack;
    this.mentalityAttr = answer.mentality;
    this.soliderAttr = answer.soldierNum;
    EventCenter.instance.emit(EventEnum.TAVERN_UPDATE_ATTR_PANEL);
  }

  private _s2cTavernAttriAdd(answer: Answers['S_2_C_TAVERN_ATTRI_ADD']): void {
    const { generalId, attriType, addNum } = answer;
    this._takeBack(Math.max(addNum, 0));
    EventCenter.instance.emit(EventEnum.TAVERN_UPDATE_ATTR_PANEL);
    const isOwned = Account.get().role.general.generalList.has(generalId);
    if (isOwned && attriType > 0 && addNum > 0) {
      inform('dialog.recruit.addSuccess');
      EventCenter.instance.emit(EventEnum.TAVERN_ATTRI_ADD);
    }
  }

  private _s2cAllocatePoints(answer: Answers['S_2_C_TAVERN_ALLOCATE_POINTS']): void {
    const { generalId, addType, totalPoints, talkCounts } = answer;
    this._noteTalks(talkCounts);
    const general = Account.get().role.general.getGeneralById(generalId);
    if (!general || addType <= 0 || totalPoints <= 0) {
      return;
    }
    const lesson = LESSONS.get(addType);
    if (lesson) {
      general[lesson.taught] = totalPoints;
    }
    inform('dialog.recruit.addSuccess');
    EventCenter.instance.emit(EventEnum.TAVERN_GENERAL_ADD_ATTR, { generalId });
  }
}

/** Adds points to a general. The limit of his soldiers includes them. */
function teach(general: GeneralData, type: EFFECT_TYPE, points: number): void {
  const lesson = LESSONS.get(type);
  if (lesson) {
    general[lesson.taught] += points;
    if (lesson.own === 'max_soldiers') {
      general.max_soldiers += points;
    }
  }
}
