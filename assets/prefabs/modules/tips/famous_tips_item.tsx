/*
 * Puts the FamousTipsItem logic on the common goods tip layout.
 */
import { FamousTipsItem } from '@/modules/tips/FamousTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="famous_tips_item">
    <FamousTipsItem />
  </GoodsTip>
);
