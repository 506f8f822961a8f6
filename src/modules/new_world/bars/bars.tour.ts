/*
 * Visits the new world's menu after entering that world, then its help preview.
 */
import { tour } from '@test/tour/Stop';
import { enterNewWorld } from '@test/tour/setOut';

export default tour(
  { see: 'NEW_WORLD_MENU_VIEW', first: enterNewWorld, tap: [] },
  { see: 'NEW_WORLD_HELP_PREVIEW_VIEW' },
);
