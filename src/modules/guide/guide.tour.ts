/*
 * Names the welcome views of the three countries as stops, without any taps.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'NEW_GUIDE_ENTER_SHU' },
  { see: 'NEW_GUIDE_ENTER_WU' },
  { see: 'NEW_GUIDE_ENTER_WEI' },
);
