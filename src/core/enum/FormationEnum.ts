/** Results of a change to a formation. */
export enum FORMATE_RES {
  UP_SUCC = 0,
  UP_FAIL = 1,
  DOWN_SUCC = 2,
  DOWN_FAIL = 3,
}
