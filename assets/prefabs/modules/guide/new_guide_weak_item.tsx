/*
 * Marks a target with a ring or an oblong and an arrow, but has no dim and no input blocker of its
 * own.
 */
import { GuideArrow } from '@/modules/guide/GuideArrow';
import { NewGuideWeakItem } from '@/modules/guide/NewGuideWeakItem';
import { Part, Pulse } from '@/theme';

export default (
  <node name="new_guide_weak_item">
    <NewGuideWeakItem />
    <Part part="ui/kit/avatarRing" name="circle">
      <Pulse />
    </Part>
    <Part part="ui/kit/cellSelected" name="oblong">
      <Pulse />
    </Part>
    <GuideArrow />
  </node>
);
