/*
 * Fills a role object with newly made feature models, taken from a table that pairs each field
 * name with its class. The same table yields the type of the filled object, so names and classes
 * are kept in one place. The caller passes in the object and keeps it: models are written onto it
 * one after another, and nothing is returned. The table's order is the order of construction,
 * which counts wherever a constructor reads a model made before it.
 */
import { Activity } from './Activity';
import { Appoint } from './Appoint';
import { AreaResource } from './AreaResource';
import { Arena } from './Arena';
import { Assistant } from './Assistant';
import { Battle } from './Battle';
import { Campaign } from './Campaign';
import { Challenge } from './Challenge';
import { ChatMgr } from './ChatMgr';
import { Child } from './Child';
import { CityShape } from './CityShape';
import { Command } from './Command';
import { Confidant } from './Confidant';
import { CorpBattle } from './CorpBattle';
import { Crops } from './Crops';
import { DailyActivity } from './DailyActivity';
import { DraftSoldier } from './DraftSoldier';
import { EmperorEditct } from './EmperorEditct';
import { Equipment } from './Equipment';
import { EtchedHouse } from './EtchedHouse';
import { ExclusiveWeapon } from './ExclusiveWeapon';
import { Fcm } from './Fcm';
import { Formation } from './Formation';
import { General } from './General';
import { HolyBattle } from './HolyBattle';
import { Hunting } from './Hunting';
import { Jade } from './Jade';
import { Jar } from './Jar';
import { KnightTower } from './KnightTower';
import { Legion } from './Legion';
import { Mail } from './Mail';
import { MainCity } from './MainCity';
import { Master } from './Master';
import { Material } from './Material';
import { Medal } from './Medal';
import { MilitaryBook } from './MilitaryBook';
import { MonthSign } from './MonthSign';
import { Nation } from './Nation';
import { NewTask } from './NewTask';
import { NewWorld } from './NewWorld';
import { PatFace } from './PatFace';
import { Patrol } from './Patrol';
import { Pay } from './Pay';
import { Protect } from './Protect';
import { RewardResource } from './RewardResource';
import { Sacrifice } from './Sacrifice';
import { SeaTrade } from './SeaTrade';
import { SevenTasks } from './SevenTasks';
import { SoloWeapons } from './SoloWeapons';
import { Stable } from './Stable';
import { Supremacy } from './Supremacy';
import { Tavern } from './Tavern';
import { Tech } from './Tech';
import { TipsSetting } from './TipsSetting';
import { TroopTeam } from './TroopTeam';
import { Warehouse } from './Warehouse';
import { WorkShop } from './WorkShop';
import { World } from './World';

/** One model for each feature, in the order in which they are made. */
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
  knightTower: KnightTower,
  seaTradeInfo: SeaTrade,
  emperorEdict: EmperorEditct,
  patFace: PatFace,
  pay: Pay,
  newWorld: NewWorld,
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
} as const;

/**
 * Maps each name in the table to an instance of its class, so `draft` is typed as a DraftSoldier
 * and not as the class itself. Renaming a key renames the field for all users of this type.
 */
export type RoleModels = { [Name in keyof typeof MODELS]: InstanceType<(typeof MODELS)[Name]> };

/** Gives the player a new model for every feature. */
export function createModels(role: Partial<RoleModels>): void {
  // The parameter is Partial because the role may arrive with none of its fields set. They are
  // filled in the order of the table, since string keys such as these keep the order in which they
  // are written: `crops` first, `sevenTasks` last. During the loop the role is only partly filled,
  // so a constructor cannot count on models further down.
  for (const [name, model] of Object.entries(MODELS)) {
    // The constructors take no arguments, so a class that needs some cannot simply be added to the
    // table. The computed key writes one field per pass and leaves the other fields of the role as
    // they are. A second call puts new instances under the same names, so a reference to a model
    // that was taken earlier no longer points to the one on the role.
    Object.assign(role, { [name]: new model() });
  }
}
