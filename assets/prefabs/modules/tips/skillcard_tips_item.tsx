/*
 * Goods tip that takes its whole layout from GoodsTip and adds SkillCardTipsItem.
 */
import { SkillCardTipsItem } from '@/modules/tips/SkillCardTipsItem';
import { GoodsTip } from '@/modules/tips/TipFrame';

export default (
  <GoodsTip name="skillcard_tips_item">
    <SkillCardTipsItem />
  </GoodsTip>
);
