/** Rows on a page of the rank window. The practice server sends twice as many at once. */
export const RANKS_ON_PAGE = 8;
