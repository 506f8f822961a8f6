/*
 * Lists two stops: the map, and the spy screen for city 101.
 */
import { tour } from '@test/tour/Stop';
import { enterNewWorld, setOut } from '@test/tour/setOut';

export default tour(
  { see: 'NEW_WORLD_VIEW', first: enterNewWorld, tap: [] },
  { see: 'NEW_WORLD_SEARCH_SPY_VIEW', first: setOut, with: [101] },
);
