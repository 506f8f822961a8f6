import { tour } from '@test/tour/Stop';

export default tour(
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
