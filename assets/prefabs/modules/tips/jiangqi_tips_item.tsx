import { JiangqiTipsItem } from '@/modules/common_ui/tips/JiangqiTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="jiangqi_tips_item">
    <JiangqiTipsItem />
  </GoodsTip>
);
