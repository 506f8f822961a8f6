import type { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import type { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol_S2C_CharLoadResult } from '@/network/protocol/ProtocolChar';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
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
  /** The generals by their places, 1 to 9. */
  readonly generals: Map<number, number>;
}

const YEAR = 365 * 86_400;

/** What several features know of a role. What only one needs stays in that feature. */
export class Player {
  /** When the role was made. */
  readonly createdAt: number;
  /** All gold ever paid for. */
  paidGold = 0;
  /** The character information but for the amounts that stand in `goods`. */
  readonly info = new Protocol_S2C_CharLoadResult();
  readonly goods = new Goods();
  /** How his city looks on the maps; skin 0 is the standard one. */
  readonly cityLook = { skin: 0, flag: '' };
  /** The slot of his city on its page, which `info` names with its area. */
  citySlot = 0;
  /** How far he has risen among the nobility ... */
  readonly nobility = new Nobility();
  /** ... the spirit in which he fights for his country ... */
  spirit = 0;
  /** ... and who hears how his fights with other lords end. */
  onDuel: ((isWon: boolean) => void) | null = null;
  /** His office in the government of his nation, 0 for none ... */
  office = 0;
  /** ... and the title that he wears beside his name, a `RoleTitleEnum`; 0 for none. */
  title = 0;
  /** The portrait that he has chosen, in place of his first general's. */
  portrait: { img_type: number; img_id: number } | null = null;
  /** The lord who has conquered him. */
  overlord: Player | null = null;
  corps: Corps | null = null;
  /** Has gone to the new world, where no corps counts. */
  isAbroad = false;
  /** To which he belongs there. */
  legion: Legion | null = null;
  /** Levels of the buildings by their ids, but for those that follow the main city. */
  readonly buildings = new Map<number, number>();
  readonly generals: GeneralInfo[] = [];
  /** The id of the one who stands for him. */
  mainGeneral = 0;
  /** What his generals have eaten towards their next insight, by general and style of food ... */
  readonly meals = new Map<number, Map<number, number>>();
  /** ... and the experience that they have gained at feasts since their last army level. */
  readonly feasted = new Map<GeneralInfo, number>();
  /** The ids of those who stand on the appointment stage. */
  readonly seated = new Set<number>();
  /** Whom he can recruit, by id. Those who have served him before come back as they were. */
  readonly recruits = new Map<number, GeneralInfo>();
  /** What their soldiers have been given, by the general's id. */
  readonly troops = new Map<number, Troops>();
  /** How often he can still have other soldiers for nothing, and how often he has paid for it. */
  readonly soldierResets = { free: 1, paid: 0 };
  /** His elite forces, by their ids; generals command them. */
  readonly eliteForces = new Map<number, EliteForce>();
  /** Levels that he has bought for his generals with gold; each makes the next dearer. */
  goldLevels = 0;
  readonly items: Item[] = [];
  /** By their ids, which are rows of the formation table. */
  readonly formations = new Map<number, Formation>();
  defaultFormation = 1;
  /** The ids of the confidants whom he has won. */
  readonly confidants = new Set<number>();
  /** How he has won them, and meets others. */
  readonly courtship = new Courtship();
  /** Who of them stands at each place of his formations, behind the general there, by the formation. */
  readonly companions = new Map<number, Map<number, number>>();
  /** The beauty whom he has married, 0 for none. */
  wife = 0;
  /** When the child that she carries is born, in milliseconds since 1970; 0 while she carries none. */
  birthAt = 0;
  /** The children who have been born. */
  readonly children: Child[] = [];
  /** What features add to the fight power of every general: amounts, and rates as fractions. */
  readonly powerShares = new Protocol_S2C_RankPowerAttriInfo();
  /** How far he has come in each way to more power, as features tell; the rest follows from his generals. */
  readonly progress = new Protocol_S2C_RankPowerProgress();
  /** The looks that he has collected for his generals. */
  readonly looks = new Set<number>();
  /** The weapons that only their generals can wield, by the general's id. */
  readonly weapons = new Map<number, exclusiveWeaponInfo>();
  /** The player himself as a lord. */
  readonly lord = { level: 1, exp: 0 };
  /** The lord's points in each of his skills, by the skill's `EFFECT_TYPE`. */
  readonly skillPoints = new Map<number, number>();
  /** The levels of what his scholars have studied, by technology. */
  readonly techs = new Map<number, number>();
  /** His military books, and the id of the one that goes to war with him, 0 for none. */
  readonly library: { set: number; readonly books: MilitaryInfo[] } = { set: 0, books: [] };
  /** The levels of his weapon souls, by the soul. */
  readonly soulLevels = new Map<number, number>();
  /** The strategy that he uses in battle, 0 for none. */
  strategy = 0;
  /** Each pays for a draw from the final pool of the army office. */
  appointTokens = 0;
  /** The level of the appointment stage, which strengthens every army; 0 before it has been opened. */
  stageLevel = 0;
  /** The stage of supremacy that his server has reached. */
  supremacyStage = 1;
  /** Floors of the trials tower that he has climbed. */
  towerFloor = 0;
  /** The deepest floor behind him in each ancient city ... */
  readonly depths = new Map<number, number>();
  /** ... and the one that he is exploring now. */
  exploration: Exploration | null = null;
  /** The enemies beaten on each map of the campaign. */
  readonly beaten = new Map<number, Set<number>>();
  /** ... and how often and how well, by the map and the enemy. */
  readonly victories = new Map<string, Victories>();
  readonly today = new DailyCounts();
  readonly mailbox = new Mailbox();
  readonly deeds = new Deeds();
  /** What is left of some prices for a while, as a fraction, by `DISCOUNT_TYPE`. */
  readonly discounts = new Map<number, number>();
  /** How much more some things bring during a festival, as a fraction, by `FS_INCOME_TYPE`. */
  readonly bonuses = new Map<FS_INCOME_TYPE, number>();
  /** When each countdown ends, by its key in the client. */
  readonly countdowns = new Map<number | string, number>();

  constructor(
    readonly id: number,
    public name: string,
    /** Has played for long: features give him all they have. */
    readonly isVeteran: boolean,
  ) {
    this.createdAt = isVeteran ? now() - YEAR : now();
  }

  /** What he gains, with the bonus of a festival. */
  withBonus(type: FS_INCOME_TYPE, amount: number): number {
    return Math.floor(amount * (1 + (this.bonuses.get(type) ?? 0)));
  }

  /** What a price is multiplied by; 1 without a discount. */
  discountOn(type: DISCOUNT_TYPE): number {
    return this.discounts.get(type) ?? 1;
  }

  /** The player's level is that of his main city. */
  get level(): number {
    return this.buildings.get(BuildEnum.MAIN_CITY) ?? 0;
  }
}
