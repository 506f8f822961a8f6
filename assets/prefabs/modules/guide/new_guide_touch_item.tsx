/*
 * Points at one spot and dims everything else. The inverted mask cuts a hole in the dim, which
 * measures 5000 each way so that it still covers the screen when the hole is moved off centre.
 */
import { BlockInput, Mask } from '@/engine';
import { GuideArrow } from '@/modules/guide/GuideArrow';
import { NewGuideTouchItem } from '@/modules/guide/NewGuideTouchItem';
import { Part, Pulse } from '@/theme';

export default (
  <node name="new_guide_touch_item" size="full" active={false}>
    <NewGuideTouchItem />
    <node name="invertedMask" size={[100, 100]}>
      <Mask inverted />
      <BlockInput />
      <Part part="ui/kit/dim" name="bg" size={[5000, 5000]} opacity={90} />
    </node>
    <Part part="ui/kit/avatarRing" name="circle">
      <Pulse />
    </Part>
    <Part part="ui/kit/cellSelected" name="oblong">
      <Pulse />
    </Part>
    <node name="effCircle" />
    <GuideArrow />
  </node>
);
