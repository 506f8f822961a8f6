import { SkillCardTipsItem } from '@/modules/common_ui/tips/SkillCardTipsItem';
import { GoodsTip } from '@/modules/common_ui/tips/TipFrame';

export default (
  <GoodsTip name="skillcard_tips_item">
    <SkillCardTipsItem />
  </GoodsTip>
);
