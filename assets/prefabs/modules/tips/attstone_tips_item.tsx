/*
 * Puts the AttStoneTipsItem logic on the common goods tip layout.
 */
import { AttStoneTipsItem } from '@/modules/tips/AttStoneTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="attstone_tips_item">
    <AttStoneTipsItem />
  </GoodsTip>
);
