/** What the player does with some of a stack. */
export enum OpTypeEnum {
  OPEN = 0,
  SALE = 1,
}
