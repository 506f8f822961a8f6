/** What a tournament reward counts. */
export enum MatchTypeEnum {
  FIGHT = 0,
  VICTORY = 1,
}
