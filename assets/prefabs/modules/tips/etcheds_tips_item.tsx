/*
 * Puts the EtchedsTipsItem logic on the common goods tip layout.
 */
import { EtchedsTipsItem } from '@/modules/tips/EtchedsTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="etcheds_tips_item">
    <EtchedsTipsItem />
  </GoodsTip>
);
