/** Value of an offender caught by the patrol. */
export enum PatrolPersonQuality {
  LOW = 0,
  NORMAL = 1,
  HIGH = 2,
}
