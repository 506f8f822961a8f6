/*
 * Goods tip that takes its whole layout from GoodsTip and adds MaterialTipsItem.
 */
import { MaterialTipsItem } from '@/modules/tips/MaterialTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="material_tips_item">
    <MaterialTipsItem />
  </GoodsTip>
);
