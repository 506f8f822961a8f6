import { limits } from '@/config/settings';

/** Rows on a page of the rank window. The server sends twice as many at once. */
export const RANKS_ON_PAGE = limits.RANK_PAGE_SIZE / 2;
