/** Results of a voyage. */
export enum BorrowArrowBackStatus {
  NORMAL = 0,
  /** The boat is almost full. */
  FULL = 1,
  /** The boat has capsized and lost a part of its load. */
  OVERLOAD = 2,
}
