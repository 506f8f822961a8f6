/*
 * Ties the keys of `ViewModule` to the types of the screens behind them, so that what a screen is
 * opened with can be checked at compile time. `Screens` is the table; `ScreenOf` looks a key up in
 * it, `ParamsOf` goes on to the parameters of that screen's `init`, and `ContentParamsOf` drops
 * the first of these for content inside a dialog. `Declared` and `ToCome` cover two special cases:
 * a class with no `init` of its own, and a screen known so far by its parameters alone. All of it
 * is types, which vanish on compiling, so nothing here loads, creates or checks a screen at run
 * time.
 */
import type { View } from '@/core/common/View';
import type { ViewModule } from '@/core/enum/ViewModule';

/**
 * The class of each screen, a line each in alphabetical order: its `init` says what the screen is opened with. One
 * that is still to come needs a line only if it takes something.
 */
export interface Screens {
  /**
   * The inline `import(...)` names a class as a type and does not load its module. The table can
   * therefore mention screens that themselves open others by key, without adding a circular import
   * at run time. The key in brackets has to exist in `ViewModule`, and a path or class name that
   * does not resolve fails to compile, so renaming a screen means changing its line here too.
   * Lookup goes by key; the position of a line has no influence on the result.
   */
  [ViewModule.ACTIVE_PANEL_VIEW]: import('@/modules/main_city/ActivePanelView').ActivePanelView;
  [ViewModule.ADJUST_NUM_UI]: import('@/core/common/AdjustNumView').AdjustNumView;
  [ViewModule.ADJUST_NUM_UI1]: import('@/core/common/AdjustNumNewView').AdjustNumNewView;
  [ViewModule.AGE_TIP_VIEW]: import('@/modules/login/AgeTipView').AgeTipView;
  /**
   * `SDKMgr` opens this for both the privacy text and the agreement, and only in App Store
   * editions; the others hand the address to `toUrl`. It passes a single object with `url` and
   * `title`, where the title is already the translated text and not the language key. A change to
   * what `init` takes here has to be carried over to `_showPage`.
   */
  [ViewModule.AGREEMENT_SHOW_VIEW]: import('@/modules/login/ShowAgreemengView').ShowAgreemengView;
  [ViewModule.ANCIENT_CITY]: import('@/modules/ancient_city/AncientCityMain').AncientCityMain;
  [ViewModule.ANCIENT_CITY_EXPLORE]: import('@/modules/ancient_city/AncientCityExploreView').AncientCityExploreView;
  [ViewModule.ANCIENT_CITY_MEET_NPC]: import('@/modules/ancient_city/MeetNpc').MeetNpc;
  [ViewModule.ANCIENT_CITY_ONE_KEY_REWARD]: import('@/modules/ancient_city/one_key/AncientCityOneKeyRewardView').AncientCityOneKeyRewardView;
  [ViewModule.ARENA_CHALLENGE_UI]: import('@/modules/arena/duel/ChallengePlayBattle').ChallengePlayBattle;
  [ViewModule.ARENA_HISTORY_VIEW]: import('@/modules/arena/ArenaHistoryReportView').ArenaHistoryReportView;
  [ViewModule.ARENA_TOP_BATTLE_VIEW]: import('@/modules/arena/ArenaTopBattleReportView').ArenaTopBattleReportView;
  [ViewModule.ARENA_VIEW]: import('@/modules/arena/ArenaView').ArenaView;
  [ViewModule.ALL_MAIL_VIEW]: import('@/modules/mail/AllMailView').AllMailView;
  [ViewModule.APPOINT_FINAL_CHOOSE_POP]: import('@/modules/appoint/AppointFinalChoosePopView').AppointFinalChoosePopView;
  /**
   * The name after `import(...)` is the exported class, which need not match the file: here the
   * file name ends in `View` and the class name does not. Copying the file name into that place
   * would not compile.
   */
  [ViewModule.APPOINT_GOLD_CHOOSE_VIEW]: import('@/modules/appoint/AppointGoldChooseView').AppointGoldChoose;
  [ViewModule.APPOINT_TEN]: import('@/modules/appoint/AppointTen').AppointTen;
  [ViewModule.AREA_CITY_CHANGE_FLAG]: import('@/modules/area/ChangeFlag').ChangeFlag;
  [ViewModule.AREA_CITY_CHANGE_SKIN]: import('@/modules/area/ChangeSkin').ChangeSkin;
  [ViewModule.AREA_CITY_VIEW]: import('@/modules/area/AreaCity').AreaCity;
  [ViewModule.AREA_MAP_VIEW]: import('@/modules/area/AreaView').AreaView;
  [ViewModule.AREA_RESOURCE_VIEW]: import('@/modules/area/AreaResourceView').AreaResourceView;
  [ViewModule.AREA_VASSALS_VIEW]: import('@/modules/area/VassalsView').VassalsView;
  [ViewModule.ASSISTANT_FINISH_VIEW]: import('@/modules/assistant/AssistantAutoFinishUI').AssistantAutoFinishUI;
  [ViewModule.ASSISTANT_SET_CITY_FIGHT]: import('@/modules/assistant/AssistantSetCityFight').AssistantSetCityFight;
  [ViewModule.ASSISTANT_SET_HUNT]: import('@/modules/assistant/AssistantSetHunt').AssistantSetHunt;
  [ViewModule.ASSISTANT_SET_INVEST]: import('@/modules/assistant/AssistantSetInvest').AssistantSetInvest;
  [ViewModule.ASSISTANT_SET_JAR]: import('@/modules/assistant/AssistantSetJar').AssistantSetJar;
  [ViewModule.ASSISTANT_SET_LEVY]: import('@/modules/assistant/AssistantSetLevy').AssistantSetLevy;
  [ViewModule.ASSISTANT_SET_PIRATE]: import('@/modules/assistant/AssistantSetPirate').AssistantSetPirate;
  [ViewModule.ASSISTANT_SET_SMELT]: import('@/modules/assistant/AssistantSetSmelt').AssistantSetSmelt;
  [ViewModule.ASSISTANT_SET_SPIN]: import('@/modules/assistant/AssistantSetSpin').AssistantSetSpin;
  [ViewModule.ASSISTANT_SET_TAVERN_TALK]: import('@/modules/assistant/AssistantSetTavernTalk').AssistantSetTavernTalk;
  [ViewModule.ASSISTANT_SET_TOWER]: import('@/modules/assistant/AssistantSetTower').AssistantSetTower;
  [ViewModule.ASSISTANT_VIEW]: import('@/modules/assistant/AssistantUI').AssistantUI;
  [ViewModule.AUTO_SEA_GOOD_CHOOSE]: import('@/modules/sea_trade/GoodChoiceView').GoodChoiceView;
  [ViewModule.AUTO_SEA_TRADE_VIEW]: import('@/modules/sea_trade/AutoSeaTradeView').AutoSeaTradeView;
  [ViewModule.BATTLE_GROUP_VIEW]: import('@/modules/battle_group/BattleGroupView').BattleGroupView;
  [ViewModule.BATTLE_RESULT_VIEW]: import('@/modules/battle/BattleResultView').BattleResultView;
  [ViewModule.BATTLE_VIEW]: import('@/modules/battle/BattleView').BattleView;
  [ViewModule.BOOK_BOX_VIEW]: import('@/modules/military_book/BookBoxView').BookBoxView;
  /**
   * Shares its class with `PRE_FIGHT_FORMATION_VIEW`. The two keys stay distinct for whoever opens
   * or looks up a screen, but `ParamsOf` gives the same list for both, so a new required parameter
   * of `init` has to be supplied by the callers of either key.
   */
  [ViewModule.BROKEN_FORMATION_VIEW]: import('@/modules/campaign/prefight/PreFightFormationView').PreFightFormationView;
  [ViewModule.BUILD_LEVEL_UP_VIEW]: import('@/modules/main_city/BuildLevelUpView').BuildLevelUpView;
  [ViewModule.BUILD_TEAM_VIEW]: import('@/modules/main_city/BuildTeamView').BuildTeamView;
  [ViewModule.BUY_ORDER_VIEW]: import('@/modules/main_city/BuyOrderView').BuyOrderView;
  [ViewModule.CAMPAIGN_VIEW]: import('@/modules/campaign/CampaignView').CampaignView;
  /**
   * Two keys lead to `ChallengeView`, this one and `CHALLENGE_VIEW`. The types cannot tell which
   * of them was used, because the class and its parameters are the same for both; code that
   * depends on the difference has to get it from the key or from an argument of `init`.
   */
  [ViewModule.CHALLENGE_NATION_VIEW]: import('@/modules/challenge/ChallengeView').ChallengeView;
  [ViewModule.CHALLENGE_VIEW]: import('@/modules/challenge/ChallengeView').ChallengeView;
  [ViewModule.CHAT_VIEW]: import('@/modules/chat/ChatView').ChatView;
  [ViewModule.CHEST_OPEN_VIEW]: import('@/modules/store/ChestOpenView').ChestOpenView;
  [ViewModule.CHILD_ACHIEVEMENT_VIEW]: import('@/modules/child/achievement/ChildAchievementUI').ChildAchievementUI;
  [ViewModule.CHILD_ACHIEVE_GET_VIEW]: import('@/modules/child/achievement/ChildAchieveGetUI').ChildAchieveGetUI;
  [ViewModule.CHILD_AWAKE_AUTO_VIEW]: import('@/modules/child/awake/ChildAwakeAutoView').ChildAwakeAutoView;
  [ViewModule.CHILD_AWAKE_PANEL]: import('@/modules/child/awake/ChildAwakePanel').ChildAwakePanel;
  [ViewModule.CHILD_CHANGE_NAME_VIEW]: import('@/modules/child/birth/ChildChangeNameView').ChildChangeNameView;
  [ViewModule.CHILD_CITY_INFO_VIEW]: import('@/modules/child/city/ChildCityInfoPopView').ChildCityInfoPopView;
  [ViewModule.CHILD_FINISH_PREVIEW]: import('@/modules/child/preview/ChildFinishPreview').ChildFinishPreview;
  [ViewModule.CHILD_DOUBLE_HIT_VIEW]: import('@/modules/child/awake/ChildDoubleHitUI').ChildDoubleHitUI;
  /**
   * Stands in the table without a class, so that callers are already held to passing one
   * `ChildData`. `ParamsOf` gives `[ChildData]` for this key; without the line it would give `[]`,
   * and the argument would count as one too many. Once the class exists, its import type can take
   * the place of `ToCome`, and callers stay valid as long as its `init` accepts the same list.
   */
  [ViewModule.CHILD_PURPLE_DIG_VIEW]: ToCome<[import('@/cache/child/ChildData').ChildData]>;
  /**
   * The order in the tuple is the order of the arguments: first the child, then the kind of
   * training. As a worked case, `ParamsOf` gives `[ChildData, CHILD_PURPLE_TRAIN_TYPE]`, since a
   * fixed tuple passes through `Declared` unchanged. `ContentParamsOf` takes the first entry for
   * the dialog and leaves `[CHILD_PURPLE_TRAIN_TYPE]`. It does so by position and not by type, so
   * it only makes sense for screens whose first parameter really is a dialog.
   */
  [ViewModule.CHILD_PURPLE_TRAIN_VIEW]: ToCome<
    [
      import('@/cache/child/ChildData').ChildData,
      import('@/core/enum/ChildEnum').CHILD_PURPLE_TRAIN_TYPE,
    ]
  >;
  /**
   * Takes the child alone, like the dig screen above and unlike the training screen, which wants a
   * second argument. Passing a training kind here as well would be an error, because a tuple of
   * one entry admits exactly one argument.
   */
  [ViewModule.CHILD_PURPLE_VIEW]: ToCome<[import('@/cache/child/ChildData').ChildData]>;
  /**
   * Opened with the data of a weapon and not with a child, unlike the neighbouring `CHILD_PURPLE`
   * lines. The selection screen below does start with the child and adds a list of numbers, which
   * is `readonly`: the screen may read the caller's array but cannot change it through that
   * parameter without a cast.
   */
  [ViewModule.CHILD_PURPLE_WEAPON_INFO_VIEW]: ToCome<
    [import('@/static_data/ExclusiveWeaponData').ExclusiveWeaponData]
  >;
  /** The skills to choose from. */
  [ViewModule.CHILD_PURPLE_WEAPON_SELECT_VIEW]: ToCome<
    [import('@/cache/child/ChildData').ChildData, readonly number[]]
  >;
  [ViewModule.CHILD_REBUILD_ATTR_VIEW]: import('@/modules/child/study/ChildRebuildAttrView').ChildRebuildAttrView;
  [ViewModule.CHILD_REBUILD_SKILL_VIEW]: import('@/modules/child/study/ChildRebuildSkillView').ChildRebuildSkillView;
  [ViewModule.CHILD_SCHOOL_VIEW]: import('@/modules/child/school/ChildSchoolView').ChildSchoolView;
  [ViewModule.CHILD_SKILL_INFO_VIEW]: import('@/modules/child/preview/SkillInfoLayer').SkillInfoLayer;
  [ViewModule.CHILD_SKILL_PREVIEW]: import('@/modules/child/preview/ChildSkillPreview').ChildSkillPreview;
  [ViewModule.CHILD_STEP_UP_VIEW]: import('@/modules/child/school/ChildStepUpUI').ChildStepUpUI;
  [ViewModule.CHILD_TEACHER_VIEW]: import('@/modules/child/teacher/ChildTeacherView').ChildTeacherView;
  [ViewModule.CHOOSE_ACCOUNT_VIEW]: import('@/modules/login/ChooseAccountView').ChooseAccountView;
  [ViewModule.CHOOSE_ROLE_FOR_VEXA_VIEW]: import('@/modules/login/ChooseRoleForVexaView').ChooseRoleForVexaView;
  [ViewModule.CITY_SKIN_BOX_VIEW]: import('@/modules/main_city/CitySkinBoxView').CitySkinBoxView;
  [ViewModule.COLLECTED_GENERAL_EFFECT_VIEW]: import('@/modules/general/skin/CollectedGeneralEffectView').CollectedGeneralEffectView;
  [ViewModule.COLLECTED_GENERAL_VIEW]: import('@/modules/general/skin/CollectedGeneralBoxView').CollectedGeneralBoxView;
  [ViewModule.COMMAND_CUR_SKILL_VIEW]: import('@/modules/command/CommandCurSkillPopView').CommandCurSkillPopView;
  [ViewModule.COMMAND_SOLIDER_SELECT_VIEW]: import('@/modules/command/CommandSoliderSelectPopView').CommandSoliderSelectPopView;
  [ViewModule.COLORFUL_ACTIVITY_VIEW]: import('@/modules/colorful_activity/ColorfulActivityUI').ColorfulActivityUI;
  [ViewModule.COMMON_ACTIVITY_VIEW]: import('@/modules/activity/CommonActivityView').CommonActivityView;
  [ViewModule.COMMON_ADJUST_ITEM_NUM_VIEW]: import('@/core/common/CommonAdjustItemNumView').CommonAdjustItemNumView;
  [ViewModule.COMMON_BOARD_VIEW]: import('@/modules/common_ui/BoardView').BoardView;
  /**
   * `WAREHOUSE_DIALOG_VIEW` further down uses this class too, so its `init` serves both keys. A
   * parameter added for one of them shows up in `ParamsOf` of the other; making it optional keeps
   * the existing calls of both valid.
   */
  [ViewModule.COMMON_DIALOG_VIEW]: import('@/core/common/CommonDialogView').CommonDialogView;
  [ViewModule.COMMON_HEAD_UI]: import('@/core/common/CommonHeadView').CommonHeadView;
  [ViewModule.COMMON_REWARD_UI]: import('@/core/common/CommonRewardUI').CommonRewardUI;
  [ViewModule.COMMON_VIEW]: import('@/core/common/CommonView').CommonView;
  [ViewModule.COMPETITION_BATTLE_RECORD_VIEW]: import('@/modules/competition/BattleRecordView').BattleRecordView;
  [ViewModule.COMPETITION_HERO_SHOW_VIEW]: import('@/modules/competition/HeroShowView').HeroShowView;
  [ViewModule.COMPETITION_HERO_STORY_VIEW]: import('@/modules/competition/HeroStoryView').HeroStoryView;
  [ViewModule.COMPETITION_INSPIRE_RECORD_VIEW]: import('@/modules/competition/InspireRecordView').InspireRecordView;
  [ViewModule.COMPETITION_PLAYER4_VIEW]: import('@/modules/competition/Player4View').Player4View;
  [ViewModule.COMPETITION_PLAYER8_VIEW]: import('@/modules/competition/Player8View').Player8View;
  [ViewModule.COMPETITION_RULE_VIEW]: import('@/modules/competition/RuleView').RuleView;
  [ViewModule.COMPETITION_SELF_RECORD_VIEW]: import('@/modules/competition/SelfBattleRecordView').SelfBattleRecordView;
  [ViewModule.COMPETITION_TOOL_VIEW]: import('@/modules/competition/ToolView').ToolView;
  [ViewModule.COMPETITION_VIEW]: import('@/modules/competition/CompetitionView').CompetitionView;
  [ViewModule.CONFIDANT_APPEAR_EVENT_PANEL]: import('@/modules/confidant/talk/ConfidantAppearEventPanel').ConfidantAppearEventPanel;
  [ViewModule.CONFIDANT_BEAUTY_VIEW]: import('@/modules/confidant/info/ConfidantBeautyUI').ConfidantBeautyUI;
  [ViewModule.CONFIDANT_FAMOUS_PANEL]: import('@/modules/confidant/gift/ConfidantFamousPanel').ConfidantFamousPanel;
  [ViewModule.CONFIDANT_ONEKEY_FIND_VIEW]: import('@/modules/confidant/search/ConfidantOneKeyFindUI').ConfidantOneKeyFindUI;
  [ViewModule.CONFIDANT_ONE_KEY_FAMOUS]: import('@/modules/confidant/gift/ConfidantOneKeyFamous').ConfidantOneKeyFamous;
  [ViewModule.CONFIDANT_TALK_VIEW]: import('@/modules/confidant/talk/ConfidantTalkPanel').ConfidantTalkPanel;
  [ViewModule.CONFIDANT_VIEW]: import('@/modules/confidant/window/ConfidantUI').ConfidantUI;
  [ViewModule.CONFIDANT_WELCOME_SET_VIEW]: import('@/modules/confidant/welcome/ConfidantWelcomeSetUI').ConfidantWelcomeSetUI;
  [ViewModule.CONFIDANT_WELCOME_VIEW]: import('@/modules/confidant/welcome/ConfidantWelcomeUI').ConfidantWelcomeUI;
  [ViewModule.CONFIDANT_WIFE_VIEW]: import('@/modules/confidant/wife/ConfidantWifeUI').ConfidantWifeUI;
  [ViewModule.COPY_VIEW]: import('@/modules/campaign/CopyView').CopyView;
  /**
   * The same class as `LOGIN_HELP_VIEW`, reached under a second key. Both therefore accept the
   * same arguments, and a change to `LoginHelpView` affects the two ways of opening it alike.
   */
  [ViewModule.CUSTOMER_SERVICE_VIEW]: import('@/modules/login/LoginHelpView').LoginHelpView;
  [ViewModule.CROSSBATTLE_DROP_FLAG_VIEW]: import('@/modules/crossbattle/drops/DropFlagView').DropFlagView;
  [ViewModule.CROSSBATTLE_GENERAL_DETAIL_VIEW]: import('@/modules/crossbattle/fight/GeneralDetailView').GeneralDetailView;
  [ViewModule.CROSSBATTLE_SELF_DROP_FLAG_VIEW]: import('@/modules/crossbattle/drops/SelfDropFlagView').SelfDropFlagView;
  [ViewModule.DAILY_ACTIVITY_VIEW]: import('@/modules/daily/DailyActivityView').DailyActivityView;
  [ViewModule.DEMOTION_EXPLAIN_VIEW]: import('@/modules/general/demotion/DemotionGeneralExplainView').DemotionGeneralExplainView;
  [ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW]: import('@/modules/general/demotion/DemotionTokenConfirmView').DemotionTokenConfirmView;
  [ViewModule.DEMOTION_TOKEN_VIEW]: import('@/modules/general/demotion/DemotionTokenView').DemotionTokenView;
  [ViewModule.DRAW_SEVEN_VIEW]: import('@/modules/activity/DrawSevenUI').DrawSevenUI;
  [ViewModule.ELITE_DROP_VIEW]: import('@/modules/campaign/elite/EliteDropView').EliteDropView;
  [ViewModule.ELITE_MAX_VIEW]: import('@/modules/campaign/EliteMaxView').EliteMaxView;
  [ViewModule.ELITE_VIEW]: import('@/modules/campaign/elite/EliteView').EliteView;
  [ViewModule.EQUIP_FLAG_COMPOSE_VIEW]: import('@/modules/equipment/flag/EquipmentFlagComposePopView').EquipmentFlagComposePopView;
  [ViewModule.EQUIP_WEAPON_DECOMPOSE]: import('@/modules/equipment/exclusive/EquipmentWeaponDecomposeUI').EquipmentWeaponDecomposeUI;
  [ViewModule.EQUIP_WEAPON_REPLACE]: import('@/modules/equipment/exclusive/EquipmentWeaponReplaceUI').EquipmentWeaponReplaceUI;
  [ViewModule.FCM_VERIFY_VIEW]: import('@/modules/login/FcmVerifyView').FcmVerifyView;
  [ViewModule.FIGHT_FORCE_PANEL]: import('@/modules/common_ui/FightForcePanel').FightForcePanel;
  [ViewModule.GENERAL_ATTR_SOURCE_VIEW]: import('@/modules/general/GeneralAttrSourceView').GeneralAttrSourceView;
  [ViewModule.GENERAL_COLLECTION_ADDITION_VIEW]: import('@/modules/general/skin/CollectionGeneralAdditionUI').CollectionGeneralAdditionUI;
  [ViewModule.GENERAL_COLLECTION_VIEW]: import('@/modules/general/skin/CollectionGeneralUI').CollectionGeneralUI;
  [ViewModule.GENERAL_CONVERT_VIEW]: import('@/modules/equipment/exchange/GeneralMeritConvertPopView').GeneralMeritConvertPopView;
  /**
   * Easily confused with `GENERAL_EXCHANGE_VIEW`: this key leads to `GeneralExchangePopView` under
   * `equipment/exchange`, while that one leads to `GeneralExchangeUI` under `general/equipment`.
   * `GENERAL_INTENSIFY_VIEW` is a third class again, `GeneralArmyIntensifyUI`. Go by the import
   * and not by the wording of the key when looking for the code of a screen.
   */
  [ViewModule.GENERAL_EQUIPMENT_INTENSIFY_VIEW]: import('@/modules/equipment/exchange/GeneralExchangePopView').GeneralExchangePopView;
  [ViewModule.GENERAL_EQUIP_DETAIL_VIEW]: import('@/modules/general/equipment/GeneralEquipDetailUI').GeneralEquipDetailUI;
  [ViewModule.GENERAL_EXCHANGE_VIEW]: import('@/modules/general/equipment/GeneralExchangeUI').GeneralExchangeUI;
  [ViewModule.GENERAL_EX_WEAPON_VIEW]: import('@/modules/general/weapon/GeneralExWeapinPopView').GeneralExWeapinPopView;
  [ViewModule.GENERAL_FEAST_TIPS]: import('@/modules/general/feast/GeneralFeastTips').GeneralFeastTips;
  [ViewModule.GENERAL_FLAG_FILTER_VIEW]: import('@/modules/general/equipment/GeneralFlagFilterUI').GeneralFlagFilterUI;
  [ViewModule.GENERAL_FLAG_INFO_VIEW]: import('@/modules/equipment/flag/GeneralFlagInfoUI').GeneralFlagInfoUI;
  [ViewModule.GENERAL_GET_SKIN_VIEW]: import('@/modules/general/arm/GeneralGetSkinPopView').GeneralGetSkinPopView;
  [ViewModule.GENERAL_INFO_POP_VIEW]: import('@/modules/pre_fight/GeneralInfoPopView').GeneralInfoPopView;
  [ViewModule.GENERAL_INSIGHT_VIEW]: import('@/modules/general/insight/GeneralInsightPopView').GeneralInsightPopView;
  [ViewModule.GENERAL_INTENSIFY_VIEW]: import('@/modules/general/arm/GeneralArmyIntensifyUI').GeneralArmyIntensifyUI;
  [ViewModule.GENERAL_LOCK_VIEW]: import('@/modules/general/equipment/GeneralLockPopView').GeneralLockPopView;
  [ViewModule.GENERAL_POINT_CHOOSE_GENERAL_VIEW]: import('@/modules/general/stage/GeneralAppointStageChooseGeneralView').GeneralAppointStageChooseGeneralView;
  [ViewModule.GENERAL_POINT_DOWN_GENERAL_VIEW]: import('@/modules/general/stage/GeneralAppointStageDownGeneralView').GeneralAppointStageDownGeneralView;
  [ViewModule.GENERAL_POINT_EXPLAIN_VIEW]: import('@/modules/general/stage/GeneralAppointStageExplainView').GeneralAppointStageExplainView;
  [ViewModule.GENERAL_RAPID_DRILL_HELP_VIEW]: import('@/modules/general/drill/GeneralRapidDrillHelpPopView').GeneralRapidDrillHelpPopView;
  [ViewModule.GENERAL_RAPID_DRILL_VIEW]: import('@/modules/general/drill/GeneralRapidDrillPopView').GeneralRapidDrillPopView;
  [ViewModule.GENERAL_SEAL_DEMOTION_VIEW]: import('@/modules/general/seal/GeneralSealDemotionPopView').GeneralSealDemotionPopView;
  [ViewModule.GENERAL_SEAL_LIST_VIEW]: import('@/modules/general/seal/GeneralSealListPopView').GeneralSealListPopView;
  [ViewModule.GENERAL_SEAL_REWARD_VIEW]: import('@/modules/general/seal/GeneralSealRewardPopView').GeneralSealRewardPopView;
  [ViewModule.GENERAL_SKILL_INFO_VIEW]: import('@/modules/general/GeneralSkillInfoPopView').GeneralSkillInfoPopView;
  [ViewModule.GENERAL_SKILL_UPGRADE_VIEW]: import('@/modules/general/GeneralSkillUpgradePopView').GeneralSkillUpgradePopView;
  [ViewModule.GENERAL_SKIN_LIST_VIEW]: import('@/modules/general/arm/GeneralSkinUI').GeneralSkinUI;
  [ViewModule.GENERAL_SOLDIER_RESET_VIEW]: import('@/modules/general/arm/GeneralSoldierResetPopView').GeneralSoldierResetPopView;
  [ViewModule.GENERAL_SOLDIRES_LOCK_VIEW]: import('@/modules/general/arm/GeneralSoldiersLockPopView').GeneralSoldiersLockPopView;
  [ViewModule.GENERAL_STAMP_VIEW]: import('@/modules/equipment/GeneralStampPopView').GeneralStampPopView;
  [ViewModule.GENERAL_SWEEP_VIEW]: import('@/modules/campaign/sweep/GeneralSweepPopView').GeneralSweepPopView;
  /**
   * `SWORN_VIEW` maps to this class as well. Because the table holds types only, sharing a class
   * says nothing about sharing an instance; it means that both keys have the same `init`
   * signature.
   */
  [ViewModule.GENERAL_SWORN_VIEW]: import('@/modules/general/GeneralSwornPopView').GeneralSwornPopView;
  [ViewModule.GENERAL_VIEW]: import('@/modules/general/older/GeneralView').GeneralView;
  [ViewModule.GENERAL_WEAPON_SKILL_DESC]: import('@/modules/general/weapon/GeneralWeaponSkillPopView').GeneralWeaponSkillPopView;
  [ViewModule.GIFT_TICKET_VIEW]: import('@/modules/role_attr/GiftTicketView').GiftTicketView;
  /**
   * The empty tuple makes `init` take no arguments. `ParamsOf` works this out as follows:
   * `Parameters` gives `[]`, the test `unknown[] extends []` in `Declared` fails because an array
   * of unknown length does not fit an empty tuple, and `[]` is returned as it is. A key without a
   * line would get `[]` too, so the parameters come out the same; the difference is that
   * `ScreenOf` gives `ToCome<[]>` here and plain `View` there.
   */
  [ViewModule.HIT_TANK_VIEW]: ToCome<[]>;
  [ViewModule.HOT_UPDATE_VIEW]: import('@/modules/loading/HotUpdateView').HotUpdateView;
  [ViewModule.INCOME_FIND_VIEW]: import('@/modules/main_city/IncomeFindView').IncomeFindView;
  /**
   * Not the same screen as `GENERAL_INSIGHT_VIEW`, which maps to `GeneralInsightPopView` in
   * another folder. The two keys have separate classes, so their parameters can differ, and an
   * argument list that suits one need not suit the other. `SKILL_VIEW` below likewise has a class
   * of its own beside `GENERAL_SKILL_INFO_VIEW` and `GENERAL_SKILL_UPGRADE_VIEW`.
   */
  [ViewModule.INSIGHT_VIEW]: import('@/modules/general/older/GeneralInsightLogic').GeneralInsightLogic;
  [ViewModule.ITEM_WAY_VIEW]: import('@/modules/warehouse/ItemWayView').ItemWayView;
  [ViewModule.INSTANCE_GUIDE_VIEW]: import('@/modules/campaign/prefight/InstanceGuideView').InstanceGuideView;
  [ViewModule.INHERIT_CHOOSE_GENERAL_VIEW]: import('@/modules/general/demotion/InheritChooseGeneralView').InheritChooseGeneralView;
  [ViewModule.INHERIT_NOTICE_VIEW]: import('@/modules/general/demotion/InheritNoticeView').InheritNoticeView;
  [ViewModule.KNIGHT_FIGHT_VIEW]: import('@/modules/knight_tower/KnightTowerFightView').KnightTowerFightView;
  [ViewModule.KNIGHT_TOWER_VIEW]: import('@/modules/knight_tower/KnightTowerView').KnightTowerView;
  [ViewModule.LOADING_REPORT_VIEW]: import('@/modules/loading/LoadingReportView').LoadingReportView;
  [ViewModule.LOADING_RES_UI]: import('@/modules/loading/LoadingResUI').LoadingResUI;
  [ViewModule.LOADING_VIEW]: import('@/modules/loading/LoadingView').LoadingView;
  [ViewModule.LOGIN_ACCOUNT_LIST_VIEW]: import('@/modules/login/LoginAccountListView').LoginAccountListView;
  [ViewModule.LOGIN_AGREEMENT_VIEW]: import('@/modules/login/LoginAgreementView').LoginAgreementView;
  [ViewModule.LOGIN_BY_ACCOUNT_VIEW]: import('@/modules/login/LoginByAccountView').LoginByAccountView;
  [ViewModule.LOGIN_BY_ONE_KEY_VIEW]: import('@/modules/login/LoginView').LoginView;
  [ViewModule.LOGIN_BY_SDK_VIEW]: import('@/modules/login/LoginBySDKView').LoginBySDKView;
  [ViewModule.LOGIN_ERROR_TIPS_VIEW]: import('@/modules/login/LoginErrorTipsView').LoginErrorTipsView;
  [ViewModule.LOGIN_FIRST_VIEW]: import('@/modules/login/LoginFirstView').LoginFirstView;
  [ViewModule.LOGIN_GUEST_TIPS_VIEW]: import('@/modules/login/LoginGuestTipsView').LoginGuestTipsView;
  [ViewModule.LOGIN_HELP_VIEW]: import('@/modules/login/LoginHelpView').LoginHelpView;
  [ViewModule.LOGIN_REWARD_DETAIL_VIEW]: import('@/modules/daily_reward/LoginRewardDetailUI').LoginRewardDetailUI;
  [ViewModule.LOGIN_REWARD_VIEW]: import('@/modules/daily_reward/LoginRewardUI').LoginRewardUI;
  [ViewModule.MAIL_REPLY_PANEL]: import('@/modules/mail/ReplyView').ReplyView;
  [ViewModule.MAIN_CITY_VIEW]: import('@/modules/main_city/MainCityView').MainCityView;
  [ViewModule.MAIN_VIEW]: import('@/modules/login/MainView').MainView;
  /**
   * Shares `HelpTextView` with `NEW_WORLD_HELP_TEXT_VIEW`. Anything the two should show
   * differently has to come in through `init` or depend on the key, since the class type is
   * identical for both.
   */
  [ViewModule.MANSION_DESC_VIEW]: import('@/core/common/HelpTextView').HelpTextView;
  [ViewModule.MANSION_VIEW]: import('@/modules/main_city/MansionUI').MansionUI;
  [ViewModule.MASTER_AVATAR_BOX_VIEW]: import('@/modules/role_attr/MasterAvatarBoxView').MasterAvatarBoxView;
  [ViewModule.MENU_VIEW]: import('@/modules/main_city/MenuView').MenuView;
  /**
   * `SDKMgr.checkWifiState` opens this with three arguments: the translated warning, an empty
   * string, and a function that calls `gotoWifiSetting`. Their order is fixed by `init` of
   * `MessageBoxView`, so swapping or inserting a parameter there means adjusting that call as
   * well.
   */
  [ViewModule.MESSAGE_BOX_VIEW]: import('@/core/common/MessageBoxView').MessageBoxView;
  [ViewModule.MILITARYBOOK_EXCHANGE]: import('@/modules/military_book/MilitaryBook_Exchange').MilitaryBook_Exchange;
  [ViewModule.MILITARYBOOK_GET]: import('@/modules/military_book/MilitaryBook_Get').MilitaryBook_Get;
  [ViewModule.MILITARYBOOK_LEVELUP]: import('@/modules/military_book/MilitaryBook_LevelUp').MilitaryBook_LevelUp;
  [ViewModule.MILITARYBOOK_RANKUP]: import('@/modules/military_book/MilitaryBook_RankUp').MilitaryBook_RankUp;
  [ViewModule.MILITARYBOOK_SKILL]: import('@/modules/military_book/MilitaryBook_Skill').MilitaryBook_Skill;
  /**
   * The key is written in mixed case, unlike the other `MILITARYBOOK` keys around it. Enum members
   * are case-sensitive, so it has to be spelled exactly as `ViewModule` declares it; changing the
   * case here alone would name a member that is not the same one.
   */
  [ViewModule.MilitaryBook_FRAGSCHOOSE]: import('@/modules/military_book/MilitaryBook_FragsChoose').MilitaryBook_FragsChoose;
  [ViewModule.MONTH_SIGN_IN_VIEW]: import('@/modules/daily_reward/MonthSignInView').MonthSignInView;
  /**
   * The three `NEW_GUIDE_ENTER` keys share one class and so one parameter list. For a union of the
   * three, `ParamsOf` works out each key separately and joins the results, which are equal, so the
   * outcome is the same list as for a single key. Giving one of them a class with another `init`
   * would turn that into a union of different lists.
   */
  [ViewModule.NEW_GUIDE_ENTER_SHU]: import('@/modules/guide/NewGuideEnterView').NewGuideEnterView;
  [ViewModule.NEW_GUIDE_ENTER_WEI]: import('@/modules/guide/NewGuideEnterView').NewGuideEnterView;
  [ViewModule.NEW_GUIDE_ENTER_WU]: import('@/modules/guide/NewGuideEnterView').NewGuideEnterView;
  [ViewModule.NEW_ROLE_VIEW]: import('@/modules/login/NewRoleView').NewRoleView;
  [ViewModule.NEW_TASK_VIEW]: import('@/modules/new_task/NewTaskView').NewTaskView;
  [ViewModule.NEW_WORLD_HELP_TEXT_VIEW]: import('@/core/common/HelpTextView').HelpTextView;
  [ViewModule.NORMAL_BUILD_VIEW]: import('@/modules/equipment/rebuild/RebuildNormalBox').RebuildNormalBox;
  [ViewModule.NOTICE_UI]: import('@/modules/login/NoticeView').NoticeView;
  [ViewModule.ONE_USE_OR_OPEN_VIEW]: import('@/modules/store/OnKeyUseOrOpenView').OnKeyUseOrOpenView;
  [ViewModule.OPEN_GIFT_BOX]: import('@/modules/store/GiftBoxOpenView').GiftBoxOpenView;
  [ViewModule.OPEN_LEVEL_FUNC_VIEW]: import('@/modules/main_city/OpenLevelFuncView').OpenLevelFuncView;
  [ViewModule.OUT_OF_POWER_GENERAL_VIEW]: import('@/modules/general/older/NewOutOfPowerGeneral').NewOutOfPowerGeneral;
  [ViewModule.PATROL_TALK_VIEW]: import('@/modules/main_city/PatrolTalkView').PatrolTalkView;
  [ViewModule.PATROL_VIEW]: import('@/modules/main_city/PatrolUINew').PatrolUINew;
  [ViewModule.PATFACE_VIEW]: import('@/modules/activity/PatfaceView').PatfaceView;
  [ViewModule.PAY_CONFIRM_VIEW]: import('@/modules/recharge/PayConfirmView').PayConfirmView;
  [ViewModule.PAY_VIEW]: import('@/modules/recharge/PayView').PayView;
  [ViewModule.PAY_WEB_VIEW]: import('@/modules/recharge/PayWebView').PayWebView;
  [ViewModule.PREVIEW_ROLE_VIEW]: import('@/modules/role_attr/PreviewRoleInfo').PreviewRoleInfo;
  [ViewModule.PRE_FIGHT_FORMATION_VIEW]: import('@/modules/campaign/prefight/PreFightFormationView').PreFightFormationView;
  [ViewModule.PRE_FIGHT_VIEW]: import('@/modules/campaign/prefight/PreFightView').PreFightView;
  [ViewModule.PURPLE_TO_ORANGE]: import('@/modules/businessman/PurpleToOrange').PurpleToOrange;
  [ViewModule.RANK_POWER_VIEW]: import('@/modules/rank/RankPowerView').RankPowerView;
  [ViewModule.RECHARGE_APPSTORE_VIEW]: import('@/modules/recharge/RechargeAppstoreView').RechargeAppstoreView;
  [ViewModule.RECHARGE_GIFT_VIEW]: import('@/modules/recharge/RechargeGiftView').RechargeGiftView;
  [ViewModule.RECHARGE_VIEW]: import('@/modules/recharge/RechargeView').RechargeView;
  [ViewModule.RED_BAG_REWARD_POP_VIEW]: import('@/modules/red_packet/RedBagRewardPopView').RedBagRewardPopView;
  [ViewModule.RECONNECT_VIEW]: import('@/modules/common_ui/ReconnectUI').ReconnectUI;
  [ViewModule.REFINE_ATTRS_HELP_VIEW]: import('@/modules/equipment/refine/RefineAttrsHelpPopView').RefineAttrsHelpPopView;
  [ViewModule.REGISTER_VIEW]: import('@/modules/login/RegisterView').RegisterView;
  [ViewModule.REPEAT_FIGHT_VIEW]: import('@/modules/campaign/prefight/RepeatFightView').RepeatFightView;
  [ViewModule.RESOURCE_ITEM_VIEW]: import('@/modules/area/ResourceItemView').ResourceItemView;
  [ViewModule.RES_WAY_VIEW]: import('@/core/common/ResWayView').ResWayView;
  /**
   * The class is `OfflineRewardUI` from the daily rewards, although the key speaks of a dialog. It
   * has nothing in common with the line of `COMMON_DIALOG_VIEW`; whatever its callers pass is
   * decided by the `init` of this class alone.
   */
  [ViewModule.REWARD_DIALOG_VIEW]: import('@/modules/daily_reward/OfflineRewardUI').OfflineRewardUI;
  [ViewModule.RIGHT_TOP_BAR_VIEW]: import('@/modules/main_city/RightTopBarView').RightTopBarView;
  [ViewModule.ROLE_ATTR_ACCOUNT_VIEW]: import('@/modules/login/RoleAttrAccountView').RoleAttrAccountView;
  [ViewModule.ROLE_ATTR_VIEW]: import('@/modules/role_attr/RoleAttrView').RoleAttrView;
  [ViewModule.ROLE_AVATAR_VIEW]: import('@/modules/role_attr/RoleAvatarView').RoleAvatarView;
  [ViewModule.ROLE_BUY_AVATAR_VIEW]: import('@/modules/role_attr/RoleBuyAvatarView').RoleBuyAvatarView;
  [ViewModule.ROLE_CHANGE_NAME_VIEW]: import('@/modules/role_attr/RoleChangeNameView').RoleChangeNameView;
  [ViewModule.SERVER_VIEW]: import('@/modules/login/ServersView').ServersView;
  [ViewModule.SEVEN_DAY_REWARD_NEW_VIEW]: import('@/modules/daily_reward/SevenDayRewardNewUI').SevenDayRewardNewUI;
  [ViewModule.SEVEN_DAY_REWARD_VIEW]: import('@/modules/daily_reward/SevenDayRewardUI').SevenDayRewardUI;
  [ViewModule.SEA_GOOD_CHOOSE_NUM]: import('@/modules/sea_trade/GoodChoiceNumView').GoodChoiceNumView;
  [ViewModule.SECRET_BUSINESSMAN_VIEW]: import('@/modules/businessman/BusinessmanView').BusinessmanView;
  [ViewModule.SETTING_VIEW]: import('@/modules/role_attr/SettingView').SettingView;
  [ViewModule.SKILL_VIEW]: import('@/modules/general/older/GeneralSkillLogic').GeneralSkillLogic;
  [ViewModule.SOLDIER_SKIN_BOX_VIEW]: import('@/modules/general/arm/SoldierSkinBoxView').SoldierSkinBoxView;
  [ViewModule.STABLE_ATTR_INFO_VIEW]: import('@/modules/stable/StableAttrInfoUI').StableAttrInfoUI;
  [ViewModule.STABLE_DESC_VIEW]: import('@/modules/stable/StableDescUI').StableDescUI;
  [ViewModule.STABLE_HORSE_VIEW]: import('@/modules/stable/StableHorseUI').StableHorseUI;
  [ViewModule.STABLE_VIEW]: import('@/modules/stable/StableUI').StableUI;
  [ViewModule.STONE_BOX_VIEW]: import('@/modules/equipment/stones/StoneBoxView').StoneBoxView;
  [ViewModule.SUPPRESS_REBEL_DESC_VIEW]: import('@/modules/colorful_activity/SuppressRebelDescUI').SuppressRebelDescUI;
  [ViewModule.SUPREMACY_READY_VIEW]: import('@/modules/role_attr/SupremacyReadyView').SupremacyReadyView;
  [ViewModule.SUPREMACY_RULE_VIEW]: import('@/modules/role_attr/SupremacyRuleView').SupremacyRuleView;
  [ViewModule.TARGET_TASK_VIEW]: import('@/modules/task/TargetTaskView').TargetTaskView;
  [ViewModule.TAVERN_GENERAL_VIEW]: import('@/modules/tavern/TavernGeneralUI').TavernGeneralUI;
  [ViewModule.TAVERN_ONE_KEY_PANEL]: import('@/modules/tavern/TavernOneyKeyPanel').TavernOneyKeyPanel;
  [ViewModule.TAVERN_SPE_GENERAL_PANEL]: import('@/modules/tavern/TavernSpeGeneralPanel').TavernSpeGeneralPanel;
  [ViewModule.TAVERN_VIEW]: import('@/modules/tavern/TavernUI').TavernUI;
  [ViewModule.SWORN_VIEW]: import('@/modules/general/GeneralSwornPopView').GeneralSwornPopView;
  [ViewModule.TOKEN_BOX_VIEW]: import('@/modules/warehouse/TokenBoxView').TokenBoxView;
  [ViewModule.TOKEN_SELL_VIEW]: import('@/modules/warehouse/TokenSellView').TokenSellView;
  [ViewModule.TOP_LANTERN_BAR_UI]: import('@/modules/common_ui/TopLanternBar').TopLanternBar;
  [ViewModule.TOURNAMENT_FORMATION_VIEW]: import('@/modules/tournament/TournamentGeneralFormationView').TournamentGeneralFormationView;
  [ViewModule.TOURNAMENT_RANK_VIEW]: import('@/modules/tournament/TournamentRankView').TournamentRankView;
  [ViewModule.TOURNAMENT_VIEW]: import('@/modules/tournament/TournamentView').TournamentView;
  [ViewModule.TOWER_FIGHT_VIEW]: import('@/modules/tower/TowerFightView').TowerFightView;
  [ViewModule.TOWER_FINISHED_FAIL_VIEW]: import('@/modules/tower/TowerFinishedFailView').TowerFinishedFailView;
  [ViewModule.TOWER_INJECT_SOUL_VIEW]: import('@/modules/tower/soul/TowerSoulInjectPopView').TowerSoulInjectPopView;
  [ViewModule.TOWER_REFRESH_VIEW]: import('@/modules/tower/TowerRefreshView').TowerRefreshView;
  [ViewModule.TOWER_RESET_SOUL_VIEW]: import('@/modules/tower/soul/TowerSoulResetPopView').TowerSoulResetPopView;
  [ViewModule.TOWER_RESULT_SOUL_VIEW]: import('@/modules/tower/soul/TowerSoulResultPopView').TowerSoulResultPopView;
  [ViewModule.TOWER_SOUL_RULE_VIEW]: import('@/modules/tower/soul/TowerSoulRulePopView').TowerSoulRulePopView;
  [ViewModule.TOWER_WEAPON_SOUL_VIEW]: import('@/modules/tower/soul/TowerWeaponSoulPopView').TowerWeaponSoulPopView;
  [ViewModule.TROOP_TEAM_VIEW]: import('@/modules/troop_team/TroopTeamView').TroopTeamView;
  [ViewModule.USE_INHERIT_TOKEN_VIEW]: import('@/modules/general/demotion/UseInheritTokenView').UseInheritTokenView;
  [ViewModule.VIP_MANAGEMENT]: import('@/modules/recharge/VipButlerView').VipButlerView;
  /**
   * Uses the same class as `COMMON_DIALOG_VIEW` and thus the same arguments. Should the warehouse
   * need other parameters, it would take a class of its own on this line; changing the shared
   * `init` reaches both keys.
   */
  [ViewModule.WAREHOUSE_DIALOG_VIEW]: import('@/core/common/CommonDialogView').CommonDialogView;
  [ViewModule.WORLD_AREA_CITY]: import('@/modules/world/WorldAreaCity').WorldAreaCity;
  [ViewModule.WORLD_AREA_RES]: import('@/modules/world/WorldAreaRes').WorldAreaRes;
  [ViewModule.WORLD_DEV]: import('@/modules/world/WorldDevView').WorldDevView;
  [ViewModule.WON_VIEW]: import('@/modules/common_ui/WonView').WonView;
  [ViewModule.WORLD_MAP_VIEW]: import('@/modules/world/WorldMapView').WorldMapView;
}

/** The class of each part that the managers lay over the screens. */
export interface Overlaid {
  /**
   * These keys are kept apart from `Screens`, and the helper types below consult `Screens` only.
   * For `HYPER_TEXT_ITEM`, `ScreenOf` therefore gives plain `View` and `ParamsOf` gives `[]`, even
   * if the class has an `init` with parameters. Code that needs the exact class of an overlaid
   * part has to index `Overlaid` itself. Moving a key from one table to the other changes what
   * those helpers give for it.
   */
  [ViewModule.HYPER_TEXT_ITEM]: import('@/modules/common_ui/HyperTextItem').HyperTextItem;
  [ViewModule.NEW_GUIDE_TALK_ITEM]: import('@/modules/guide/NewGuideTalkItem').NewGuideTalkItem;
  [ViewModule.NEW_GUIDE_TOUCH_ITEM]: import('@/modules/guide/NewGuideTouchItem').NewGuideTouchItem;
  [ViewModule.NEW_GUIDE_WEAK_ITEM]: import('@/modules/guide/NewGuideWeakItem').NewGuideWeakItem;
  [ViewModule.SHARE_PANEL]: import('@/modules/common_ui/ShareView').ShareView;
}

/** A screen that others open already, and that is still to be written. */
interface ToCome<Params extends unknown[]> extends View {
  /**
   * The rest parameter spreads the tuple into separate arguments: with `[ChildData, readonly
   * number[]]` the call is `init(child, skills)` and not `init([child, skills])`. `Parameters`
   * turns this back into the same tuple, which is how `ParamsOf` can treat a planned screen like a
   * finished one. The bound `unknown[]` on `Params` is needed because a rest parameter must have
   * an array type. TypeScript compares the parameters of methods in either direction, even with
   * strict function types, so a screen may narrow a broader list that it inherits.
   */
  init(...params: Params): void;
}

/**
 * The lookup runs for each member of a union separately: `ScreenOf` of `CHAT_VIEW | PAY_VIEW` is
 * `ChatView | PayView`. A key missing from `Screens` falls back to `View` and causes no error, so
 * a forgotten line shows up only as a loss of detail. `ParamsOf` below follows the same pattern
 * with `[]` as its fallback. It passes what it finds through `Declared`, because an `init` that
 * accepts `unknown[]` would otherwise let through arguments of every kind; `unknown[] extends
 * unknown[]` holds, and the list becomes `[]`.
 */
export type ScreenOf<V extends ViewModule> = V extends keyof Screens ? Screens[V] : View;

/** What a screen is opened with. */
export type ParamsOf<V extends ViewModule> = V extends keyof Screens
  ? Declared<Parameters<Screens[V]['init']>>
  : [];

/** What a screen inside a dialog is opened with; the dialog itself comes first. */
export type ContentParamsOf<V extends ViewModule> =
  ParamsOf<V> extends [unknown, ...infer Params] ? Params : [];

/** A screen without an `init` of its own takes nothing. */
type Declared<Params extends unknown[]> = unknown[] extends Params ? [] : Params;
