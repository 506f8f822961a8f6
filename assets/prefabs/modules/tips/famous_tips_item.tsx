import { FamousTipsItem } from '@/modules/common_ui/tips/FamousTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="famous_tips_item">
    <FamousTipsItem />
  </GoodsTip>
);
