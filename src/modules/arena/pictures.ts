/*
 * Paths of three arena pictures, all below the common UI folder.
 */
import { VexaPath } from '@/config/VexaPath';

export const WON_PICTURE = `${VexaPath.UI}arena/ui_d_143`;
export const LOST_PICTURE = `${VexaPath.UI}arena/ui_d_144`;
export const RISE_PICTURE = `${VexaPath.UI}arena/ui_d_1024`;
