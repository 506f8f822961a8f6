import { VexaPath } from '@/config/VexaPath';

/** The first pictures are the flags of the countries. */
const BEFORE = 3;

/** The picture of a legion's emblem. */
export const legionIcon = (flag: number): string =>
  `${VexaPath.NEW_WORLD_LEGION_ICON}${flag + BEFORE}`;
