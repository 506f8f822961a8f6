import { Account } from '@/cache/account/Account';
import { AncientCityMsg } from '@/cache/ancient_city/AncientCityMsg';
import { AncientCityOneKeyConfig, BuyStrategy } from '@/cache/ancient_city/AncientCityOneKeyConfig';
import type { AssistantData } from '@/cache/assistant/AssistantData';
import { AncientMode, AncientShopType } from '@/core/enum/AncientCityEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { AncientCityReward, PassCityInfo } from '@/network/protocol/ProtocolAncientCity';
import {
  explorationsOfDay,
  LAST_FLOOR,
  priceOfDetour,
  priceOfExploration,
  purchasesOfDay,
} from '@/rules/ancientCity';
import type { AncientGoodsRow } from '@/static_data/AncientTradeJson';
import { askForGold } from '@/utils/askForGold';
import { warn } from '@/utils/warn';

export * from '@/core/enum/AncientCityEnum';

/** Strategies by the number that the assistant stores. */
const STRATEGIES = [
  ['s1', BuyStrategy.BUY_TIMES],
  ['s3', BuyStrategy.ENTER_SECRET],
  ['s4', BuyStrategy.BUY_SECRET],
  ['s6', BuyStrategy.AGREE_CHALLENGE],
  ['s7', BuyStrategy.BUY_JADE_MERCHANT],
  ['s8', BuyStrategy.BUY_GOLD_MERCHANT],
] as const;

/** The ancient city: the counters of the day, and the exploration that is under way with what was met last. */
export class AncientCity {
  /** Model of the present player. */
  static get instance(): AncientCity {
    return Account.get().role.ancientCity;
  }

  /** Mode of the exploration, set by its screen. */
  mode = AncientMode.NORMAL;
  readonly msg: AncientCityMsg;
  /** The pass that is chosen on the main screen. */
  curCityId = 0;
  enterData: Answers['S_2_C_ANCIENT_CITY_ENTER'] | null = null;
  /** None while nothing is being explored. */
  sceneData: Answers['S_2_C_ANCIENT_CITY_ENTER_SCENE'] | null = null;
  npc: Answers['S_2_C_ANCIENT_CITY_MEET_NPC'] | null = null;
  player: Answers['S_2_C_ANCIENT_CITY_MEET_PLAYER'] | null = null;
  /** Bonuses for attack and defence, in percent. */
  readonly inspire: [attack: number, defence: number] = [0, 0];
  /** The last ones that the server has told. */
  rewards: Answers['S_2_C_ANCIENT_CITY_GET_REWARD'] | null = null;
  treasure: Answers['S_2_C_ANCIENT_CITY_MEET_TREASURE'] | null = null;
  /** Goods found in the present exploration, which the player gets when he leaves. */
  found: AncientCityReward[] = [];
  /** Multiple of the final reward; 0 before it is drawn. */
  rate = 0;
  meetshopType = AncientShopType.NONE;
  secretRoom: Answers['S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM'] | null = null;
  /** The troop before him has beaten the player: he cannot simply attack it again. */
  isBeaten = false;
  /** Number of bought attacks. */
  challengeNum = 0;

  private readonly _exchanged = new Map<number, number>();
  private readonly _exchangedGold = new Map<number, number>();

  constructor() {
    this.msg = new AncientCityMsg(this);
    this.msg.regist();
  }

  /** The exploration is over. */
  reset(): void {
    this.mode = AncientMode.NORMAL;
    this.sceneData = null;
    this.inspire.fill(0);
    this.rewards = null;
    this.treasure = null;
    this.found = [];
    this.rate = 0;
    this._exchanged.clear();
    this._exchangedGold.clear();
    this.meetshopType = AncientShopType.NONE;
    this.secretRoom = null;
    this.isBeaten = false;
    this.challengeNum = 0;
  }

  // Explorations

  get leftTimes(): number {
    const { used_times = 0, extra_times = 0 } = this.enterData ?? {};
    return explorationsOfDay(Account.get().role.vipLevel) - used_times + extra_times;
  }

  get leftBuyTimes(): number {
    return Math.max(0, purchasesOfDay(Account.get().role.vipLevel) - this._bought);
  }

  get buyTimesCost(): number {
    return priceOfExploration(this._bought);
  }

  private get _bought(): number {
    return this.enterData?.extra_times ?? 0;
  }

  /** Whether one can begin. If not, the player is told why, or asked to buy one. */
  exploreTimesCheck(): boolean {
    if (this.leftTimes > 0) {
      return true;
    }
    if (this.leftBuyTimes <= 0) {
      warn('ancientCity.buyMoreTimes');
    } else {
      this.buyExploreTime();
    }
    return false;
  }

  buyExploreTime(): void {
    const tip = ConsumeTipEnum.ANCIENT_CITY_1;
    askForGold('dialog.ancientCity.text59', this.buyTimesCost, tip, () => this.msg.buyTimesReq());
  }

  getCityInfo(ident: number): PassCityInfo | null {
    return this.enterData?.citys.find(({ id }) => id === ident) ?? null;
  }

  /** Whether a pass can be entered. Servers may list only those where the player has been. */
  isOpen(ident: number): boolean {
    const isWon = (id: number) => (this.getCityInfo(id)?.layer ?? 0) >= LAST_FLOOR;
    const isListed = this.getCityInfo(ident) !== null;
    return this.enterData !== null && (ident === 1 || isListed || isWon(ident - 1));
  }

  canDetour(): boolean {
    return Account.get().role.gold >= priceOfDetour(this.sceneData?.detour_times ?? 0);
  }

  // Merchants

  getExchangedNum(id: number): number {
    return this._deals?.get(id) ?? 0;
  }

  setExchangedNum(id: number, num: number): void {
    this._deals?.set(id, num);
  }

  /** Goods that the merchant still sells to the player, with their number. */
  leftOf(offer: readonly AncientGoodsRow[]): { row: AncientGoodsRow; count: number }[] {
    const { level } = Account.get().role;
    return offer
      .filter(({ levelLimit }) => levelLimit <= level)
      .map((row) => ({ row, count: row.qtyLimit - this.getExchangedNum(row.ident) }))
      .filter(({ count }) => count > 0);
  }

  /** Sold goods of the merchant with whom the player deals. */
  private get _deals(): Map<number, number> | null {
    if (this.meetshopType === AncientShopType.NONE) {
      return null;
    }
    return this.meetshopType === AncientShopType.JADE ? this._exchanged : this._exchangedGold;
  }

  // One-key settings, which the assistant keeps

  getConfig(): AncientCityOneKeyConfig {
    return this.jsonToConfig(this._setting, new AncientCityOneKeyConfig());
  }

  saveConfig(config: AncientCityOneKeyConfig): void {
    if (this._setting) {
      this.configToJson(config, this._setting);
      Account.get().role.assistant.saveSettingData();
    }
  }

  jsonToConfig(
    setting: AssistantData | undefined,
    config: AncientCityOneKeyConfig,
  ): AncientCityOneKeyConfig {
    if (setting) {
      config.times = Number(setting.s0);
      config.silk = Number(setting.s5);
      for (const [choice, strategy] of STRATEGIES) {
        config.setBuyStrategy(strategy, Boolean(setting[choice]));
      }
    }
    return config;
  }

  configToJson(config: AncientCityOneKeyConfig, setting: AssistantData): AssistantData {
    setting.s0 = config.times;
    setting.s5 = config.silk;
    for (const [choice, strategy] of STRATEGIES) {
      setting[choice] = config.getBuyStrategy(strategy);
    }
    return setting;
  }

  private get _setting(): AssistantData | undefined {
    return Account.get().role.assistant.getSettingInfoById(ASSISTANT_TYPE.EXPLORE);
  }
}
