import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'CROSSBATTLE_CREATE_TEAM_VIEW' },
  { see: 'CROSSBATTLE_PRE_DROP_FLAG_VIEW', from: 'CROSSBATTLE_CREATE_TEAM_VIEW', tap: 'flags' },
  { see: 'CROSSBATTLE_FIGHT_VIEW', from: 'CROSSBATTLE_CREATE_TEAM_VIEW', tap: ['join', 'ready'] },
  { see: 'CROSSBATTLE_SELECT_GENERAL_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW', tap: 'choose' },
  { see: 'CROSSBATTLE_DROP_FLAG_ALL_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW' },
  { see: 'CROSSBATTLE_DROP_FLAG_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW', with: [0] },
  { see: 'CROSSBATTLE_SELF_DROP_FLAG_VIEW', from: 'CROSSBATTLE_FIGHT_VIEW', with: [0] },
);
