/*
 * Goods tip that takes its whole layout from GoodsTip and adds JiangqiTipsItem.
 */
import { JiangqiTipsItem } from '@/modules/tips/JiangqiTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="jiangqi_tips_item">
    <JiangqiTipsItem />
  </GoodsTip>
);
