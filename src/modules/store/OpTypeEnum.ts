/** Action with some pieces of a stack. */
export enum OpTypeEnum {
  OPEN = 0,
  SALE = 1,
}
