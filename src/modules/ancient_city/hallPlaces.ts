import { onScreen } from '@/core/common/onScreen';

/** Places along the walls, the nearest ones to the door first. */
export const SIGHTS = [
  onScreen(548, 480),
  onScreen(842, 480),
  onScreen(300, 486),
  onScreen(1016, 486),
];
