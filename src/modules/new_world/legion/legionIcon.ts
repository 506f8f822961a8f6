import { VexaPath } from '@/config/VexaPath';

/** Number of country flags before the legions' emblems. */
const BEFORE = 3;

/** Picture path of a legion's emblem. */
export const legionIcon = (flag: number): string =>
  `${VexaPath.NEW_WORLD_LEGION_ICON}${flag + BEFORE}`;
