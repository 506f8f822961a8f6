/*
 * Puts the BoxTipsItem logic on the common goods tip layout.
 */
import { BoxTipsItem } from '@/modules/tips/BoxTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="box_tips_item">
    <BoxTipsItem />
  </GoodsTip>
);
