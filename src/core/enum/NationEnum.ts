/** National offices that code tests for. */
export enum NATION_POS_TYPE {
  KING = 1,
  CHENG_XIANG = 2,
  DA_SI_MA = 3,
  SI_TU = 6,
}

/** Orders to the whole nation, by the office that gives them. */
export enum NATION_ISSUE_TYPE {
  CHENG_XIANG = 1,
  DA_SI_MA = 2,
}
