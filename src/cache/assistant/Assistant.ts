import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { tellAside } from '@/core/common/tellAside';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  ASSISTANT_SET_STATE,
  ASSISTANT_TYPE,
  DEV_STRENGTH,
  WORKSHOP_SEL_TYPE,
} from '@/core/enum/TypeEnum';
import { type Answer, Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ProtocolChestReward } from '@/network/protocol/ProtocolActivity';
import { Unanswered } from '@/network/Unanswered';
import { StaticData } from '@/static_data/StaticData';
import type { AssistantTypeRow } from '@/static_data/TypeSections';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { AssistantData, type ChoreSetting } from './AssistantData';
import type { AssistantFinishData, FinishReward } from './AssistantFinishData';
import { autoInvest } from './autoInvest';

/** Chores that go on by themselves while the player is there, with the client watching over them. */
export const ALWAYS_CHECK_ITEMS: readonly ASSISTANT_TYPE[] = [
  ASSISTANT_TYPE.SEATRADE,
  ASSISTANT_TYPE.INVEST,
];
const FIRST_CHECK_DELAY = 10_000;
const CHECK_GAP = 5_000;

/** The player's assistant: which daily chores it does and how, what is left of them, and what it has brought home. */
export class Assistant extends Model {
  /** Results of the chores in the present run; a new run creates a new list. */
  finishDataArr: AssistantFinishData[] | null = null;

  // Data for the settings of chores
  workShopCritType = WORKSHOP_SEL_TYPE.CRIT_NONE;
  smeltSelCrit = false;
  smeltSelGold = false;
  travelBuyTimes = 0;
  isDrawSalary = false;
  isGetNation = false;
  dailyInfo: Answers['S_2_C_SHOW_DAILY_INFO'] | null = null;
  /** Whether the assistant can fight the battles of an elite chapter alone. */
  readonly eliteCanAttackMap = new Map<number, boolean>();

  /** Chores with nothing left to do for now. */
  readonly limitIdMap = new Map<number, 1>();
  private readonly _refusals = new Map<number, CHORE_REFUSAL>();
  /** The chores of each question that waits for its answer, the oldest first. */
  private readonly _asked = new Unanswered<readonly number[]>();

  private readonly _settingInfoMap = new Map<number, AssistantData>();
  private _start?: ReturnType<typeof setTimeout>;
  private _checks?: ReturnType<typeof setInterval>;
  /** Kind of the investment that waits for its answer. */
  private _invested: DEV_STRENGTH | null = null;

  constructor() {
    super('Assistant');
    this.hear(Protocol.S_2_C_ASSISTANT_SETTING, this._onAssistantSetting);
    this.hear(Protocol.S_2_C_ASSISTANT_FINISH, this._onAssistantFinish);
    this.hear(Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO, this._onExecutableInfo);
    this.hear(Protocol.S_2_C_WORKSHOP_SELECT_CRIT, this._onWorkshopCrit);
    this.hear(Protocol.S_2_C_LOAD_WORKSHOP, this._onWorkshop);
    this.hear(Protocol.S_2_C_LOAD_SMELT_INFO, this._onSmeltInfo);
    this.hear(Protocol.S_2_C_SMELT_SELECT_GOLD, this._onSmeltGold);
    this.hear(Protocol.S_2_C_SMELT_SELECT_CRIT, this._onSmeltCrit);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, this._onCaravanInfo);
    this.hear(Protocol.S_2_C_SHOW_DAILY_INFO, this._onDailyInfo);
    this.hear(Protocol.S_2_C_ELITE_INSTANCE_INFO, this._onEliteInfo);
    this.hear(Protocol.S_2_C_INVEST_RES, this._onInvested);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  /** Stops all automatic actions. */
  clear(): void {
    clearTimeout(this._start);
    clearInterval(this._checks);
  }

  override destroy(): void {
    this.clear();
  }

  /** What was done yesterday can be done again. */
  beginDay(): void {
    this.isDrawSalary = false;
    this.limitIdMap.clear();
  }

  // Settings

  /** The settings of all chores that there are. */
  get settingInfoMap(): ReadonlyMap<number, AssistantData> {
    if (this._settingInfoMap.size === 0) {
      for (const { ident } of Object.values(StaticData.instance.types.getAssistantTypes())) {
        this._settingInfoMap.set(ident, new AssistantData(ident));
      }
    }
    return this._settingInfoMap;
  }

  getSettingInfoById(ident: ASSISTANT_TYPE): AssistantData | undefined {
    return this.settingInfoMap.get(ident);
  }

  /** Sends the settings of all chores, whichever has changed. */
  saveSettingData(): void {
    const settings = [...this.settingInfoMap].map(([ident, { jsonData }]) => [ident, jsonData]);
    const settingInfo = JSON.stringify(Object.fromEntries(settings));
    Connection.get().send(Protocol.C_2_S_ASSISTANT_SETTING, { settingInfo });
  }

  private _onAssistantSetting(answer: Answers['S_2_C_ASSISTANT_SETTING']): void {
    for (const [ident, setting] of Object.entries(readSettings(answer.settingInfo))) {
      this.settingInfoMap.get(Number(ident))?.setData(setting);
    }
    this.isDrawSalary = answer.isDrawSalary !== 0;
    this.isGetNation = answer.isOfficerSelectDay !== 0;
    this.clear();
    this._start = setTimeout(() => {
      this._checks = setInterval(() => this._doAutoAssistantSchedule(), CHECK_GAP);
    }, FIRST_CHECK_DELAY);
  }

  // Remaining chores

  c2sAssistantExeInfo(rows: readonly Pick<AssistantTypeRow, 'ident'>[]): void {
    const ids = rows.map(({ ident }) => ident);
    this._asked.add(ids);
    Connection.get().send(Protocol.C_2_S_ASSISTANT_EXECUTABLE_INFO, { ids });
  }

  checkIsLoadFinish(): boolean {
    return !this._asked.has();
  }

  /** Why a chore is limited. */
  getRefusal(ident: number): CHORE_REFUSAL {
    return this._refusals.get(ident) ?? CHORE_REFUSAL.NONE;
  }

  private _onExecutableInfo({ err, errCodes }: Answers['S_2_C_ASSISTANT_EXECUTABLE_INFO']): void {
    // The codes mean nothing by themselves. Older questions about another number of chores have got lost.
    const asked =
      this._asked.take(({ length }) => length === errCodes.length) ?? this._asked.take();
    if (!asked) {
      return;
    }
    this.limitIdMap.clear();
    this._refusals.clear();
    for (const [index, code] of err === 0 ? errCodes.entries() : []) {
      const ident = asked[index];
      if (code !== 0 && ident !== undefined) {
        this.limitIdMap.set(ident, 1);
        this._refusals.set(ident, code);
      }
    }
    EventCenter.instance.emit(EventEnum.ASSISTANT_EXECUTABLE_INFO, this.limitIdMap);
  }

  /** Forgets the questions that were lost with the link, before anybody asks anew. */
  private _onRelogin(): void {
    this._asked.clear();
  }

  // Chores that are finished at once

  private _onAssistantFinish({
    ident,
    errCode,
    pp,
  }: Answer<Answers['S_2_C_ASSISTANT_FINISH']>): void {
    const count = pp.readAvailable > 0 ? pp.readShort() : 0;
    const rewards = Array.from({ length: count }, (): FinishReward => {
      const { cost_type, num, value } = Connection.get().parsePacket(ProtocolChestReward, pp);
      return { type: cost_type, num, value };
    });
    EventCenter.instance.emit(EventEnum.ASSISTANT_FINISH, {
      type: ident,
      errorCode: errCode,
      rewards,
    });
  }

  // Chores that go on by themselves

  private _doAutoAssistantSchedule(): void {
    this._invested = null;
    for (const ident of ALWAYS_CHECK_ITEMS) {
      const setting = this.getSettingInfoById(ident);
      if (setting?.isOpen) {
        this._doAutoSend(setting);
      }
    }
  }

  private _doAutoSend(setting: AssistantData): void {
    const { role } = Account.get();
    if (!Connection.get().connected) {
      return;
    }
    if (setting.ident === ASSISTANT_TYPE.SEATRADE) {
      role.seaTradeInfo.autoSeaTrade(setting);
      return;
    }
    const level = StaticData.instance.types.getAssistantLvById(setting.ident);
    const isOffered = level !== CommonConfig.CLOSE_LEVEL && role.level >= level;
    if (isOffered && !this.limitIdMap.has(setting.ident)) {
      this._invested = autoInvest(setting);
    }
  }

  /** Tells what she has spent while the player was at something else. */
  private _onInvested(): void {
    if (this._invested !== null) {
      const goods = this._invested === DEV_STRENGTH.GOLD ? 'world.dev.gold' : 'world.dev.silver';
      const price = Formula.devCost(this._invested);
      tellAside(getText('assistant.invest.done', price, getText(goods)));
      this._invested = null;
    }
  }

  // Data from other features

  private _onWorkshopCrit({ selCrit }: Answers['S_2_C_WORKSHOP_SELECT_CRIT']): void {
    this.workShopCritType = selCrit;
  }

  private _onWorkshop({ selCrit }: Answers['S_2_C_LOAD_WORKSHOP']): void {
    this.workShopCritType = selCrit;
  }

  private _onSmeltInfo({ selCrit, selGold }: Answers['S_2_C_LOAD_SMELT_INFO']): void {
    this.smeltSelCrit = selCrit === ASSISTANT_SET_STATE.OPEN;
    this.smeltSelGold = selGold === ASSISTANT_SET_STATE.OPEN;
  }

  private _onSmeltGold({ selGold }: Answers['S_2_C_SMELT_SELECT_GOLD']): void {
    this.smeltSelGold = selGold === ASSISTANT_SET_STATE.OPEN;
  }

  private _onSmeltCrit({ selCrit }: Answers['S_2_C_SMELT_SELECT_CRIT']): void {
    this.smeltSelCrit = selCrit === ASSISTANT_SET_STATE.OPEN;
  }

  private _onCaravanInfo({ buyNum }: Answers['S_2_C_ETCHED_HOUSE_CARAVAN_INFO']): void {
    this.travelBuyTimes = buyNum;
  }

  private _onDailyInfo(info: Answers['S_2_C_SHOW_DAILY_INFO']): void {
    this.dailyInfo = info;
  }

  private _onEliteInfo({ ident, auto_attack }: Answers['S_2_C_ELITE_INSTANCE_INFO']): void {
    this.eliteCanAttackMap.set(ident, auto_attack !== 0);
    EventCenter.instance.emit(EventEnum.ASSISTANT_ELITE_CAN_ATTACK_INFO);
  }
}

/** A text that is none changes nothing. */
function readSettings(text: string): Record<string, ChoreSetting | null> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
