/*
 * Goods tip that takes its whole layout from GoodsTip and adds MedalTipsItem.
 */
import { MedalTipsItem } from '@/modules/tips/MedalTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="medal_tips_item">
    <MedalTipsItem />
  </GoodsTip>
);
