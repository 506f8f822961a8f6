/*
 * Keeps what the server tells of the player in one long-lived object that carries the plain facts
 * and one model for each feature. Server messages enter through the handlers registered at the
 * end; these store the numbers, copy amounts into the loaded character and the goods store, and
 * then emit events for the screens. Derived values such as level, prices and missed income are
 * worked out from those facts on request. A new total of the fight power is accepted only when all
 * its shares are there. resetVars has to run before messages that touch a model can be handled,
 * and it needs makeModels to be set.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import type { Sorts } from '@/cache/warehouse/Material';
import { limits } from '@/config/settings';
import { CommonConfig } from '@/core/config/CommonConfig';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { INCOME_FIND_TYPE } from '@/core/enum/RoleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { VipFuncEnum } from '@/core/enum/VipFuncEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Login } from '@/login/Login';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { MajestyReward } from '@/rules/followers';
import { mayBuyOrders } from '@/rules/orders';
import { HARVESTS_A_DAY } from '@/rules/stores';
import type { MenuItemRow } from '@/static_data/MenuItemData';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { CDManager } from './CDManager';
import { COUNTDOWNS } from './countdowns';
import { sendFirstRequests } from './firstRequests';
import { isReached } from './menuReachRules';
import { type GameConfig, noFightShares, PlayerFacts } from './PlayerFacts';
import type { RoleModels } from './roleModels';

/** Largest size in bytes; the server would cut a longer text. */
const LONGEST_CONFIG = limits.NETWORK_HALF_PACKET_BYTES;
/**
 * Talks held today from which the tavern counts as used up.
 */
const TAVERN_TALKS_TO_FIND = 6;

// `resetVars` recreates both, so that no state of a former player remains.
export interface Role extends PlayerFacts, RoleModels {}

/** The player: what is known of himself, and one model for each feature. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `resetVars` sets them
export class Role extends Model {
  /** Gives a player a new model for every feature. The start of the game hands it in: no model waits for all others. */
  static makeModels: (role: Partial<RoleModels>) => void;

  /**
   * Sets the facts and handlers but makes no models; those come with the first resetVars.
   */
  constructor() {
    super('Role');
    Object.assign(this, new PlayerFacts());
    this._registerHandlers();
  }

  /** Begins anew, for another server. */
  resetVars(): void {
    // The countdowns live in a manager of their own, which the new facts below do not touch, so
    // without this those of the former server would run on.
    CDManager.instance.clearCD();
    // Overwrites the fields in place, so references to the role held elsewhere stay valid. The
    // maps and arrays are new ones, and a reference to an old one no longer follows the role.
    Object.assign(this, new PlayerFacts());
    Role.makeModels(this);
    this._registerHandlers();
  }

  // Values derived from the numbers

  /** The player's level is that of his main city. */
  get level(): number {
    // Before the models are made there is no main city, and the level reads 0.
    return this.mainCity?.level ?? 0;
  }

  get isVip(): boolean {
    // Either sign is enough: a player who has bought gold counts even while his level is 0.
    return this.vipLevel > 0 || this.payAllGold > 0;
  }

  get remainWareHouse(): number {
    return this.warehouseNum - this.usedWarehouseNum;
  }

  get navyLevel(): number {
    return this.charInfo?.navy_level ?? 0;
  }
  /**
   * The level is kept in the loaded character alone, so a value set before that has arrived is
   * dropped.
   */
  set navyLevel(level: number) {
    if (this.charInfo) {
      this.charInfo.navy_level = level;
    }
  }

  /** The campaign instances opened so far. */
  get campaignProgressAry(): number[] {
    // Hands out the character's own list, not a copy, so a change to it changes the character.
    // Before loading it is a new empty list each time.
    return this.charInfo?.counterpart_loc ?? [];
  }

  /** Factor for a price; 1 without a discount. */
  getDiscountById(type: number): number {
    return this.discountInfo.get(type) ?? 1;
  }

  /** A yield or cost with the running festival's factor of that slot. */
  getFestivalAddValue(id: FS_INCOME_TYPE, cost: number): number {
    // The factor is a percentage and 0 stands for no festival. A slot value of 0.5 gives 150, so
    // 1000 becomes 1500. The result is not rounded.
    const factor = this._festivalPercent(id);
    return factor > 0 ? (cost * factor) / 100 : cost;
  }

  isCanBuyOrder(): boolean {
    const { buy_military_times = 0, vip_level = 0 } = this.charInfo ?? {};
    const { vipFunc } = StaticData.instance;
    // VIP level 0 is not looked up in the table; mayBuyOrders then gets undefined in place of a
    // VIP count.
    const ofVip = vip_level
      ? vipFunc.getVipPowerCountByLevel(VipFuncEnum.BUY_MILITARY, vip_level)
      : undefined;
    return mayBuyOrders(buy_military_times, ofVip);
  }

  /** Price of the next military orders in gold. */
  get orderPrice(): number {
    // The cost depends on the purchases already made, which beginDay sets back to 0. The discount
    // is applied before rounding down, so a cost of 25 at a factor of 0.5 would become 12.
    const price = Formula.getBuyOrderCost(this.charInfo?.buy_military_times ?? 0);
    return Math.floor(price * this.getDiscountById(DISCOUNT_TYPE.BUILD_CD));
  }

  /** Whether missed income of that kind can be got back. */
  _isCouldFind(ident: INCOME_FIND_TYPE): boolean {
    // The state is a set of bits. Bit 0 says that the offer stands, and the bit at a kind's own
    // number says that this kind has been used. With 5, binary 101, the offer stands but kind 2 is
    // used up. Kinds must therefore be numbered from 1.
    const state = this.charInfo?.income_find_state ?? 0;
    const isOffered = (state & 1) !== 0;
    const isUsed = ((state >> ident) & 1) !== 0;
    return isOffered && !isUsed && this._isIncomeMissed(ident);
  }

  /** Whether what a module asks for besides its level is there. */
  hasReached(moduleType: number, row: MenuItemRow): boolean {
    return isReached(this, moduleType, row);
  }

  // Fight power

  /** Marks a part of the fight power as received. */
  setFightEffectItem(index: number): void {
    // Marking a share twice does no harm. Marks last until clearFightLastRoleValue or resetVars
    // puts a new list in place.
    this.fightEffectItems[index] = 1;
  }

  /** Whether all shares are there; a locked feature has none to wait for. */
  canComputeFight(): boolean {
    // This is more than a question: it marks the shares of locked features as present. The marks
    // stay, so a feature that opens later is not waited for until the shares are cleared.
    const { level } = this;
    if (level < CommonConfig.FRIEND_OPEN_LEVEL) {
      this.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
    }
    if (level < CommonConfig.GENERAL_SWORN_OPEN_LEVEL) {
      this.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SWORN);
    }
    if (level < CommonConfig.GENERAL_SOUL_OPEN_LEVEL) {
      this.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SOUL);
    }
    return this.fightEffectItems.every((share) => share === 1);
  }

  /** The one way to report a new total. */
  requestChangeFightForce(force: number, y = -150): void {
    // A total that comes too early is dropped, not queued, so it has to be reported again once the
    // last share is in.
    if (!this.canComputeFight() || force === this.fightForce) {
      return;
    }
    // Has to come before the new total is stored. It keeps the oldest unseen total, so 500, 700
    // and 650 during one fight end as a single change from 500 to 650.
    this.seenForce ??= this.fightForce;
    this.fightForce = force;
    this.battle.tellAfter(() => this._showFightForce(y));
    // Goes out at once, even when the display has to wait for a fight, because the stored total is
    // already the new one.
    EventCenter.instance.emit(EventEnum.GENERAL_POWER_UPGRADE);
  }

  /** Changes during a fight are shown after it, as one. */
  private _showFightForce(y: number): void {
    // Several calls may be waiting for the same fight. The first one shows the change and clears
    // seenForce, so the others find null and do nothing. A total that has come back to where it
    // began is not shown either.
    const { seenForce: before, fightForce } = this;
    this.seenForce = null;
    if (before !== null && before !== fightForce) {
      UIManager.instance.showChangeFightForce(before, fightForce, y);
    }
  }

  // Logging in

  /** Forgets what must not carry over from one login to the next. */
  clearFightLastRoleValue(): void {
    // All shares have to arrive anew, and the next accepted total counts as a change from 0.
    this.fightEffectItems = noFightShares();
    this.fightForce = 0;
    this.seenForce = null;
  }

  /** Logs in again on a link that was lost. */
  reLogin(): void {
    // Set before the login starts, so that code running during it can already tell it from a first
    // one.
    this.isRelogin = true;
    Login.instance.loginServer();
  }

  /** Gives the client's own settings to the server to keep, once those that it has are known. */
  sendGameConfigData(): void {
    if (!this.gameConfigData) {
      return;
    }
    // Both models write their entries into the object that came from the server, so keys unknown
    // to the client go back with it. This has to happen before the text is made.
    this.tavern.saveTavernData(this.gameConfigData);
    this.confidant.autoCache.saveTavernData(this.gameConfigData);
    this.gameConfigData.sworn_redpoint = this.showSwornRedPoint ? '1' : '0';
    const config_info = JSON.stringify(this.gameConfigData);
    // The length is measured in encoded bytes, because a character may take more than one. A text
    // that is too long is not sent at all; one of just the limit still is.
    if (StringUtil.stringUTFLen(config_info) > LONGEST_CONFIG) {
      console.error('The settings are too long for the server to keep');
      return;
    }
    Connection.get().send(Protocol.C_2_S_GAME_CONFIG, { config_info });
  }

  /**
   * Gives the factor in percent, or 0 when the slot has none. A slot at or beyond add_count counts
   * as missing even if the list holds a number there.
   */
  private _festivalPercent(id: FS_INCOME_TYPE): number {
    const { add_count = 0, add = [] } = this.festivalInfo ?? {};
    const value = id < add_count ? (add[id] ?? 0) : 0;
    if (value <= 0) {
      return 0;
    }
    // The slots differ in how their value is meant. In the first two it is subtracted from 200, so
    // 20 gives 180. In the next two it is a fraction taken off, so 0.2 gives 80, and 1 gives 0,
    // which the caller treats as no festival. Elsewhere it is a fraction added, so 0.5 gives 150.
    switch (id) {
      case FS_INCOME_TYPE.FS_DISCOUNT_PLAYJAR:
      case FS_INCOME_TYPE.FS_DISCOUNT_REBUILD:
        return 200 - value;
      case FS_INCOME_TYPE.FS_ADD_HORSE_TRAIN:
      case FS_INCOME_TYPE.FS_COUNT:
        return 100 - 100 * value;
      default:
        return 100 + 100 * value;
    }
  }

  /** Takes the number of harvests left today; after the last one those missed can be got back. */
  countHarvests(left: number): void {
    // The number is held twice, and the test for missed income reads the character's copy, so both
    // have to change together before the event goes out.
    this.farmLandHarvestNum = left;
    if (this.charInfo) {
      this.charInfo.farmland_harvest_num = left;
    }
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }

  /** Resets the daily counters on a new day. */
  beginDay(): void {
    this.assistant.beginDay();
    this.confidant.beginDay();
    // This one counts upwards, and patrol income counts as missed when it reaches the daily
    // maximum, so a new day starts at 0.
    this.patrol.atkCount = 0;
    // The server will tell how often he may do these today.
    this.workShop.leftCount = null;
    // Null means unknown. A 0 would say that all tries are used and would offer the income as
    // missed.
    this.jar.hitCount = null;
    if (this.collectionInfo) {
      this.collectionInfo.perDayCollectionNum = 0;
    }
    if (this.charInfo) {
      // All kinds of missed income can be got back once more.
      const income_find_state = this.charInfo.income_find_state & 1;
      // Keeping only bit 0 preserves the offer and clears the marks of used kinds, so a state of 5
      // becomes 1.
      const counts = { plunder_nums: 0, buy_military_times: 0, tavern_talk_nums: 0 };
      Object.assign(this.charInfo, { ...counts, income_find_state });
    }
    // Comes after the other counters, because it emits the event on which the screen for missed
    // income looks at them again.
    this.countHarvests(HARVESTS_A_DAY);
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
  }

  /**
   * Missed means that today's tries are used up. Some counters hold what is left and are compared
   * with 0, others hold what has been done and are compared with a limit. The strict comparison
   * with 0 keeps a count that has not arrived, null or undefined, from passing as used up.
   */
  private _isIncomeMissed(kind: INCOME_FIND_TYPE): boolean {
    const { charInfo, collectionInfo, dailyActivity, seaTradeInfo } = this;
    switch (kind) {
      case INCOME_FIND_TYPE.LEVY:
        // This counter runs upwards: 10 collections out of 10 count as used up, 9 do not.
        return (
          collectionInfo !== null &&
          collectionInfo.perDayCollectionTotalNum <= collectionInfo.perDayCollectionNum
        );
      case INCOME_FIND_TYPE.FARM:
        return charInfo?.farmland_harvest_num === 0;
      case INCOME_FIND_TYPE.WORKSHOP:
        return this.workShop.leftCount === 0;
      case INCOME_FIND_TYPE.TAVERN:
        return (charInfo?.tavern_talk_nums ?? 0) >= TAVERN_TALKS_TO_FIND;
      case INCOME_FIND_TYPE.JAR:
        return this.jar.hitCount === 0;
      case INCOME_FIND_TYPE.SEA_TRADE:
        return seaTradeInfo.selfInfo?.remainVoyageNums === 0;
      case INCOME_FIND_TYPE.CONFIDANT_TALK:
        return this.confidant.talkNum >= CommonConfig.CONFIDANT_TOTAL_TALKS;
      case INCOME_FIND_TYPE.ANCIENT_CITY:
        return dailyActivity.left_quest_times === 0;
      case INCOME_FIND_TYPE.CITY_CHALLENGE:
        return dailyActivity.city_challenge_num >= 1;
      case INCOME_FIND_TYPE.ELITE:
        return dailyActivity.elite_attack_left_num === 0;
      case INCOME_FIND_TYPE.PATROL:
        return this.patrol.atkCount === StaticData.instance.patrol.maxAtkCount();
      default:
        return false;
    }
  }

  // Messages

  private _registerHandlers(): void {
    // The methods are handed over unbound but use this, so hear has to call them on this model.
    // The inline arrow functions carry it with them.
    this.hear(Protocol.S_2_C_LOAD_CHAR_INFO, this._onLoadCharInfo);
    this.hear(Protocol.S_2_C_CHAR_LOAD_END, this._onLoadCharEnd);
    this.hear(Protocol.S_2_C_CHAR_TIMELIST_INFO, this._onCharTimeListInfo);
    this.hear(Protocol.S_2_C_DELETE_CD_TIME, this._onDeleteCDTime);
    this.hear(Protocol.S_2_C_UPDATE_BENEFIT, this._onUpdateBenefit);
    this.hear(Protocol.S_2_C_BUY_MILITYORDER_RES, this._onOrdersBought);
    this.hear(Protocol.S_2_C_BUY_VIP_REWARD_GIFT, ({ rewardInfo }) => {
      this.vipBuyGiftInfo = rewardInfo;
    });
    // Takes the VIP level known here, not one from the message, so the account or character data
    // must have arrived before.
    this.hear(Protocol.S_2_C_DRAW_VIP_REWARD, () => {
      if (this.charInfo) {
        this.charInfo.vip_reward_level = this.vipLevel;
      }
    });
    this.hear(Protocol.S_2_C_NAVY_LEVEL_UP, ({ level }) => {
      this.navyLevel = level;
    });
    // A refusal may come without a number, so the count is only taken from a success.
    this.hear(Protocol.S_2_C_PLUNDER_RES, ({ ret, plunderNums }) => {
      if (this.charInfo && ret === ServerRetEnum.SUCCESS) {
        this.charInfo.plunder_nums = plunderNums;
      }
    });
    this.hear(Protocol.S_2_C_ADD_TRAINSOLT_RES, this._onDrillPlaceBought);
    this.hear(Protocol.S_2_C_INCOME_FIND, ({ incomeStatus }) => {
      if (this.charInfo) {
        this.charInfo.income_find_state = incomeStatus;
      }
      EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
    });
    this.hear(Protocol.S_2_C_GAME_CONFIG, this._onUpdateGameConfig);
    this.hear(Protocol.S_2_C_ACCOUNT_INFO, this._onLoadAccount);
    this.hear(Protocol.S_2_C_SHOW_JADES_NUM, this._onLoadJadesInfo);
    this.hear(Protocol.S_2_C_RESOURCES_INFO, this._onLoadResourcesInfoNetBack);
    this.hear(Protocol.S_2_C_MATERIALS_DEITYSTONES_INFO, this._onMaterialsDeityStones);
    this.hear(Protocol.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, this._onCityDefenseBattleCredit);
    this.hear(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, this._onS2cProtectPrestigeInfoCallback);
    this.hear(Protocol.S_2_C_LOAD_MARKET_INFO, (info) => {
      this.marketInfo = info;
      EventCenter.instance.emit(EventEnum.MARKET_INFO_UPDATE);
    });
    this.hear(Protocol.S_2_C_LOAD_COLLECTION_INFO, (info) => {
      this.collectionInfo = info;
      EventCenter.instance.emit(EventEnum.UPDATE_COLLECTION_INFO);
    });
    this.hear(Protocol.S_2_C_ACTIVITY_VIP_BUTLER, (info) => {
      this.vipButler = info;
      EventCenter.instance.emit(EventEnum.VIP_MANAGER);
    });
    this.hear(Protocol.S_2_C_LOAD_WALLET_INFO, (info) => {
      this.walletInfo = info;
      // Turns the seconds online into a starting moment, so the time online can later be worked
      // out without another message. With 600 seconds at moment 10000 it is 9400.
      this.onlineSince = Math.floor(Date.now() / 1000) - info.daily_online_time;
    });
    this.hear(Protocol.S_2_C_MAJESTY_INFO, (info) => {
      // An id of 0 means that there is no liege. Null then also makes the reward handler below
      // skip its work.
      this.majesty = info.majestyId > 0 ? info : null;
    });
    this.hear(Protocol.S_2_C_MAJESTY_REWARD_DRAW, ({ drawType, leftNum }) => {
      if (this.majesty) {
        // One message serves two rewards, each with its own remaining count. Any type other than
        // ORDERS is booked as vitality.
        const isOfOrders = drawType === MajestyReward.ORDERS;
        this.majesty[isOfOrders ? 'leftOrderNum' : 'leftVitalityNum'] = leftNum;
      }
    });
    this.hear(Protocol.S_2_C_LOAD_FESTIVAL_INFO, (info) => {
      this.festivalInfo = info;
    });
    this.hear(Protocol.S_2_C_GlOBAL_COMPENSATION_INFO, (info) => {
      this.compensationInfo = info;
    });
    this.hear(Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW, () => {
      if (this.compensationInfo) {
        this.compensationInfo.deadline = 0;
      }
    });
    this.hear(Protocol.S_2_C_MODITY_ACCNAME_COST, ({ cost }) => {
      this.modifyAccountNameCost = cost;
    });
    this.hear(Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO, (info) => {
      this.warehouseCellInfo = info;
      this.onlineSecond = info.online_second;
    });
    this.hear(Protocol.S_2_C_PROMPT_POINT_UPDATE, ({ promptType, value }) => {
      this.redPointMap.set(promptType, value);
      EventCenter.instance.emit(EventEnum.RED_POINT_UPDATE);
    });
    this.hear(Protocol.S_2_C_PURPLE_GENERAL_FUNCTION, ({ status }) => {
      this.purpleGeneralStatus = status;
    });
    this.hear(Protocol.S_2_C_INSTRUCTOR, ({ isInstructor }) => {
      this.isInstrctor = isInstructor;
    });
    this.hear(Protocol.S_2_C_VITALITY_INFO, (info) => {
      this.vitailtyInfo = info;
    });
    this.hear(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, ({ curMaxLayerNo }) => {
      this.towerTierCount = curMaxLayerNo;
    });
  }

  /**
   * The message object itself becomes charInfo, and later handlers change it in place. It is set
   * before the events at the end, so that listeners find the new character. The models must exist
   * by then, because corps and campaign are used here.
   */
  private _onLoadCharInfo(info: Answers['S_2_C_LOAD_CHAR_INFO']): void {
    this.accId = info.accid;
    this.countryId = info.country_id;
    this.pointLevel = info.point_level;
    this.gfItemId = info.gf_item_id;
    this.compItemId = info.comp_item_id;
    this.crops.cropsId = info.corps_id;
    this.crops.cropsState = info.corps_stat;
    this.money = info.money;
    this.vipLevel = info.vip_level;
    this.gold = info.golden_coins;
    this.hasFreeChangeName = info.has_free_change_name;
    this.militaryOrder = info.military_order;
    this.worldAreaId = info.world_area_id;
    this.areaPage = info.area_id;
    this.prestige = info.prestige;
    this.weaponSoul = info.soul;
    this.food = info.food;
    this.farmLandHarvestNum = info.farmland_harvest_num;
    this.geste = info.geste;
    this.trainNums = info.train_nums;
    this.insigniaNum = info.insignia_num;
    this.extremeVipTime = info.extreme_vip_time;
    this.initGeneralId = info.init_general_id;
    this.generalMaxNum = info.general_nums_max;
    this.warehouseNum = info.warehouse_num;
    this.vipBuyGiftInfo = info.vip_buy_gift_info;
    this.charInfo = info;
    // Only filled while it is 0. A load after a lost link therefore keeps the instance that the
    // player entered last.
    this.currentInstanceId ||= this.campaign.getLastCampaignIdByType(CampaignTypeEnum.NORMAL);
    this._setMerit(info.city_defense_battle_credit);
    sendFirstRequests(this.campaign);
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    // After a lost link screens are open that show what he had before.
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
    // A new role reports both 1 and 2, any other load only 2. Clearing the flag keeps the next
    // load from reporting 1 again.
    if (this.isCreateRole) {
      SDKMgr.instance.sendExtInfoToServer(1);
      this.isCreateRole = false;
    }
    SDKMgr.instance.sendExtInfoToServer(2);
  }

  private _onLoadCharEnd(_answer: Answers['S_2_C_CHAR_LOAD_END']): void {
    const welcome = SDKMgr.instance.isAppStore()
      ? getText('sys.welcome.server4')
      : getText(
          'sys.welcome.server0',
          getText('sys.welcome.server1'),
          getText('sys.welcome.server2'),
          getText('sys.welcome.server3'),
        );
    this.chatMgr.appendMsg({ s_content: welcome + Account.get().server.name });
    EventCenter.instance.emit(EventEnum.UPDATE_CITY);
  }

  private _onCharTimeListInfo(times: Answers['S_2_C_CHAR_TIMELIST_INFO']): void {
    // The table pairs each message field with the key of its countdown, so a further countdown
    // needs an entry there and no change here. All of them start from the same clock.
    for (const [field, key] of Object.entries(COUNTDOWNS)) {
      const seconds = times[field as keyof Answers['S_2_C_CHAR_TIMELIST_INFO']];
      CDManager.instance.setCD(key, seconds, clock.now);
    }
  }

  private _onDeleteCDTime(answer: Answers['S_2_C_DELETE_CD_TIME']): void {
    const { result, cd_type, index } = answer;
    // On a refusal the countdown goes on and no event is sent, so screens must not expect
    // ON_DELETE_CD_TIME after each request.
    if (result !== 0) {
      warn('countdown.refused');
      return;
    }
    // Building queues are kept as a list in the main city, where index picks the queue. Other
    // countdowns are known to the manager by their type alone.
    if (cd_type === CDTimeEnum.BUILD) {
      this.mainCity.timeList[index] = 0;
      EventCenter.instance.emit(EventEnum.UPDATE_BUILD_TEAM_TIME);
    } else {
      CDManager.instance.removeCD(cd_type);
    }
    EventCenter.instance.emit(EventEnum.ON_DELETE_CD_TIME, answer);
  }

  private _onUpdateBenefit(info: Answers['S_2_C_UPDATE_BENEFIT']): void {
    // Worked out before the new amounts overwrite the old ones. Gold going from 5 to 55 is told as
    // 50. Before the character is loaded the old amounts are mere defaults, so no change is told.
    const change = this.charInfo
      ? { money: info.money - this.money, gold: info.goldenCoins - this.gold }
      : { money: 0, gold: 0 };
    this.money = info.money;
    this.gold = info.goldenCoins;
    this.geste = info.geste;
    this.prestige = info.prestige;
    this.food = info.food;
    this.militaryOrder = info.militoryOrder;
    this.insigniaNum = info.insignia_num;
    this.weaponSoul = info.soul_num;
    // The character holds its own copy of the orders, which has to keep pace with the field above.
    // Soldiers and silver crosses are stored here alone.
    if (this.charInfo) {
      this.charInfo.military_order = info.militoryOrder;
      this.charInfo.soldier_num = info.soldier_num;
      this.charInfo.silver_cross = info.silver_cross;
    }
    // The store lists the same amounts by kind of goods. It is brought up to date before the
    // event, so that listeners see the same numbers in both places.
    this.material.updateResources({
      [REWARD_GOODS_TYPE.COIN]: info.money,
      [REWARD_GOODS_TYPE.GOLD]: info.goldenCoins,
      [REWARD_GOODS_TYPE.MILITARY]: info.geste,
      [REWARD_GOODS_TYPE.PRESTIGE]: info.prestige,
      [REWARD_GOODS_TYPE.FOOD]: info.food,
      [REWARD_GOODS_TYPE.ORDERS]: info.militoryOrder,
      [REWARD_GOODS_TYPE.SOULWILL]: info.soul_num,
      [REWARD_GOODS_TYPE.ARMYSOUL]: info.insignia_num,
      [REWARD_GOODS_TYPE.ARENA_INTEGRAL]: info.athletics_integral,
    });
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE, change);
  }

  /** One place is bought at a time. Some servers tell the new total, others what has been added. */
  private _onDrillPlaceBought({ res, nums }: Answers['S_2_C_ADD_TRAINSOLT_RES']): void {
    if (res === ServerRetEnum.SUCCESS) {
      // With 3 places, a told total of 4 and a told addition of 1 both give 4, because the old
      // number plus one is the least that can be right.
      this.trainNums = Math.max(nums, this.trainNums + 1);
    }
  }

  /** The next price depends on the purchases made. */
  private _onOrdersBought({ result }: Answers['S_2_C_BUY_MILITYORDER_RES']): void {
    if (this.charInfo && result === ServerRetEnum.SUCCESS) {
      this.charInfo.buy_military_times++;
    }
  }

  private _onUpdateGameConfig({ config_info }: Answers['S_2_C_GAME_CONFIG']): void {
    // Takes out the two characters backslash and n as they stand in the text, not real line
    // breaks.
    const text = config_info.replaceAll('\\n', '');
    // The server keeps nothing yet. An empty object, unlike null, allows sendGameConfigData to
    // store the first settings; the models are not asked to read anything.
    if (text === '') {
      this.gameConfigData = {};
      return;
    }
    let config: GameConfig;
    // The text is parsed before anything is changed, so a broken one leaves the settings read
    // earlier in force.
    try {
      config = JSON.parse(text);
    } catch {
      console.error('The settings that the server keeps cannot be read');
      // New settings may take its place.
      this.gameConfigData ??= {};
      return;
    }
    this.gameConfigData = config;
    this.tavern.parseTavernData(config);
    this.confidant.autoCache.getConfidantAutoData(config);
    // A missing entry counts as 1 and shows the red point; only a value that reads as 0 hides it.
    this.showSwornRedPoint = Number(config.sworn_redpoint ?? 1) !== 0;
  }

  private _onLoadAccount(info: Answers['S_2_C_ACCOUNT_INFO']): void {
    this.account = info;
    this.accName = info.acc_name;
    this.payAllGold = info.golden;
    this.vipLevel = info.vip_level;
    // isCanBuyOrder reads the level from the character, so without this copy a new VIP level would
    // raise the limit only after the next load.
    if (this.charInfo) {
      this.charInfo.vip_level = info.vip_level;
    }
    this.activity.updateFirstPayReward();
    EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
  }

  private _onLoadJadesInfo({ jades_mum }: Answers['S_2_C_SHOW_JADES_NUM']): void {
    // The order in the list is fixed, purple first and orange second. A missing number counts as
    // 0.
    const [purple = 0, orange = 0] = jades_mum;
    this.purpleJade = purple;
    this.orangeJade = orange;
    this.material.updateResources({
      [REWARD_GOODS_TYPE.ORANGE_JADE]: orange,
      [REWARD_GOODS_TYPE.PURPLE_JADE]: purple,
    });
    EventCenter.instance.emit(EventEnum.UPDATE_JADES_VAL);
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
  }

  private _onLoadResourcesInfoNetBack(info: Answers['S_2_C_RESOURCES_INFO']): void {
    this.resourcesInfo = info;
    this.cloth = info.cloth;
    this.material.updateResources({
      [REWARD_GOODS_TYPE.CASH_GIFT]: info.cashGift,
      [REWARD_GOODS_TYPE.CLOTH]: info.cloth,
      [REWARD_GOODS_TYPE.GANODERMA]: info.ganoderma,
      [REWARD_GOODS_TYPE.SNOW_LOTUS]: info.snowLotus,
      [REWARD_GOODS_TYPE.POLYGONUM_MULTIFLORUM]: info.polygonumMultiflorum,
      [REWARD_GOODS_TYPE.JIU_XI]: info.jiuXi,
      [REWARD_GOODS_TYPE.TIGER_AMULET]: info.tigerAmulet,
      [REWARD_GOODS_TYPE.KAOSHANG]: info.rewardBook,
    });
    EventCenter.instance.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
  }

  private _onMaterialsDeityStones(info: Answers['S_2_C_MATERIALS_DEITYSTONES_INFO']): void {
    this.materialsDeityStonesInfo = info;
    // An empty list is kept as the latest message but does not clear the stones in the store.
    if (info.materials.length === 0) {
      return;
    }
    // The store may hold no list of stones yet, in which case the map starts empty. Told counts
    // replace those of the same sort and the others stay: 5 of sort 1 and 3 of sort 2, with 7 told
    // for sort 2, become 5 and 7.
    const held = this.material.getItemById(REWARD_GOODS_TYPE.STONE);
    const stones = new Map(Array.isArray(held) ? held : []);
    for (const { mType, mCount } of info.materials) {
      stones.set(mType, mCount);
    }
    const list: Sorts = [...stones];
    this.material.updateResourceById(REWARD_GOODS_TYPE.STONE, list);
  }

  private _onCityDefenseBattleCredit(info: Answers['S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT']): void {
    console.log('merit', info);
    this._setMerit(info.credit);
  }

  /**
   * Shared by the load of the character and the credit message, so that field, store and event
   * agree whichever of them brings the number.
   */
  private _setMerit(merit: number): void {
    this.merit = merit;
    this.material.updateResources({ [REWARD_GOODS_TYPE.EXPLOIT]: merit });
    EventCenter.instance.emit(EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE, merit);
  }

  private _onS2cProtectPrestigeInfoCallback(
    info: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO'],
  ): void {
    // Has to be compared before the old message is replaced. The first one after a reset has
    // nothing to differ from, so it marks its share but reports no total.
    const hasChanged = this.prestigeInfo !== null && this.prestigeInfo.exp !== info.exp;
    this.prestigeInfo = info;
    EventCenter.instance.emit(EventEnum.OFFICER_UPDATE, info);
    // Comes before the request below, which would be dropped if this share were still missing.
    this.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_OFFICER);
    if (hasChanged) {
      this.requestChangeFightForce(Formula.computeTotalPower());
    }
  }
}
