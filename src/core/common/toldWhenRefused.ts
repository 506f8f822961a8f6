import { warn } from '@/utils/warn';

/** For claims that a server may refuse by not answering: then the player reads so. */
export const toldWhenRefused = { onRefusal: () => warn('activity.refused') };
