import { getText } from './getText';

/** A level in sentences and tables. On plates and cells it stands in a diamond, without a word. */
export const levelText = (level: number): string => getText('rank.pop.level', level);
