/** How the boat has come back with the enemy's arrows. */
export enum BorrowArrowBackStatus {
  NORMAL = 0,
  /** It could hardly have carried more. */
  FULL = 1,
  /** It tipped over, and has lost some. */
  OVERLOAD = 2,
}
