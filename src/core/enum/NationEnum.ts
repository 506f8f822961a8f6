/** National offices that code tests for. */
export enum NATION_POS_TYPE {
  KING = 1,
  CHENG_XIANG = 2,
  DA_SI_MA = 3,
  SI_TU = 6,
}
