/** How a change of a formation went. */
export enum FORMATE_RES {
  UP_SUCC = 0,
  UP_FAIL = 1,
  DOWN_SUCC = 2,
  DOWN_FAIL = 3,
}
