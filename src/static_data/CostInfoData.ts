/** Display data of a cost or reward. */
export class CostInfoData {
  /** The item's id, or the amount that was asked for. */
  ident = 0;
  /** A `REWARD_GOODS_TYPE`. */
  type = 0;
  /** The name and the count: "银两*500". */
  desc = '';
  /** The colour of the name. */
  color = 0x00ff00;
  /** The picture's path, for `showAsyncImage`. */
  icon = '';
  name = '';
  num = 1;
  /** Use of a resource. */
  content?: string;
  /** The colour of the name, for rich texts. */
  originColor = '#FFFFFF';
}
