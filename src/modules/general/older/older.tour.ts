/*
 * Lists the views to visit, with their arguments or the tap that leads there.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'GENERAL_VIEW' },
  { see: 'INSIGHT_VIEW', with: [425] },
  { see: 'SWORN_VIEW', with: [504] },
  { see: 'SKILL_VIEW', from: 'GENERAL_VIEW', tap: 'info_button' },
);
