/** Player's results against the demon of the day. */
export interface BossDeeds {
  /** The demon, and his level. */
  readonly id: number;
  readonly level: number;
  readonly hurt: number;
  /** The achievements whose reward has been drawn. */
  readonly drawn: readonly number[];
  /** 0 before the first strike. */
  readonly rank: number;
}
