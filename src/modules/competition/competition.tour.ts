/*
 * Tells the tour how to reach the competition's screens: a stop names the view to see and, where
 * given, the view to start from and the node to tap there. The hero show lies one tap behind the
 * hero story.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'COMPETITION_VIEW' },
  { see: 'COMPETITION_BATTLE_RECORD_VIEW', from: 'COMPETITION_VIEW', tap: 'buttons/battles' },
  { see: 'COMPETITION_INSPIRE_RECORD_VIEW', from: 'COMPETITION_VIEW', tap: 'buttons/cheers' },
  { see: 'COMPETITION_SELF_RECORD_VIEW', from: 'COMPETITION_VIEW', tap: 'buttons/own' },
  { see: 'COMPETITION_RULE_VIEW', from: 'COMPETITION_VIEW', tap: 'buttons/rules' },
  { see: 'COMPETITION_TOOL_VIEW', from: 'COMPETITION_VIEW', tap: 'tool' },
  {
    see: 'COMPETITION_HERO_STORY_VIEW',
    from: 'COMPETITION_VIEW',
    tap: 'displays/player4_view/cheer',
  },
  { see: 'COMPETITION_HERO_SHOW_VIEW', from: 'COMPETITION_HERO_STORY_VIEW', tap: 'change' },
  { miss: 'COMPETITION_PLAYER4_VIEW', why: 'a part of COMPETITION_VIEW' },
  { miss: 'COMPETITION_PLAYER8_VIEW', why: 'a part of COMPETITION_VIEW' },
  { tab: 'COMPETITION_POINT_EXCHANGE' },
);
