import type { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import type { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol_S2C_CharLoadResult } from '@/network/protocol/ProtocolChar';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import type { BosomFriendBind } from '@/network/protocol/ProtocolFormation';
import {
  type GeneralInfo,
  Protocol_S2C_RankPowerAttriInfo,
} from '@/network/protocol/ProtocolGeneral';
import type { MilitaryInfo } from '@/network/protocol/ProtocolMilitaryBook';
import { Protocol_S2C_RankPowerProgress } from '@/network/protocol/ProtocolRank';
import type { Exploration } from './ancient_city/Exploration';
import type { Victories } from './campaign/victories';
import type { Child } from './child/Child';
import type { EliteForce } from './command/EliteForce';
import { Courtship } from './confidant/Courtship';
import type { Corps } from './crops/Corps';
import { DailyCounts } from './DailyCounts';
import { Deeds } from './Deeds';
import type { Item } from './equipment/Item';
import { Goods } from './Goods';
import type { Troops } from './general/troops';
import { Mailbox } from './mail/Mailbox';
import type { Legion } from './new_world/Legion';
import { Nobility } from './protect/Nobility';
import { now } from './time';

export interface Formation {
  readonly level: number;
  /** Generals by place, 1 to 9. */
  readonly generals: Map<number, number>;
}

const YEAR = 365 * 86_400;

/** State of a role that several features share. Whatever only one feature needs stays there. */
export class Player {
  /** Time of the role's creation. */
  readonly createdAt: number;
  /** Gold bought with money so far. */
  paidGold = 0;
  /** Character record, except for the amounts stored in `goods`. */
  readonly info = new Protocol_S2C_CharLoadResult();
  readonly goods = new Goods();
  /** Appearance of his city on the maps; skin 0 is the standard one. */
  readonly cityLook = { skin: 0, flag: '' };
  /** A locked city stays where it is. */
  isCityLocked = false;
  /** Slot of his city on its page; `info` contains page and area. */
  citySlot = 0;
  /** Rank of nobility. */
  readonly nobility = new Nobility();
  /** Fighting spirit, which grows with fights for his country. */
  spirit = 0;
  /** Called after each of his fights with other lords. */
  onDuel: ((isWon: boolean) => void) | null = null;
  /** Office in his nation's government; 0 for none. */
  office = 0;
  /** Title beside his name, a `RoleTitleEnum`; 0 for none. */
  title = 0;
  /** Chosen portrait; null for that of his first general. */
  portrait: { img_type: number; img_id: number } | null = null;
  /** Lord who has conquered him. */
  overlord: Player | null = null;
  corps: Corps | null = null;
  /** Whether he is in the new world, where his corps does not count. */
  isAbroad = false;
  /** Player's legion in the new world. */
  legion: Legion | null = null;
  /** Building levels by id, except for buildings that follow the main city. */
  readonly buildings = new Map<number, number>();
  readonly generals: GeneralInfo[] = [];
  /** Id of the general who represents him. */
  mainGeneral = 0;
  /** Meals towards each general's next insight, by general and kind of food. */
  readonly meals = new Map<number, Map<number, number>>();
  /** Feast experience of each general since his last army level. */
  readonly feasted = new Map<GeneralInfo, number>();
  /** Generals on the appointment stage by id, and the ids that they get back when they leave it. */
  readonly seated = new Map<number, number>();
  /** Generals who can be recruited, by id; former ones return with their old state. */
  readonly recruits = new Map<number, GeneralInfo>();
  /** Upgrades and skins of soldiers, by general id. */
  readonly troops = new Map<number, Troops>();
  /** Free soldier resets left, and number of paid ones. */
  readonly soldierResets = { free: 1, paid: 0 };
  /** Elite forces by id. */
  readonly eliteForces = new Map<number, EliteForce>();
  /** Levels bought for generals with gold, which raise the next price. */
  goldLevels = 0;
  readonly items: Item[] = [];
  /** Formations by their row in the table. */
  readonly formations = new Map<number, Formation>();
  defaultFormation = 1;
  /** Ids of his confidants. */
  readonly confidants = new Set<number>();
  /** State of his search for confidants. */
  readonly courtship = new Courtship();
  /** Confidants behind the generals, by formation and place. */
  readonly companions = new Map<number, Map<number, number>>();
  /** Fixed pairs of a general and a confidant. */
  readonly bonds: BosomFriendBind[] = [];
  /** Id of his wife; 0 for none. */
  wife = 0;
  /** Time of the next birth in milliseconds since 1970; 0 without a pregnancy. */
  birthAt = 0;
  /** Born children. */
  readonly children: Child[] = [];
  /** Bonuses of the features for every general's fight power: amounts, and rates as fractions. */
  readonly powerShares = new Protocol_S2C_RankPowerAttriInfo();
  /**
   * Progress in the ways to more power, as set by features; the rest is calculated from his
   * generals.
   */
  readonly progress = new Protocol_S2C_RankPowerProgress();
  /** Ids of collected general skins. */
  readonly looks = new Set<number>();
  /** Exclusive weapons by general id. */
  readonly weapons = new Map<number, exclusiveWeaponInfo>();
  /** Level and experience of the lord himself. */
  readonly lord = { level: 1, exp: 0 };
  /** Points in each of the lord's skills, by `EFFECT_TYPE`. */
  readonly skillPoints = new Map<number, number>();
  /** Levels of the technologies, by id. */
  readonly techs = new Map<number, number>();
  /** Military books, and the id of the one in use, 0 for none. */
  readonly library: { set: number; readonly books: MilitaryInfo[] } = { set: 0, books: [] };
  /** Levels of the weapon souls, by soul. */
  readonly soulLevels = new Map<number, number>();
  /** Strategy in battle; 0 for none. */
  strategy = 0;
  /** Tokens for draws from the final pool of the army office. */
  appointTokens = 0;
  /** Level of the appointment stage; 0 before it is opened. */
  stageLevel = 0;
  /** Stage of supremacy that his server has reached. */
  supremacyStage = 1;
  /** Completed floors of the trials tower. */
  towerFloor = 0;
  /** Deepest completed floor of each ancient city. */
  readonly depths = new Map<number, number>();
  /** Running exploration of an ancient city. */
  exploration: Exploration | null = null;
  /** Beaten enemies by campaign map. */
  readonly beaten = new Map<number, Set<number>>();
  /** Number and grade of the victories, by map and enemy. */
  readonly victories = new Map<string, Victories>();
  readonly today = new DailyCounts();
  readonly mailbox = new Mailbox();
  readonly deeds = new Deeds();
  /** Remaining share of discounted prices, by `DISCOUNT_TYPE`. */
  readonly discounts = new Map<number, number>();
  /** Additional income during a festival as a fraction, by `FS_INCOME_TYPE`. */
  readonly bonuses = new Map<FS_INCOME_TYPE, number>();
  /** End of each countdown, by its key in the client. */
  readonly countdowns = new Map<number | string, number>();

  constructor(
    readonly id: number,
    public name: string,
    /** Whether the account is a veteran one, with progress in every feature. */
    readonly isVeteran: boolean,
  ) {
    this.createdAt = isVeteran ? now() - YEAR : now();
  }

  /** Amount with the bonus of a festival. */
  withBonus(type: FS_INCOME_TYPE, amount: number): number {
    return Math.floor(amount * (1 + (this.bonuses.get(type) ?? 0)));
  }

  /** Factor of a price; 1 without a discount. */
  discountOn(type: DISCOUNT_TYPE): number {
    return this.discounts.get(type) ?? 1;
  }

  /** Level of the player, which is that of his main city. */
  get level(): number {
    return this.buildings.get(BuildEnum.MAIN_CITY) ?? 0;
  }
}
