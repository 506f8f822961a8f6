/*
 * Ties the feature models to the role through factories that are assigned when this module is
 * loaded. Account receives the functions that make a role and a server configuration, and Role
 * receives the one that fills it with models. A single table of names and classes drives both the
 * creation at run time and the type of the resulting fields. The module must be loaded before
 * these factories are needed, even by code that uses none of its exports.
 */
import { Appoint } from '@/cache/Appoint';
import { AreaResource } from '@/cache/AreaResource';
import { Account } from '@/cache/account/Account';
import { Fcm } from '@/cache/account/Fcm';
import { ServerConfig } from '@/cache/account/ServerConfig';
import { Activity } from '@/cache/activity/Activity';
import { PatFace } from '@/cache/activity/PatFace';
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { Arena } from '@/cache/arena/Arena';
import { Assistant } from '@/cache/assistant/Assistant';
import { Battle } from '@/cache/Battle';
import { BorrowArrow } from '@/cache/BorrowArrow';
import { Campaign } from '@/cache/campaign/Campaign';
import { Challenge } from '@/cache/challenge/Challenge';
import { ChatMgr } from '@/cache/chat/ChatMgr';
import { Child } from '@/cache/child/Child';
import { Command } from '@/cache/command/Command';
import { Competition } from '@/cache/competition/Competition';
import { Confidant } from '@/cache/confidant/Confidant';
import { CorpBattle } from '@/cache/crops/CorpBattle';
import { Crops } from '@/cache/crops/Crops';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { DraftSoldier } from '@/cache/DraftSoldier';
import { DailyActivity } from '@/cache/daily/DailyActivity';
import { MonthSign } from '@/cache/daily_reward/MonthSign';
import { SevenTasks } from '@/cache/daily_reward/SevenTasks';
import { EightTroops } from '@/cache/EightTroops';
import { EmperorEditct } from '@/cache/EmperorEditct';
import { EtchedHouse } from '@/cache/EtchedHouse';
import { Equipment } from '@/cache/equipment/Equipment';
import { SoloWeapons } from '@/cache/equipment/SoloWeapons';
import { Formation } from '@/cache/Formation';
import { ExclusiveWeapon } from '@/cache/general/ExclusiveWeapon';
import { General } from '@/cache/general/General';
import { Medal } from '@/cache/general/Medal';
import { HolyBattle } from '@/cache/HolyBattle';
import { Hunting } from '@/cache/Hunting';
import { Jar } from '@/cache/Jar';
import { KnightTower } from '@/cache/KnightTower';
import { Mail } from '@/cache/Mail';
import { Master } from '@/cache/Master';
import { MilitaryBook } from '@/cache/MilitaryBook';
import { Model } from '@/cache/Model';
import { CityShape } from '@/cache/main_city/CityShape';
import { MainCity } from '@/cache/main_city/MainCity';
import { Patrol } from '@/cache/main_city/Patrol';
import { Nation } from '@/cache/Nation';
import { NewTask } from '@/cache/new_task/NewTask';
import { Legion } from '@/cache/new_world/Legion';
import { NewWorld } from '@/cache/new_world/NewWorld';
import { Pay } from '@/cache/Pay';
import { Protect } from '@/cache/Protect';
import { Sacrifice } from '@/cache/Sacrifice';
import { SeaTrade } from '@/cache/SeaTrade';
import { Supremacy } from '@/cache/Supremacy';
import { Stable } from '@/cache/stable/Stable';
import { Warehouse } from '@/cache/store/Warehouse';
import { TroopTeam } from '@/cache/TroopTeam';
import { Tavern } from '@/cache/tavern/Tavern';
import { Tech } from '@/cache/technology/Tech';
import { WorkShop } from '@/cache/WorkShop';
import { World } from '@/cache/World';
import { Jade } from '@/cache/warehouse/Jade';
import { Material } from '@/cache/warehouse/Material';
import { RewardResource } from '@/cache/warehouse/RewardResource';
import { Role } from './Role';
import { TipsSetting } from './TipsSetting';

/** Model of each feature, in the order of their creation. */
const MODELS = {
  crops: Crops,
  equipment: Equipment,
  warehouse: Warehouse,
  soloWeapons: SoloWeapons,
  formation: Formation,
  general: General,
  etchedhouse: EtchedHouse,
  mainCity: MainCity,
  material: Material,
  tavern: Tavern,
  assistant: Assistant,
  activity: Activity,
  jade: Jade,
  rewardResource: RewardResource,
  nation: Nation,
  world: World,
  campaign: Campaign,
  battle: Battle,
  troopTeam: TroopTeam,
  challenge: Challenge,
  confidant: Confidant,
  draft: DraftSoldier,
  appoint: Appoint,
  child: Child,
  stable: Stable,
  cityShape: CityShape,
  areaResouce: AreaResource,
  master: Master,
  exclusiveWeapon: ExclusiveWeapon,
  tipSetting: TipsSetting,
  hunting: Hunting,
  chatMgr: ChatMgr,
  command: Command,
  sacrifice: Sacrifice,
  competition: Competition,
  knightTower: KnightTower,
  seaTradeInfo: SeaTrade,
  emperorEdict: EmperorEditct,
  patFace: PatFace,
  pay: Pay,
  newWorld: NewWorld,
  crossBattle: CrossBattle,
  patrol: Patrol,
  legion: Legion,
  tech: Tech,
  mail: Mail,
  supremacy: Supremacy,
  militaryBook: MilitaryBook,
  arena: Arena,
  newTask: NewTask,
  corpBattle: CorpBattle,
  protect: Protect,
  fcm: Fcm,
  medal: Medal,
  holyBattle: HolyBattle,
  dailyActivity: DailyActivity,
  workShop: WorkShop,
  jar: Jar,
  monthSign: MonthSign,
  sevenTasks: SevenTasks,
  ancientCity: AncientCity,
  eightTroops: EightTroops,
  borrowArrow: BorrowArrow,
} as const;

/**
 * Derived from the table, so a new entry there adds a typed field here: `crops: Crops` becomes a
 * field `crops` that holds an instance of Crops.
 */
export type RoleModels = { [Name in keyof typeof MODELS]: InstanceType<(typeof MODELS)[Name]> };

// Account calls back through this hook for a role, so the choice of class is made here.
Account.makeRole = () => new Role();
Account.makeServer = () => new ServerConfig();
// Works for the first filling and for later ones alike. At first the names hold no models and
// there is nothing to destroy; afterwards each former Model is destroyed just before its successor
// is made.
Role.makeModels = (role) => {
  // String keys such as these are listed in the order in which the table is written, so that order
  // decides which models exist when a constructor runs. While Formation is being made, `crops` to
  // `soloWeapons` are already new, whereas `general` and those after it are still the former ones,
  // or absent on the first pass. Moving an entry can therefore change what a constructor finds on
  // the role.
  for (const [name, model] of Object.entries(MODELS)) {
    // `Object.entries` gives the names as plain strings. The cast holds because they come from the
    // same table as the type.
    const former = role[name as keyof RoleModels];
    // Not every class in the table is a Model. TipsSetting is a plain class without `destroy`, so
    // it is skipped here and merely replaced, which is how the player's switched-off questions are
    // forgotten.
    if (former instanceof Model) {
      // Must come before the next assignment, which removes the role's reference to the former
      // model. It also keeps the old model from being still in service while the constructor of
      // the new one runs.
      former.destroy();
    }
    // Assigned at once and not collected until the end, so the constructors that follow can
    // already find this model on the role. `Object.assign` also spares a typed write, which the
    // compiler could not check for a name known only as a string.
    Object.assign(role, { [name]: new model() });
  }
};
