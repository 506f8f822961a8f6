import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_ELITE_FORCE' },
  { see: 'COMMAND_POS_HELP_VIEW', from: 'MOUDLE_ELITE_FORCE', tap: 'armyNode/helpBtn' },
  { see: 'COMMAND_SOLDIER_DESC_HELP_VIEW', from: 'MOUDLE_ELITE_FORCE', tap: 'infoNode/helpBtn' },
  { see: 'COMMAND_SKILL_UPGRADE_VIEW', from: 'MOUDLE_ELITE_FORCE', tap: 'skill0' },
  { see: 'COMMAND_NEXT_SKILL_VIEW', from: 'MOUDLE_ELITE_FORCE', tap: ['force3', 'skill1'] },
  { see: 'COMMAND_LEVEL_SPEED_VIEW', from: 'MOUDLE_ELITE_FORCE', tap: ['force2', 'speedBtn'] },
  { see: 'COMMAND_RESET_REWARD_VIEW', with: [[{ id: 72, num: 235 }]] },
  { tab: 'MOUDLE_DISPATCH' },
  { tab: 'MOUDLE_DISPATCH', as: 'wish', from: 'MOUDLE_DISPATCH', tap: 'prayNode/btn' },
  { see: 'COMMAND_DISPATCH_HERO_VIEW', from: 'MOUDLE_DISPATCH', tap: '3/strip/preNode/commandBtn' },
  { see: 'COMMAND_HELP_VIEW', from: 'MOUDLE_DISPATCH', tap: 'helpBtn' },
  {
    see: 'COMMAND_SOLIDER_SELECT_VIEW',
    from: 'MOUDLE_GENERAL_GENERAL',
    tap: ['svGeneralList/view/content/501', 'commandBtn'],
  },
  {
    see: 'COMMAND_CUR_SKILL_VIEW',
    from: 'COMMAND_SOLIDER_SELECT_VIEW',
    tap: ['confirm', 'spSkillFrame0'],
  },
);
