/*
 * Lists the tavern view and the panels reached from it, each with the button to tap.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'TAVERN_VIEW' },
  { see: 'TAVERN_GENERAL_VIEW', from: 'TAVERN_VIEW', tap: 'btnStatus' },
  { see: 'TAVERN_SPE_GENERAL_PANEL', from: 'TAVERN_VIEW', tap: 'btnGod' },
  { see: 'TAVERN_ONE_KEY_PANEL', from: 'TAVERN_VIEW', tap: 'btnOneKeyDrink' },
);
