import { EtchedsTipsItem } from '@/modules/common_ui/tips/EtchedsTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="etcheds_tips_item">
    <EtchedsTipsItem />
  </GoodsTip>
);
