/*
 * Names two stops: the feast tab, and the treasure question reached from it by two taps.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { tab: 'MOUDLE_GENERAL_FEAST' },
  {
    see: 'GENERAL_FEAST_TIPS',
    from: 'MOUDLE_GENERAL_FEAST',
    tap: ['svGeneralList/view/content/582', 'feastBtn'],
  },
);
