/*
 * Tip with a name and a count note in its head and one des text below them.
 */
import { ResouseTipsItem } from '@/modules/tips/ResouseTipsItem';
import { TipFrame, TipHead, TipName, TipNote, TipText } from '@/modules/tips/TipFrame';

export default (
  <TipFrame name="resource_tips_item">
    <ResouseTipsItem />
    <TipHead>
      <TipName />
      <TipNote name="count" />
    </TipHead>
    <TipText name="des" />
  </TipFrame>
);
