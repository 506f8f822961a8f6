import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'TOURNAMENT_VIEW' },
  { see: 'TOURNAMENT_RANK_VIEW', from: 'TOURNAMENT_VIEW', tap: 'rank_btn' },
);
