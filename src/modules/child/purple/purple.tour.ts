/*
 * Lists the purple line's screens as stops of a tour, opened directly with a child or reached by a
 * tap from another stop.
 */
import { tour } from '@test/tour/Stop';

/**
 * The garden appears twice; the name out tells the first child's stop from the second's.
 */
export default tour(
  { see: 'CHILD_PURPLE_VIEW', as: 'out', with: ({ child }) => [child.getChildByPos(1)!] },
  { see: 'CHILD_PURPLE_DESC_VIEW', from: 'CHILD_PURPLE_VIEW out', tap: 'btnDesc' },
  { see: 'CHILD_PURPLE_DIG_VIEW', from: 'CHILD_PURPLE_VIEW out', tap: 'btnTreasure' },
  { see: 'CHILD_PURPLE_WEAPON_INFO_VIEW', from: 'CHILD_PURPLE_VIEW out', tap: 'btnShow' },
  {
    see: 'CHILD_PURPLE_WEAPON_SELECT_VIEW',
    from: 'CHILD_PURPLE_VIEW out',
    tap: 'weaponNode/icon',
  },
  // The second child has not begun the line.
  { see: 'CHILD_PURPLE_VIEW', with: ({ child }) => [child.getChildByPos(2)!] },
  { see: 'CHILD_PURPLE_TRAIN_VIEW', from: 'CHILD_PURPLE_VIEW', tap: 'btnStrength' },
);
