/*
 * Keeps the client's picture of the confidants in step with the server and turns its answers into
 * events, panels and spoken lines. Requests go out through `ask`, `watch` or the connection, and
 * the `_s2c…` handlers set up in the constructor store each answer before they emit. Records live
 * in two inherited maps: `_npcInfoMap` holds people by id, `_confidantsMap` those with a bond, and
 * both may hold the same object. Talks, gifts and breaks change these records in place, after
 * which the force values are worked out again. An automatic search runs in a circle: `doAutoTalk`
 * sends a request, and the handler of its answer calls `checkNextTalk`.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask, warnIfRefused } from '@/core/common/ask';
import { HyperTextData } from '@/core/common/HyperTextData';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CONFIDANT_BREAK_TYPE,
  CONFIDANT_NPC_TYPE,
  CONFIDANT_PANEL_KEY,
  CONFIDANT_SHOW_TYPE,
  CONFIDANT_TALK_TYPE,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  BUILTIN_TASK_TYPE,
  DISCOUNT_TYPE,
  HYPER_TEXT_TYPE,
  REWARD_GOODS_TYPE,
} from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Unanswered } from '@/network/Unanswered';
import {
  growDear,
  joyOfGifts,
  levelAfterBreak,
  priceOfSearch,
  priceOfTalk,
} from '@/rules/confidants';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { getCostInfo } from '@/static_data/costInfo';
import { FamousData } from '@/static_data/FamousData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { AutoFind } from './AutoFind';
import { CityGreeting } from './CityGreeting';
import { ConfidantAutoFindCache } from './ConfidantAutoFindCache';
import { ConfidantMarriage } from './ConfidantMarriage';
import {
  speaker,
  wordsOfBreak,
  wordsOfFarewell,
  wordsOfGift,
  wordsOfTalk,
  wordsOfWife,
} from './confidantWords';
import { refusedByLady } from './refusedByLady';

const { SEARCH_PANEL, BEAUTY_INFO } = CONFIDANT_PANEL_KEY;

/** Bit of the countdown's value that marks the next search as free. */
const FREE_BIT = 1 << 31;
/** Gift id that means a goodbye. */
const GOODBYE_ID = -1;

/** The player's confidants: searches, talks, gifts and their results. */
export class Confidant extends ConfidantMarriage {
  /** Settings of automatic searches. */
  readonly autoCache = new ConfidantAutoFindCache();

  private _placeId = 0;
  private _npcIdArr: number[] = [];
  /**
   * Counts talks and also meetings that ended in a reward. It sets the price of the next talk, and
   * the next search state overwrites it with the server's number.
   */
  private _talkNum = 0;
  private _highTalkNum = 0;
  private _surplusLookforCount = 0;
  private _confidantLimit = 0;
  /**
   * Turns true with the first search state, so the follow-up questions sent there are not repeated
   * with later ones.
   */
  private _isLimitAsked = false;
  /** Questions for the search state whose answers leave the open panel as it is. */
  private readonly _looks = new Unanswered<'look'>();
  /** End of the waiting time, by the engine's clock. */
  private _searchCdEnd = 0;
  /**
   * Comes from the top bit of the countdown's value: true when that bit is missing.
   */
  private _needKill = false;
  private readonly _autoFind = new AutoFind();
  /**
   * Callbacks waiting for a personal record, by person. There is room for one per person, so a
   * second request before the answer replaces the first callback.
   */
  private readonly _talkNpcInfoFuncList = new Map<number, (record: ConfidantData) => void>();
  /** Person to whom the player has just said goodbye. */
  private _left: ConfidantData | null = null;
  private _welcomeId = 0;
  /**
   * Maps each id to itself; the keys carry all the information.
   */
  private readonly _welcomeGirlMap = new Map<number, number>();
  private readonly _greeting = new CityGreeting();

  constructor() {
    super('Confidant');
    this.hear(Protocol.S_2_C_CONFIDANT_INFO, this._s2cConfidantInfo);
    this.hear(Protocol.S_2_C_CONFIDANT_NPC_INFO, this._s2cConfidantNpcInfo);
    this.hear(Protocol.S_2_C_MASTER_LOAD_OTHER_SKILL, this._s2cMasterLoadOtherSkill);
    this.hear(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, this._s2cConfidantPersonalInfo);
    this.hear(Protocol.S_2_C_CONFIDANT_NPC_REWARD, this._s2cConfidantNpcReward);
    this.hear(Protocol.S_2_C_CONFIDANT_TALK, this._s2cConfidantTalk);
    this.hear(Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH, this._s2cConfidantFamousDealWith);
    this.hear(Protocol.S_2_C_CONFIDANT_BIND, this._s2cConfidantBind);
    this.hear(Protocol.S_2_C_CONFIDANT_SET_WELCOME, this._s2cSetWelcome);
    this.hear(Protocol.S_2_C_CONFIDANT_SEND_WELCOME, this._s2cSendWelcome);
    // The login asks as well.
    this.on(EventEnum.ROLE_LOAD, () => {
      this._looks.clear();
      this._looks.add('look');
    });
  }

  /**
   * Stops the automatic search and the greeting, which could otherwise go on working after this
   * object is given up.
   */
  override destroy(): void {
    this.isAutoTalking = false;
    this._greeting.end();
  }

  /** Asks for the search state. As this is no deed of the player, the answer leaves him at the panel where he is. */
  lookAgain(): void {
    this._looks.add('look');
    Connection.get().send(Protocol.C_2_S_CONFIDANT_INFO);
  }

  /** A new day brings new talks and searches; whoever looks at them asks for the rest. */
  beginDay(): void {
    // Both counts feed the prices of talks and searches, so these start over at once, before the
    // server's next search state arrives.
    this._talkNum = 0;
    this._highTalkNum = 0;
  }

  // Searches

  get placeId(): number {
    return this._placeId;
  }

  /**
   * People at the place, by id in the women table. Screens write -1 over those who have been dealt
   * with.
   */
  get npcIdArr(): number[] {
    return this._npcIdArr;
  }

  /** Number of talks today. */
  get talkNum(): number {
    return this._talkNum;
  }

  get surplusLookforCount(): number {
    return this._surplusLookforCount;
  }

  /** Seconds until the next free search. */
  get searchCdTime(): number {
    // The clock runs in milliseconds. Rounding up keeps a started second visible: 1200 ms left
    // gives 2, and 0 appears when the time is really over. A past end gives 0, not a negative
    // number.
    return Math.max(0, Math.ceil((this._searchCdEnd - clock.now) / 1000));
  }

  /**
   * Stores the end as a moment and not as a remainder, so nothing has to count down; the getter
   * works out what is left on each read.
   */
  set searchCdTime(seconds: number) {
    this._searchCdEnd = clock.now + seconds * 1000;
  }

  /** Whether the waiting time has to be ended before the next search. */
  get needKillCd(): boolean {
    return this._needKill;
  }

  /** Largest number of confidants; 0 until the server has sent it. */
  get confidantLimit(): number {
    return this._confidantLimit;
  }

  /**
   * Price of the next talk after the discount, with fractions cut off: a base price of 25 and a
   * discount factor of 0.9 give 22. `doAutoTalk` compares this value with the player's gold.
   */
  getTalkPrice(): number {
    const discount = Account.get().role.getDiscountById(DISCOUNT_TYPE.CONFIDANT_TALK);
    return Math.trunc(priceOfTalk(this._talkNum) * discount);
  }

  /**
   * Works like `getTalkPrice`, but from the count of these searches and with a discount of its
   * own.
   */
  getHightSearchCost(): number {
    const discount = Account.get().role.getDiscountById(DISCOUNT_TYPE.CONFIDANT_HIGH_TALK);
    return Math.trunc(priceOfSearch(this._highTalkNum) * discount);
  }

  /**
   * Takes over the whole search state. Fields and records are set first, then events go out, so
   * listeners read the new state. The farewell and the next automatic step come last.
   */
  private _s2cConfidantInfo(info: Answers['S_2_C_CONFIDANT_INFO']): void {
    this._placeId = info.placeId || 1;
    // One number carries two facts. A value of 600 without the top bit means 600 seconds to wait
    // and a wait that must be ended first; the same 600 with the top bit set gives the same
    // seconds but `_needKill` false. The mask has to remove the bit before the seconds are stored.
    this._needKill = (info.cdTime & FREE_BIT) === 0;
    this.searchCdTime = info.cdTime & ~FREE_BIT;
    this._talkNum = info.talkNum;
    this._highTalkNum = info.searchNum;
    this._surplusLookforCount = info.surplusLookforCount;
    // A copy, because screens write -1 into this array; the marks must not reach the answer's own
    // list. A new state drops earlier marks.
    this._npcIdArr = [...info.npc];
    this._takeConfidants(info.confidants);
    this._reckonForces();
    if (!this._isLimitAsked) {
      this._isLimitAsked = true;
      this.watch(Protocol.C_2_S_MASTER_LOAD_OTHER_SKILL);
      // Who the wife is, and how dear: she is no confidant, and adds to the power from the first moment.
      this.watch(Protocol.C_2_S_CONFIDANT_SYS_INFO);
      this.watch(Protocol.C_2_S_CONFIDANT_NPC_INFO);
    }
    // A question noted in `_looks` is used up here and leaves the panel alone. Any other answer,
    // such as the one to a goodbye, brings up the search panel.
    if (!this._looks.take()) {
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: SEARCH_PANEL });
    }
    EventCenter.instance.emit(EventEnum.CONFIDANT_INFO_UPDATE);
    this._sayFarewell();
    if (this.isAutoTalking) {
      this.checkNextTalk();
    }
  }

  /**
   * Rebuilds the bonds from the server's list. The answer has no experience or lock time, so both
   * are carried over from the earlier record, or are 0 for a person not known yet. Ids for which
   * no record can be made are left out.
   */
  private _takeConfidants(confidants: Answers['S_2_C_CONFIDANT_INFO']['confidants']): void {
    // Must be read before the map is cleared: people who have dropped out of the list need
    // `_relate` too, and afterwards they could no longer be found.
    const former = this.confidantsArr;
    this._confidantsMap.clear();
    for (const { ident, level, happyLv } of confidants) {
      const record = this.newConfidantData(ident);
      if (record) {
        const { dearExp = 0, expireTime = 0 } = this._npcInfoMap.get(ident) ?? {};
        Object.assign(record, { dearLv: level, happyLv, dearExp, expireTime });
        this._npcInfoMap.set(ident, record);
        this._confidantsMap.set(ident, record);
      }
    }
    for (const record of [...former, ...this._confidantsMap.values()]) {
      this._relate(record);
    }
  }

  /**
   * Both callers finish updating the records first, so that the reckoning rests on the new levels.
   */
  private _reckonForces(): void {
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
    this.getWifeForceRate();
    this.getForceValue();
  }

  private _s2cConfidantNpcInfo({ npcInfo }: Answers['S_2_C_CONFIDANT_NPC_INFO']): void {
    if (!npcInfo) {
      return;
    }
    // Entries look like `id,packed`, parted by semicolons. The low 8 bits of the packed number are
    // the level, the rest is the experience: 1283 is 5 * 256 + 3, so experience 5 at level 3. A
    // known record is changed in place and keeps its other fields.
    for (const entry of npcInfo.split(';')) {
      const [id, packed] = entry.split(',').map(Number);
      const record = this._npcInfoMap.get(id) ?? this.newConfidantData(id);
      if (record) {
        record.dearExp = packed >> 8;
        record.dearLv = packed & 0xff;
        this._npcInfoMap.set(id, record);
        this._relate(record);
      }
    }
    this._reckonForces();
  }

  private _s2cMasterLoadOtherSkill(answer: Answers['S_2_C_MASTER_LOAD_OTHER_SKILL']): void {
    this._confidantLimit = answer.confidantNumLimit;
    EventCenter.instance.emit(EventEnum.CONFIDANT_NUMBER_LIMIT);
  }

  // One beauty

  /** Requests a lady's record; the callback gets it once. */
  getPersonalInfo(npcId: number, callback?: (record: ConfidantData) => void): void {
    if (callback) {
      this._talkNpcInfoFuncList.set(npcId, callback);
    }
    this.watch(Protocol.C_2_S_CONFIDANT_PERSONAL_INFO, { npcId });
  }

  private _s2cConfidantPersonalInfo(info: Answers['S_2_C_CONFIDANT_PERSONAL_INFO']): void {
    const { npcId, level, exp, happyLevel, lockTime } = info;
    // Someone without a bond gets a fresh record, which then replaces the one in `_npcInfoMap`;
    // code that held the older object no longer sees changes.
    const record = this._confidantsMap.get(npcId) ?? this.newConfidantData(npcId);
    if (!record) {
      return;
    }
    Object.assign(record, {
      expAdd: 0,
      dearLv: level,
      dearExp: exp,
      expireTime: lockTime,
      happyLv: happyLevel,
      talkDesc: '',
    });
    this._npcInfoMap.set(npcId, record);
    this._relate(record);
    this.getWifeForceRate();
    this.getForceValue();
    EventCenter.instance.emit(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, record);
    // Removed before it is called, so a callback that asks for the same person again can register
    // anew without being deleted afterwards.
    const callback = this._talkNpcInfoFuncList.get(npcId);
    this._talkNpcInfoFuncList.delete(npcId);
    callback?.(record);
  }

  private _s2cConfidantBind({ npcId, lockTime }: Answers['S_2_C_CONFIDANT_BIND']): void {
    this.setExpireTime(npcId, lockTime);
    EventCenter.instance.emit(EventEnum.CONFIDANT_LOCKSTATUS_UPDATE);
  }

  // Talks and gifts

  /** Sends a talk (`ident` 0), a gift (its id) or a goodbye (-1). */
  sendConfidantTalk(npcId: number, ident: number, num: number): void {
    const request = { npcId, ident, num };
    // A goodbye is answered with the search state, which does not say who was left. The record is
    // therefore kept in `_left` until `_sayFarewell` picks it up.
    if (ident === GOODBYE_ID) {
      this._left = this._npcInfoMap.get(npcId) ?? null;
      ask(Protocol.C_2_S_CONFIDANT_TALK, request, Protocol.S_2_C_CONFIDANT_INFO);
      return;
    }
    // Gifts bring their own reaction to a refusal. It is spread after `refusedByLady`, so it wins
    // if both define `onRefusal`.
    const refused = ident > 0 ? { onRefusal: warnIfRefused('confidant.gift.gone') } : {};
    ask(Protocol.C_2_S_CONFIDANT_TALK, request, Protocol.S_2_C_CONFIDANT_TALK, {
      ...refusedByLady,
      ...refused,
    });
  }

  private _sayFarewell(): void {
    // Emptied before speaking, so that one goodbye gives one farewell even if further search
    // states follow.
    const record = this._left;
    this._left = null;
    if (record) {
      this._talk(speaker(record, wordsOfFarewell(record)));
    }
  }

  private _s2cConfidantTalk(answer: Answers['S_2_C_CONFIDANT_TALK']): void {
    const { npcId, op, ident, happlyLevel } = answer;
    const record = this._npcInfoMap.get(npcId);
    if (!record) {
      return;
    }
    // The comparison needs the old value, so it must stand before the assignment. Once true, the
    // flag is not taken back by a later answer without a rise.
    record.isUpHappylv ||= happlyLevel > record.happyLv;
    record.happyLv = happlyLevel;
    if (op === CONFIDANT_TALK_TYPE.TALK) {
      this._onTalk(record, ident, answer.add_exp);
    } else {
      this._onGift(record, answer);
    }
    this.getWifeForceRate();
    this.getForceValue();
  }

  private _onTalk(record: ConfidantData, kind: number, packed: number): void {
    this._talkNum++;
    // The lowest bit marks a critical talk and the rest is the gain: 21 means a gain of 10,
    // critical. The level is checked before `_updateLvUpData`, so the talk that reaches the top
    // level still reports its gain.
    const gain = packed >> 1;
    if (record.dearLv >= StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      warn('confidant.hint.text12');
    } else {
      const isCritical = (packed & 1) !== 0;
      const key = isCritical ? 'wifeandson.addlovenumbercrit' : 'wifeandson.addlovenumber';
      informOf(markedText(key, gain));
    }
    const words = this.getIsWife(record.id)
      ? wordsOfWife(record)
      : wordsOfTalk(record, kind, this.getRankVal(record, true));
    // Empty words leave the last line standing.
    record.talkDesc = words || record.talkDesc;
    this._updateLvUpData(record.id, gain, CONFIDANT_TALK_TYPE.TALK);
    EventCenter.instance.emit(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, record);
    EventCenter.instance.emit(EventEnum.CONFIDANT_UPDATE_TALK_NUM);
    this.checkNextTalk();
  }

  /**
   * Unlike a talk, a gift neither raises the count of talks nor moves the automatic search on. An
   * id missing from the table ends the handling here, with the happiness already updated by the
   * caller.
   */
  private _onGift(record: ConfidantData, answer: Answers['S_2_C_CONFIDANT_TALK']): void {
    const row = StaticData.instance.famous.getItemById(answer.ident);
    if (!row) {
      return;
    }
    const gift = new FamousData(row);
    const words = wordsOfGift(record, gift.ident, this.getIsWife(record.id));
    record.talkDesc = words || record.talkDesc;
    this._updateLvUpData(record.id, gift.effectVal, answer.op, answer.num);
    EventCenter.instance.emit(EventEnum.CONFIDANT_PERSON_INFO_UPDATE, record);
  }

  /**
   * Adds the experience of a talk or gift. New levels stay in `upData` until they have been shown.
   */
  private _updateLvUpData(id: number, amount: number, kind: CONFIDANT_TALK_TYPE, count = 1): void {
    const record = this._npcInfoMap.get(id);
    if (!record) {
      return;
    }
    const { womanLevelJson } = StaticData.instance;
    this._relate(record);
    record.expAdd = joyOfGifts(amount, count, kind, this.getIsConfidant(id));
    record.isEff = kind === CONFIDANT_TALK_TYPE.TALK;
    record.curTalkType = kind;
    const reached = growDear(record, record.expAdd, womanLevelJson.getWomanMaxLv(), (level) =>
      womanLevelJson.getExpLimit(level, record.iconType),
    );
    // Appended, not replaced: levels from several talks or gifts can pile up before they are
    // shown.
    record.upData.push(...reached);
  }

  // Other people

  sendGetNpcReward(npcId: number): void {
    ask(
      Protocol.C_2_S_CONFIDANT_NPC_REWARD,
      { npcId },
      Protocol.S_2_C_CONFIDANT_NPC_REWARD,
      refusedByLady,
    );
  }

  /**
   * Shows what a meeting brought. The record is made for this occasion and not put into
   * `_npcInfoMap`. The meeting counts as a talk and so affects the next price.
   */
  private _s2cConfidantNpcReward(answer: Answers['S_2_C_CONFIDANT_NPC_REWARD']): void {
    const record = this.newConfidantData(answer.npcId);
    if (!record) {
      return;
    }
    record.eventId = answer.rewardId;
    const { costType, costValue, multipyLv } = record;
    // Affects the displayed amount: with the activity running, a military reward of 100 is
    // announced as 200.
    const isDoubled =
      costType === REWARD_GOODS_TYPE.MILITARY &&
      Account.get().role.activity.isBuiltInExit(BUILTIN_TASK_TYPE.DOUBLE_GET);
    const amount = isDoubled ? costValue * 2 : costValue;
    const { desc, originColor } = getCostInfo(costType, amount, 1, 1, multipyLv === 1);
    const pieces = [new HyperTextData(desc, originColor)];
    UIManager.instance.showHyperText(pieces, HYPER_TEXT_TYPE.GET_REWAED);
    this._talkNum++;
    this._talk(record);
    EventCenter.instance.emit(EventEnum.CONFIDANT_UPDATE_TALK_NUM, record);
    this.checkNextTalk();
  }

  // Starting and ending a bond

  private _s2cConfidantFamousDealWith({
    npcId,
    op,
  }: Answers['S_2_C_CONFIDANT_FAMOUS_DEAL_WITH']): void {
    const record = this._npcInfoMap.get(npcId);
    // Values above `BREAK` start a bond; `BREAK` and those below end one and are passed on as the
    // way of parting. For an unknown person the state is still requested anew.
    if (record && op > CONFIDANT_BREAK_TYPE.BREAK) {
      this._join(record);
    } else if (record) {
      this._leave(record, op);
    }
    EventCenter.instance.emit(EventEnum.CONFIDANT_INFO_UPDATE);
    const connection = Connection.get();
    connection.send(Protocol.C_2_S_MASTER_LOAD_OTHER_SKILL);
    // Sent without a note in `_looks`, unlike in `lookAgain`, so the answer may bring the player
    // to the search panel.
    connection.send(Protocol.C_2_S_CONFIDANT_INFO);
    connection.send(Protocol.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE);
    this.getForceValue();
    this.getWifeForceRate();
  }

  private _join(record: ConfidantData): void {
    // The same object now sits in both maps, so a later change through either is seen in both. The
    // map is changed before `_relate` runs, as in `_leave`.
    this._confidantsMap.set(record.id, record);
    this._relate(record);
    const pieces = [
      new HyperTextData(record.name, record.nameColor),
      getText('confidant.hint.text18'),
    ];
    UIManager.instance.showHyperText(pieces, HYPER_TEXT_TYPE.NORMAL, '');
  }

  private _leave(record: ConfidantData, way: CONFIDANT_BREAK_TYPE): void {
    this._confidantsMap.delete(record.id);
    this._relate(record);
    const level = levelAfterBreak(record.dearLv, way);
    // Experience is lost when the level falls; a parting that leaves the level alone keeps it.
    if (level !== record.dearLv) {
      Object.assign(record, { dearLv: level, dearExp: 0 });
    }
    // Happiness may not exceed the level, so this must follow the drop: with happiness 5 and a new
    // level of 3, it becomes 3.
    record.happyLv = Math.min(record.happyLv, record.dearLv);
    EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: SEARCH_PANEL });
    this._talk(speaker(record, wordsOfBreak(record, way)));
  }

  // Automatic searches

  /** Whether an automatic search runs. It ends by itself after a lost link or a missing answer. */
  get isAutoTalking(): boolean {
    return this._autoFind.isOn;
  }

  set isAutoTalking(isOn: boolean) {
    this._autoFind.isOn = isOn;
  }

  /** Handles a meeting like the player himself. Returns false if he cannot pay. */
  doAutoTalk(record: ConfidantData): boolean {
    const price = this.getTalkPrice();
    if (price > 0 && Account.get().role.gold < price) {
      warn('cities.battle.text120');
      return false;
    }
    if (record.type === CONFIDANT_NPC_TYPE.PEOPLE) {
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: SEARCH_PANEL });
      this.sendGetNpcReward(record.id);
    } else {
      const params = { data: record, type: CONFIDANT_SHOW_TYPE.BEAUTY };
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: BEAUTY_INFO, params });
      this.sendConfidantTalk(record.id, 0, 1);
    }
    return true;
  }

  /**
   * Called once an answer has been dealt with, so the next step starts from updated counts and
   * prices.
   */
  checkNextTalk(): void {
    this._autoFind.goOn();
  }

  // Greeting in the city

  /** Lady of the bronze pavilion who greets the player; 0 for none. */
  get welcomeId(): number {
    return this._welcomeId;
  }

  /** Ladies who can be chosen for it, by id. */
  get welcomeGirlMap(): ReadonlyMap<number, number> {
    return this._welcomeGirlMap;
  }

  /** Shows the greeting once after each login. */
  checkShowWelcome(): void {
    if (this._welcomeId > 0) {
      this._greeting.begin();
    }
  }

  /**
   * Changes the chosen lady and leaves the list of choices as it is, whereas `_s2cSendWelcome`
   * replaces both.
   */
  private _s2cSetWelcome({ id }: Answers['S_2_C_CONFIDANT_SET_WELCOME']): void {
    this._welcomeId = id;
  }

  private _s2cSendWelcome({ setId, ids }: Answers['S_2_C_CONFIDANT_SEND_WELCOME']): void {
    this._welcomeId = setId;
    this._welcomeGirlMap.clear();
    for (const id of ids) {
      this._welcomeGirlMap.set(id, id);
    }
  }
}
