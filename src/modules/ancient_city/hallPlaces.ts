import { at } from '@/modules/arena/place';

/** Where things stand along the walls; the nearest ones to the door come first. */
export const SIGHTS = [at(548, 480), at(842, 480), at(300, 486), at(1016, 486)];
