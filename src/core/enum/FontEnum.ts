/** Font files below "font/". */
export enum FontEnum {
  FZYSC = 'fzysc',
  FYZSH = 'fzysh',
  WRYH = 'wryh',
}
