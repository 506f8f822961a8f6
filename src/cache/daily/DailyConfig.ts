import { CommonConfig } from '@/core/config/CommonConfig';
import { DailyTypeEnum } from '@/core/enum/TaskEnum';
import { ViewModule } from '@/core/enum/ViewModule';

export interface DailyRow {
  readonly ident: DailyTypeEnum;
  /** The player's level from which it is open. */
  readonly openLevel: number;
  /** Name of the picture in the folder "daily". */
  readonly icon: string;
  /** The screen that it leads to. */
  readonly prefab: ViewModule;
}

/** Daily tasks in the order of the window. */
export const DAILY_CONFIG: readonly DailyRow[] = [
  {
    ident: DailyTypeEnum.SMASH_JAR,
    openLevel: CommonConfig.SMASH_OPEN_LEVEL,
    icon: 'ui_a_1133',
    prefab: ViewModule.HIT_TANK_VIEW,
  },
  {
    ident: DailyTypeEnum.CHALLENGE,
    openLevel: CommonConfig.CHALLENGE_OPEN_LEVEL,
    icon: 'ui_a_1136',
    prefab: ViewModule.CHALLENGE_VIEW,
  },
  {
    ident: DailyTypeEnum.EXPLORE_SECRETS,
    openLevel: CommonConfig.EXPLORE_SECRETS_OPEN_LEVEL,
    icon: 'ui_a_1134',
    prefab: ViewModule.ANCIENT_CITY,
  },
  {
    ident: DailyTypeEnum.ELITE_INSTANCE,
    openLevel: CommonConfig.ELITE_INSTANCE_OPEN_LEVEL,
    icon: 'ui_a_1135',
    prefab: ViewModule.ELITE_VIEW,
  },
  {
    ident: DailyTypeEnum.QUN_XIONG,
    openLevel: CommonConfig.QUN_XIONG_OPEN_LEVEL,
    icon: 'ui_a_1139',
    prefab: ViewModule.TOURNAMENT_VIEW,
  },
  {
    ident: DailyTypeEnum.TIGER_PRISON_PASS,
    openLevel: CommonConfig.TIGER_PRISON_PASS_OPEN_LEVEL,
    icon: 'ui_a_1138',
    prefab: ViewModule.WORLD_BOSS_VIEW,
  },
  {
    ident: DailyTypeEnum.HOLY_BATTLE,
    openLevel: CommonConfig.HOLY_BATTLE_OPEN_LEVEL,
    icon: 'ui_a_1137',
    prefab: ViewModule.HOLY_BATTLE_VIEW,
  },
];

/** The level from which there is something to do every day. */
export const firstDailyLevel = (): number =>
  Math.min(...DAILY_CONFIG.map(({ openLevel }) => openLevel));
