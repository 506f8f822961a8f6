import { MedalTipsItem } from '@/modules/common_ui/tips/MedalTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="medal_tips_item">
    <MedalTipsItem />
  </GoodsTip>
);
