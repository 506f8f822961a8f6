import { AttStoneTipsItem } from '@/modules/common_ui/tips/AttStoneTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="attstone_tips_item">
    <AttStoneTipsItem />
  </GoodsTip>
);
