import { BoxTipsItem } from '@/modules/common_ui/tips/BoxTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="box_tips_item">
    <BoxTipsItem />
  </GoodsTip>
);
