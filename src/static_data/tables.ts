/*
 * Ties each accessor name of the store to the class that reads its table, and derives the types of
 * the store's tables from that one list. `TableClass` sets what a class must offer to be listed,
 * `tableClasses` hands out the list, and `Tables` turns each class into the type of its object. A
 * new table therefore needs an import and one entry; its type follows by itself. The table tests
 * walk the same list and expect rows behind every entry. Files that have no entry stand in
 * `plainFiles` and are fetched by file name, as `landsOnPage` does with RLRes1 and RLRes2.
 */
import { AffairsJson } from './AffairsJson';
import { AncientCityJson } from './AncientCityJson';
import { AppointNewJson } from './AppointNewJson';
import { ArenaAchievementJson } from './ArenaAchievementJson';
import { ArenaShopJson } from './ArenaShopJson';
import { ArmiesLevelJson } from './ArmiesLevelJson';
import { AttrStoneJson } from './AttrStoneJson';
import { AwakeJson } from './AwakeJson';
import { BattleFlagComposeJson } from './BattleFlagComposeJson';
import { BattleFlagUpgrade } from './BattleFlagUpgradeJson';
import { BattleSoldierJson } from './BattleSoldierJson';
import { BuiltInJson } from './BuiltInJson';
import { BusinessExchange } from './BusinessExchange';
import { CampaignJson } from './CampaignJson';
import { CastleMap } from './CastleMap';
import { CheatingBoatLevelJson } from './CheatingBoatLevelJson';
import { ChildAwakeSkillJson } from './ChildAwakeSkillJson';
import { ChildSkillJson } from './ChildSkillJson';
import { ChildTrainSeriesJson } from './ChildTrainSeriesJson';
import { CityDevelopJson } from './CityDevelopJson';
import { CityFacadeJson } from './CityFacadeJson';
import { CityFeatureJson } from './CityFeatureJson';
import { CityFightExchangeJson } from './CityFightExchangeJson';
import { CoexistJson } from './CoexistJson';
import { CollectionEventConfig } from './CollectionEventConfig';
import { Type } from './CommonTypeJson';
import { DefaultSettingJson } from './DefaultSettingJson';
import { DigForTreasureJson } from './DigForTreasureJson';
import { DispatchTaskJson } from './DispatchTaskJson';
import { DropListJson } from './DropListJson';
import { EliteCardJson } from './EliteCardJson';
import { EliteCfgJson } from './EliteCfgJson';
import { EliteForceDispatchJson } from './EliteForceDispatchJson';
import { EliteForceJson } from './EliteForceJson';
import { EliteForceLvUpJson } from './EliteForceLvUpJson';
import { EliteForceSkillJson } from './EliteForceSkillJson';
import { EnchantJson } from './EnchantJson';
import { EquipmentJson } from './EquipmentJson';
import { EtchedJson } from './EtchedJson';
import { EtchedUpgradeCostJson } from './EtchedUpgradeCostJson';
import { EventHitJson } from './EventHitJson';
import { ExclusiveWeaponAttrsJson } from './ExclusiveWeaponAttrsJson';
import { ExclusiveWeaponDrawingJson } from './ExclusiveWeaponDrawingJson';
import { ExclusiveWeaponJson } from './ExclusiveWeaponJson';
import { ExclusiveWeaponStructJson } from './ExclusiveWeaponStructJson';
import { ExpowerJson } from './ExpowerJson';
import { FamousJson } from './FamousJson';
import { FormationJson } from './FormationJson';
import { GeneralCard } from './GeneralCard';
import { GeneralJson } from './GeneralJson';
import { GeneralLinkCfgJson } from './GeneralLinkCfgJson';
import { GeneralLinkDataJson } from './GeneralLinkDataJson';
import { GeneralSkinJson } from './GeneralSkinJson';
import { GeneralTalkJson } from './GeneralTalkJson';
import { GeneralSuperJson } from './GeneraSuperlJson';
import { H5CfgJson } from './H5CfgJson';
import { HitTankJson } from './HitTankJson';
import { HobbyJson } from './HobbyJson';
import { HolyBattleEnemyJson } from './HolyBattleEnemyJson';
import { HolyBattleMapJson } from './HolyBattleMapJson';
import { HolyBattleTaskJson } from './HolyBattleTaskJson';
import { HorseBloodJson } from './HorseBloodJson';
import { HorseJson } from './HorseJson';
import { HorseTrainingJson } from './HorseTrainingJson';
import { HuntingJson } from './HuntingJson';
import { ImgConfig } from './ImgConfig';
import { InheritActivationJson } from './InheritActivationJson';
import { IntensifyJson } from './IntensifyJson';
import { ItemCastJson } from './ItemCastJson';
import { ItemCompositeJson } from './ItemCompositeJson';
import { JunYinEXPJson } from './JunYinEXPJson';
import { KnightTowerJson } from './KnightTowerJson';
import { LegionCfg } from './LegionCfg';
import { LevelFunctionJson } from './LevelFunctionJson';
import { LevelLimit } from './LevelLimit';
import { LivenessJson } from './LivenessJson';
import { MainCityDialogConfig } from './MainCityDialogConfig';
import { MajestyHeadJson } from './MajestyHeadJson';
import { MajestySkill } from './MajestySkill';
import { MapCfg } from './MapCfg';
import { MaterialJson } from './MaterialJson';
import { MedalConfig } from './MedalConfig';
import { MilitaryBookJson } from './MilitaryBookJson';
import { NationPosJson } from './NationPosJson';
import { NationPosSalLevelJson } from './NationPosSalLevelJson';
import { NewGuideJson } from './NewGuideJson';
import { NobilityDataJson } from './NobilityDataJson';
import { NobilityRewardJson } from './NobilityRewardJson';
import { NpcDialogJson } from './NpcDialogJson';
import { OnlineRewardJson } from './OnlineRewardJson';
import { PassPortDataJson } from './PassPortDataJson';
import { PatrolJson } from './PatrolJson';
import { PointGeneralLvUpJson } from './PointGeneralLvUpJson';
import { PrestigeConfigJson } from './PrestigeConfigJson';
import { ProductCfgJson } from './ProductCfgJson';
import { PurpleAchievementJson } from './PurpleAchievementJson';
import { PurpleChildrenSkillJson } from './PurpleChildrenSkillJson';
import { PurpleDigForTreasureJson } from './PurpleDigForTreasureJson';
import { QxIntegralRewardJson } from './QxIntegralRewardJson';
import { QxMatchRewardJson } from './QxMatchRewardJson';
import { QxRankRewardJson } from './QxRankRewardJson';
import { RaidCfgJson } from './RaidCfgJson';
import { RedChildrenCityJson } from './RedChildrenCityJson';
import { RedChildrenSkillJson } from './RedChildrenSkillJson';
import { RedLandAreaMapJson } from './RedLandAreaMapJson';
import { RedLandBattleRewards } from './RedLandBattleRewards';
import { RedLandCityBuffJson } from './RedLandCityBuffJson';
import { RedLandMapJson } from './RedLandMapJson';
import { RedLandOccupyRewardJson } from './RedLandOccupyRewardJson';
import { ReinforcedSoldierJson } from './ReinforcedSoldierJson';
import { RequirementIncidentJson } from './RequirementIncidentJson';
import { RequirementTypeJson } from './RequirementTypeJson';
import { SeaTradeGoodsJson } from './SeaTradeGoodsJson';
import { SeniorArmiesLevelJson } from './SeniorArmiesLevelJson';
import { SeniorMedalJson } from './SeniorMedalJson';
import { SevenDayRegisterJson } from './SevenDayRegisterJson';
import { SevenRegisterJson } from './SevenRegisterJson';
import { ShopItemJson } from './ShopItemJson';
import { SkillCardJson } from './SkillCardJson';
import { SkillJson } from './SkillJson';
import { SkillUpgradeCostJson } from './SkillUpgradeCostJson';
import { SkillUpgradeJson } from './SkillUpgradeJson';
import { SoldierJson } from './SoldierJson';
import { SoulsJson } from './SoulsJson';
import { SpeicalEvtJson } from './SpeicalEvtJson';
import type { JsonFile, StaticDataInfo } from './StaticDataInfo';
import { SupremacyJson } from './SupremacyJson';
import { Task } from './Task';
import { TaskSection } from './TaskSectionJson';
import { TaskText } from './TaskText';
import { TechJson } from './TechJson';
import { Token } from './Token';
import { TowerConfig } from './TowerConfig';
import { TxCfgJson } from './TxCfgJson';
import { VipConfig } from './VipConfig';
import { VipFunc } from './VipFunc';
import { VipGift } from './VipGift';
import { VipShopGift } from './VipShopGift';
import { WifeEffectJson } from './WifeEffectJson';
import { WomanLevelJson } from './WomanLevelJson';
import { WomenJson } from './WomenJson';
import { WomenSpeakTextJson } from './WomenSpeakTextJson';
import { WomenTalkJson } from './WomenTalkJson';
import { WorldBossAchieveReward } from './WorldBossAchieveReward';
import { WorldBossJson } from './WorldBossJson';
import { WorldBossReward } from './WorldBossReward';
import { WorldMapJson } from './WorldMapJson';

/**
 * What a class itself must offer, as opposed to its objects: a static file name and a constructor
 * that takes the file. Classes need not declare that they implement it, since TypeScript compares
 * the shape alone; an entry that does not fit is a type error in the list below. With these two
 * members, code can create a table without knowing which one it is: look up the file by
 * `FILE_NAME`, then pass it to `new`. `landsOnPage` works in the same way and yields no rows where
 * the file is not loaded.
 */
export interface TableClass {
  /**
   * The link between a class and its data. The accessor name cannot serve for this, as it often
   * differs from the class name: `childCity` belongs to `RedChildrenCityJson`, and `types` to
   * `Type`. The type is a plain string, so the compiler accepts a misspelt name, and a mistake
   * shows only at run time, when the table is to be filled. `readonly` binds only code that goes
   * through this interface; a class may declare the field without it and still fit.
   */
  readonly FILE_NAME: string;
  /**
   * The constructor must do with the file alone, so further parameters of a class have to be
   * optional, and an abstract class does not fit. `init` is for tables that prepare something from
   * their rows after construction; as it may be absent, callers have to write `init?.()`. A class
   * that has an `init` must let it be called without arguments. Preparation under another name,
   * such as `initData` of `NewGuideJson`, is invisible through this type, so code that handles
   * tables in general cannot call it.
   */
  new (file: JsonFile): StaticDataInfo & { init?(): void };
}

/**
 * Every table of `StaticData`, by the name of its accessor.
 *
 * A function, because table classes use the store themselves: while modules load, some of them may
 * not exist yet.
 */
export const tableClasses = () =>
  ({
    affairsJson: AffairsJson,
    ancientCity: AncientCityJson,
    appoint: AppointNewJson,
    arenaAchievement: ArenaAchievementJson,
    arenaShopItem: ArenaShopJson,
    armiesLevel: ArmiesLevelJson,
    attrStone: AttrStoneJson,
    awakeJson: AwakeJson,
    battleFlagCompose: BattleFlagComposeJson,
    battleFlagUpgrade: BattleFlagUpgrade,
    battleSoldier: BattleSoldierJson,
    builtIn: BuiltInJson,
    businessExchange: BusinessExchange,
    campaign: CampaignJson,
    castleMap: CastleMap,
    cheatingBoat: CheatingBoatLevelJson,
    childAwakeSkillJson: ChildAwakeSkillJson,
    childCity: RedChildrenCityJson,
    childSkill: ChildSkillJson,
    childTrainSeries: ChildTrainSeriesJson,
    cityDevelopJson: CityDevelopJson,
    cityFacade: CityFacadeJson,
    cityFeature: CityFeatureJson,
    cityFightExchange: CityFightExchangeJson,
    coexistJson: CoexistJson,
    collectionEventConfig: CollectionEventConfig,
    defaultSetting: DefaultSettingJson,
    digTreasure: DigForTreasureJson,
    dispatchTaskName: DispatchTaskJson,
    disptachInfo: EliteForceDispatchJson,
    dropListJson: DropListJson,
    eliteCard: EliteCardJson,
    eliteCfg: EliteCfgJson,
    eliteForceJson: EliteForceJson,
    eliteForceLvUp: EliteForceLvUpJson,
    eliteForceSkill: EliteForceSkillJson,
    enchantJson: EnchantJson,
    equipment: EquipmentJson,
    etched: EtchedJson,
    etchedUpgradeCost: EtchedUpgradeCostJson,
    eventHitJson: EventHitJson,
    exclusiveWeapon: ExclusiveWeaponJson,
    exclusiveWeaponAttrs: ExclusiveWeaponAttrsJson,
    exclusiveWeaponDrawing: ExclusiveWeaponDrawingJson,
    exclusiveWeaponStruct: ExclusiveWeaponStructJson,
    expower: ExpowerJson,
    famous: FamousJson,
    formation: FormationJson,
    general: GeneralJson,
    generalCard: GeneralCard,
    generalLinkCfg: GeneralLinkCfgJson,
    generalLinkData: GeneralLinkDataJson,
    generalSkin: GeneralSkinJson,
    generalSuper: GeneralSuperJson,
    generalTalkJson: GeneralTalkJson,
    h5Cfg: H5CfgJson,
    hitTankJson: HitTankJson,
    hobby: HobbyJson,
    holyBattleEnemy: HolyBattleEnemyJson,
    holyBattleMap: HolyBattleMapJson,
    holyBattleTask: HolyBattleTaskJson,
    horseBloodJson: HorseBloodJson,
    horseJson: HorseJson,
    horseTrainingJson: HorseTrainingJson,
    huntingJson: HuntingJson,
    imgConfig: ImgConfig,
    inheritActivation: InheritActivationJson,
    intensify: IntensifyJson,
    itemCast: ItemCastJson,
    itemComposite: ItemCompositeJson,
    junYinEXP: JunYinEXPJson,
    knightTower: KnightTowerJson,
    legionCfg: LegionCfg,
    levelFunction: LevelFunctionJson,
    levelLimit: LevelLimit,
    livenessJson: LivenessJson,
    mainCityDialogConfig: MainCityDialogConfig,
    majestyHead: MajestyHeadJson,
    majestySkill: MajestySkill,
    mapCfg: MapCfg,
    material: MaterialJson,
    medal: MedalConfig,
    militaryBook: MilitaryBookJson,
    nationPosJson: NationPosJson,
    nationPosSalLevelJson: NationPosSalLevelJson,
    newGuide: NewGuideJson,
    nobilityData: NobilityDataJson,
    nobilityReward: NobilityRewardJson,
    npcDialog: NpcDialogJson,
    onlineRewardJson: OnlineRewardJson,
    passPortData: PassPortDataJson,
    patrol: PatrolJson,
    pointGeneralLvUp: PointGeneralLvUpJson,
    prestigeConfig: PrestigeConfigJson,
    productCfg: ProductCfgJson,
    purpleAchievement: PurpleAchievementJson,
    purpleChildrenSkill: PurpleChildrenSkillJson,
    purpleDigForTreasure: PurpleDigForTreasureJson,
    qxIntegralReward: QxIntegralRewardJson,
    qxMatchReward: QxMatchRewardJson,
    qxRankReward: QxRankRewardJson,
    raidCfgJson: RaidCfgJson,
    redChildSkill: RedChildrenSkillJson,
    RedLandAreaMapJson,
    redLandBattleRewards: RedLandBattleRewards,
    redlandCityBuff: RedLandCityBuffJson,
    redLandMap: RedLandMapJson,
    redLandOccupyReward: RedLandOccupyRewardJson,
    reinforceSoldier: ReinforcedSoldierJson,
    requirementIncidentJson: RequirementIncidentJson,
    requirementTypeJson: RequirementTypeJson,
    seaTradeGoods: SeaTradeGoodsJson,
    seniorArmiesLevel: SeniorArmiesLevelJson,
    seniorMedal: SeniorMedalJson,
    sevenDayRegisterJson: SevenDayRegisterJson,
    sevenRegisterJson: SevenRegisterJson,
    shopItem: ShopItemJson,
    skill: SkillJson,
    skillCard: SkillCardJson,
    skillUpgrade: SkillUpgradeJson,
    skillUpgradeCost: SkillUpgradeCostJson,
    soldier: SoldierJson,
    souls: SoulsJson,
    speicalEvtJson: SpeicalEvtJson,
    supremacy: SupremacyJson,
    task: Task,
    taskSection: TaskSection,
    taskText: TaskText,
    tech: TechJson,
    token: Token,
    towerConfig: TowerConfig,
    txCfg: TxCfgJson,
    types: Type,
    vipConfig: VipConfig,
    vipFunc: VipFunc,
    vipGift: VipGift,
    vipShopGift: VipShopGift,
    wifeEffectJson: WifeEffectJson,
    womanLevelJson: WomanLevelJson,
    womenJson: WomenJson,
    womenSpeakTalkJson: WomenSpeakTextJson,
    womenTalkJson: WomenTalkJson,
    worldBoss: WorldBossJson,
    worldBossAchieveReward: WorldBossAchieveReward,
    worldBossReward: WorldBossReward,
    worldMap: WorldMapJson,
  }) satisfies Record<string, TableClass>;

/** Table files without an accessor of their own: features read them by their name. */
export const plainFiles = [
  'AncientGoldTrader',
  'AncientNormalTrader',
  'DQ1',
  'DQ2',
  'DQ3',
  'LegionGift',
  'RLRes1',
  'RLRes2',
  'ResCfg',
  'ResourceMap',
  'SevenLogin',
  'shanyueshili',
  'shanyue2',
];

/**
 * Taken from the function's type, so nothing runs here. It depends on `satisfies` above, which
 * checks the entries but keeps their exact names and classes. Were the result annotated as
 * `Record<string, TableClass>` instead, any string would pass as a table name, and every table
 * would be known only by its common type. As it is, `skill` maps to `SkillJson` with all its own
 * methods. Keys are thus part of the interface: renaming one renames the accessor.
 * `RedLandAreaMapJson` is written in shorthand, so there renaming the class would do the same.
 */
type TableClasses = ReturnType<typeof tableClasses>;

/** The one object of each table. */
export type Tables = { readonly [Name in keyof TableClasses]: InstanceType<TableClasses[Name]> };
