import { getText } from './getText';

/** "第3名"; rank 0 is that of players who have none yet. */
export const rankText = (rank: number): string =>
  rank > 0 ? getText('holybattle.btn.text6', rank) : getText('athletics.rank.none');
