/*
 * Turns the server's messages into the state of the player's generals. The constructor ties
 * messages to handlers, which change the records in place and then tell the screens by events.
 * Generals enter through the pages of the whole list, through details that follow a recruitment,
 * or by replacing another; _awaited tells the details of a recruit from those of someone who is
 * merely looked at. Whenever a general goes on under another id, changeGeneral moves along what
 * belongs to him. Handlers that affect the fight power pass the new total to the role.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { isAnnouncing } from '@/core/common/announce';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { GENERAL_DIRLL_TYPE, GeneralUpdateEnum } from '@/core/enum/GeneralEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { FEAST_COST_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  GeneralInfo,
  Protocol_S2C_ReincarnationRes,
} from '@/network/protocol/ProtocolGeneral';
import { INSIGHT_FOODS, type InsightFoodName } from '@/rules/insight';
import { replaceSoldiers } from '@/rules/soldiers';
import { GeneralData } from '@/static_data/GeneralData';
import { RecruitGeneralData } from '@/static_data/RecruitGeneralData';
import { StaticData } from '@/static_data/StaticData';
import { congratulate } from '@/utils/congratulate';
import { Formula } from '@/utils/Formula';
import { inform } from '@/utils/inform';
import { sum } from '@/utils/sum';
import { GeneralRoster } from './GeneralRoster';

/** `is_over` of the last page. */
const LAST_PAGE = -1;
/**
 * Fight power that one level of a soul adds.
 */
const POWER_OF_SOUL_LEVEL = 10;
/**
 * An id for no general: it marks an unset switchGeneralId and tells changeGeneral that nobody
 * takes the place.
 */
const NOBODY = 0;
/** `op` of soldiers who were offered and have been taken. */
const TAKEN = 0;
/** `state` of soldiers who stay when others are offered. */
const LOCKED = 0;
/** `b_action` of a skin that has been put on. */
const WORN = 1;

/** Fields of a general by the number of their update. */
const FIELDS: Partial<Record<number, keyof GeneralInfo>> = {
  [GeneralUpdateEnum.EXP]: 'current_exp',
  [GeneralUpdateEnum.LEVEL]: 'level',
  [GeneralUpdateEnum.LEADER]: 'leader',
  [GeneralUpdateEnum.ATTACK]: 'attack',
  [GeneralUpdateEnum.MENTALITY]: 'mental',
  [GeneralUpdateEnum.CURRENT_SOLDIER_NUM]: 'current_soldiers',
  [GeneralUpdateEnum.MAX_SOLDIER_NUM]: 'max_soldiers',
  [GeneralUpdateEnum.BATTLE_SOLDIER]: 'battle_soldier_id',
  [GeneralUpdateEnum.NAVY_EXP]: 'navy_exp',
  [GeneralUpdateEnum.NAVY_LVL]: 'navy_level',
};

/** The stock that a feast draws on. */
const FEAST_STOCKS = {
  [FEAST_COST_TYPE.BUN]: 'bun_num',
  [FEAST_COST_TYPE.MEAT]: 'meat_num',
  [FEAST_COST_TYPE.WINE]: 'wine_num',
  [FEAST_COST_TYPE.REWARD_ORDER]: 'reward_order',
} as const;

type Stocks = Answers['S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO'];

/** The same stocks by the foods for insight; the others are not served at feasts. */
const FOOD_STOCKS: Partial<Record<InsightFoodName, keyof Stocks>> = {
  bun: 'bun_num',
  meat: 'meat_num',
  wine: 'wine_num',
  pearl: 'pearl',
  jade: 'jade',
  censer: 'censer',
  amber: 'amber',
  sapphire: 'sapphire',
  langyaJade: 'langyaJade',
};

/** The player's generals, those whom he can recruit, and what the server reckons of their fight power. */
export class General extends GeneralRoster {
  /**
   * Taken from the server's answers, not worked out here. It stays 0 until the first page of the
   * roster.
   */
  mainGeneralId = 0;
  /**
   * Free rebuilds that are left. They are used up before rebuildSoldierNums grows.
   */
  isRebuildSoldierFree = 0;
  rebuildSoldierNums = 0;
  /** Single levels bought for gold, which grow dearer. */
  goldFlyTime = 0;

  /** Fight power by general id. */
  readonly generalForceMap = new Map<number, number>();
  /** Shared bonuses of the fight power, as the server reported them. */
  reportedForceAttrs: Readonly<Answers['S_2_C_RANK_POWER_ATTRI_INFO']> | null = null;
  /** Shared bonuses for the fight power, with the client's own changes to confidants and horses. */
  fightForceAttrs: Answers['S_2_C_RANK_POWER_ATTRI_INFO'] | null = null;
  /** Bonus of the souls for every general's power. */
  soulForceValue = 0;
  /**
   * Null until the first report, by which _updateAttrsInfo tells a starting value from a change.
   */
  soulInfo: Answers['S_2_C_GENERAL_SOUL_INFO'] | null = null;

  /** The seals as last reported; their model writes them. */
  sealsData: Answers['S_2_C_MEDAL_INFO'] | null = null;
  /** The stocks for feasts. */
  costItemsData: Stocks | null = null;
  /** Generals who are busy on the appointment stage, by the ids that they have there, and who they were before. */
  readonly inheritCellGenerals = new Map<number, number>();

  /** A child's general whom the next unknown one replaces. */
  switchGeneralId = NOBODY;

  /**
   * Holds none but generals whom the tables know. An entry goes when its general is recruited or
   * joins the roster by another way.
   */
  private readonly _recruitList = new Map<number, RecruitGeneralData>();
  /** Recruited generals whose details have not come yet. */
  private readonly _awaited = new Set<number>();

  constructor() {
    super('General');
    // The handlers are passed as bare methods and use this, so they count on being called with the
    // model as this.
    this.hear(Protocol.S_2_C_ALLGENERAL_INFO, this._onLoadAllGeneralNetworkCallback);
    this.hear(Protocol.S_2_C_UPDATE_GENARALINFO, this._onGeneralUpdateNetworkCallback);
    this.hear(Protocol.S_2_C_RANK_POWER_ATTRI_INFO, this._onLoadRankPowerAttriNetworkCallback);
    this.hear(Protocol.S_2_C_CRUITEGENRALIDS, this._onLoadCruiteGeneralIdsNetworkCallback);
    this.hear(Protocol.S_2_C_ADD_GENARAL_CRUITED, this._s2cAddGeneralCruited);
    this.hear(Protocol.S_2_C_CRUITEGENERAL_RES, this._onLoadCruitGeneralNetworkCallback);
    this.hear(Protocol.S_2_C_GENERALINFOS, this._onLoadGeneralInfoNetworkCallback);
    this.hear(Protocol.S_2_C_DISMISSGENERAL_RES, this._onLoadDismissGeneralNetworkCallback);
    this.hear(Protocol.S_2_C_GENERAL_LIMIT_SOLDIER_NUM, this._onLimitSoldiersNumNetBack);
    this.hear(Protocol.S_2_C_SET_MAIN_GENERAL, this._onSetMainGeneralNetworkCallback);
    this.hear(Protocol.S_2_C_ADD_GENERAL_NUMS, this._onAddGeneralPosNetBack);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS, this._onGeneralAttackNetworkCallback);
    this.hear(Protocol.S_2_C_GENERAL_SOUL_INFO, this._updateAttrsInfo);
    this.hear(Protocol.S_2_C_OVER_GENERAL_RES, this._onOverDrillNetBack);
    this.hear(Protocol.S_2_C_REWARD_GENERAL, this.generalRewardBack);
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY, this._onInsightGeneralNetBack);
    this.hear(Protocol.S_2_C_REBUILD_GENERAL, this._s2cRebuildGeneral);
    this.hear(Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM, this._rebuildGeneralByItemNetBack);
    this.hear(Protocol.S_2_C_Inherit, this._onInheritAck);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE, this._s2cGeneralExtraSkinActivite);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE, this._s2cGeneralExtraSkinUse);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, this._s2cGeneralExtraAllSkinList);
    this.hear(Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP, this._onSkillLevelUp);
    this.hear(Protocol.S_2_C_SWORN_CONDITION_INFO, this._onSwornCondition);
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, (stocks) => {
      this.costItemsData = stocks;
    });
    // Eating and giving back both report the amount that is left, so one handler serves both.
    this.hear(Protocol.S_2_C_GENERAL_EAT_FOOD, this._onFoodLeft);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, this._onFoodLeft);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, this._onStageEntry);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, this._onSeated);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, this._onUnseated);
    this.hear(Protocol.S_2_C_ADD_GENERAL_RES, this._onDrillBegun);
    this.hear(Protocol.S_2_C_SUDDLEN_RES, ({ general_id, level }) => {
      this.amendGeneralData(general_id, level, 'level');
    });
    this.hear(Protocol.S_2_CREINCARNATION_RES, this._onRebirth);
    this.hear(Protocol.S_2_C_REBUILD_SOLDIER_IDS, this._onSoldiersOffered);
    this.hear(Protocol.S_2_C_REBUILD_SOLDIER_RES, this._onSoldiersTaken);
    this.hear(Protocol.S_2_C_TRANSFER_SOLDIER_RES, this._onSoldiersRisen);
    this.hear(Protocol.S_2_C_REINFORCED_SOLDIER, (step) => {
      this._replaceSoldiers(step.general_id, step.origin_soldier_id, step.current_soldier_id);
    });
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, this._onSoldiersDressed);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, (lock) => {
      // A state other than LOCKED clears the lock by writing 0. A general has a single lock field,
      // so a new lock takes the place of the former one.
      const locked = lock.state === LOCKED ? lock.soldier_id : 0;
      this.amendGeneralData(lock.general_id, locked, 'lock_soldier_id');
    });
  }

  /** Generals who can be recruited, by id. */
  get recruitList(): ReadonlyMap<number, RecruitGeneralData> {
    // This is the live map under a read-only type: whoever keeps it sees later changes, but must
    // not write to it.
    return this._recruitList;
  }

  /** Who serves the player waits no longer, however he has come. */
  override _addGeneral(info: GeneralInfo | GeneralData): void {
    super._addGeneral(info);
    this._recruitList.delete(info.id);
  }

  // The roster's messages

  private _onLoadAllGeneralNetworkCallback(page: Answers['S_2_C_ALLGENERAL_INFO']): void {
    // A page that finds the list complete begins a new one, as after a lost link. Pages of an
    // unfinished list add up instead.
    if (this.isLoadAllGeneral) {
      this.clearGeneral();
      // Whoever was recruited before is in the new list.
      this._awaited.clear();
    }
    for (const info of page.generals) {
      this._addGeneral(info);
    }
    // These values come with every page, so those of the latest page stand.
    this.mainGeneralId = page.main_general_id;
    this.isRebuildSoldierFree = page.is_rebuild_soldier_free;
    this.rebuildSoldierNums = page.rebuild_soldier_nums;
    this.goldFlyTime = page.gold_sudden_nums;
    // Before the last page nothing is sorted, asked for or announced, so listeners are not told of
    // half a roster.
    if (page.is_over !== LAST_PAGE) {
      return;
    }
    this._sortList();
    this._formerList.clear();
    // Set after sorting and before the events, so that listeners find a list that is both ordered
    // and marked as complete.
    this.isLoadAllGeneral = true;
    this._askForAllBonds();
    EventCenter.instance.emit(EventEnum.GENERAL_LOAD_FINISHED);
    EventCenter.instance.emit(EventEnum.GENERAL_UPDATE);
  }

  private _onGeneralUpdateNetworkCallback({ values }: Answers['S_2_C_UPDATE_GENARALINFO']): void {
    for (const { general_id, type, value } of values) {
      const general = this.getGeneralById(general_id);
      const field = FIELDS[type];
      // Generals who are not owned and types without an entry in FIELDS are passed over; the rest
      // of the batch still takes effect.
      if (!general || !field) {
        continue;
      }
      this.amendGeneralData(general_id, value, field);
      if (type === GeneralUpdateEnum.MAX_SOLDIER_NUM) {
        // The current soldiers may not exceed the maximum: 1000 become 800 when the maximum falls
        // to 800. A higher maximum leaves them as they are.
        general.current_soldiers = Math.min(general.current_soldiers, value);
      }
      if (type === GeneralUpdateEnum.BATTLE_SOLDIER) {
        EventCenter.instance.emit(EventEnum.GENERAL_BATTLE_SOLDIER_UPDATE);
      }
    }
    // Sent once after the loop, so a batch of many values does not redraw screens for each of
    // them.
    EventCenter.instance.emit(EventEnum.GENERAL_UPDATE);
  }

  private _onLoadRankPowerAttriNetworkCallback(info: Answers['S_2_C_RANK_POWER_ATTRI_INFO']): void {
    // The copy keeps later changes to the fields of fightForceAttrs out of the reported values. It
    // is a shallow one: nested objects and lists are shared by both.
    this.reportedForceAttrs = { ...info };
    this.fightForceAttrs = info;
    // Generals who are missing from the new report must not keep their old power.
    this.generalForceMap.clear();
    for (const { generalId, value } of info.generalPowerInfos) {
      this.generalForceMap.set(generalId, value);
    }
    const { role } = Account.get();
    // The first total is no change: the player has only just come in.
    if (role.fightForce > 0) {
      // Called while the role still holds the former total, so that old and new can be compared:
      // after 500, a report of 520 is shown as a change from 500 to 520.
      role.requestChangeFightForce(info.allPowerVal);
    }
    role.fightForce = info.allPowerVal;
  }

  private _onLimitSoldiersNumNetBack({
    generalId,
    soldierNum,
  }: Answers['S_2_C_GENERAL_LIMIT_SOLDIER_NUM']): void {
    const general = this.getGeneralById(generalId);
    if (general) {
      general.limit_soldier_num = soldierNum;
      EventCenter.instance.emit(EventEnum.GENERAL_UPDATE_SOLDIERS, general);
    }
  }

  private _onSetMainGeneralNetworkCallback({
    ret,
    general_id,
  }: Answers['S_2_C_SET_MAIN_GENERAL']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      this.mainGeneralId = general_id;
      EventCenter.instance.emit(EventEnum.ON_SET_MAIN_GENERAL, { general_id });
    }
  }

  private _onAddGeneralPosNetBack({ generalNums }: Answers['S_2_C_ADD_GENERAL_NUMS']): void {
    inform('general.generallist.text3');
    // The answer carries the new total of places, not the number that was added.
    Account.get().role.generalMaxNum = generalNums;
    EventCenter.instance.emit(EventEnum.GENERAL_ADD_GENERAL_POS_EVENT);
  }

  private _onGeneralAttackNetworkCallback(
    answer: Answers['S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS'],
  ): void {
    console.log('what makes up the attributes', answer);
    const general = this.getGeneralById(answer.general_id);
    if (general) {
      // Until this has been set, the general's attack reads as 0.
      general.attrCompositions = answer.attr;
      EventCenter.instance.emit(EventEnum.GENERAL_ATTR_COMPOSITIONS, answer);
    }
  }

  private _updateAttrsInfo(info: Answers['S_2_C_GENERAL_SOUL_INFO']): void {
    // Has to be read before the next line overwrites soulInfo.
    const isFirst = this.soulInfo === null;
    this.soulInfo = info;
    // This goes out before soulForceValue is renewed; listeners get the new info itself.
    EventCenter.instance.emit(EventEnum.GENERAL_SOUL_UPDATE, info);
    const { DRAG, TIGER, ROSEFINCH, BASALT, ROC } = REWARD_GOODS_TYPE;
    const souls: [kind: REWARD_GOODS_TYPE, exp: number][] = [
      [DRAG, info.dragon],
      [TIGER, info.tiger],
      [ROSEFINCH, info.suzaku],
      [BASALT, info.basaltic],
      [ROC, info.roc],
    ];
    const levels = souls.map(([kind, exp]) => StaticData.instance.souls.getSoulLevel(kind, exp));
    const former = this.soulForceValue;
    // Levels of 3, 0, 1, 2 and 4 make 10 together, hence a bonus of 100.
    this.soulForceValue = POWER_OF_SOUL_LEVEL * sum(levels);
    const { role } = Account.get();
    role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL);
    // The first report merely sets the starting value. Later ones matter if the sum of levels has
    // moved; experience gained within a level changes nothing.
    if (!isFirst && former !== this.soulForceValue) {
      role.requestChangeFightForce(Formula.computeTotalPower());
    }
  }

  private _onStageEntry({
    inherit_cell,
  }: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY']): void {
    // The entry message lists the whole stage, so old entries go first. Those without a general
    // are left out.
    this.inheritCellGenerals.clear();
    for (const { general_id, old_general_id } of inherit_cell) {
      if (general_id > NOBODY) {
        this.inheritCellGenerals.set(general_id, old_general_id);
      }
    }
  }

  private _onSeated({
    inherit_cell,
    general_info,
  }: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP']): void {
    this._takePlace(inherit_cell.old_general_id, general_info);
    // Done after _takePlace, because changeGeneral may have moved an older entry to the new id
    // with that id as its value. Setting it here puts the former id back in its place.
    this.inheritCellGenerals.set(general_info.id, inherit_cell.old_general_id);
  }

  private _onUnseated({
    old_general_id,
    general_info,
  }: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN']): void {
    this._takePlace(old_general_id, general_info);
    // The changeGeneral inside _takePlace has just moved the entry from the old id to this one, so
    // the entry has to be deleted under the new id.
    this.inheritCellGenerals.delete(general_info.id);
  }

  /** A child that rises in quality keeps its post on the stage. */
  override changeGeneral(removedId: number, addedId: number): void {
    super.changeGeneral(removedId, addedId);
    // The result of delete tells whether he had a post at all. His new id then stands for his
    // former one as well: changing 27 into 14 leaves the entry 14 with the value 14.
    if (this.inheritCellGenerals.delete(removedId)) {
      this.inheritCellGenerals.set(addedId, addedId);
    }
  }

  /** On the stage a general is another one than before. */
  private _takePlace(formerId: number, info: GeneralInfo): void {
    this.changeGeneral(formerId, info.id);
    this.addGeneral(info);
    // Sorting comes last, as the new record has to be in the list to find its place by quality and
    // id.
    this._sortList();
  }

  // Drilling

  private _onDrillBegun({ res, general_id }: Answers['S_2_C_ADD_GENERAL_RES']): void {
    if (res === ServerRetEnum.SUCCESS) {
      // The mode is worked out from the player's present state, such as VIP level and main city,
      // and not read from the answer.
      this.amendGeneralData(general_id, this.getPatternType(), 'train_type');
      this.amendGeneralData(general_id, CommonConfig.DRILL_TIME, 'train_time');
    }
  }

  private _onRebirth(answer: Protocol_S2C_ReincarnationRes): void {
    const general = this.getGeneralById(answer.general_id);
    if (general) {
      const { leader, attack, mental, baseLeaderInc, baseAttackInc, baseMentalInc } = general;
      Object.assign(general, {
        reincarnation_times: answer.reincarnation_nums,
        next_reincarnation_level: answer.next_lvl,
        leader: Math.trunc(leader + baseLeaderInc),
        attack: Math.trunc(attack + baseAttackInc),
        mental: Math.trunc(mental + baseMentalInc),
      });
    }
  }

  // Soldiers

  private _onSoldiersOffered({
    general_id,
    soldier_id_1,
    soldier_id_2,
  }: Answers['S_2_C_REBUILD_SOLDIER_IDS']): void {
    // With one free rebuild and a count of 2, two offers leave 0 free and a count of 3. The free
    // number does not fall below zero.
    if (this.isRebuildSoldierFree > 0) {
      this.isRebuildSoldierFree--;
    } else {
      this.rebuildSoldierNums++;
    }
    // The offer is merely noted here. The general's own soldiers change when it is taken, in
    // _onSoldiersTaken.
    this.amendGeneralData(general_id, soldier_id_1, 'rebuild_soldier_id_1');
    this.amendGeneralData(general_id, soldier_id_2, 'rebuild_soldier_id_2');
  }

  /** Those who take the place of the fighting ones fight. */
  private _onSoldiersTaken(answer: Answers['S_2_C_REBUILD_SOLDIER_RES']): void {
    const { general_id, op, soldier_id_1, soldier_id_2 } = answer;
    const general = this.getGeneralById(general_id);
    if (general && op === TAKEN) {
      // Has to be settled before the assignment, which overwrites soldier_id_1. If the first kind
      // was fighting, the new first kind goes on fighting, otherwise the second does.
      const isFirst = general.battle_soldier_id === general.soldier_id_1;
      const battle_soldier_id = isFirst ? soldier_id_1 : soldier_id_2;
      Object.assign(general, { soldier_id_1, soldier_id_2, battle_soldier_id });
    }
  }

  /** The first kind fights then, and an open offer of others is dropped. */
  private _onSoldiersRisen(answer: Answers['S_2_C_TRANSFER_SOLDIER_RES']): void {
    const { ret, general_id, soldier_id_1, soldier_id_2 } = answer;
    const general = this.getGeneralById(general_id);
    if (general && ret === ServerRetEnum.SUCCESS) {
      const offer = { rebuild_soldier_id_1: 0, rebuild_soldier_id_2: 0 };
      Object.assign(general, { soldier_id_1, soldier_id_2, ...offer });
      const wish = { general_id, soldier_id: soldier_id_1 };
      // The battle_soldier_id is not set here; this request asks the server to let the first kind
      // fight.
      Connection.get().send(Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER, wish);
      EventCenter.instance.emit(EventEnum.GENERAL_TRANSFER_REDPOINT_STATUS, general_id);
      // Comes after the assignment, so that the total is computed with the new soldiers.
      Account.get().role.requestChangeFightForce(Formula.computeTotalPower());
    }
  }

  /** Soldiers wear one skin at a time: another one of theirs comes off. */
  private _onSoldiersDressed(answer: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE']): void {
    const { general_id, skin_id, origin_skin_id: before, b_action } = answer;
    const { soldier } = StaticData.instance;
    // The plain soldiers to whom the skin belongs, or 0 if the tables name none.
    const plain = soldier.getSoldierById(skin_id)?.connectSoldier ?? 0;
    // A skin that is taken off gives way to skin_id in any case. When one is put on, the former
    // skin is replaced if it belongs to the same plain soldiers; a skin of other soldiers stays
    // on.
    if (b_action !== WORN || soldier.getSoldierById(before)?.connectSoldier === plain) {
      this._replaceSoldiers(general_id, before, skin_id);
    }
    if (b_action === WORN) {
      // Covers soldiers who wore no skin yet. If 902 belongs to the plain soldiers 202 and no
      // former skin is named, the step above does nothing and this one turns 202 into 902.
      this._replaceSoldiers(general_id, plain, skin_id);
    }
  }

  private _replaceSoldiers(general_id: number, from: number, to: number): void {
    const general = this.getGeneralById(general_id);
    // A zero in from names no soldiers, so there is nothing to replace.
    if (general && from) {
      replaceSoldiers(general, from, to);
    }
  }

  // Coming and going

  private _onLoadCruiteGeneralIdsNetworkCallback({ ids }: Answers['S_2_C_CRUITEGENRALIDS']): void {
    this._recruitList.clear();
    // The id lies in the lower half of each number, the level in the upper one.
    for (const value of ids) {
      // For example, 3276805 is 50 * 65536 + 5, general 5 at level 50. The unsigned shift matters
      // for levels from 32768 on, which >> would turn negative.
      this._addCruiteGeneral(value & 0xffff, value >>> 16);
    }
    EventCenter.instance.emit(EventEnum.GENERAL_RECRUIT_INFOS);
  }

  private _s2cAddGeneralCruited({ genaralId }: Answers['S_2_C_ADD_GENARAL_CRUITED']): void {
    // An unknown id is dropped without an event. A general who is already listed keeps his entry,
    // but the event still goes out.
    if (StaticData.instance.general.getItemById(genaralId)) {
      this._addCruiteGeneral(genaralId);
      EventCenter.instance.emit(EventEnum.GENERAL_GOT_NEW, genaralId);
    }
  }

  private _addCruiteGeneral(id: number, level = 1): void {
    // The first entry for an id wins, so a repeated one cannot change its level. Ids that the
    // tables do not know would have nothing to show and are left out.
    if (this._recruitList.has(id) || !StaticData.instance.general.getItemById(id)) {
      return;
    }
    const recruit = new RecruitGeneralData();
    recruit.updateInfo({ id, lvl: level });
    this._recruitList.set(id, recruit);
  }

  private _onLoadCruitGeneralNetworkCallback({
    res,
    general_id,
  }: Answers['S_2_C_CRUITEGENERAL_RES']): void {
    if (res !== ServerRetEnum.SUCCESS) {
      return;
    }
    // The check for an announcement runs inside the callback, so it looks at the moment of telling
    // and not at the moment when the answer arrives.
    Account.get().role.battle.tellAfter(() => {
      // An announced general needs no additional text.
      if (!isAnnouncing()) {
        inform('cruitGeneral.tip.0');
      }
      void AudioMgr.instance.playSfx('23-With');
    });
    // Noted before the request goes out, so that the details are recognised as those of a recruit.
    // A set is needed because several recruitments can be under way at once.
    this._awaited.add(general_id);
    Connection.get().send(Protocol.C_2_S_GENERAL_INFOS, { general_id });
    this._recruitList.delete(general_id);
  }

  private _onLoadGeneralInfoNetworkCallback({ res, data }: Answers['S_2_C_GENERALINFOS']): void {
    if (res !== ServerRetEnum.SUCCESS) {
      return;
    }
    const owned = this.getGeneralById(data.id);
    // The delete both asks and clears the mark. Further details of the same general then count as
    // a mere look and do not add him again.
    const isRecruited = this._awaited.delete(data.id);
    // Details of a child who already serves the player refresh his record, even though nobody
    // recruited him.
    if (isRecruited || owned?.isChild) {
      this._welcome(data, owned);
      return;
    }
    const general = new GeneralData();
    general.updateNetInfo(data);
    // A child's general who is neither owned nor open to recruitment can only be a new one of the
    // player's, so he joins. For others the record made here serves the screen and does not enter
    // the roster.
    if (general.isChild && !owned && !this._recruitList.has(data.id)) {
      this._welcomeChild(general);
    }
    EventCenter.instance.emit(
      EventEnum.GENERAL_RECRUIT_INFO_UPDATE,
      general,
      HEAD_MODULE_TYPE.GENERAL_RECRUIT,
    );
  }

  /** A child has become a general, or another one: he takes the place of the former, never of a brother. */
  private _welcomeChild(general: GeneralData): void {
    const { child: children } = Account.get().role;
    const child = children.getChildDataByGeneralId(general.id);
    // The replacement happens if the new id belongs to no child on record, or to the current one.
    // If it belongs to a brother, switchGeneralId stays set for the general who is still to come,
    // and the brother is simply added.
    if (this.switchGeneralId && (!child || child === children.curChildInfo)) {
      this.changeGeneral(this.switchGeneralId, general.id);
      this.switchGeneralId = NOBODY;
    }
    this._addGeneral(general);
  }

  private _welcome(info: GeneralInfo, owned: GeneralData | undefined): void {
    if (owned) {
      // Filling the existing record keeps it valid for screens that hold it; a new one would leave
      // them with old values.
      owned.updateNetInfo(info);
    } else {
      this._addGeneral(info);
    }
    EventCenter.instance.emit(EventEnum.GENERAL_RECRUIT_CRUIT, info.id);
    const { formation } = Account.get().role;
    // His arrival affects the total if he already has a place in the default formation. Elsewhere
    // he does not count, so no change is requested.
    if (formation.getDefaultFormation()?.generals_pos.has(info.id)) {
      Account.get().role.requestChangeFightForce(Formula.computeTotalPower());
    }
  }

  private _onLoadDismissGeneralNetworkCallback({
    res,
    general_id,
  }: Answers['S_2_C_DISMISSGENERAL_RES']): void {
    const general = this.getGeneralById(general_id);
    // An answer about a general who is no longer owned is dropped, as there is no level to take
    // over.
    if (res !== ServerRetEnum.SUCCESS || !general) {
      return;
    }
    // He is listed with the level that he has now, say 50, instead of the default of 1.
    this._addCruiteGeneral(general_id, general.level);
    this.delGeneral(general_id);
    // Without this the formation would still name a general who is no longer in the roster.
    Account.get().role.formation.deleteGeneral(general_id);
    EventCenter.instance.emit(EventEnum.GENERAL_RECRUIT_DISMISS);
  }

  // Replacements

  private _onInsightGeneralNetBack(answer: Answers['S_2_C_GENERAL_EPIPHANY']): void {
    this._replaceGeneral(answer.rm_general_id, answer.info);
    // The one who was replaced may have been the main general, so the id is taken from the answer
    // and not kept.
    this.mainGeneralId = answer.main_general_id;
    EventCenter.instance.emit(EventEnum.GENERAL_INSIGHT_NET_BACK, answer.info.id);
  }

  private _s2cRebuildGeneral(answer: Answers['S_2_C_REBUILD_GENERAL']): void {
    this._replaceGeneral(answer.rmGeneralId, answer.info);
    this.mainGeneralId = answer.mainGeneral;
    EventCenter.instance.emit(EventEnum.ACTIVITY_REBUILD_GENERAL, answer);
    this._tellItems();
  }

  private _rebuildGeneralByItemNetBack(answer: Answers['S_2_C_REBUILD_GENERAL_BY_ITEM']): void {
    this.mainGeneralId = answer.main_general_id;
    // The item has been used up. It has to be gone before _tellItems lets screens read the bags
    // again.
    Account.get().role.equipment.deleteItem(answer.ep_db_id);
    this._replaceGeneral(answer.remove_general_id, answer.general);
    EventCenter.instance.emit(EventEnum.ON_REBUILD_GENERAL_SUCCESS, { data: answer });
    this._tellItems();
  }

  private _onInheritAck(answer: Answers['S_2_C_Inherit']): void {
    Account.get().role.equipment.deleteItem(answer.ep_db_id);
    this._replaceGeneral(answer.demotion_general_id, answer.general);
    EventCenter.instance.emit(EventEnum.ON_INHERIT_GENERAL_SUCCESS, answer);
    this._tellItems();
  }

  /** A general whom the tables do not know leaves the place empty. */
  private _replaceGeneral(removedId: number, info: GeneralInfo): void {
    // The tables answer null for an id they do not have, which is compared here instead of relying
    // on the record's contents.
    const isKnown = StaticData.instance.general.getItemById(info.id) !== null;
    if (isKnown) {
      // Added before the change, so that he is already in the roster when the items and the place
      // in battle pass to him. If both ids are equal, this resets his record and he keeps what he
      // wears.
      this.addGeneral(info);
    }
    // With NOBODY the items go back to their bags and the place in the formation becomes empty.
    this.changeGeneral(removedId, isKnown ? info.id : NOBODY);
    this._sortList();
  }

  private _tellItems(): void {
    // A replacement may hand worn items on or send them back, flags among them, so both kinds of
    // listeners are told.
    EventCenter.instance.emit(EventEnum.EQUIP_LOAD_FINISHED);
    EventCenter.instance.emit(EventEnum.EQUIP_FLAG_SHOW_NEW);
  }

  // Improvements

  private _onOverDrillNetBack({ res, general_id }: Answers['S_2_C_OVER_GENERAL_RES']): void {
    if (res !== ServerRetEnum.SUCCESS) {
      return;
    }
    this.amendGeneralData(general_id, GENERAL_DIRLL_TYPE.NONE, 'train_type');
    this.amendGeneralData(general_id, CommonConfig.GENERAL_MAX_VALUE_ID, 'train_time');
    EventCenter.instance.emit(EventEnum.GENERAL_DRILL_STATUS_END_EVENT);
    EventCenter.instance.emit(EventEnum.GENERAL_DRILL_STATUS_EVENT, { general_id });
  }

  /** The feast's own screen announces it. */
  generalRewardBack(answer: Answers['S_2_C_REWARD_GENERAL']): void {
    const { general_id, lvl, current_exp, style, food_num } = answer;
    // The food_num is the remaining stock, not the amount served. A style that FEAST_STOCKS does
    // not list gives undefined, which _setStock ignores.
    this._setStock(FEAST_STOCKS[style as keyof typeof FEAST_STOCKS], food_num);
    this.amendGeneralData(general_id, lvl, 'countrol_level');
    // The experience lies one level deeper, in feast_data, hence the second key.
    this.amendGeneralData(general_id, current_exp, 'feast_data', 'exp');
  }

  /** A general has eaten on his way to insight, or given food back. */
  private _onFoodLeft({ style, food_num }: { style: number; food_num: number }): void {
    const food = INSIGHT_FOODS.find((one) => one.style === style);
    if (food) {
      // A food without an entry in FOOD_STOCKS changes no stock here, but its amount among the
      // materials is still set by the next line.
      this._setStock(FOOD_STOCKS[food.name], food_num);
      Account.get().role.material.updateResourceById(food.kind, food_num);
    }
  }

  private _setStock(stock: keyof Stocks | undefined, count: number): void {
    // Before the stocks have been loaded there is nothing to amend; the full report will bring the
    // amounts.
    if (this.costItemsData && stock) {
      this.costItemsData[stock] = count;
      // The whole set is handed over, so that both models show the same amounts after a change to
      // one of them.
      Account.get().role.rewardResource.take(this.costItemsData);
    }
  }

  private _onSkillLevelUp({
    general_id,
    skill_level,
  }: Answers['S_2_C_GENERAL_SKILL_LEVEL_UP']): void {
    const general = this.getGeneralById(general_id);
    if (general) {
      general.skill_level = skill_level;
      EventCenter.instance.emit(EventEnum.GENERAL_SKILL_UPGRADE, general);
    }
  }

  private _onSwornCondition(answer: Answers['S_2_C_SWORN_CONDITION_INFO']): void {
    // An answer can arrive after its general has left; it is then skipped, though the event still
    // goes out.
    this.getGeneralById(answer.general_id)?.updateNetSornData(answer);
    EventCenter.instance.emit(EventEnum.GENERAL_UPDATE_SWORN_RED_POINT);
  }

  // Looks

  private _s2cGeneralExtraSkinActivite({
    skin_id,
    is_skin,
  }: Answers['S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE']): void {
    // A new look gets a view of its own. In the other case its rewards are told as texts such as
    // name*3, and a look that the tables do not know yields none.
    if (is_skin) {
      UIManager.instance.open(ViewModule.COLLECTED_GENERAL_EFFECT_VIEW, skin_id);
      return;
    }
    const skin = StaticData.instance.generalSkin.getGeneralDataBySkin(skin_id);
    for (const { name, num } of skin?.rewardList ?? []) {
      congratulate(`${name}*${num}`);
    }
  }

  private _s2cGeneralExtraSkinUse({
    generalId,
    skinId,
  }: Answers['S_2_C_GENERAL_EXTRA_SKIN_USE']): void {
    const general = this.getGeneralById(generalId);
    if (general) {
      general.general_skin_id = skinId;
      // Two kinds of listeners are served: those for looks and those that redraw a single general.
      // Both get the record with the new look already set.
      EventCenter.instance.emit(EventEnum.COLLECT_GENERAL_USE_SKIN, general);
      EventCenter.instance.emit(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, general);
    }
  }

  private _s2cGeneralExtraAllSkinList(answer: Answers['S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST']): void {
    console.log('collected looks', answer);
    // The message holds the complete list, so looks missing from it must go. Ids that the tables
    // do not know are left out.
    this.allCollectSkinMap.clear();
    for (const id of answer.skinList) {
      const skin = StaticData.instance.generalSkin.getGeneralDataBySkin(id);
      if (skin) {
        this.allCollectSkinMap.set(skin.ident, skin);
      }
    }
  }
}
