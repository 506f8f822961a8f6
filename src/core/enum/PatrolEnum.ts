/** How much an offender is worth whom the patrol has caught. */
export enum PatrolPersonQuality {
  LOW = 0,
  NORMAL = 1,
  HIGH = 2,
}
