import type { RED_POINT_TYPE } from '@/core/enum/RoleEnum';
import type { Answers } from '@/network/protocol/Protocol';

/** The client's own settings, which the server keeps as one text. Keys that nobody knows stay in it. */
export type GameConfig = Record<string, unknown>;

/** Shares of the fight power; the last one has no owner and is there from the start. */
const FIGHT_SHARES = 9;

export function noFightShares(): number[] {
  return Array.from({ length: FIGHT_SHARES }, (_, share) => (share === FIGHT_SHARES - 1 ? 1 : 0));
}

/** The player's goods and numbers as the server has told them last. They begin anew with each server that he enters. */
export class PlayerFacts {
  accId = 0;
  accName = '';
  countryId = 0;
  pointLevel = 0;
  vipLevel = 0;
  /** Total of gold bought with money. */
  payAllGold = 0;
  money = 0;
  gold = 0;
  food = 0;
  geste = 0;
  prestige = 0;
  merit = 0;
  weaponSoul = 0;
  militaryOrder = 0;
  insigniaNum = 0;
  purpleJade = 0;
  orangeJade = 0;
  cloth = 0;
  trainNums = 0;
  farmLandHarvestNum = 0;
  extremeVipTime = 0;
  hasFreeChangeName = 0;
  worldAreaId = 0;
  areaPage = 0;
  initGeneralId = 0;
  generalMaxNum = 0;
  gfItemId: number[] = [];
  compItemId: number[] = [];
  credit = 0;
  towerTierCount = 0;
  /** Set while insight, final draws and the purple line are closed. */
  purpleGeneralStatus = 0;
  isInstrctor = 0;
  modifyAccountNameCost = 0;
  vipBuyGiftInfo = 0;
  warehouseNum = 0;
  usedWarehouseNum = 0;
  /** When today's time online began, in whole seconds by the device's clock. */
  onlineSince = 0;
  /** Seconds online towards the next free warehouse cell. */
  onlineSecond = 0;
  showSwornRedPoint = true;
  /** The campaign instance entered last. */
  currentInstanceId = 0;
  /** The total fight power told last. */
  fightForce = 0;
  /** The one that the player has last seen, while a change of it waits for the end of a fight. */
  seenForce: number | null = null;
  /** The login after a lost link is under way. */
  isRelogin = false;
  /** The role has only just been made. */
  isCreateRole = false;

  // Messages that several screens read later
  charInfo: Answers['S_2_C_LOAD_CHAR_INFO'] | null = null;
  account: Answers['S_2_C_ACCOUNT_INFO'] | null = null;
  resourcesInfo: Answers['S_2_C_RESOURCES_INFO'] | null = null;
  prestigeInfo: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO'] | null = null;
  walletInfo: Answers['S_2_C_LOAD_WALLET_INFO'] | null = null;
  /** The player's liege. */
  majesty: Answers['S_2_C_MAJESTY_INFO'] | null = null;
  vipButler: Answers['S_2_C_ACTIVITY_VIP_BUTLER'] | null = null;
  festivalInfo: Answers['S_2_C_LOAD_FESTIVAL_INFO'] | null = null;
  collectionInfo: Answers['S_2_C_LOAD_COLLECTION_INFO'] | null = null;
  marketInfo: Answers['S_2_C_LOAD_MARKET_INFO'] | null = null;
  warehouseCellInfo: Answers['S_2_C_LOAD_WAREHOUSE_CELL_INFO'] | null = null;
  compensationInfo: Answers['S_2_C_GlOBAL_COMPENSATION_INFO'] | null = null;
  materialsDeityStonesInfo: Answers['S_2_C_MATERIALS_DEITYSTONES_INFO'] | null = null;
  targetTask: Answers['S_2_C_LOAD_NEW_TASK'] | null = null;
  vitailtyInfo: Answers['S_2_C_VITALITY_INFO'] | null = null;
  gameConfigData: GameConfig | null = null;

  /** Price factors of running discounts, by `DISCOUNT_TYPE`. */
  readonly discountInfo = new Map<number, number>();
  readonly redPointMap = new Map<RED_POINT_TYPE, number>();
  /** Shares of the fight power that have arrived. */
  fightEffectItems = noFightShares();
}
