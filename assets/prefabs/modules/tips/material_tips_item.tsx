import { MaterialTipsItem } from '@/modules/common_ui/tips/MaterialTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="material_tips_item">
    <MaterialTipsItem />
  </GoodsTip>
);
