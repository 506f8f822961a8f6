/*
 * Tip with a plain name, a calling note and a stack of lines whose single row starts inactive.
 */
import { GeneralTipsItem } from '@/modules/tips/GeneralTipsItem';
import { TipFrame, TipHead, TipLines, TipName, TipNote, TipText } from '@/modules/tips/TipFrame';

export default (
  <TipFrame name="general_tips_item">
    <GeneralTipsItem />
    <TipHead>
      <TipName />
      <TipNote name="calling" />
    </TipHead>
    <TipLines name="rows">
      <TipText name="row" active={false} />
    </TipLines>
  </TipFrame>
);
