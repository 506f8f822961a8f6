/** Whose city it is, for the player who looks at it. */
export enum AreaCityType {
  SELFCITY = 0,
  /** Of another lord of his country. */
  ALLYCITY = 1,
  ENEMYCITY = 2,
}
