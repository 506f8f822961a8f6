/** Whose city it is, for the player who looks at it. */
export enum AreaCityType {
  SELFCITY = 0,
  /** City of another lord of the player's country. */
  ALLYCITY = 1,
  ENEMYCITY = 2,
}
