/*
 * Lists the stops of a tour: the rapid drill view and its help, with the taps that open them.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_DRILL' },
  {
    see: 'GENERAL_RAPID_DRILL_VIEW',
    from: 'MOUDLE_GENERAL_DRILL',
    tap: ['svGeneralList/view/content/512', 'btnOneKey'],
  },
  { see: 'GENERAL_RAPID_DRILL_HELP_VIEW', from: 'MOUDLE_GENERAL_DRILL', tap: 'btnHelp' },
);
