/** When a scroll list starts to hide the rows outside its view. */
export enum SUPER_SCROLL_TYPE {
  SCROLL_IMPROVE = 0,
  START_IMPROVE = 1,
}
